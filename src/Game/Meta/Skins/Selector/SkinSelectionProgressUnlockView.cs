/*
 * Shows a progress skin, which while locked is either unlockable or not. The unlockable flag picks
 * the tint, the lock icon or the video icon, and what a click does: a rewarded video that wins the
 * skin, or the base class's refusal. Both listeners for the flag lead to Refresh, so the cell
 * follows it while linked.
 */
using Dravik.Engine.Scene;
using Dravik.Monetization.Ads;

namespace Dravik.Meta.Skins.Selector;

/// <summary>Is filled at the ends of levels. Whoever gave it up then can have it here for a video.</summary>
public class SkinSelectionProgressUnlockView : SkinSelectionBase, ISkinUnlockableListener, ISkinUnlockableRemovedListener
{
    static readonly AdCallParameters video = new("skin", "unlock_progress_skin");

    public SceneObject LockIcon;
    public SceneObject Video;

    protected override Color LockedLook => LinkedEntity.isSkinUnlockable ? Config.SkinProgressUnlockableIcon : base.LockedLook;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddSkinUnlockableListener(this);
        entity.AddSkinUnlockableRemovedListener(this);
    }

    public override void Unlink()
    {
        if (LinkedEntity is { isEnabled: true } entity)
        {
            entity.RemoveSkinUnlockableListener(this);
            entity.RemoveSkinUnlockableRemovedListener(this);
        }
        base.Unlink();
    }

    public void OnSkinUnlockable(GameEntity entity) => Refresh();
    public void OnSkinUnlockableRemoved(GameEntity entity) => Refresh();

    protected override void Refresh()
    {
        base.Refresh();
        LockIcon.SetActive(!LinkedEntity.isSkinUnlockable);
        Video.SetActive(LinkedEntity.isSkinUnlockable);
    }

    protected override void Unlock()
    {
        // Kept in a local so that the reward goes to the skin that was clicked, whatever the view
        // is linked to when the video ends.
        var skin = LinkedEntity;
        if (skin.isSkinUnlockable) Button.ShowRewardedVideo(video, () => SkinService.Win(skin));
        else base.Unlock();
    }
}

/// <summary>Shows the skin in its full colours from the start.</summary>
public sealed class CustomSkinSelectionProgressUnlockView : SkinSelectionProgressUnlockView
{
    /// <summary>
    /// Replaces both locked tints, so the picture looks the same whether the skin is locked,
    /// unlockable or won.
    /// </summary>
    protected override Color LockedLook => Config.SkinProgressUnlockedIcon;
}
