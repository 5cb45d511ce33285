/*
 * The model is a block body with one sprite for each entry of BlockService.Directions. Faces keeps
 * that order, and StandUp relies on it to pair sprites with directions by index. Build places and
 * sizes the sprites, Show gives them one picture, StandUp turns them to suit the block's rotation,
 * and Vanish shrinks them together.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Meta.Modes.Match.Blocks;

/// <summary>The model of an emoji block. Along its sides the emoji stands behind an arrow, and in front on the arrow's dot.</summary>
public sealed class EmojiCube : Component
{
    const float Reach = 0.494f, BehindArrow = -0.165f, SideSize = 0.58f, FrontSize = 0.6f, BackSize = 0.74f;

    static readonly Material surface = new("emoji");

    public static Blueprint Model { get; } = new("Emoji block", Build);

    /// <summary>One for each of the block's own directions.</summary>
    public SpriteRenderer[] Faces;

    public void Show(Picture emoji)
    {
        foreach (var face in Faces) face.Picture = emoji;
    }

    /// <summary>The emojis stand upright in a block that is turned so.</summary>
    public void StandUp(Quaternion rotation)
    {
        // The faces turn with the body, so a direction that is upright outside has to be turned
        // back into the body's own space.
        var back = Quaternion.Conjugate(rotation);
        foreach (var (index, side) in BlockService.Directions.Index())
        {
            // Rounding removes the rotation's small errors, so that Y is exactly -1, 0 or 1 below.
            var outwards = Vector3Int.Round(rotation.Rotate(side));
            // A side that ends up level takes Y as its up. For the top or bottom that would be
            // parallel to the line of sight, so these take +Z (top) or -Z (bottom).
            Faces[index].Transform.LocalRotation = Rotations.Look(-(Vector3)side, back.Rotate(outwards.Y == 0 ? Vector3.UnitY : Vector3.UnitZ * outwards.Y));
        }
    }

    public Tween Vanish(float duration)
    {
        var shrinking = Tweens.Sequence().Target(this);
        foreach (var face in Faces) shrinking.Insert(0, face.Transform.ScaleTo(0, duration).Ease(Ease.OutSine));
        return shrinking;
    }

    static SceneObject Build()
    {
        var body = BlockBodies.Part("Emoji block", BlockBodies.BodyOf(BlockType.Fwd1X1), Color.White, BlockMark.Forward, surface);
        body.SceneObject.Add<ColoredBlockMesh>().Renderer = body;
        body.SceneObject.Add<EmojiCube>().Faces = [.. BlockService.Directions.Select(side =>
        {
            var face = new SceneObject("Emoji", body.Transform).Add<SpriteRenderer>();
            // Side (1, 0, 0) lands at (0.494, 0, -0.165) with scale 0.58, and side (0, 0, 1) at
            // (0, 0, 0.494) with scale 0.6.
            face.Transform.LocalPosition = (Vector3)side * Reach + Vector3.UnitZ * (side.Z == 0 ? BehindArrow : 0);
            face.Transform.LocalScale = new(side.Z switch { 0 => SideSize, > 0 => FrontSize, _ => BackSize });
            return face;
        })];
        return body.SceneObject;
    }
}
