using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Puzzle.Blocks;

namespace Dravik.Puzzle.BlockViews;

/// <summary>What the faces of a block say, as its surface's shader reads it.</summary>
public enum BlockMark { None, Forward, BothWays, Turning }

/// <summary>How blocks look that wear no skin: their colours, bodies and surface, and the light they stand in.</summary>
public static class BlockLook
{
    // Blocks almost touch: the groove between two of them is a thin shadow.
    const float Gap = 0.025f;
    const float Radius = 0.085f;

    static readonly Dictionary<BlockType, Mesh> bodies = [];

    public static Color Red { get; } = Color.Hex("#FF7A6B");
    public static Color Yellow { get; } = Color.Hex("#FFC43C");
    public static Color Green { get; } = Color.Hex("#58C4A0");
    public static Color Blue { get; } = Color.Hex("#4F9DF5");
    public static Color Purple { get; } = Color.Hex("#9478F0");
    public static IReadOnlyList<Color> Colors { get; } = [Red, Yellow, Green, Blue, Purple];

    public static Material Material { get; } = new("block");

    /// <summary>One body around all cells of the kind, in the block's own frame.</summary>
    public static Mesh BodyOf(BlockType type)
    {
        if (bodies.TryGetValue(type, out var body)) return body;
        var cells = type.IsLinkedBlock() ? [Vector3Int.Zero] : type.GetLocalVolume();
        var bounds = new Bounds(cells[0], new(0.5f));
        foreach (var cell in cells) bounds = bounds.Include(new Bounds(cell, new(0.5f)));
        var box = Meshes.RoundedBox(bounds.Size - new Vector3(Gap), Radius, 2);
        return bodies[type] = bounds.Center == Vector3.Zero
            ? box
            : Meshes.Merge($"{type}", (box, Matrix4x4.CreateTranslation(bounds.Center), Color.White));
    }

    public static BlockMark MarkOf(BlockType type) => type == BlockType.RotateBlock1x1 ? BlockMark.Turning
        : type.GetLocalMoveDirections().Length switch { 0 => BlockMark.None, 1 => BlockMark.Forward, _ => BlockMark.BothWays };

    /// <summary>Dresses an object as a block.</summary>
    public static MeshRenderer Dress(SceneObject block, BlockType type, Color color, Material? material = null)
    {
        var renderer = block.GetOrAdd<MeshRenderer>();
        renderer.Material = material ?? Material;
        renderer.Mark = (float)MarkOf(type);
        renderer.Color = color;
        renderer.Mesh = BodyOf(type);
        return renderer;
    }

    /// <summary>Soft light over the viewer's left shoulder. It goes with the camera, so no side is ever dark.</summary>
    public static DirectionalLight AddLight(Transform camera)
    {
        SceneLighting.Ambient = new(0.56f, 0.55f, 0.62f);
        var light = new SceneObject("Light", camera).Add<DirectionalLight>();
        light.Transform.LocalRotation = Rotations.Look(new(0.42f, -0.85f, 0.62f));
        light.Color = new(1, 0.985f, 0.95f);
        return light;
    }
}
