/*
 * Offers a second chance, a new try or the way back after a lost challenge. UpdateButtons asks
 * FindChance what a video may bring and arranges the buttons accordingly; Retry and Continue later
 * act on that same result. BottomRetryOnChallengeFail changes the roles: with it the lower button
 * tries again and LeaveButton leads away, without it the lower button leads away.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges.Memory;
using Dravik.Meta.Challenges.Rules;
using Dravik.Monetization.Ads;
using Dravik.Services.DravikConfiguration;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Challenges.Popups;

/// <summary>A challenge of the lists is lost. The configuration says what a video brings, and how often.</summary>
public sealed class BonusChallengeFailPopup : ChallengeFailPopup
{
    /// <param name="AdSuffix">How its video is named.</param>
    sealed record SecondChance(Func<Localization, string> Label, string AdSuffix, Action Grant);

    /// <summary>
    /// Null where the video only brings a new try. Set in UpdateButtons and read again when the
    /// button is tapped.
    /// </summary>
    SecondChance? chance;

    /// <summary>Leads back to the list. It is there only where the lower button tries again.</summary>
    public UiImageButton LeaveButton;

    DravikConfig Config => Contexts.config.dravik;

    protected override void UpdateButtons()
    {
        // Has to come first, as the label and the visibility of the retry button depend on it.
        chance = FindChance();
        Title.LocalizeTextKey = TitleKey + Kind.Entity!.challengeType.Value;
        RetryButton.Label.Localize(chance?.Label ?? (texts => texts[RetryKey]));
        // Hidden if there is no bonus and the lower button already tries again, or two buttons
        // would do the same.
        RetryButton.Transform.Parent!.SceneObject.SetActive(chance != null || !Config.BottomRetryOnChallengeFail);
        LeaveButton.SceneObject.SetActive(Config.BottomRetryOnChallengeFail);
        ContinueButton.LocalizeTextKey = Config.BottomRetryOnChallengeFail ? RetryKey : "Challenge.FailPopup.Continue";
    }

    protected override void OnCreated()
    {
        // The base connects the retry button, whose handler is the override below.
        base.OnCreated();
        LeaveButton.AddClickListener(_ => GoOn(Kind.GoOnAfterFail));
    }

    /// <summary>
    /// Without a chance the suffix is null and adds nothing to the name.
    /// </summary>
    protected override void Retry(UiButtonBase button) =>
        button.ShowRewardedVideo(new("challenge_fail_retry" + chance?.AdSuffix, ""), () => GoOn(chance == null ? ConfirmRetry : ConfirmBonus));

    protected override void Continue(UiButtonBase button) =>
        button.ShowInterstitial(Failed, _ => GoOn(Config.BottomRetryOnChallengeFail ? ConfirmRetry : () => Kind.GoOnAfterFail()));

    SecondChance? FindChance()
    {
        var (moves, seconds, most) = (Config.BonusFailScreenMoves, Config.BonusFailScreenTimeSeconds, Config.MaxBonusUsagePerChallenge);
        // A limit below 1 means no limit. With a limit of 2, the bonus is offered after 0 and 1
        // uses and withheld after 2.
        if (most >= 1 && Contexts.game.bonusUsedCount.Value >= most) return null;
        if (Kind.Difficulty is ChallengeDifficulty.Hard or ChallengeDifficulty.Endless)
            Log.Warn($"bonus button is not setup for {Kind.Difficulty} - Challenges");
        // An amount below 1 in the configuration turns off the bonus for moves or time.
        return Kind.Difficulty switch
        {
            ChallengeDifficulty.Normal when moves >= 1 =>
                new(texts => texts.ChallengeBonusMovesButtonLabel($"{moves}"), "_bonusmoves", () => ChallengeLimits.Prolong(moves: moves)),
            ChallengeDifficulty.Timed when seconds >= 1 =>
                new(texts => texts.ChallengeBonusTimeButtonLabel($"{seconds}"), "_bonustime", () => ChallengeLimits.Prolong(seconds: seconds)),
            ChallengeDifficulty.Memory when Config.BonusFailScreenMemoryRevive =>
                new(texts => texts.ChallengeBonusMemoryButtonLabel, "_bonusrevive", MemoryService.Revive),
            _ => null,
        };
    }

    void ConfirmBonus()
    {
        // Only reached with a chance set. The use is counted here, when it is granted, so merely
        // showing the offer costs nothing.
        chance!.Grant();
        Contexts.game.ReplaceBonusUsedCount(Contexts.game.bonusUsedCount.Value + 1);
    }

    void ConfirmRetry()
    {
        TrackRetry();
        LevelService.Start(Kind, "challenge");
    }
}
