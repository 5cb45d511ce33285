using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Dravik.Tools.Levels;

/// <summary>
/// The level files that the game ships: a JSON file for each level, an index of their names, and the main track
/// as a list of names.
/// </summary>
public sealed class LevelFolder(string path)
{
    const string Extension = ".json";
    const string IndexFile = "Index.txt";
    const string TrackFile = "Track.txt";

    static readonly JsonSerializerOptions Options =
        new() { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault };

    public IReadOnlyList<string> Names => ReadLines(IndexFile);
    public IReadOnlyList<string> Track => ReadLines(TrackFile);

    public LevelDataContainer Read(string name) => JsonSerializer.Deserialize<LevelDataContainer>(ReadText(name));

    public string ReadText(string name) => File.ReadAllText(Path.Combine(path, name + Extension));

    /// <summary>Writes the levels of the main track and takes away those that left it.</summary>
    public void WriteTrack(IReadOnlyList<(string Name, LevelDataContainer Level)> levels)
    {
        Directory.CreateDirectory(path);
        var names = levels.Select(level => level.Name).ToList();
        var stale = File.Exists(Path.Combine(path, IndexFile)) ? Track.Except(names).ToList() : [];
        foreach (var name in stale) File.Delete(Path.Combine(path, name + Extension));

        foreach (var (name, level) in levels)
        {
            var file = Path.Combine(path, name + Extension);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, Format(level));
        }
        WriteLines(TrackFile, names);
        WriteLines(IndexFile, Directory.EnumerateFiles(path, "*" + Extension, SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(path, file), null).Replace('\\', '/'))
            .Order(StringComparer.Ordinal));
    }

    /// <summary>One line for each block, so that a change shows as the blocks it touches.</summary>
    public static string Format(LevelDataContainer level)
    {
        var text = new StringBuilder("{\"Blocks\":[");
        for (var i = 0; i < level.Blocks.Length; i++)
            text.Append(i == 0 ? "\n" : ",\n").Append(JsonSerializer.Serialize(level.Blocks[i], Options));
        return text.Append("\n]}\n").ToString();
    }

    IReadOnlyList<string> ReadLines(string file) =>
        File.ReadAllText(Path.Combine(path, file)).Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    void WriteLines(string file, IEnumerable<string> lines) =>
        File.WriteAllText(Path.Combine(path, file), string.Concat(lines.Select(line => line + "\n")));
}
