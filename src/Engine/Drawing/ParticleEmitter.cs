using Dravik.Engine.Scene;

namespace Dravik.Engine.Drawing;

public readonly record struct MinMax(float Min, float Max)
{
    public static implicit operator MinMax(float value) => new(value, value);
}

/// <summary>
/// Small pictures or bodies that fly, turn, shrink and fade. In the world, or on the interface when its object hangs
/// under a canvas (then lengths are canvas units).
/// </summary>
public sealed class ParticleEmitter : Component
{
    /// <summary>A picture turned to the camera, or a mesh. None draws a small rounded square.</summary>
    public Picture? Picture { get; set; }
    public Mesh? Mesh { get; set; }
    public Material? Material { get; set; }

    public float PerSecond { get; set; }
    public int Burst { get; set; }

    /// <summary>How long it emits after a play; 0 is the burst alone.</summary>
    public float Seconds { get; set; }
    public bool PlaysAtStart { get; set; } = true;

    public MinMax Life { get; set; } = 1;
    public MinMax Speed { get; set; } = 1;
    public MinMax Size { get; set; } = 0.2f;
    public MinMax Spin { get; set; } = 0;

    /// <summary>Half the angle, in degrees, of the cone around the object's up axis.</summary>
    public float Spread { get; set; } = 30;

    /// <summary>Half the size of the box in which particles begin.</summary>
    public Vector3 Area { get; set; }
    public float Gravity { get; set; }

    /// <summary>Share of the speed lost in a second.</summary>
    public float Drag { get; set; }
    public IReadOnlyList<Color> Colors { get; set; } = [Color.White];
    public Curve SizeOverLife { get; set; } = Curve.Constant(1);
    public Curve AlphaOverLife { get; set; } = Curve.Line(0, 1, 1, 0);

    /// <summary>Particles stay where they are when the object moves.</summary>
    public bool InWorldSpace { get; set; } = true;
    public bool IgnoresTimeScale { get; set; }

    public bool IsPlaying => throw new NotImplementedException();
    public void Play() => throw new NotImplementedException();
    public void Stop(bool clear = false) => throw new NotImplementedException();
    public void Emit(int count) => throw new NotImplementedException();
}
