using Dravik.Tools.Levels.Solving;

namespace Dravik.Tools.Levels.Authoring;

/// <summary>Something to look at, with what stands in it. As text it is a tree, a line for each.</summary>
public sealed record Preview(string Name, Vector3 Position = default)
{
    public Quaternion Rotation { get; init; } = Quaternion.Identity;
    public int Layer { get; init; }

    /// <summary>The block that it shows, if it is one.</summary>
    public DravikAssetLevelBlockLink? Link { get; init; }

    public List<Preview> Children { get; } = [];

    public override string ToString() => string.Join('\n', Lines(0));

    IEnumerable<string> Lines(int depth) => Children.SelectMany(child => child.Lines(depth + 1))
        .Prepend(new string(' ', 2 * depth) + (Link == null ? Name : $"{Name} at {Link.Position}, facing {Vector3Int.Round(Rotation.Rotate(Vector3.UnitZ))}"));
}

/// <summary>Ties a block of a preview to its level.</summary>
public sealed class DravikAssetLevelBlockLink(DravikAssetLevel level, Vector3Int position, BlockType type)
{
    public DravikAssetLevel Level { get; } = level;
    public Vector3Int Position { get; set; } = position;
    public BlockType Type { get; set; } = type;

    /// <summary>The kind before the last edit.</summary>
    public BlockType PrevType { get; set; } = type;
}

public sealed partial class DravikAssetLevel
{
    const float StateSpacing = 5;
    const int FirstModelLayer = 10;

    public Preview? Visualization { get; private set; }

    /// <summary>From the top down, and in each layer from the near corner on.</summary>
    public Preview Visualize()
    {
        Visualization = new($"{Blocks.Length} Block Models");
        foreach (var block in Blocks.OrderByDescending(block => block.Position.Y).ThenBy(block => block.Position.X + block.Position.Z))
            CreateModelToBlockData(block, Visualization);
        return Visualization;
    }

    public void UpdateVisualization()
    {
        if (Visualization != null) Visualize();
    }

    public Preview CreateModelToBlockData(BlockData block, Preview parent)
    {
        var hasOwnModel = block.ModelOverride > 0;
        parent.Children.Add(new(hasOwnModel ? $"{block.BlockType} {block.ModelOverride}" : $"{block.BlockType}", block.Position)
        {
            Rotation = block.Rotation,
            Layer = hasOwnModel ? block.ModelOverride + FirstModelLayer : 0,
            Link = new(this, block.Position, block.BlockType),
        });
        return parent.Children[^1];
    }

    /// <summary>The states that the solver goes through, side by side.</summary>
    public Preview CreateStates()
    {
        var states = DravikLevelSolver.GetPossibleStates(Blocks, breakOnSolve: true).Select(blocks => (Blocks: blocks, IsSolved: DravikLevelSolver.IsSolved(blocks))).ToList();
        var root = new Preview($"{states.Count} States ({states.Count(state => state.IsSolved)} solved)");
        foreach (var (i, state) in states.Index())
            root.Children.Add(new($"{i}_{(state.IsSolved ? "solved" : "unsolved")}", new(StateSpacing * (i + 1), 0, 0))
            {
                Children = { new DravikAssetLevel { Blocks = state.Blocks }.Visualize() },
            });
        return root;
    }
}
