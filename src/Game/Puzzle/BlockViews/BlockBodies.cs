using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Puzzle.Blocks;

namespace Dravik.Puzzle.BlockViews;

/// <summary>What the faces of a block show, as the shader of its surface reads it.</summary>
public enum BlockMark
{
    None = 0,
    Forward = 1,
    BothWays = 2,

    /// <summary>The way that a turning block turns, on the sides that are tapped for it.</summary>
    Around = 3,
    Key = 4,
    Keyhole = 5,
    Coin = 6,
}

/// <summary>The parts that block models are put together from.</summary>
public static class BlockBodies
{
    // Blocks almost touch: the groove between two of them is a thin shadow.
    const float Gap = 0.025f;
    const float Radius = 0.085f;

    static readonly Dictionary<BlockType, Mesh> bodies = [];

    public static Material Material { get; } = new("block");

    static readonly Material sign = new("sign");

    /// <summary>One body around all cells of the kind, in the block's own frame.</summary>
    public static Mesh BodyOf(BlockType type)
    {
        if (bodies.TryGetValue(type, out var body)) return body;
        var cells = type.GetLocalVolume();
        var bounds = new Bounds(cells[0], new(0.5f));
        foreach (var cell in cells) bounds = bounds.Include(new Bounds(cell, new(0.5f)));
        var box = Meshes.RoundedBox(bounds.Size - new Vector3(Gap), Radius);
        return bodies[type] = bounds.Center == Vector3.Zero
            ? box
            : Meshes.Merge($"{type}", (box, Matrix4x4.CreateTranslation(bounds.Center), Color.White));
    }

    public static BlockMark MarkOf(BlockType type) =>
        type.GetLocalMoveDirections().Length switch { 0 => BlockMark.None, 1 => BlockMark.Forward, _ => BlockMark.BothWays };

    /// <summary>A model that takes on the colour of its place in the level.</summary>
    public static BlockModel Colored(BlockType type, Material? material = null) => new($"{type}", type, new($"{type}", () =>
    {
        var made = Part($"{type}", BodyOf(type), Color.White, MarkOf(type), material);
        made.SceneObject.Add<ColoredBlockMesh>().Renderer = made;
        return made.SceneObject;
    }));

    public static MeshRenderer Part(string name, Mesh mesh, Color color, BlockMark mark = BlockMark.None, Material? material = null, Transform? parent = null)
    {
        var renderer = new SceneObject(name, parent).Add<MeshRenderer>();
        renderer.Material = material ?? (mark >= BlockMark.Around ? sign : Material);
        renderer.Mark = (float)mark;
        renderer.Color = color;
        renderer.Mesh = mesh;
        return renderer;
    }
}
