using System.ComponentModel.DataAnnotations;

namespace Dravik.App.Games;

/// <summary>What the running game asks of the app.</summary>
public sealed class GameConfig
{
    /// <summary>How sounds with a source of their own are played.</summary>
    public required AudioSourceTemplate PooledAudioSource { get; init; }
}

public sealed class AudioSourceTemplate
{
    [Range(0, 1.0)]
    public required float Volume { get; init; }
}

[Config, SingleInstance]
public sealed class GameConfigComponent : IComponent { public GameConfig value; }
