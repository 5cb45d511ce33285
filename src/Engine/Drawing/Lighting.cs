/*
 * Holds the scene-wide light settings in static state: enabled directional lights enter and leave
 * a shared list whose head is the main light, while ambient light and fog are plain values that
 * one call puts back.
 */
using Dravik.Engine.Scene;

namespace Dravik.Engine.Drawing;

/// <summary>Light from far away along the object's forward axis. The first active one counts.</summary>
public sealed class DirectionalLight : Component
{
    /// <summary>
    /// In order of enabling: with A then B enabled, disabling A makes B the main light, and
    /// enabling A again puts it behind B.
    /// </summary>
    static readonly List<DirectionalLight> active = [];

    public static DirectionalLight? Main => active.Count > 0 ? active[0] : null;

    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;

    protected override void OnEnabled() => active.Add(this);
    protected override void OnDisabled() => active.Remove(this);
}

public enum FogMode { Linear, Exponential, ExponentialSquared }

/// <summary>What lights and veils the whole scene.</summary>
public static class SceneLighting
{
    /// <summary>
    /// Must stay above Ambient, as static initializers run in textual order.
    /// </summary>
    static readonly Color usualAmbient = new(0.55f, 0.55f, 0.6f);

    public static Color Ambient { get; set; } = usualAmbient;
    public static bool Fog { get; set; }
    public static Color FogColor { get; set; } = Color.White;
    public static FogMode FogMode { get; set; }
    public static float FogDensity { get; set; } = 0.01f;
    public static float FogStart { get; set; }
    public static float FogEnd { get; set; } = 300;

    /// <summary>
    /// Repeats the initial values by hand, so change both together; lights stay listed.
    /// </summary>
    internal static void Reset()
    {
        Ambient = usualAmbient;
        Fog = false;
        FogColor = Color.White;
        FogMode = FogMode.Linear;
        FogDensity = 0.01f;
        FogStart = 0;
        FogEnd = 300;
    }
}
