using System.Text.Json;
using Dravik.Util.Persistence;

namespace Dravik.Levels.MetaData;

/// <summary>The record of a level as a text to store.</summary>
public sealed record StoredMetaData(int Level, string Type, LevelMetaData? Data)
{
    public static string Print(CurrentLevelMetaDataComponent current) =>
        JsonSerializer.Serialize(new StoredMetaData(current.Level, current.Type, current.Data));

    /// <summary>None for a damaged text: nothing but figures about one level is lost.</summary>
    public static StoredMetaData? Parse(string text) =>
        JsonUtils.ReadOrNull<StoredMetaData>(text) is { Data.Duration: >= 0 and <= float.MaxValue } stored ? stored : null;
}
