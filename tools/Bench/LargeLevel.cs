using System.Text.Json;
using Dravik.Engine.Assets;
using Dravik.Engine.Maths;
using Dravik.Puzzle.Blocks;

namespace Dravik.Tools.Bench;

/// <summary>A copy of the shipped content in which one level of the main track is a cube of as many blocks as wanted.</summary>
sealed class LargeLevel : IDisposable
{
    /// <summary>Every feature is open by then, and none puts anything into this level.</summary>
    public const int Number = 38;

    static readonly string shipped = Path.Combine(AppContext.BaseDirectory, "content");
    readonly string folder = Directory.CreateTempSubdirectory("dravik-bench").FullName;

    public LargeLevel(int blocks)
    {
        foreach (var file in Directory.EnumerateFiles(shipped, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(shipped, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        var name = File.ReadLines(Path.Combine(folder, "levels", "Track.txt")).ElementAt(Number - 1);
        File.WriteAllText(Path.Combine(folder, "levels", name + ".json"), JsonSerializer.Serialize(Cube(blocks)));
        Content.Open(folder);
    }

    public void Dispose()
    {
        Content.Open(shipped);
        Directory.Delete(folder, true);
    }

    static LevelDataContainer Cube(int count)
    {
        var side = (int)Math.Ceiling(Math.Cbrt(count));
        return new([.. Enumerable.Range(0, count).Select(i => new BlockData
        {
            Position = new Vector3Int(i % side, i / side % side, i / (side * side)),
            SnappedEulerRotation = new Vector3Int(i % 4, i / 4 % 4, 0),
            BlockType = i % 9 == 0 ? BlockType.FwdBck1X1 : BlockType.Fwd1X1,
        })]);
    }
}
