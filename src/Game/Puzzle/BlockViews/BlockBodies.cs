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
    static readonly Dictionary<(BlockType, BlockForm), Mesh> bodies = [];

    public static Material Material { get; } = new("block");

    static readonly Material sign = new("sign");

    /// <summary>One body around all cells of the kind, in the block's own frame.</summary>
    public static Mesh BodyOf(BlockType type, BlockForm? form = null)
    {
        form ??= BlockForm.Plain;
        if (bodies.TryGetValue((type, form), out var body)) return body;
        var cells = type.GetLocalVolume();
        var bounds = new Bounds(cells[0], new(0.5f));
        foreach (var cell in cells) bounds = bounds.Include(new Bounds(cell, new(0.5f)));
        var made = form.Build(bounds.Size, MarkOf(type));
        return bodies[(type, form)] = bounds.Center == Vector3.Zero
            ? made
            : Meshes.Merge($"{type}", (made, Matrix4x4.CreateTranslation(bounds.Center), Color.White));
    }

    public static BlockMark MarkOf(BlockType type) =>
        type.GetLocalMoveDirections().Length switch { 0 => BlockMark.None, 1 => BlockMark.Forward, _ => BlockMark.BothWays };

    /// <summary>A model that takes on the colour of its place in the level.</summary>
    public static BlockModel Colored(BlockType type, Material? material = null, BlockForm? form = null) => new($"{type}", type, new($"{type}", () =>
    {
        var made = Part($"{type}", BodyOf(type, form), Color.White, MarkOf(type), material);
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
