namespace Dravik.Services.DravikConfiguration;

/// <summary>The game's main configuration.</summary>
public sealed class DravikConfig
{
    /// <summary>Levels of the main track have a limited number of moves.</summary>
    public required bool MainMovesEnabled { get; init; }

    /// <summary>The main menu has buttons beside Play.</summary>
    public required bool MainMenuButtonsEnabled { get; init; }
}

[Config, SingleInstance]
public sealed class DravikConfigComponent : IComponent { public DravikConfig value; }
