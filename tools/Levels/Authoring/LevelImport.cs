namespace Dravik.Tools.Levels.Authoring;

/// <summary>What an imported outline was drawn as.</summary>
public enum LevelImportType
{
    Svg = 0,
    Bitmap = 1,
}

public sealed class LevelImportConfig;

public readonly record struct LevelInfo(int LevelCount);

/// <summary>The names of what an import leaves behind.</summary>
public static class LevelImportTags
{
    public const string GeneratedLevel = "Dravik GeneratedLevel_";
    public const string LevelInfo = "Dravik LevelInfo";

    public static string GetLevelName(int level) => FormattableString.Invariant($"{GeneratedLevel}{level}");
}
