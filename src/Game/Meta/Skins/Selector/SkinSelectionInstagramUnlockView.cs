using Dravik.Engine.Tweening;
using Dravik.Engine.Web;
using Dravik.Services.Analytics;

namespace Dravik.Meta.Skins.Selector;

/// <summary>A thank-you for a look at our profile. Nobody checks what the player does there.</summary>
public sealed class SkinSelectionInstagramUnlockView : SkinSelectionBase
{
    const float UnlockDelay = 0.5f;

    bool isVisited;

    protected override Color LockedLook => Config.SkinProgressUnlockableIcon;

    static string Address => Contexts.sharedInstance.app.localization.value["Links.Instagram"];

    /// <summary>Without an address there is nothing to offer, but who has the skin can still put it on.</summary>
    public static bool IsShown(GameEntity skin) => skin.isSkinUnlocked || WebAddress.TryParse(Address, out _);

    protected override void Unlock()
    {
        if (isVisited) return;
        Tracking.Instance.TrackInstagramSkinButton();
        isVisited = WebAddress.Open(Address);
        if (!isVisited) return;

        // It comes also when the screen is closed by then.
        var skin = LinkedEntity;
        Tweens.After(UnlockDelay, () =>
        {
            isVisited = false;
            SkinService.Win(skin);
        }).Unscaled();
    }
}
