using Dravik.Engine.Scene;

namespace Dravik.Engine.Drawing;

/// <summary>Light from far away along the object's forward axis. The first active one counts.</summary>
public sealed class DirectionalLight : Component
{
    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;
}

public enum FogMode { Linear, Exponential, ExponentialSquared }

/// <summary>What lights and veils the whole scene.</summary>
public static class SceneLighting
{
    public static Color Ambient { get; set; } = new(0.55f, 0.55f, 0.6f);
    public static bool Fog { get; set; }
    public static Color FogColor { get; set; } = Color.White;
    public static FogMode FogMode { get; set; }
    public static float FogDensity { get; set; } = 0.01f;
    public static float FogStart { get; set; }
    public static float FogEnd { get; set; } = 300;
}
