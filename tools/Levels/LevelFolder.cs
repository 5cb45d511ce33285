using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Dravik.Tools.Levels;

/// <summary>The level files that the game ships: a JSON file for each level, and lists of their names.</summary>
public sealed class LevelFolder(string path)
{
    const string Extension = ".json";

    static readonly JsonSerializerOptions options =
        new() { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault };

    public IReadOnlyList<string> Names =>
    [
        .. Directory.EnumerateFiles(path, "*" + Extension, SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(path, file), null).Replace('\\', '/'))
            .Order(StringComparer.Ordinal),
    ];

    public IReadOnlyList<string> Track => List("Track");

    public IReadOnlyList<string> List(string list) =>
        File.Exists(ListFile(list)) ? [.. File.ReadLines(ListFile(list)).Where(line => line.Length > 0)] : [];

    public LevelDataContainer Read(string name) => JsonSerializer.Deserialize<LevelDataContainer>(ReadText(name));

    public string ReadText(string name) => File.ReadAllText(LevelFile(name));

    /// <summary>
    /// Pairs of levels that share more than half of their blocks, with all their arrows. The colour levels are left aside:
    /// their colours make them puzzles of their own.
    /// </summary>
    public IReadOnlyList<(string Name, string Twin)> FindTwins()
    {
        var levels = Names.Except(List(ColorLevels.Plan)).Select(name => (Name: name, Blocks: Read(name).Blocks.ToHashSet())).ToArray();
        return [.. levels.Index().AsParallel().AsOrdered().SelectMany(level => levels[..level.Index]
            .Where(other => other.Blocks.Count(level.Item.Blocks.Contains) * 2 > Math.Max(other.Blocks.Count, level.Item.Blocks.Count))
            .Select(other => (other.Name, level.Item.Name)))];
    }

    /// <summary>Writes a list with its levels, and takes away those that left it.</summary>
    public void Write(string list, IReadOnlyList<(string Name, LevelDataContainer Level)> levels)
    {
        foreach (var name in List(list).Except(levels.Select(level => level.Name))) File.Delete(LevelFile(name));
        foreach (var (name, level) in levels)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(LevelFile(name))!);
            File.WriteAllText(LevelFile(name), Format(level));
        }
        File.WriteAllText(ListFile(list), string.Concat(levels.Select(level => level.Name + "\n")));
    }

    /// <summary>One line for each block, so that a change shows as the blocks it touches.</summary>
    public static string Format(LevelDataContainer level)
    {
        var text = new StringBuilder("{\"Blocks\":[");
        for (var i = 0; i < level.Blocks.Length; i++)
            text.Append(i == 0 ? "\n" : ",\n").Append(JsonSerializer.Serialize(level.Blocks[i], options));
        return text.Append("\n]}\n").ToString();
    }

    string LevelFile(string name) => Path.Combine(path, name + Extension);

    string ListFile(string list) => Path.Combine(path, list + ".txt");
}
