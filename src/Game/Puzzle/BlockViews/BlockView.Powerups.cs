using Dravik.Engine.Tweening;

namespace Dravik.Puzzle.BlockViews;

// How a block is moved by other hands than the player's.
public partial class BlockView
{
    const float BlastDuration = 2;

    Tween? glide;

    /// <summary>Tumbles out of a blast.</summary>
    public void OnExplosionForce(GameEntity entity, Vector3 value)
    {
        KillMoveAnimation();
        StopGliding();
        StopArriving();
        DisableColliders();
        movement = Tweens.Sequence()
            .Append(Transform.MoveTo(Transform.Position + value * BlastDuration, BlastDuration).Ease(Ease.OutCubic))
            .Join(Transform.LocalRotateTo(RandomService.View.Vector3(new(-360), new(360)), BlastDuration, RotateMode.LocalAxisAdd))
            .Insert(BlastDuration - ShrinkDuration, Transform.ScaleTo(0, ShrinkDuration).Ease(Ease.OutQuint))
            .OnComplete(() =>
            {
                if (entity.hasMove) entity.RemoveMove();
                SceneObject.SetActive(false);
            });
    }

    /// <summary>Sets off from wherever it is, also in mid-air.</summary>
    public void OnGlide(GameEntity entity, float duration, Ease ease)
    {
        if (entity.isMovedOut)
        {
            StopGliding();
            return;
        }
        var request = entity.glide;
        KillMoveAnimation();
        glide?.Kill();
        turn?.Kill();
        var (from, place) = (Transform.LocalPosition, PositionInternal);
        var (turned, rotation) = (Transform.LocalRotation, RotationInternal);
        // One tween for both: a whole level sets off at once.
        glide = Tweens.Run(0, 1, duration, share =>
        {
            Transform.LocalPosition = Vector3.Lerp(from, place, share);
            Transform.LocalRotation = share == 1 ? rotation : Quaternion.Slerp(turned, rotation, share);
        }).Ease(ease).Target(this).OnComplete(() =>
        {
            if (entity.hasGlide && entity.glide == request) entity.RemoveGlide();
        });
    }

    /// <summary>For whoever moves the block by other means: it stops where it is, and is in no move any more.</summary>
    public void KillMoveAnimation()
    {
        if (movement is not { IsActive: true }) return;
        movement.Kill();
        Visuals.Transform.LocalPosition = Vector3.Zero;
        var block = LinkedEntity;
        if (block.hasBump) block.RemoveBump();
        if (block.hasInvalidMove) block.RemoveInvalidMove();
        if (block is { hasMove: true, isMovedOut: false }) block.RemoveMove();
    }

    void StopGliding()
    {
        glide?.Kill();
        if (LinkedEntity.hasGlide) LinkedEntity.RemoveGlide();
    }
}
