/*
 * Builds the coin kit: a hidden root with a display of its own, and the installer that passes both
 * on to CoinAwards with the badge's blueprint.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;

namespace Dravik.Meta.InventoryCoins;

public static class CoinsInstallerLayout
{
    /// <summary>With a display of its own in the upper left corner, which fades in for awards.</summary>
    public static CoinsInstaller CoinsKit(this Box box)
    {
        var whole = box.Sheet("Coins");
        var root = whole.Sheet("Root");
        // Inactive before the display is added, so the display does not count as an active
        // instance until CoinAwards opens the root.
        root.SceneObject.SetActive(false);
        var display = root.Amount<CoinDisplayView>("Coin", out _, out var amount).At(0, 1, Build.Margin, -Build.Top);
        (display.Text, display.CanvasGroup, display.SetCurrentAmountOnEnable) = (amount, display.SceneObject.Add<CanvasGroup>(), false);
        // An alpha below 1 makes CoinAwards fade the display in and later out.
        display.CanvasGroup.Alpha = 0;
        var kit = whole.SceneObject.Add<CoinsInstaller>();
        (kit.RootSceneObject, kit.CoinDisplayView, kit.CoinAwardViewAsset) = (root.SceneObject, display, new("CoinAward", Badge));
        return kit;
    }

    static SceneObject Badge()
    {
        var badge = Build.Part(out CoinAwardView view, 0, 0);
        badge.Amount<CanvasGroup>("Coin", out _, out view.Text).Rect.LocalScale = new(1.5f);
        return badge;
    }
}
