using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Puzzle.Blocks;

namespace Dravik.Puzzle.BlockViews;

/// <summary>A part of a block's model that takes on the block's colour.</summary>
public interface IColorableBlock
{
    void SetColor(Color color);
}

/// <summary>Holds the model of a block, and the effects that follow it when it moves.</summary>
public sealed class BlockVisuals : Component
{
    const float LinkedScale = 0.8f, TurningScale = 0.9f;

    readonly List<SceneObject> bodies = [], effects = [];
    Blueprint? effect;

    /// <summary>The body that the skin gave the block; of a linked one its near end.</summary>
    public SceneObject? InstantiatedModel => bodies.Count > 0 ? bodies[0] : null;

    /// <summary>The colour that the skin gave the model; none where it kept its own.</summary>
    public Color? Color { get; private set; }

    public void UpdateModel(BlockModelContainer models, BlockType type, Vector3 positionFactor, Quaternion rotation, int levelIndex, int modelIndex, Blueprint? effect)
    {
        foreach (var old in Transform.Children) old.SceneObject.Destroy();
        bodies.Clear();
        effects.Clear();
        this.effect = effect;
        Color = models.GetColor(type, positionFactor, rotation, levelIndex);
        if (models.GetModel(type, modelIndex) is not { } model) return;

        var body = Add(model);
        if (type.IsLinkedBlock())
        {
            body.LocalScale = new(LinkedScale);
            var other = Add(model);
            other.LocalPosition = type.GetLocalVolume()[1];
            other.LocalScale = new(LinkedScale);
            SpecialBlocks.Link.Instantiate<BlockLinkView>(Transform).Setup(type);
        }
        if (type == BlockType.RotateBlock1x1)
        {
            body.LocalScale = new(TurningScale);
            SpecialBlocks.Turning.Instantiate(Transform);
        }
        if (Color is { } color) Paint(color);
    }

    public void Paint(Color color)
    {
        foreach (var part in SceneObject.GetAllInChildren<IColorableBlock>(includeInactive: true)) part.SetColor(color);
    }

    /// <summary>Effects are made when they are needed first: most blocks of a level rest.</summary>
    public void SetEffectsActive(bool active)
    {
        if (active && effects.Count == 0 && effect != null)
            foreach (var body in bodies)
            {
                var made = effect.Instantiate(body.Transform);
                effects.Add(made);
                if (Color is { } color)
                    foreach (var part in made.GetAllInChildren<IColorableBlock>()) part.SetColor(color);
            }
        foreach (var made in effects) made.SetActive(active);
    }

    Transform Add(Blueprint model)
    {
        var body = model.Instantiate(Transform);
        bodies.Add(body);
        return body.Transform;
    }
}
