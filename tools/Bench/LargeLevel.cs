using System.Numerics;
using System.Text.Json;
using Dravik.Engine.Assets;
using Dravik.Engine.Maths;
using Dravik.Puzzle.Blocks;

namespace Dravik.Tools.Bench;

/// <summary>A copy of the shipped content in which one level of the main track is a cube of as many blocks as wanted.</summary>
sealed class LargeLevel : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("dravik-bench").FullName;

    public LargeLevel(int blocks)
    {
        foreach (var file in Directory.EnumerateFiles(Sitting.ShippedContent, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(Sitting.ShippedContent, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        var name = File.ReadLines(Path.Combine(folder, "levels", "Track.txt")).ElementAt(Sitting.Level - 1);
        File.WriteAllText(Path.Combine(folder, "levels", name + ".json"), JsonSerializer.Serialize(Cube(blocks)));
        Content.Open(folder);
    }

    /// <summary>From the frame on in which its blocks are first seen.</summary>
    public static void Play(int blocks, Action<Sitting> measure)
    {
        using var level = new LargeLevel(blocks);
        Sitting.Play(sitting =>
        {
            sitting.UntilBlocksShow(blocks);
            measure(sitting);
        });
    }

    /// <summary>As a tap does, whatever stands in its way.</summary>
    public static void SendOff(GameEntity block)
    {
        block.isMovedOut = true;
        block.ReplaceMove(block.orientation.Position + new Vector3(0, 0, BlockService.MoveOutThreshold));
    }

    public void Dispose()
    {
        Content.Open(Sitting.ShippedContent);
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
