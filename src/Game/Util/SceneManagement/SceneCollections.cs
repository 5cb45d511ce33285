/*
 * Describes scenes that belong together as an ordered list of paths, each with a mark for becoming
 * the active scene. SceneGroup is authored and filters its entries when they are first read;
 * SceneCollection just carries a list, such as the one Merge joins.
 */
using System.Text.Json.Serialization;

namespace Dravik.Util.SceneManagement;

public sealed record SceneReference(string ScenePath = "")
{
    public static implicit operator string(SceneReference reference) => reference.ScenePath;
}

public readonly record struct SceneCollectionEntry(string ScenePath, bool LoadAsActive);

public interface ISceneCollection
{
    IReadOnlyList<SceneCollectionEntry> SceneEntries { get; }
}

public readonly record struct SceneCollection(IReadOnlyList<SceneCollectionEntry> SceneEntries) : ISceneCollection
{
    /// <summary>
    /// The order counts: RuntimeSceneLoader.Load gives its mode to the first entry only.
    /// </summary>
    public static SceneCollection Merge(ISceneCollection first, ISceneCollection second) => new([.. first.SceneEntries, .. second.SceneEntries]);
}

public sealed record SceneGroupEntry(SceneReference? SceneReference, bool LoadAsActive = false);

/// <summary>An authored collection. Entries without a scene are logged once and left out.</summary>
public sealed class SceneGroup : ISceneCollection
{
    public required string Name { get; init; }
    public List<SceneGroupEntry> Entries { get; init; } = [];

    /// <summary>
    /// Worked out at the first read and then kept, so entries added afterwards don't show.
    /// </summary>
    [JsonIgnore]
    public IReadOnlyList<SceneCollectionEntry> SceneEntries => field ??= [.. UsableEntries()];

    IEnumerable<SceneCollectionEntry> UsableEntries()
    {
        foreach (var entry in Entries)
        {
            if (entry.SceneReference?.ScenePath is { Length: > 0 } path) yield return new(path, entry.LoadAsActive);
            else Log.Error($"Missing scene detected at SceneGroup {Name}");
        }
    }
}
