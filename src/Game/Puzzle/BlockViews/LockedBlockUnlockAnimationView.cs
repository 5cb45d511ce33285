using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;

namespace Dravik.Puzzle.BlockViews;

/// <summary>A key that comes out of the air, goes into the keyhole and turns.</summary>
public sealed class LockedBlockUnlockAnimationView : Component
{
    public Transform AnimationRoot;
    public Transform Key;

    /// <param name="unlockDirection">The side from which the key comes.</param>
    public Sequence Play(Vector3 unlockDirection)
    {
        // The key comes along the root's x axis and keeps its handle upright.
        AnimationRoot.Rotation = unlockDirection == Vector3.UnitY ? Rotations.Euler(0, -90, 90)
            : unlockDirection == -Vector3.UnitY ? Rotations.Euler(0, 90, -90)
            : Rotations.Look(Vector3.Cross(unlockDirection, Vector3.UnitY));
        Key.SceneObject.SetActive(true);
        return Tweens.Sequence()
            .Append(Tweens.To(() => Key.LocalPosition.X, x => Key.LocalPosition = Key.LocalPosition with { X = x }, 0.45f, 0.4f).Ease(Ease.OutExpo).Target(Key))
            .Append(Key.LocalRotateTo(Quaternion.Identity, 0.25f).Ease(Ease.OutBack));
    }
}
