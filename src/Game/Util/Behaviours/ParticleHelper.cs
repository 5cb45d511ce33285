using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.Util.Behaviours;

/// <summary>Tints and paces several emitters as one. Without a list it takes all at and below its object.</summary>
public sealed class ParticleHelper : Component
{
    const int Shades = 8;

    public ParticleEmitter[] ParticleSystems = [];

    public void SetMainColor(Color color) => SetMainColor(color, color);

    /// <summary>Each particle gets a colour between the two.</summary>
    public void SetMainColor(Color colorMin, Color colorMax)
    {
        Color[] shades = [.. Enumerable.Range(0, Shades).Select(shade => Color.Lerp(colorMin, colorMax, shade / (Shades - 1f)))];
        foreach (var emitter in ParticleSystems) emitter.Colors = shades;
    }

    public void SetSpeed(float speed)
    {
        foreach (var emitter in ParticleSystems) emitter.SimulationSpeed = speed;
    }

    public void FindParticlesInChildren() => ParticleSystems = [.. SceneObject.GetAllInChildren<ParticleEmitter>(includeInactive: true)];

    protected override void OnCreated()
    {
        if (ParticleSystems.Length == 0) FindParticlesInChildren();
    }
}
