namespace Dravik.Levels.Providers;

/// <summary>Where a game's levels come from: builds them, and plays their start and end.</summary>
public interface ILevelProvider
{
    void Initialize();
    void CreateLevel(int level);
    void CleanUp();
    void OnLevelStart(int level);
    void OnLevelComplete(int level);
    void OnLevelFailed(int level);
}

/// <summary>A game that is played in levels.</summary>
public interface ILevelBasedGame
{
    ILevelProvider LevelProvider { get; }
}
