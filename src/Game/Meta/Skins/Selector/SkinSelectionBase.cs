using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

/// <summary>A skin on its page. A click puts it on; kinds of skins that are won here add their own way.</summary>
public class SkinSelectionBase : EngineView, ISkinUnlockedListener, ISkinUnlockedRemovedListener, ISkinSeenListener, ISkinSeenRemovedListener,
    IAnySkinSelectedListener
{
    const float LockedAlpha = 0.4f;

    public string SkinId;
    public UiButtonBase Button;
    public UiImage Icon;

    /// <summary>How the skin is come by. It goes when the skin is the player's.</summary>
    public SceneObject Lock;
    public SceneObject Selected;
    public SceneObject UnlockBorder;
    public UiAnimation News;

    Tween? flourish;

    public bool UnlockBorderActive { set => UnlockBorder.SetActive(value); }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddSkinUnlockedListener(this);
        entity.AddSkinUnlockedRemovedListener(this);
        entity.AddSkinSeenListener(this);
        entity.AddSkinSeenRemovedListener(this);
        entity.AddAnySkinSelectedListener(this);
        Refresh();
    }

    public override void Unlink()
    {
        if (LinkedEntity is { isEnabled: true } entity)
        {
            entity.RemoveSkinUnlockedListener(this);
            entity.RemoveSkinUnlockedRemovedListener(this);
            entity.RemoveSkinSeenListener(this);
            entity.RemoveSkinSeenRemovedListener(this);
            entity.RemoveAnySkinSelectedListener(this);
        }
        base.Unlink();
    }

    /// <summary>Puts the skin on.</summary>
    public void ApplySkin()
    {
        SkinService.Select(LinkedEntity, SkinSelectionMethod.Manual);
        LinkedEntity.isSkinSeen = true;
    }

    public void OnSkinUnlocked(GameEntity entity)
    {
        Refresh();
        flourish?.Kill();
        flourish = Icon.Transform.PunchScale(new(0.25f), 0.6f, vibrato: 5).Unscaled().Target(this);
    }

    public void OnSkinUnlockedRemoved(GameEntity entity) => Refresh();
    public void OnSkinSeen(GameEntity entity) => Refresh();
    public void OnSkinSeenRemoved(GameEntity entity) => Refresh();

    public void OnAnySkinSelected(GameEntity entity, string type, string id, string method)
    {
        if (type == LinkedEntity.skinType.Value) Refresh();
    }

    protected override void OnCreated() => Button.AddClickListener(_ => OnClicked());

    protected virtual void Refresh()
    {
        var isUnlocked = LinkedEntity.isSkinUnlocked;
        var isSelected = Contexts.game.GetEntityWithSkinSelected(LinkedEntity.skinType.Value)?.skinSelected.Id == SkinId;
        Lock.SetActive(!isUnlocked);
        Selected.SetActive(isSelected);
        Icon.Alpha = isUnlocked ? 1 : LockedAlpha;
        News.Toggle(isUnlocked && !LinkedEntity.isSkinSeen && !isSelected);
    }

    protected virtual void OnClicked()
    {
        if (LinkedEntity.isSkinUnlocked) ApplySkin();
        else Unlock();
    }

    /// <summary>What a click on a locked skin does.</summary>
    protected virtual void Unlock() { }
}
