namespace Dravik.Levels.Sets;

/// <summary>An ordered list of levels.</summary>
public interface ILevelSet
{
    string Name { get; }
    int LevelCount { get; }

    /// <summary>So many of the first levels are left out when the set is played again. Below 1 the configuration decides.</summary>
    int ShuffleFrom { get; }

    string GetLevelName(int levelIndex);
}
