using Dravik.App.Haptics;
using Dravik.Engine.Tweening;
using Dravik.Services.DravikConfiguration;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;

namespace Dravik.Puzzle.BlockViews;

/// <summary>Whatever stands on the grid: it flies into its place when the level begins.</summary>
public class BlockBaseView : EngineView, IFadingInListener
{
    const float ScalingShare = 0.5f, TurningShare = 0.95f;

    Tween? arrival;

    /// <summary>Where the object belongs, whatever moves it at the moment.</summary>
    public virtual Vector3 PositionInternal =>
        LinkedEntity.hasOrientation ? LinkedEntity.orientation.Position : LinkedEntity.position3.Value;

    public virtual Quaternion RotationInternal => LinkedEntity.hasOrientation ? LinkedEntity.orientation.Rotation : Quaternion.Identity;

    public virtual Vector3 ScaleInternal => Vector3.One;

    protected DravikConfig Config => Contexts.config.dravik;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddFadingInListener(this);
    }

    public override void Unlink()
    {
        LinkedEntity?.RemoveFadingInListener(this);
        base.Unlink();
    }

    public virtual void OnFadingIn(GameEntity entity)
    {
        arrival?.Kill();
        Transform.LocalScale = Vector3.Zero;
        arrival = ModalService.HasAnyModalUi ? WaitForModals(entity) : FlyIn(entity);
    }

    /// <summary>The way in has begun; it takes <paramref name="duration"/> after a wait of <paramref name="delay"/>.</summary>
    protected virtual void OnFadeInAnimation(float duration, float delay) { }

    public void Rumble(ImpactFeedback strength = ImpactFeedback.Medium) =>
        Contexts.app.CreateEntity().AddTapticImpactFeedback(strength);

    /// <summary>What lies under a popup would arrive unseen.</summary>
    Tween WaitForModals(GameEntity entity) => Tweens.Run(0, 1, 1, _ =>
    {
        if (!ModalService.HasAnyModalUi) OnFadingIn(entity);
    }).Loops(-1).Unscaled().Target(this);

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
        // One tween for all three: a whole level arrives at once.
        return Tweens.Run(0, 1, duration, time =>
        {
            Transform.LocalPosition = Vector3.Lerp(start, place, Ease.OutCubic.Evaluate(time));
            Transform.LocalRotation = Quaternion.Slerp(startRotation, rotation, Ease.OutSine.Evaluate(time / TurningShare));
            Transform.LocalScale = scale * Tween.DefaultEase.Evaluate(time / ScalingShare);
        }).Ease(Ease.Linear).Delay(delay).Target(this).OnComplete(() =>
        {
            if (entity.isEnabled) entity.isFadingIn = false;
        });
    }
}
