/*
 * Draws one challenge as a cell whose colours, texts and visible button follow from its shown
 * state. Setup binds the challenge and draws it once; afterwards the listeners of
 * ChallengePresenter call Refresh, which rebuilds the whole look and compares with State to notice
 * a change. The buttons are wired once in OnCreated and act on whatever Challenge holds at the
 * press, so a cell can be set up again for another challenge. Unlock flags the entity for
 * purchase, while Play, Retry and PlayAgain lead into a level through the base class.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges.Rules;
using Dravik.Services.Analytics;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.List;

/// <summary>The cell of one challenge, of whatever type.</summary>
public sealed class ChallengeUiView : ChallengePresenter
{
    /// <summary>So many of the first challenges call for attention when they can be bought.</summary>
    const int Bouncing = 2;

    public UiImage Plate;
    public UiLabel ChallengeLevelLabel;
    public LayoutGroup RewardRow;
    public UiImage Trophy;
    public UiLabel RewardAmount;
    public UiLabel StatusLabel;
    public UiImage Lock;
    public UiLabel UnavailableLabel;
    public UiButton UnlockButton;
    public UiButton PlayButton;
    public UiButton RetryButton;
    public UiButton PlayAgainButton;

    /// <summary>
    /// Null when Setup was given none; a refused purchase then plays its sound without a hint.
    /// </summary>
    Tooltip? tooltip;
    Tween? bounce;

    /// <summary>
    /// The state last drawn, kept so that Refresh can tell a real change from a mere redraw.
    /// </summary>
    public ChallengeState State { get; private set; }

    /// <summary>
    /// State is set before Refresh, so the first drawing sees no change and the cell does not punch
    /// its scale.
    /// </summary>
    public void Setup(GameEntity challenge, Tooltip? tooltip = null)
    {
        (Challenge, this.tooltip, State) = (challenge, tooltip, challenge.GetShownState());
        Refresh();
    }

    /// <summary>The best result, in the words of the challenge's type.</summary>
    public static string FormatScoreText(Localization texts, GameEntity challenge)
    {
        // A challenge without a stored score counts as 0. One of type MovesAndTime that lacks its
        // hard score falls through to the last arm and shows moves alone.
        var score = challenge.hasChallengeScore ? challenge.challengeScore.Value : 0;
        return challenge.challengeType.Value switch
        {
            ChallengeType.MovesAndTime when challenge.hasHardChallengeScore =>
                $"{Moves(challenge.hardChallengeScore.Moves)}\n{Time(challenge.hardChallengeScore.Time)}",
            ChallengeType.Time => Time(score),
            ChallengeType.Memory => texts.ChallengeScreenCompletedLabelMemory,
            ChallengeType.Endless => $"{score}",
            _ => Moves(score),
        };

        string Moves(int moves) => texts.ChallengeScreenCompletedScoreMoves($"{moves}");

        string Time(int seconds) => texts.ChallengeScreenCompletedScoreTime(ChallengeLimits.Write(seconds));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        UnlockButton.AddClickListener(Unlock);
        PlayButton.AddClickListener(_ => Play());
        RetryButton.AddClickListener(Retry);
        PlayAgainButton.AddClickListener(button => PlayAgain(button, "challenge_play_again"));
    }

    protected override void Refresh()
    {
        var challenge = Challenge!;
        var (level, difficulty, state) = (challenge.challengeLevel.Value, challenge.challengeLevel.Difficulty, challenge.GetShownState());
        if (state != State) Transform.PunchScale(new(0.08f), 0.35f, vibrato: 5).Unscaled();
        State = state;

        var color = ChallengeList.Of(difficulty).Color;
        // Available and Unavailable have no tint and fall back to the grey tones below.
        Color? tint = state switch
        {
            ChallengeState.Unlocked => color,
            ChallengeState.Failed => Palette.Red,
            ChallengeState.Completed => Palette.Green,
            _ => null,
        };
        (Plate.Color, StatusLabel.Tint, PlayButton.Tint) = (tint?.Pale() ?? Palette.Mist, tint?.Shaded() ?? Palette.SoftInk, color);
        (ChallengeLevelLabel.Text, ChallengeLevelLabel.Tint) = ($"{level + 1}", state == ChallengeState.Unavailable ? Palette.SoftInk : null);
        (RewardAmount.Text, UnlockButton.Text) = ($"+{challenge.GetDueReward()}", $"{challenge.challengeCosts.Value}");
        // Another try costs the same from either button, so both take the heart or the video mark
        // here, replacing the icon given in the layout.
        RetryButton.Icon!.Sprite = PlayAgainButton.Icon!.Sprite = PriceMark;
        // The last arm serves Completed. Unavailable reaches it as well, but its StatusLabel is
        // hidden further down.
        StatusLabel.Localize(texts => state switch
        {
            ChallengeState.Available => texts.ChallengeScreenAvailableButton,
            ChallengeState.Unlocked => texts.ChallengeScreenAvailableLabel,
            ChallengeState.Failed => texts.ChallengeScreenFailedBanner,
            _ => FormatScoreText(texts, challenge),
        });
        // A normal challenge with an unlock level of 10 asks for 9 completed levels; the other
        // difficulties name the challenge's own number instead.
        UnavailableLabel.Localize(texts => difficulty == ChallengeDifficulty.Normal
            ? texts.ChallengeScreenButtonUnavailableCompleteLevels($"{challenge.challengeUnlockLevel.Value - 1}")
            : texts.ChallengeScreenHardButtonUnavailable($"{level + 1}"));

        // Each call both shows and hides, so nothing of the previous state stays. The trophy sits
        // inside RewardRow, which is visible in the Completed state too.
        Show(state == ChallengeState.Unavailable, Lock, UnavailableLabel);
        Show(state != ChallengeState.Unavailable, RewardRow, StatusLabel);
        Show(state == ChallengeState.Available, UnlockButton);
        Show(state == ChallengeState.Unlocked, PlayButton);
        Show(state == ChallengeState.Failed, RetryButton);
        Show(state == ChallengeState.Completed, PlayAgainButton, Trophy);

        // The button still answers while disabled, as the layout sets AnswersWhenDisabled; that is
        // how Unlock gets to explain a refusal.
        UnlockButton.UiElement.IsEnabled = CanBuy;
        // Levels start at zero, so Bouncing covers those shown as 1 and 2. The ??= keeps repeated
        // refreshes from starting a second tween on the same button.
        if (CanBuy && state == ChallengeState.Available && level < Bouncing && difficulty == ChallengeDifficulty.Normal)
            bounce ??= UnlockButton.Transform.ScaleTo(new Vector3(1.05f, 1.07f, 1), 0.8f).Swaying();
    }

    static void Show(bool isShown, params ReadOnlySpan<Component> parts)
    {
        foreach (var part in parts) part.SceneObject.SetActive(isShown);
    }

    void Unlock(UiButtonBase button)
    {
        // Affordability is asked again at the press, because a disabled button reaches this method
        // too.
        if (CanBuy)
        {
            Challenge!.isChallengeUnlock = true;
            return;
        }
        CommonSounds.Refusal();
        tooltip?.Show(button.Rect, Contexts.sharedInstance.app.localization.value.ChallengeScreenAvailableTooltip);
    }

    void Retry(UiButtonBase button)
    {
        // Tracked before PlayAgain can enter a level, so the level and metadata sent are those
        // current at the press.
        Tracking.Instance.TrackChallengeLevelRestart(LevelService.CurrentLevel, Contexts.sharedInstance.game.currentLevelMetaData.Data);
        PlayAgain(button, ChallengeTrackingEvents.ChallengeLevelRetry);
    }
}
