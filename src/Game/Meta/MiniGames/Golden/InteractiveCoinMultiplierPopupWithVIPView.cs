/*
 * Gives the multiplier popup the wording for golden blocks and puts a question to VIPs in the way
 * of its exit. The layout builds the popup through the shared multiplier layout and then hands the
 * view its VIP panel, which Leave relies on.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Monetization.Vip;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;

namespace Dravik.Meta.MiniGames.Golden;

/// <summary>The popup of golden blocks. A VIP is asked once whether it shall come again.</summary>
public sealed class InteractiveCoinMultiplierPopupWithVIPView : InteractiveCoinMultiplierPopupView
{
    public VIPPreventFuturePopupsView VipPreventFuturePopupsView;

    protected override string DescribeFind(Localization texts, int blocks) =>
        blocks < 2 ? texts.GoldenBlockFoundOne : texts.GoldenBlockFoundMany(blocks.ToText());

    protected override void Leave()
    {
        // Ask is handed base.Leave as its callback, so the exit is left to the panel; calling it
        // here as well could leave twice.
        if (VIPService.ShouldAsk(VIPService.PopupType.SpecialBlock)) VipPreventFuturePopupsView.Ask(VIPService.PopupType.SpecialBlock, base.Leave);
        else base.Leave();
    }
}

static class GoldenBlockPopupLayout
{
    [Blueprint(GoldenBlockService.Popup)]
    static SceneObject Popup()
    {
        var stage = CoinMultiplierPopupLayout.Build(
            out InteractiveCoinMultiplierPopupWithVIPView view, Palette.Blue, new("GoldenBlock", GoldenBlockLayout.Model));
        view.VipPreventFuturePopupsView = stage.VipPanel(VIPService.PopupType.SpecialBlock);
        return stage;
    }
}
