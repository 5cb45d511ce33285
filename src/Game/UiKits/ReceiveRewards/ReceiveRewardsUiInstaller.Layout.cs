/*
 * Builds the sheet on which rewards are shown, with its overlay and row, and the blueprint for a
 * single reward's view. ReceiveRewardsKit connects these parts to the installer, whose interactor
 * later fills the row.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.UiKits.ManualLayouts;
using Dravik.UiKits.Popups;

namespace Dravik.UiKits.ReceiveRewards;

public static class ReceiveRewardsLayout
{
    public static ReceiveRewardsUiConfiguration UsualConfiguration { get; } = new(1.2f);

    public static ReceiveRewardsUiInstaller ReceiveRewardsKit(this Box box)
    {
        var pivot = box.Sheet("ReceiveRewards");
        var kit = pivot.SceneObject.Add<ReceiveRewardsUiInstaller>();
        (kit.Pivot, kit.BackgroundOverlay, kit.ItemsParent) = (pivot.Rect, pivot.Overlay(), pivot.Add<ManualHorizontalLayout>("Rewards", 0, 0));
        kit.ItemsParent.DistanceBetweenElements = 260;
        // The sheet starts inactive because the interactor activates it only when a run has
        // something to show.
        pivot.SceneObject.SetActive(false);
        return kit;
    }

    /// <summary>A reward's view: a pill with a picture and a number.</summary>
    public static Blueprint Reward(int amount, string picture = "Coin") => new("Reward", () =>
    {
        var reward = Build.Part(out CanvasGroup _, 0, 0);
        reward.Amount<CanvasGroup>(picture, out _, out var label);
        label.Text = amount.ToText();
        return reward;
    });
}
