/*
 * Builds a block's model, colours it and switches its effects. UpdateModel comes first: it throws
 * away the old parts and fills the list of bodies, on which the effects are hung later. Color
 * keeps what the skin chose and painted what is shown now, so that parts made late get the right
 * colour.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.Blocks;

namespace Dravik.Puzzle.BlockViews;

/// <summary>Holds the model of a block, and the effects that follow it when it moves.</summary>
public sealed class BlockVisuals : Component
{
    public const float LinkedScale = 0.8f, TurningScale = 0.9f;

    /// <summary>
    /// There is no body where the models gave none, one for a usual block and two for a linked one.
    /// </summary>
    readonly List<SceneObject> bodies = [], effects = [];
    Blueprint?[] effectAssets = [];
    /// <summary>
    /// A blue block that is forced to red has a blue Color and is painted red; null means that the
    /// parts keep their authored colours.
    /// </summary>
    Color? painted;

    /// <summary>The body that the skin gave the block; of a linked one its near end.</summary>
    public SceneObject? InstantiatedModel => bodies.Count > 0 ? bodies[0] : null;

    /// <summary>The colour that the skin gave the model; none where it kept its own.</summary>
    public Color? Color { get; private set; }

    /// <summary>
    /// Looks at the first body only; a linked block's second one is made from the same arguments.
    /// </summary>
    public bool HasSprites => InstantiatedModel?.GetInChildren<SpriteRenderer>() != null;

    public void UpdateModel(
        BlockModelContainer models, BlockType type, Vector3 positionFactor, Quaternion rotation,
        int levelIndex, int modelIndex, params Blueprint?[] effectAssets)
    {
        // Takes link, plates and effects along with the bodies, so both lists must be emptied too.
        foreach (var old in Transform.Children) old.SceneObject.Destroy();
        bodies.Clear();
        effects.Clear();
        this.effectAssets = effectAssets;
        var body = models.InstantiateModel(Transform, type, positionFactor, rotation, levelIndex, modelIndex, out var color);
        Color = painted = color;
        // Without a body SetEffectsActive has nothing to hang effects on and makes none.
        if (body == null) return;
        bodies.Add(body);

        if (type.IsLinkedBlock())
        {
            var other = models.InstantiateModel(Transform, type, positionFactor, rotation, levelIndex, modelIndex, out _)!;
            bodies.Add(other);
            // The second cell of the volume, so a linked type needs at least two.
            other.Transform.LocalPosition = type.GetLocalVolume()[1];
            body.Transform.LocalScale = other.Transform.LocalScale = new(LinkedScale);
            SpecialBlocks.Config.BlockLinkAsset.Instantiate<BlockLinkView>(Transform).Setup(type);
            // The link was added after the bodies got their colour; this paints all of them alike.
            ResetPaint();
        }
        if (type == BlockType.RotateBlock1x1)
        {
            body.Transform.LocalScale = new(TurningScale);
            SpecialBlocks.Config.RotateBlockModel.Instantiate(Transform);
        }
    }

    public void Paint(Color color)
    {
        painted = color;
        Paint(SceneObject, color);
    }

    /// <summary>Back to what the skin made it.</summary>
    public void ResetPaint()
    {
        painted = Color;
        if (Color is { } color) Paint(SceneObject, color);
        else foreach (var part in SceneObject.GetAllInChildren<IColorableBlock>(includeInactive: true)) part.ResetColor();
    }

    /// <summary>Effects are made when they are needed first: most blocks of a level rest.</summary>
    public void SetEffectsActive(bool active)
    {
        // Two bodies and one trail give two effects. Switching off before the first use makes
        // nothing.
        if (active && effects.Count == 0)
            foreach (var body in bodies)
                foreach (var asset in effectAssets)
                {
                    if (asset == null) continue;
                    effects.Add(asset.Instantiate(body.Transform));
                    // Paint ran before this effect existed, so it catches up here.
                    if (painted is { } color) Paint(effects[^1], color);
                }
        foreach (var made in effects) made.SetActive(active);
    }

    public Tween FadeSprites(float from, float to, float duration)
    {
        // Collected once, at the start: sprites that are added during the fade aren't part of it.
        var sprites = SceneObject.GetAllInChildren<SpriteRenderer>().ToArray();
        return Tweens.Run(from, to, duration, alpha =>
        {
            foreach (var sprite in sprites) sprite.Color = sprite.Color.WithAlpha(alpha);
        }).Target(this);
    }

    public Tween FadeInSprites(float duration) => FadeSprites(0, 1, duration);

    public Tween FadeOutSprites(float duration) => FadeSprites(1, 0, duration);

    public void AnimateMovedOut()
    {
        foreach (var animation in SceneObject.GetAllInChildren<IMovedOutAnimation>()) animation.OnMovedOut();
    }

    internal static void Paint(SceneObject model, Color color)
    {
        // Inactive parts are painted too, so a trail that is switched off has the right colour
        // when it comes on.
        foreach (var part in model.GetAllInChildren<IColorableBlock>(includeInactive: true)) part.SetColor(color);
    }
}
