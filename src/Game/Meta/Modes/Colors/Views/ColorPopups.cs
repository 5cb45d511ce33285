/*
 * Gives the colour mode's popups their behaviour by overriding hooks of the shared popup views. A
 * completed level leads to the next one through an interstitial, a failed one goes on after a
 * video or restarts, and quitting leaves the mode. Actions on the failed level go through
 * ColorKind.Running and do nothing when it is null.
 */
using Dravik.Levels.Moves;
using Dravik.Meta.Challenges.Popups;
using Dravik.Monetization.Ads;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Colors.Views;

/// <summary>Whatever a colour level pays goes through the multiplier.</summary>
public sealed class ColoredModeCompletePopupView : DravikChallengeCompletePopupView
{
    protected override bool OffersMultiplier => true;

    /// <summary>
    /// The callback ignores its argument, so the next level starts whatever the ad reports.
    /// </summary>
    protected override void Continue(UiButtonBase button) => button.ShowInterstitial(new("ColorMode", "color_level_complete"), _ => StartNextLevel());
}

public sealed class ColoredModeLevelFailPopup : DravikLevelFailWithMovesPopupView
{
    public ColorObjectivesView Objectives;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Objectives.ShowAll(contexts.game);
    }

    /// <summary>
    /// The label takes its number from the level data, while Retry leaves the amount to
    /// RefillMoves, so the two have to agree.
    /// </summary>
    protected override void SetRetryButtonLabel() =>
        RetryButton.Label.Localize(texts => texts.ColoredBlocksModeFailPopupReviveMove($"{ColoredModeService.CurrentLevelData.MovementRefillAmount}"));

    protected override void Retry(UiButtonBase button) => GoOnAfterVideo(new("color_track_moves", ""), () => ColorKind.Running?.RefillMoves());

    protected override void RestartLevelAfterInterstitial() => RestartAfterInterstitial(new("ColorMode", "color_level_fail"));

    protected override void RestartLevel() => ColorKind.Running?.GoOnAfterFail();
}

public sealed class ColoredModeQuitWarningPopupView : QuitWarningPopupView
{
    protected override void LeaveMode() => ColoredModeService.ExitFromColorMode();
}
