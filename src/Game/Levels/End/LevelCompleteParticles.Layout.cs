using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Ui.Themes;

namespace Dravik.Levels.End;

static class LevelCompleteParticlesLayout
{
    [Blueprint("Dravik LevelCompleteParticles")]
    static SceneObject Particles()
    {
        var root = new SceneObject("Dravik LevelCompleteParticles");
        var view = root.Add<LevelCompleteParticlesView>();
        view.Duration = 4;
        view.ConfettiLeft = Confetti("ConfettiLeft", root.Transform);
        view.ConfettiRight = Confetti("ConfettiRight", root.Transform);
        return root;
    }

    static Transform Confetti(string name, Transform parent)
    {
        var emitter = new SceneObject(name, parent).Add<ParticleEmitter>();
        emitter.InWorldSpace = false;
        emitter.Colors = [Palette.Red, Palette.Yellow, Palette.Green, Palette.Blue, Palette.Purple];
        (emitter.Burst, emitter.PerSecond, emitter.Seconds) = (50, 80, 0.5f);
        (emitter.Speed, emitter.Spread, emitter.Gravity, emitter.Drag) = (new(1.4f, 4.2f), 22, 1.5f, 0.6f);
        (emitter.Life, emitter.Size, emitter.Spin) = (new(1.8f, 3.2f), new(0.028f, 0.055f), new(120, 420));
        emitter.AlphaOverLife = new(new(0, 1), new(0.75f, 1), new(1, 0));
        return emitter.Transform;
    }
}
