using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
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

    /// <param name="modelIndex">Which of several models for the type; below 0 any of them.</param>
    public Blueprint? GetModel(BlockType type, int modelIndex)
    {
        var count = Models.Count(model => model.Type == type);
        if (count > 0)
        {
            var index = count == 1 ? 0 : modelIndex >= 0 ? modelIndex % count : RandomService.View.Int(count);
            return Models.Where(model => model.Type == type).ElementAt(index).Model;
        }
        switch (type)
        {
            case BlockType.CoinBlock1x1: return SpecialBlocks.Config.DefaultCoinBlockModel;
            case BlockType.KeyBlock1x1: return SpecialBlocks.Config.KeyBlockModel;
            case BlockType.KeyholeBlock1x1: return SpecialBlocks.Config.KeylockedBlockModel;
            case BlockType.GoldenBlock1x1: return SpecialBlocks.Golden;
            case BlockType.TokenBlock1x1: return SpecialBlocks.Token;
            case BlockType.Static1X1 or BlockType.Static1X2: return SpecialBlocks.Rock(type);
            case BlockType.RotateBlock1x1 or BlockType.Linked3 or BlockType.Linked4 or BlockType.Linked5:
                return GetModel(BlockType.Fwd1X1, modelIndex);
        }
        Log.Error($"The skin has no model assigned for BlockType {type}");
        return null;
    }

    /// <summary>The model in its colour; none for a kind without one.</summary>
    public SceneObject? InstantiateModel(
        Transform parent, BlockType type, Vector3 positionFactor, Quaternion rotation, int levelColorIndex, int modelIndex, out Color? color)
    {
        color = GetColor(type, positionFactor, rotation, levelColorIndex);
        var model = GetModel(type, modelIndex)?.Instantiate(parent);
        if (model != null && color is { } accent) BlockVisuals.Paint(model, accent);
        return model;
    }

    /// <summary>The colour of a block in a level. None leaves the model as it was authored.</summary>
    /// <param name="positionFactor">The block's place in the level, from 0 to 1 on each axis.</param>
    public Color? GetColor(BlockType type, Vector3 positionFactor, Quaternion rotation, int levelColorIndex) =>
        ColorSets.GetAtIndexWrapped(levelColorIndex) is { AccentType: not AccentType.Disabled } set
            ? set.GetColor(type, positionFactor, rotation)
            : null;
}

public sealed record BlockModel(string Name, BlockType Type, Blueprint Model)
{
    public override string ToString() => $"{Model.Name} ({Name} | {Type})";
}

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

    /// <summary>What the background fades to below; none keeps its colour.</summary>
    public Color? BackgroundBottomColor { get; init; }

    public AccentType AccentType { get; init; }
    public Gradient AccentColorGradient { get; init; } = new();
    public TypeColorOverride[] BlockTypeOverrides { get; init; } = [];

    public Color GetColor(BlockType type, Vector3 positionFactor, Quaternion rotation)
    {
        var overrides = BlockTypeOverrides.Where(item => item.Type == type).ToArray();
        if (overrides.Length > 0) return RandomService.View.Element(overrides).Color;
        return AccentColorGradient.Evaluate(AccentType switch
        {
            AccentType.Random => RandomService.View.Float(),
            AccentType.Gradient => (positionFactor.X + positionFactor.Y + positionFactor.Z) / 3,
            AccentType.Volume => (type.IsLinkedBlock() ? 1 : type.GetLocalVolume().Length) / 10f,
            AccentType.Direction => PlaceOf(rotation.Rotate(Vector3.UnitZ)) / 5f,
            AccentType.GradientStraight => positionFactor.Y,
            _ => throw new InvalidOperationException($"Colours can't be chosen by {AccentType}."),
        });
    }

    /// <summary>Layers of one colour each, from the bottom up.</summary>
    public static ColorSet Layers(string top, string bottom, params string[] colors) =>
        Make(top, bottom, AccentType.GradientStraight, [.. colors.SelectMany((color, i) => new GradientKey[]
        {
            new((float)i / colors.Length, Color.Hex(color)), new((i + 1f) / colors.Length, Color.Hex(color)),
        })]);

    /// <summary>One colour runs into the next, from the bottom up.</summary>
    public static ColorSet Blend(string top, string bottom, params string[] colors) =>
        Make(top, bottom, AccentType.GradientStraight, Evenly(colors));

    /// <summary>Each block has a colour of its own between these.</summary>
    public static ColorSet Mixed(string top, string bottom, params string[] colors) =>
        Make(top, bottom, AccentType.Random, Evenly(colors));

    static ColorSet Make(string top, string bottom, AccentType accent, GradientKey[] colors) => new()
    {
        BackgroundColor = Color.Hex(top),
        BackgroundBottomColor = Color.Hex(bottom),
        AccentType = accent,
        AccentColorGradient = new(colors),
    };

    static GradientKey[] Evenly(string[] colors) =>
        [.. colors.Select((color, i) => new GradientKey(i / MathF.Max(1, colors.Length - 1), Color.Hex(color)))];

    static int PlaceOf(Vector3 direction)
    {
        for (var i = 0; i < BlockService.Directions.Count; i++)
            if (direction.AngleTo(BlockService.Directions[i]) < 46) return i;
        Log.Warn($"unable to find target color for direction: {direction}");
        return 0;
    }
}

public readonly record struct TypeColorOverride(BlockType Type, Color Color);
