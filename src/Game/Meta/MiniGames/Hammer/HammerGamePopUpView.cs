/*
 * Runs the popup side of a hammer game as a loop of aim, strike and summary. Show brings the
 * titles and then sets the hammer aiming; the hammering event clears the screen, and the counter
 * event reads what was won, reports it and offers the next step. A watched video leads through
 * PlayAgain back to aiming, while Continue and Decline close the popup. The game's state lives on
 * the hammer entity, and the animations of the phases share the one motion field.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Rewards;
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;
using static Dravik.Meta.MiniGames.MiniGamesTrackingEvents;

namespace Dravik.Meta.MiniGames.Hammer;

/// <summary>Lies over the machine: starts the aim, sums each strike up, and offers another for a video. Its end releases the level.</summary>
public sealed class HammerGamePopUpView : ModalUiPopup, IModalDelegate, IAnyHammerCounterListener, IAnyHammeringListener
{
    public const string Asset = "HammerGamePopUpView";

    const float TitleAt = 0.4f, SubtitleAt = 0.5f, SummaryAt = 0.2f, OfferAfterSummary = 1.7f, DeclineDelay = 1.9f;

    public UiLabel Title;
    public UiLabel Subtitle;
    public UiButton DeclineButton;
    public UiButton ContinueButton;
    public UiButton PlayAgainButton;
    public RewardReveal Prize;

    /// <summary>Stands in for the prize when nothing was won.</summary>
    public CanvasGroup Failure;
    public UiLabel FailureText;

    Tween? motion;

    /// <summary>Seconds that the machine has to itself.</summary>
    public float InitShowDelay { get; set; } = 2.5f;

    GameEntity? HammerEntity => Contexts.game.hammerGameEntity;
    /// <summary>
    /// No counter yet means that no strike has been finished.
    /// </summary>
    int Strikes => HammerEntity is { hasHammerCounter: true } hammer ? hammer.hammerCounter.Value : 0;
    UiButton[] Buttons => [DeclineButton, ContinueButton, PlayAgainButton];

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.isHidePopupBackground = true;
        entity.AddAnyHammerCounterListener(this);
        entity.AddAnyHammeringListener(this);
        foreach (var part in (Component[])[.. Buttons, Title, Subtitle, Prize, Failure]) part.Cue().Clear();
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        if (HammerEntity == null)
        {
            Log.Error("no HammerEntity found");
            LinkedEntity.Close();
            return;
        }

        // The appended steps wait for both titles, so the marker doesn't start before they are
        // there; the way out follows 1.9 seconds after the aim.
        Begin().Insert(InitShowDelay + TitleAt, Title.Cue().Show()).Insert(InitShowDelay + SubtitleAt, Subtitle.Cue().Show())
            .AppendCallback(BeginAim).AppendInterval(DeclineDelay).Append(DeclineButton.Cue().Show());
        TrackOffer(play: 1);
    }

    public void AddListeners()
    {
        DeclineButton.AddClickListener(OnDeclineClicked);
        ContinueButton.AddClickListener(_ => LinkedEntity.Close());
        PlayAgainButton.AddClickListener(OnPlayAgainClicked);
    }

    public void RemoveListeners()
    {
        foreach (var button in Buttons) button.RemoveAllClickListeners();
    }

    public void OnAnyHammering(GameEntity entity) => HideAll([.. Buttons, Title, Subtitle, Prize, Failure]);

    public void OnAnyHammerCounter(GameEntity entity, int value)
    {
        if (value < 1 || IsClosed) return;
        // A miss has the index -1, for which GetWon takes nothing. Empty slots are dropped too, so
        // a hit can also end up as lost.
        MiniGameRewardData[] won = [.. HammerGameService.GetWon(entity).Where(prize => !prize.IsEmpty)];
        TrackClaim(value, won.Length > 0 ? Win : Lost, won);

        var sequence = Begin().InsertCallback(SummaryAt, () => SumUp(won)).AppendInterval(OfferAfterSummary);
        // With 2 retries, strikes 1 and 2 are followed by the offer of a video, and strike 3 by
        // the way on alone.
        if (value > Contexts.config.miniGames.HammerGameRvRetries)
        {
            sequence.Append(ContinueButton.Cue().Show());
            return;
        }

        // The offer comes at 0.2 + 1.7 = 1.9 seconds, and the way out at 3.8.
        sequence.Append(PlayAgainButton.Cue().Show()).Insert(SummaryAt + OfferAfterSummary + DeclineDelay, DeclineButton.Cue().Show());
        TrackOffer(value + 1);
    }

    static string UnlockTypeOf(int play) => play > 1 ? Rewarded : Free;

    static void TrackOffer(int play) => Tracking.Instance.TrackMiniGameShow(GameHammer, UnlockTypeOf(play), PreLevelEnd, play);

    static void TrackClaim(int play, string result, params MiniGameRewardData[] won) =>
        Tracking.Instance.TrackMiniGameRewardClaim(GameHammer, UnlockTypeOf(play), result, PreLevelEnd, play, [.. won.Select(prize => prize.Item)]);

    void BeginAim() => HammerEntity?.isAiming = true;

    void SumUp(MiniGameRewardData[] won)
    {
        if (won.Length > 0)
        {
            Prize.Play(won);
            return;
        }

        Contexts.audio.CreateGameAudio(Contexts.config.level.LevelFailedSfx);
        FailureText.LocalizeOneOf("LevelFail.Title");
        Failure.Cue().Show(fromAbove: true);
    }

    void OnPlayAgainClicked(UiButtonBase button)
    {
        // Keeps the decline button from appearing while the video is on; OfferDecline brings it if
        // the video fails or is given up.
        motion?.Kill();
        button.ShowRewardedVideo(new(HammerGameService.Source, ""), PlayAgain, onFailed: OfferDecline, onGivenUp: OfferDecline);
    }

    void PlayAgain()
    {
        if (IsClosed || HammerEntity is not { } hammer) return;
        HideAll([.. Buttons, Prize, Failure]).Append(Title.Cue().Show()).Join(Subtitle.Cue().Show());
        HammerGameService.ReplaceHammerGameRewards(Contexts, hammer);
        // Without an index the game counts as waiting again, so the strike earned by the video is
        // kept even if the program ends before it is made.
        hammer.RemoveHammerGameRewardIndex();
        BeginAim();
    }

    /// <summary>The video may have been asked for before the way out had come.</summary>
    void OfferDecline()
    {
        if (!IsClosed && !DeclineButton.IsInteractable) Begin().Append(DeclineButton.Cue().Show());
    }

    void OnDeclineClicked(UiButtonBase button)
    {
        if (IsClosed) return;
        // The play that is turned down is the one after the finished strikes: 1 before the first
        // strike, 2 after it.
        TrackClaim(Strikes + 1, Decline);
        LinkedEntity.Close();
    }

    /// <summary>
    /// All are inserted at 0 so that they leave together; what is appended afterwards comes when
    /// the last has gone.
    /// </summary>
    Sequence HideAll(Component[] parts) => parts.Aggregate(Begin(), (sequence, part) => sequence.Insert(0, part.Cue().Hide()));

    Sequence Begin() => this.Restart(ref motion);
}
