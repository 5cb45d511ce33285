using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Dravik.Tools.Levels;

/// <summary>The level files that the game ships: a JSON file for each level, and the main track as a list of their names.</summary>
public sealed class LevelFolder(string path)
{
    const string Extension = ".json";
    const string TrackFile = "Track.txt";

    static readonly JsonSerializerOptions Options =
        new() { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault };

    public IReadOnlyList<string> Names =>
    [
        .. Directory.EnumerateFiles(path, "*" + Extension, SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(path, file), null).Replace('\\', '/'))
            .Order(StringComparer.Ordinal),
    ];

    public IReadOnlyList<string> Track => File.Exists(Path.Combine(path, TrackFile))
        ? [.. File.ReadLines(Path.Combine(path, TrackFile)).Where(line => line.Length > 0)]
        : [];

    public LevelDataContainer Read(string name) => JsonSerializer.Deserialize<LevelDataContainer>(ReadText(name));

    public string ReadText(string name) => File.ReadAllText(Path.Combine(path, name + Extension));

    /// <summary>Writes the levels of the main track and takes away those that left it.</summary>
    public void WriteTrack(IReadOnlyList<(string Name, LevelDataContainer Level)> levels)
    {
        foreach (var name in Track.Except(levels.Select(level => level.Name))) File.Delete(Path.Combine(path, name + Extension));
        foreach (var (name, level) in levels)
        {
            var file = Path.Combine(path, name + Extension);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, Format(level));
        }
        File.WriteAllText(Path.Combine(path, TrackFile), string.Concat(levels.Select(level => level.Name + "\n")));
    }

    /// <summary>One line for each block, so that a change shows as the blocks it touches.</summary>
    public static string Format(LevelDataContainer level)
    {
        var text = new StringBuilder("{\"Blocks\":[");
        for (var i = 0; i < level.Blocks.Length; i++)
            text.Append(i == 0 ? "\n" : ",\n").Append(JsonSerializer.Serialize(level.Blocks[i], Options));
        return text.Append("\n]}\n").ToString();
    }
}
