/*
 * Gives a locked skin for a rewarded video. The unlockable flag changes only the tint: a click
 * offers the video either way.
 */
using Dravik.Monetization.Ads;

namespace Dravik.Meta.Skins.Selector;

/// <summary>Comes for a video.</summary>
public sealed class SkinSelectionRewardedUnlockView : SkinSelectionBase
{
    static readonly AdCallParameters video = new("skin", "skin_unlock_rewarded");

    protected override Color LockedLook => LinkedEntity.isSkinUnlockable ? Config.SkinProgressUnlockableIcon : base.LockedLook;

    protected override void Unlock()
    {
        var skin = LinkedEntity;
        Button.ShowRewardedVideo(video, () => SkinService.Win(skin));
    }
}
