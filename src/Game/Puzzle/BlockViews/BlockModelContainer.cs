using Dravik.Engine.Assets;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Puzzle.BlockViews;

/// <summary>The look of a block skin: its models, and the colours of which a level picks one set.</summary>
public sealed class BlockModelContainer
{
    public BlockModel[] Models { get; init; } = [];
    public ColorSet[] ColorSets { get; init; } = [];
    public UiThemeId UiTheme { get; init; }

    /// <summary>What stands around the blocks.</summary>
    public Blueprint? CameraEnvironment { get; init; }

    public bool DisableFog { get; init; }
}

public sealed record BlockModel(string Name, BlockType Type, Blueprint Model);

/// <summary>What decides a block's place in the colours of its set.</summary>
public enum AccentType
{
    Disabled = 0,
    Random = 1,
    Gradient = 2,
    Volume = 3,
    Direction = 4,
    GradientStraight = 5,
}

public sealed record ColorSet
{
    public Color BackgroundColor { get; init; }
    public AccentType AccentType { get; init; }
    public Gradient AccentColorGradient { get; init; } = new();
    public TypeColorOverride[] BlockTypeOverrides { get; init; } = [];
}

public readonly record struct TypeColorOverride(BlockType Type, Color Color);
