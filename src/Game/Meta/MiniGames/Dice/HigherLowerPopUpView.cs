/*
 * Runs the popup in which a player bets a challenge's coins on two dice, while HigherLowerGame
 * keeps the rules and the reward. Show finds the dice and the running challenge, builds the game
 * and makes an opening throw without a bet. The end of a throw arrives in OnAnyRollingDiceRemoved,
 * which offers the bets or shows a win or a loss, and Place starts the next throw. The steps take
 * their sequence from Begin, which keeps it in motion so that Update can hurry it. Leaving by a
 * button goes through an interstitial before the popup's entity closes.
 */
using Dravik.App.Audio;
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Challenges;
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

using static Dravik.Meta.MiniGames.MiniGamesTrackingEvents;

namespace Dravik.Meta.MiniGames.Dice;

/// <summary>The bets on the dice. It changes what the challenge holds; the challenge's own popup pays that.</summary>
public sealed class HigherLowerPopUpView : ModalUiPopup, IModalDelegate, IAnyRollingDiceRemovedListener, IUpdated
{
    public const string Asset = "HigherLowerPopUpView";

    const float CountDuration = 1.2f, StampHeight = 250;

    public UiButton HigherButton;
    public UiButton LowerButton;
    public UiButton ContinueButton;
    public UiButton SaveRewardButton;
    public UiButton LoseRewardButton;
    public UiLabel Title;
    public CanvasGroup RewardGroup;
    public UiLabel CurrentRewardLabel;
    public SceneObject Flare;
    public CanvasGroup WonImage;
    public CanvasGroup LostImage;

    /// <summary>
    /// Set by Show, and only when both dice and a challenge are found; the listener for throws is
    /// registered earlier, in Link.
    /// </summary>
    HigherLowerGame game = null!;
    /// <summary>
    /// motion is the sequence of the current step, hurried the one that was running at the last
    /// tap. Because they are kept apart, a tap speeds up that step and not the ones after it.
    /// </summary>
    Tween? motion, hurried;
    /// <summary>
    /// Taken in ShowLost before the reward is set to 0, since Save could not read the amount from
    /// the game afterwards.
    /// </summary>
    int lostCoins;

    UiButton[] Buttons => [HigherButton, LowerButton, ContinueButton, SaveRewardButton, LoseRewardButton];

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.isHidePopupBackground = true;
        entity.AddAnyRollingDiceRemovedListener(this);
        foreach (var part in (Component[])[.. Buttons, Title, RewardGroup]) part.Cue().Clear();
        WonImage.Alpha = LostImage.Alpha = 0;
        Flare.SetActive(false);
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        if (Contexts.game.higherLowerDiceEntity is not { } dice || ChallengeKind.Running?.Entity is not { } challenge)
        {
            LinkedEntity.Close();
            return;
        }
        game = new(dice, challenge, Contexts.config.miniGames);
        TrackOffer(Free);
        // The count starts after 1.5 s and takes 1.2 s, plus 0.2 s for the punch. The throw comes
        // as the last callback, so its result cannot start a new step while the title is still
        // being shown.
        Begin().Insert(1.5f, RewardGroup.Cue().Show()).Insert(1.5f, Count(0, game.CurrentReward))
            .AppendInterval(0.5f).Append(Say(texts => texts.MiniGameHigherLowerDoubleCoins))
            .AppendCallback(() => game.Roll(Bet.Unset));
    }

    /// <summary>A tap or the back key speeds up what is being told.</summary>
    public void Update()
    {
        if (Pointer.WentDown() || Keyboard.WentDown(Key.Escape)) hurried = motion;
        hurried.Hurry();
    }

    public void AddListeners()
    {
        HigherButton.AddClickListener(button => Place(Bet.Higher, button));
        LowerButton.AddClickListener(button => Place(Bet.Lower, button));
        ContinueButton.AddClickListener(_ => Leave(Free));
        SaveRewardButton.AddClickListener(button => button.ShowRewardedVideo(new(HigherLowerGame.Source, Asset, "OnSaveRewardClicked"), Save));
        LoseRewardButton.AddClickListener(_ => Leave(Rewarded));
    }

    public void RemoveListeners()
    {
        foreach (var button in Buttons) button.RemoveAllClickListeners();
    }

    public void OnAnyRollingDiceRemoved(GameEntity entity)
    {
        // Dice that are disabled or being destroyed, and a popup that is closed, have no finished
        // throw to tell about.
        if (IsClosed || entity is not { isEnabled: true, isDestroyed: false }) return;
        if (game.Bet == Bet.Unset) OfferBets(Begin().AppendInterval(1.5f));
        else if (game.IsWon) ShowWon();
        else ShowLost();
    }

    void OfferBets(Sequence sequence) =>
        sequence.Append(HigherButton.Cue().Show(fromAbove: true)).Join(LowerButton.Cue().Show()).AppendInterval(0.45f).Append(ContinueButton.Cue().Show());

    /// <summary>
    /// The tapped button stays in view but takes no second tap, which would start the sequence
    /// over. The dice are thrown only when that sequence has ended.
    /// </summary>
    void Place(Bet bet, UiButtonBase button)
    {
        Flare.SetActive(false);
        button.IsInteractable = false;
        HideButtons(but: button).Insert(0, Title.Cue().Hide()).Insert(0, Punch(button)).AppendCallback(() => game.Roll(bet));
    }

    void ShowWon()
    {
        var before = game.CurrentReward;
        // The variable gets the assigned value, not a second reading of the property. For a
        // challenge won before, 50 due becomes 100 here while the setter stores 200, because half
        // of that is paid.
        var coins = game.CurrentReward = 2 * before;
        Contexts.audio.CreateGameAudio(Contexts.config.skin.SkinFull);
        TrackOffer(Free);
        Stamp(WonImage, 2);
        var sequence = HideButtons().Insert(0, Count(before, coins, () => Flare.SetActive(true))).AppendInterval(1);
        // With a maximum of 3 and a lower minimum, three won bets after the opening throw bring
        // Rolls to 4. IsOver then holds, and only the way out is offered.
        if (game.IsOver) sequence.Append(Say(texts => texts.MiniGameHigherLowerWonCoins(coins.ToText()))).Append(ContinueButton.Cue().Show());
        else OfferBets(sequence.Append(Say(texts => texts.MiniGameHigherLowerDoubleCoinsAgain)).AppendInterval(0.25f));
    }

    /// <summary>The coins are gone, also for a game that is closed now; a video brings them back.</summary>
    void ShowLost()
    {
        var coins = lostCoins = game.CurrentReward;
        game.CurrentReward = 0;
        Contexts.audio.CreateGameAudio(Contexts.config.level.LevelFailedSfx);
        TrackOffer(Rewarded);
        Stamp(LostImage, 0.8f);
        HideButtons().Insert(0, Count(coins, 0))
            .AppendInterval(1).Append(Say(texts => texts.MiniGameHigherLowerLostCoins(coins.ToText())))
            .AppendInterval(0.5f).Append(SaveRewardButton.Cue().Show())
            .AppendInterval(1.9f).Append(LoseRewardButton.Cue().Show());
    }

    void Save()
    {
        // The popup may have closed by the time the video reports back; the loss then stands.
        if (IsClosed) return;
        // Restored before TrackClaim and Count, as both get the amount by reading the game's
        // reward.
        game.CurrentReward = lostCoins;
        TrackClaim(Rewarded, Lost);
        HideButtons().Insert(0, Title.Cue().Hide()).Insert(0.2f, Count(0, game.CurrentReward, () =>
        {
            Flare.SetActive(true);
            Contexts.audio.CreateGameAudio(Contexts.config.skin.SkinFull);
        })).AppendInterval(0.95f).AppendCallback(Close);
    }

    /// <summary>
    /// Writes nothing to the challenge: after a win it keeps the doubled coins, after a loss the 0
    /// from ShowLost.
    /// </summary>
    void Leave(string unlockType)
    {
        TrackClaim(unlockType, Decline);
        HideButtons();
        Close();
    }

    /// <summary>
    /// The ad's result is ignored, so the popup closes however the ad ended.
    /// </summary>
    void Close() => AdService.Instance.ShowInterstitial(new(HigherLowerGame.Source, Asset, "Close"), _ => LinkedEntity.Close());

    /// <summary>
    /// Rolls includes the opening throw, so the offer in Show is reported as 1 and the outcome of
    /// the first bet as 3.
    /// </summary>
    void TrackOffer(string unlockType) => Tracking.Instance.TrackMiniGameShow(GameHigherLower, unlockType, PreLevelEnd, game.Rolls + 1);

    void TrackClaim(string unlockType, string result) =>
        Tracking.Instance.TrackMiniGameRewardClaim(GameHigherLower, unlockType, result, PreLevelEnd, game.Rolls + 1, (Coin, game.CurrentReward));

    Sequence Begin() => this.Restart(ref motion);

    /// <summary>
    /// The hides all start at 0 and run together, so whatever a caller appends waits for them. As
    /// it calls Begin, it opens a new step and cannot be added to a running one.
    /// </summary>
    Sequence HideButtons(UiButtonBase? but = null) =>
        Buttons.Where(button => button != but).Aggregate(Begin(), (sequence, button) => sequence.Insert(0, button.Cue().Hide()));

    /// <summary>
    /// The text is set when the sequence gets here, not while it is being built, so the old title
    /// stays until then.
    /// </summary>
    Sequence Say(Func<Localization, string> text) => Tweens.Sequence().AppendCallback(() => Title.Localize(text)).Append(Title.Cue().Show());

    Sequence Count(int from, int to, Action? onReached = null) => Tweens.Sequence()
        .Append(Tweens.Run(from, to, CountDuration, value => CurrentRewardLabel.Text = FormattableString.Invariant($"x{MathF.Round(value):0}")).Target(this))
        .AppendCallback(() => onReached?.Invoke())
        .Append(Punch(CurrentRewardLabel));

    /// <summary>Over the button of the bet.</summary>
    void Stamp(CanvasGroup stamp, float duration)
    {
        // These tweens are not part of motion, so a tap does not hurry the stamp.
        stamp.Rect.AnchoredPosition = (game.Bet == Bet.Higher ? HigherButton : LowerButton).Rect.AnchoredPosition + new Vector2(0, StampHeight);
        stamp.Alpha = 1;
        stamp.FadeTo(0, duration).Ease(Ease.InCubic);
        stamp.Transform.PunchScale(new(0.25f), 0.4f, vibrato: 5, elasticity: 0);
    }

    static Tween Punch(Component part) => part.Transform.PunchScale(new(0.1f), 0.2f, vibrato: 1, elasticity: 0);
}
