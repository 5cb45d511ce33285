using System.ComponentModel.DataAnnotations;

namespace Dravik.Meta.Jigsaws;

/// <summary>The look of the light that sweeps over a finished puzzle.</summary>
public sealed record ShineMaterial
{
    public required Color Color { get; init; }

    /// <summary>As a share of the picture's.</summary>
    [Range(0.01, 1)]
    public required float Width { get; init; }
}
