namespace Dravik.App.Games;

/// <summary>What all games share.</summary>
public sealed class GameConfig;
