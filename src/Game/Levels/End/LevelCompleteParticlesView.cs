using Dravik.App.Effects;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.Levels.End;

/// <summary>Confetti from both lower corners of the window, whatever the camera's lens.</summary>
public sealed class LevelCompleteParticlesView : EffectView
{
    const float Distance = 4, Tilt = 18;

    public Transform ConfettiLeft, ConfettiRight;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        var camera = contexts.game.camera.Value;
        Place(ConfettiLeft, camera, Screen.Window.X, -Tilt);
        Place(ConfettiRight, camera, Screen.Window.Max.X, Tilt);
    }

    /// <summary>One unit of the emitter becomes half the height of the screen.</summary>
    static void Place(Transform confetti, Camera camera, float x, float tilt)
    {
        var corner = camera.ScreenToWorldPoint(new(x, Screen.Window.Y, Distance));
        var above = camera.ScreenToWorldPoint(new(x, Screen.Window.Y + Screen.Height / 2f, Distance));
        confetti.Position = corner;
        confetti.Rotation = camera.Transform.Rotation * Rotations.Euler(0, 0, tilt);
        confetti.LocalScale *= Vector3.Distance(corner, above) / confetti.WorldScale.Y;
    }
}
