using Dravik.App.Haptics;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.Blocks;
using Dravik.Services.DravikConfiguration;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;

namespace Dravik.Puzzle.BlockViews;

/// <summary>Whatever stands on the grid: it flies into its place when the level begins, and follows its endless layer.</summary>
public class BlockBaseView : EngineView, IFadingInListener, IEndlessLayerListener, IEndlessLayerRemovedListener
{
    const float ScalingShare = 0.5f, TurningShare = 0.95f;
    const float LayerShiftDuration = 0.9f;

    Tween? arrival, shift;

    /// <summary>Its cell, on the grid of its layer.</summary>
    public virtual Vector3 PositionRaw => LinkedEntity.hasOrientation ? LinkedEntity.orientation.Position : LinkedEntity.position3.Value;

    /// <summary>Where the object belongs, whatever moves it at the moment.</summary>
    public virtual Vector3 PositionInternal => BlockService.ToWorldPosition(Contexts.game, LinkedEntity, PositionRaw);

    public virtual Quaternion RotationInternal => LinkedEntity.hasOrientation ? LinkedEntity.orientation.Rotation : Quaternion.Identity;

    public virtual Vector3 ScaleInternal => new(BlockService.GetWorldScale(Contexts.game, LinkedEntity));

    /// <summary>It is on its way into the level, or waits to set off.</summary>
    public bool IsArriving => arrival is { IsActive: true };

    /// <summary>It is on its way to where its layer lies now.</summary>
    protected bool IsShifting => shift is { IsActive: true };

    protected DravikConfig Config => Contexts.config.dravik;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddFadingInListener(this);
        entity.AddEndlessLayerListener(this);
        entity.AddEndlessLayerRemovedListener(this);
        Transform.LocalScale = Vector3.Zero;
    }

    public override void Unlink()
    {
        LinkedEntity?.RemoveFadingInListener(this);
        LinkedEntity?.RemoveEndlessLayerListener(this);
        LinkedEntity?.RemoveEndlessLayerRemovedListener(this);
        base.Unlink();
    }

    public virtual void OnFadingIn(GameEntity entity) => Arrive(() => FlyIn(entity));

    /// <summary>What is still arriving finds its layer by itself.</summary>
    public virtual void OnEndlessLayer(GameEntity entity, int value)
    {
        if (!IsArriving) Shift();
    }

    public virtual void OnEndlessLayerRemoved(GameEntity entity) => Shift();

    public void Rumble(ImpactFeedback strength = ImpactFeedback.Medium) =>
        Contexts.app.CreateTapticFeedbackEntity(strength);

    /// <summary>The way in has begun; it takes <paramref name="duration"/> after a wait of <paramref name="delay"/>.</summary>
    protected virtual void OnFadeInAnimation(float duration, float delay) { }

    /// <summary>Hides it, and begins its way in once no popup is open: under one it would arrive unseen.</summary>
    protected void Arrive(Func<Tween> begin)
    {
        arrival?.Kill();
        shift?.Kill();
        Transform.LocalScale = Vector3.Zero;
        arrival = (ModalService.HasAnyModalUi ? WaitForModals(begin) : begin()).Target(this);
    }

    /// <summary>From the place and size that it has to those of its layer.</summary>
    protected void Shift()
    {
        shift?.Kill();
        var (from, size) = (Transform.LocalPosition, Transform.LocalScale);
        var (place, scale) = (PositionInternal, ScaleInternal);
        shift = Tweens.Run(0, 1, LayerShiftDuration, time =>
        {
            Transform.LocalPosition = Vector3.Lerp(from, place, time);
            Transform.LocalScale = Vector3.Lerp(size, scale, time);
        }).Ease(Ease.InOutSine).Target(this);
    }

    /// <summary>Something else moves it from here on.</summary>
    protected void StopArriving()
    {
        shift?.Kill();
        arrival?.Kill();
        LinkedEntity.isFadingIn = false;
    }

    Tween WaitForModals(Func<Tween> begin) => Tweens.Run(0, 1, 1, _ =>
    {
        if (!ModalService.HasAnyModalUi) Arrive(begin);
    }).Loops(-1).Unscaled();

    Tween FlyIn(GameEntity entity)
    {
        var (place, rotation, scale) = (PositionInternal, RotationInternal, ScaleInternal);
        var bounds = Contexts.game.hasLevelBounds ? Contexts.game.levelBounds.Value : default;
        var fromCenter = place - bounds.Center;
        var distance = fromCenter.Length();
        var share = bounds.Extents == Vector3.Zero ? 0 : distance / bounds.Extents.Length();
        var delay = (share + RandomService.View.Float(0, share)) * Config.FadeInOffset;
        var start = place + (distance < 0.001f ? Vector3.UnitY : fromCenter / distance) * Config.FadeInDistance;
        var startRotation = Rotations.Euler(RandomService.View.Vector3(new(-360), new(360)));
        Transform.Position = start;
        Transform.Rotation = startRotation;

        var duration = Config.FadeInDuration;
        OnFadeInAnimation(duration, delay);
        if (Contexts.config.hasDravikSfxConfig) Contexts.config.dravikSfx.ArriveSfx?.Play(Contexts.audio);
        // One tween for all three: a whole level arrives at once.
        return Tweens.Run(0, 1, duration, time =>
        {
            Transform.LocalPosition = Vector3.Lerp(start, place, Ease.OutCubic.Evaluate(time));
            Transform.LocalRotation = Quaternion.Slerp(startRotation, rotation, Ease.OutSine.Evaluate(time / TurningShare));
            Transform.LocalScale = scale * Tween.DefaultEase.Evaluate(time / ScalingShare);
        }).Ease(Ease.Linear).Delay(delay).OnComplete(() =>
        {
            if (!entity.isEnabled) return;
            entity.isFadingIn = false;
            if (PositionInternal != place) Shift();
        });
    }
}
