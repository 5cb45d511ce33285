/*
 * Carries the values of the "Lighting" configuration, which ApplyLightingConfigSystem copies into
 * the scene. They are all required, so an initializer that leaves one out does not compile.
 */
using Dravik.Engine.Drawing;

namespace Dravik.Puzzle.Lighting;

/// <summary>Sun, ambient light and fog of the scene.</summary>
public sealed class LightingConfig
{
    public required bool UseDirectionalLight { get; init; }
    public required Color AmbientColor { get; init; }
    public required bool Fog { get; init; }
    public required Color FogColor { get; init; }
    public required FogMode FogMode { get; init; }
    public required float Density { get; init; }
    public required float FogStart { get; init; }
    public required float FogEnd { get; init; }
}
