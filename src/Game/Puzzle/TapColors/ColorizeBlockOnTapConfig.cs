using Dravik.Services.RemoteConfig;

namespace Dravik.Puzzle.TapColors;

public sealed class ColorizeBlockOnTapConfig
{
    [RemoteConfigValue]
    public required bool BlockColoringEnabled { get; init; }

    /// <summary>The blocks that a stuck one knocks against take its colour too.</summary>
    [RemoteConfigValue]
    public required bool ColorizeBumpChain { get; init; }

    /// <summary>A stuck block turns green as well.</summary>
    [RemoteConfigValue]
    public required bool UseOnlyGreens { get; init; }

    public required Color Green { get; init; }

    public required Color Red { get; init; }

    /// <summary>The skin that the colours were chosen for. They are used with every skin.</summary>
    public required string BlockSkinType { get; init; }

    public required string AllowedSkinId { get; init; }
}

[Config, SingleInstance]
public sealed class ColorizeBlockOnTapConfigComponent : IComponent { public ColorizeBlockOnTapConfig value; }
