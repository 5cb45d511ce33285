/*
 * Draws one skin's cell and answers clicks on it. Link subscribes to the skin's events, and
 * Refresh works out the lock, the selected mark, the tint and the news mark anew from the entity,
 * so the handlers have little to do but call it. A click on an unlocked skin puts it on through
 * ApplySkin; on a locked one it goes to Unlock, which a subclass overrides with its own way to win
 * the skin. Winning comes back as OnSkinUnlocked, which also plays the sound and the glow.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

/// <summary>A skin on its page. A click puts it on; kinds of skins that are won here add their own way.</summary>
public class SkinSelectionBase : EngineView, ISkinUnlockedListener, ISkinUnlockedRemovedListener, ISkinSeenListener, ISkinSeenRemovedListener,
    IAnySkinSelectedListener
{
    const float GlowFade = 0.3f, GlowDuration = 2, GlowTurn = 180;

    public UiButtonBase Button;
    public UiImage Icon;

    /// <summary>How the skin is come by. It goes when the skin is the player's.</summary>
    public SceneObject Lock;
    public SceneObject Selected;
    public SceneObject UnlockBorder;
    public UiAnimation News;

    /// <summary>The glow behind a skin that has just been won.</summary>
    public CanvasGroup RotatorImage;

    Tween? flourish;

    public string SkinId => LinkedEntity.skinId.Value;

    public bool UnlockBorderActive { set => UnlockBorder.SetActive(value); }

    protected SkinConfig Config => Contexts.config.skin;

    /// <summary>The tint of the picture until the skin is won.</summary>
    protected virtual Color LockedLook => Config.SkinProgressLockedIcon;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddSkinUnlockedListener(this);
        entity.AddSkinUnlockedRemovedListener(this);
        entity.AddSkinSeenListener(this);
        entity.AddSkinSeenRemovedListener(this);
        entity.AddAnySkinSelectedListener(this);
        // Runs the subclass's Refresh before the rest of its Link, so an override can rely only on
        // what is set up by now.
        Refresh();
    }

    public override void Unlink()
    {
        // Listeners live on the entity, so they are taken off only while it is still enabled, and
        // before base.Unlink, as LinkedEntity is read here.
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
        // Raises OnSkinSeen if the skin was unseen, and that refresh takes the news mark off.
        LinkedEntity.isSkinSeen = true;
    }

    public void OnSkinUnlocked(GameEntity entity)
    {
        Refresh();
        Contexts.audio.CreateAppAudio(Config.SkinFull);
        // A flourish still running is ended before the glow is reset and shown, since its last
        // step hides the same object.
        flourish?.Complete();
        RotatorImage.Alpha = 0;
        RotatorImage.SceneObject.SetActive(true);
        // The glow fades in from 0 to 0.3 s, turns 180 degrees over 2 s and fades out from 1.7 to
        // 2 s.
        flourish = Tweens.Sequence().Unscaled().Target(this)
            .Insert(0, Icon.Transform.PunchScale(new(0.25f), 0.6f, vibrato: 5))
            .Insert(0, RotatorImage.FadeTo(1, GlowFade))
            .Insert(0, Tweens.Run(0, GlowTurn, GlowDuration, angle => RotatorImage.Transform.LocalRotation = Rotations.Euler(0, 0, angle)).Ease(Ease.Linear))
            .Insert(GlowDuration - GlowFade, RotatorImage.FadeTo(0, GlowFade))
            .OnComplete(() => RotatorImage.SceneObject.SetActive(false));
    }

    public void OnSkinUnlockedRemoved(GameEntity entity) => Refresh();
    public void OnSkinSeen(GameEntity entity) => Refresh();
    public void OnSkinSeenRemoved(GameEntity entity) => Refresh();

    public void OnAnySkinSelected(GameEntity entity, string type, string id, string method)
    {
        // The mark depends only on the selection within this skin's type. The skin that was worn
        // until now needs this too, to drop its mark.
        if (type == LinkedEntity.skinType.Value) Refresh();
    }

    protected override void OnCreated() => Button.AddClickListener(_ => OnClicked());

    /// <summary>The mark has stopped with its page.</summary>
    protected override void OnEnabled()
    {
        if (LinkedEntity is { isEnabled: true }) Refresh();
    }

    protected virtual void Refresh()
    {
        var isUnlocked = LinkedEntity.isSkinUnlocked;
        // Where nothing of the type is selected, the lookup gives null and the mark stays off.
        var isSelected = Contexts.game.GetEntityWithSkinSelected(LinkedEntity.skinType.Value)?.skinSelected.Id == SkinId;
        Lock.SetActive(!isUnlocked);
        Selected.SetActive(isSelected);
        Icon.Color = isUnlocked ? Config.SkinProgressUnlockedIcon : LockedLook;
        News.Toggle(isUnlocked && !LinkedEntity.isSkinSeen && SkinId != Contexts.config.theme.Id);
    }

    protected virtual void OnClicked()
    {
        if (LinkedEntity.isSkinUnlocked) ApplySkin();
        else Unlock();
    }

    /// <summary>What a click on a locked skin does.</summary>
    protected virtual void Unlock() => CommonSounds.Refusal();
}
