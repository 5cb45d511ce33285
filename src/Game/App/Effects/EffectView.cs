using Dravik.Engine.Drawing;
using Dravik.Engine.Tweening;
using Dravik.Ui.Views;

namespace Dravik.App.Effects;

/// <summary>Plays its particles where it was asked for and closes by itself.</summary>
public class EffectView : EngineView
{
    /// <summary>Seconds; longer than anything in it.</summary>
    public float Duration = 1;

    ParticleEmitter[] emitters = [];
    Vector3 authoredPosition, authoredScale;
    Quaternion authoredRotation;
    Tween? end;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Transform.LocalPosition = entity.hasEffectPosition ? entity.effectPosition.Value : authoredPosition;
        Transform.LocalRotation = entity.hasEffectRotation ? entity.effectRotation.Value : authoredRotation;
        Transform.LocalScale = entity.hasEffectScale ? entity.effectScale.Value : authoredScale;
        foreach (var emitter in emitters) emitter.Play();
        end = Tweens.After(Duration, () => entity.isDestroyed = true);
    }

    /// <summary>It lets go of what it hung under, which may be gone before the next use.</summary>
    public override void OnDestroyed(GameEntity entity)
    {
        end?.Kill();
        Transform.SetParent(null);
        base.OnDestroyed(entity);
    }

    protected override void OnCreated()
    {
        (authoredPosition, authoredRotation, authoredScale) = (Transform.LocalPosition, Transform.LocalRotation, Transform.LocalScale);
        emitters = [.. SceneObject.GetAllInChildren<ParticleEmitter>()];
        foreach (var emitter in emitters) emitter.PlaysAtStart = false;
    }
}
