using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Meta.Skins;

/// <summary>
/// The small effect where the player presses the scene. It stands a few units before the lens, turned like the camera,
/// and is played again and again.
/// </summary>
public sealed class TapEffect : Component
{
    /// <summary>Runs each time it starts, after the colour was given.</summary>
    public Action? Play;

    /// <summary>For parts that the particles' colour doesn't reach.</summary>
    public Action<Color>? ApplyColor;

    /// <summary>How long it counts as playing.</summary>
    public float EffectDuration = 1.5f;

    /// <summary>This emitter and all below it start anew.</summary>
    public ParticleEmitter? ParticleSystem;

    public bool SetParticleColor = true;

    /// <summary>It moves with the camera, or stays where it was in the world.</summary>
    public bool ParentToCamera = true;

    public float StartTime { get; set; } = -1;

    public bool IsPlaying => StartTime >= 0 && Clock.Time < StartTime + EffectDuration;

    public void StartPlaying(Color color)
    {
        ApplyColor?.Invoke(color);
        Play?.Invoke();
        if (ParticleSystem != null)
            foreach (var emitter in ParticleSystem.SceneObject.GetAllInChildren<ParticleEmitter>())
            {
                emitter.Stop(clear: true);
                if (SetParticleColor) emitter.Colors = [color];
                emitter.Play();
            }
        StartTime = (float)Clock.Time;
    }
}
