/*
 * Shows one puzzle large, either to look at or to fit a piece just won; a won piece on the linked
 * entity decides which. In the second case the piece is left out at first, Reveal puts it in, and
 * GoOn then times what follows: the coins for a finished puzzle, or a video offer for one more
 * piece, and the way out. A second piece takes the same path through Reveal and GoOn, but without
 * another offer. The buttons stay hidden until GoOn brings them in.
 */
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Monetization.Ads;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Jigsaws.Views;

/// <summary>One puzzle, large. After a level it puts the piece in that was won, and offers one more.</summary>
public sealed class PuzzleUiPopupView : ModalUiPopup, IModalDelegate
{
    public const string Asset = "PuzzlePopup";

    const float FadeDuration = 0.5f, OfferDelay = 0.6f, CoinsDelay = 1.6f, ContinueDelay = 2.5f, ContinueDelayWhenComplete = 2.2f;
    static readonly AdCallParameters video = new("puzzle", "puzzle_claim_another", "Open popup");

    public UiLabel PuzzleTitle;
    public UiLabel Subtitle;
    public JigsawView Puzzle;
    public UiButton OpenButton;
    public UiButton ContinueButton;
    public CanvasGroup RewardCanvas;
    public UiLabel RewardCurrencyText;
    public CurrencyUiView CurrencyView;

    GameEntity puzzle;
    Sequence? steps;

    /// <summary>
    /// Read from the entity at each use, so Link must have run first.
    /// </summary>
    bool IsReward => LinkedEntity.hasWonPuzzlePiece;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // Without a selected puzzle this falls back to the default index. The puzzle has to exist,
        // as it is used unchecked from here on.
        puzzle = PuzzleService.Find(entity.hasSelectedPuzzle ? entity.selectedPuzzle.Value : default)!;
        var (name, pack) = (puzzle.puzzleData.Value.Title, PuzzleService.PackOf(puzzle).Title);
        PuzzleTitle.Localize(texts => IsReward ? texts[Localization.KeyPuzzlePopupHeader] : texts.PuzzleScreenPuzzleHeader(texts[name]));
        Subtitle.LocalizeTextKey = IsReward ? name : pack;
        // The won piece is held back so that Show can reveal it; -1 holds back none.
        Puzzle.Setup(puzzle, without: IsReward ? entity.wonPuzzlePiece.Piece : -1);
        // During a reward the way out is the Continue button, which comes only after the piece is
        // in place.
        UiPopup.BackButton!.SceneObject.SetActive(!IsReward);
        RewardCurrencyText.Localize(new CoinReward(contexts.config.dravik.PuzzleUnlockCoinReward).Describe);
        // The promise of coins is seen at once only while looking at an unfinished puzzle. After a
        // win it fades in if coins are due.
        RewardCanvas.Alpha = IsReward || puzzle.isPuzzleCompleted ? 0 : 1;
        CurrencyView.Hide(0, 0);
        HideButtons();
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        if (IsReward) Puzzle.Reveal(LinkedEntity.wonPuzzlePiece.Piece, () => GoOn(offersMore: true));
        else if (puzzle.isPuzzleCompleted) Puzzle.Shine(2);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        steps?.Kill();
        base.OnDestroyed(entity);
    }

    public void AddListeners()
    {
        ContinueButton.AddClickListener(Continue);
        OpenButton.AddClickListener(Open);
    }

    public void RemoveListeners()
    {
        ContinueButton.RemoveClickListener(Continue);
        OpenButton.RemoveClickListener(Open);
    }

    static Tween Enter(UiButton button) => Entrance.Play(button.Transform.Parent!.SceneObject);

    void HideButtons()
    {
        // Also stops a sequence under way, which could otherwise bring the buttons back while the
        // next piece is being revealed.
        steps?.Kill();
        Entrance.Hide(SceneObject);
    }

    /// <summary>The piece is in its place.</summary>
    void GoOn(bool offersMore)
    {
        // Runs as a callback of Reveal, by which time the popup may have been closed.
        if (IsClosed) return;
        var isComplete = puzzle.isPuzzleCompleted;
        steps = Tweens.Sequence().Unscaled().Target(this);
        if (isComplete)
            steps.Insert(OfferDelay, Puzzle.Finish(FadeDuration)).InsertCallback(CoinsDelay, ShowCurrencyReward);
        else if (offersMore)
            steps.Insert(OfferDelay, Enter(OpenButton));
        // Insert counts from the start of the sequence. Continue enters at 2.2 seconds for a
        // complete puzzle, at 2.5 if the offer came at 0.6, and at once after the second piece.
        steps.Insert(isComplete ? ContinueDelayWhenComplete : offersMore ? ContinueDelay : 0, Enter(ContinueButton));
    }

    void ShowCurrencyReward()
    {
        var coins = LinkedEntity.hasOwedReward ? LinkedEntity.owedReward.Value : null;
        if (coins == null) return;
        CurrencyView.Show(0.3f, 0);
        // Paid when the fade ends: 1.6 + 0.5 is 2.1 seconds, just before Continue enters at 2.2.
        RewardCanvas.FadeTo(1, FadeDuration).OnComplete(() => coins.Pay(RewardCurrencyText.Transform.Position.AsVector2()));
    }

    void Open(UiButtonBase button) => button.ShowRewardedVideo(video, AddAnother);

    void AddAnother()
    {
        // The popup may be closed by the time the video ends, and there may be no missing piece to
        // draw.
        if (IsClosed || PuzzleService.DrawMissingPiece(puzzle) is not { } piece) return;
        HideButtons();
        // Recorded before the reveal, so that GoOn finds the puzzle completed if this was the last
        // piece.
        PuzzleService.WinIn(LinkedEntity, piece, LinkedEntity.wonPuzzlePiece.UnlockLocation, PuzzleService.ForVideo);
        Puzzle.Reveal(piece.Piece, () => GoOn(offersMore: false));
    }

    void Continue(UiButtonBase button) => LinkedEntity.Close();
}
