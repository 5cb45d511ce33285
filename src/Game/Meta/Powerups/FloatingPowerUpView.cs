using Dravik.App.Audio;
using Dravik.App.Haptics;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Views;

namespace Dravik.Meta.Powerups;

/// <summary>A tool that floats before the camera until the player uses it. It steps aside once the blocks are gone.</summary>
public abstract class FloatingPowerUpView : EngineView, ILateUpdated
{
    const float Bob = 0.025f, Sway = 5;

    /// <summary>About one unit wide at its full size.</summary>
    public Transform Model;

    /// <summary>Its place as the camera sees it, so that it doesn't swim while the shape turns.</summary>
    Vector3 seenAt;

    Tween? resizing;

    /// <summary>The size of the model while it waits.</summary>
    public float IdleScale { get; set; } = 0.36f;

    protected bool IsShown { get; private set; }

    protected abstract bool IsWaiting { get; }

    protected abstract Vector3 RelativeScreenPosition { get; }

    protected Camera Camera => Contexts.game.camera.Value;

    protected Vector3 IdlePlace => Camera.ViewportPointToRay(RelativeScreenPosition.AsVector2()).At(RelativeScreenPosition.Z);

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Model.LocalScale = Vector3.Zero;
        Follow(entity.hasPosition3 ? entity.position3.Value : IdlePlace);
    }

    public virtual void LateUpdate()
    {
        if (LinkedEntity == null || IsClosed || !IsWaiting) return;
        var time = PowerupService.GetAge(LinkedEntity);
        (Model.LocalPosition, Model.LocalAngles) = (new(0, Bob * MathF.Sin(time * 3), 0), new(0, 0, Sway * MathF.Sin(time * 2)));
        Float();

        var isWanted = !Contexts.game.isLevelComplete && !BlockService.IsStageTaken(Contexts.game);
        if (isWanted == IsShown) return;
        IsShown = isWanted;
        Resize(isWanted ? IdleScale : 0, 0.35f, isWanted ? Ease.OutBack : Ease.InBack);
    }

    /// <summary>Keeps it in its place for one more frame.</summary>
    protected virtual void Float() => Follow(IdlePlace);

    /// <param name="speed">How fast the way that is left shrinks, a second. Without one it is there at once.</param>
    protected void Follow(Vector3 target, float speed = 0)
    {
        var lens = Camera.Transform;
        seenAt = Vector3.Lerp(seenAt, lens.ToLocal(target), speed > 0 ? MathF.Min(1, speed * Clock.DeltaTime) : 1);
        (Transform.Position, Transform.Rotation) = (lens.ToWorld(seenAt), lens.Rotation);
    }

    protected void Resize(float scale, float duration, Ease ease)
    {
        resizing?.Kill();
        resizing = Model.ScaleTo(scale, duration).Ease(ease);
    }

    protected void Play(AudioClip sound) => Contexts.audio.CreatePooledAudio(sound);

    protected void Rumble(ImpactFeedback strength) => Contexts.app.CreateTapticFeedbackEntity(strength);

    /// <summary>The picture jolts.</summary>
    protected void Shake(float degrees, float seconds)
    {
        var lens = Camera.Transform;
        Tweens.Complete(lens);
        lens.ShakeRotation(seconds, new(degrees, degrees, 0), vibrato: 30);
    }
}
