using Dravik.App.Haptics;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.Blocks;

namespace Dravik.Puzzle.BlockViews;

// How a block slides, leaves, bumps, shakes and is unlocked.
public partial class BlockView
{
    /// <summary>While its layer carries the block along, only the model is free to wobble.</summary>
    Transform Shaken => IsShifting ? Visuals.Transform : Transform;

    public virtual void OnMove(GameEntity entity, Vector3 throughPoint)
    {
        if (entity.hasExplosionForce || overlay?.Get<IBlockOverlay>()?.OnMove(entity, throughPoint) == false) return;
        movement?.Complete();
        StopGliding();
        StopArriving();
        var way = BlockService.ToWorldPosition(Contexts.game, entity, throughPoint) - Transform.Position;
        LeaveTrail();
        movement = entity.isMovedOut ? FlyOut(entity, way) : Slide(entity, throughPoint, way);
        if (entity.isDrilled) movement.Complete();
        Rumble();
    }

    public void OnBump(GameEntity entity, Vector3 direction)
    {
        if (direction.Length() <= 0.01f || IsMoving)
        {
            entity.RemoveBump();
            return;
        }
        var way = Vector3.Normalize(direction);
        if (BumpOffset < 0) BumpOthers(way);
        else Tweens.After(BumpOffset, () => BumpOthers(way)).Unscaled().Target(this);
        var punch = IsShifting ? Transform.DirectionToLocal(way) : way * ScaleInternal;
        movement = Shaken.PunchPosition(punch * BumpStrength, BumpDuration, vibrato: BumpOffset < 0 ? 10 : 0).OnComplete(() =>
        {
            if (entity.hasBump) entity.RemoveBump();
        });
    }

    public void OnInvalidMove(GameEntity entity, Vector3 value)
    {
        if (IsMoving) return;
        movement = Shaken.ShakePosition(ShakeDuration, new(ShakeStrength), vibrato: 1000, randomness: 20, fadeOut: false).OnComplete(() =>
        {
            if (entity.hasInvalidMove) entity.RemoveInvalidMove();
            if (!IsShifting) (Transform.LocalPosition, Transform.LocalRotation) = (PositionInternal, RotationInternal);
        });
    }

    public void OnLockedBlockUnlock(GameEntity entity, Vector3 unlockDirection)
    {
        DisableColliders();
        // From now on nothing else moves it, or the key would be spent on a block that stays.
        entity.RemoveMoveListener(this);
        movement?.Complete();
        var turning = SceneObject.GetInChildren<LockedBlockUnlockAnimationView>()?.Play(unlockDirection);
        // A new skin ends the animation, but not the wait.
        // Even without an animation it leaves in a later frame: only then all systems hear of it.
        unlocking = Tweens.After(turning?.Duration + 0.1f ?? 0, () =>
        {
            // Something else may have taken it out meanwhile; its view outlives it for a moment.
            if (!entity.isEnabled) return;
            entity.ReplaceMove(entity.orientation.Position);
            entity.isMovedOut = true;
            entity.Close();
        }).Target(this);
    }

    /// <summary>Knocks against whatever stands ahead of its cells.</summary>
    public void BumpOthers(Vector3 direction) => BumpOthers(PositionRaw, direction);

    Tween FlyOut(GameEntity entity, Vector3 way)
    {
        var move = entity.move;
        DisableColliders();
        Visuals.AnimateMovedOut();
        if (Visuals.HasSprites) Visuals.FadeOutSprites(MoveOutDuration / 2);
        var length = way.Length();
        var target = Transform.Position + (length > 1e-5f ? way / length * MoveOutDistance : default);
        // The flight goes with the camera: the player sees the block leave however the shape is turned.
        if (DravikUtil.GetCameraTransform(Contexts) is { } camera)
        {
            Transform.SetParent(camera);
            target = camera.ToLocal(target);
        }
        return Tweens.Sequence()
            .Append(Transform.LocalMoveTo(target, MoveOutDuration).Ease(MoveOutEase))
            .Insert(MoveOutDuration - ShrinkDuration, Transform.ScaleTo(0, ShrinkDuration).Ease(Ease.OutQuart))
            .OnComplete(() =>
            {
                EndMove(entity, move);
                Transform.SetParent(null);
                SceneObject.SetActive(false);
            });
    }

    Tween Slide(GameEntity entity, Vector3 throughPoint, Vector3 way)
    {
        var move = entity.move;
        var duration = way.Length() / ScaleInternal.X * MoveSpeedDuration;
        var slide = Tweens.Sequence()
            .Append(Transform.MoveTo(Transform.Position + way, duration).Ease(MoveEase))
            .Join(Transform.ScaleTo(ScaleInternal, duration))
            .Join(Transform.LocalRotateTo(RotationInternal, duration))
            .AppendCallback(() =>
            {
                Rumble(ImpactFeedback.Light);
                BumpOthers(throughPoint, way);
                EndMove(entity, move);
            });
        if (entity.isReturningToOrigin)
            slide.Append(Tweens.Sequence()
                .AppendInterval(ReturnPause)
                .Append(Transform.MoveTo(PositionInternal, duration))
                .Join(Transform.LocalRotateTo(RotationInternal, duration))
                .Ease(Ease.OutSine));
        return slide;
    }

    /// <summary>Not when many move at once. At rest the trail costs nothing.</summary>
    void LeaveTrail()
    {
        trail?.Kill();
        var isSeen = movingBlocks.Count < Config.MaxActiveEffects;
        Visuals.SetEffectsActive(isSeen);
        if (isSeen) trail = Tweens.After(MoveOutDuration, () => Visuals.SetEffectsActive(false)).Target(this);
    }

    /// <summary>At once away from the finger, and faster all the way.</summary>
    static float SpeedUp(float time) => time * (0.6f + 0.4f * time);

    /// <summary>The block may have been sent off anew in the meantime.</summary>
    static void EndMove(GameEntity entity, MoveComponent move)
    {
        if (entity.hasMove && entity.move == move) entity.RemoveMove();
    }

    /// <summary>
    /// Knocks against whatever stands ahead, from where the block is: a slide that goes back leaves its cell unchanged.
    /// Each block passes the bump on in the next frame.
    /// </summary>
    void BumpOthers(Vector3 position, Vector3 way)
    {
        // The cells around a block that goes with its level are those of the next one already.
        if (way.LengthSquared() < 1e-6f || LinkedEntity is not { isEnabled: true, isDestroyed: false }) return;
        var direction = Vector3Int.Round(Vector3.Normalize(way));
        var block = LinkedEntity;
        foreach (var cell in BlockService.GetWorldVolume(block.blockVolume.Values, Vector3Int.Round(position), block.orientation.Rotation))
            if (block.hasEndlessLayer) BumpAcrossLayers(cell, direction);
            else if (BlockService.FindEntityAtPosition(bumpCandidates, cell + direction) is { } next && next != block) next.ReplaceBump(direction);
    }

    /// <summary>The cells of other layers have other sizes, so it takes the bodies to tell what is ahead.</summary>
    void BumpAcrossLayers(Vector3Int cell, Vector3Int direction)
    {
        var (middle, size) = (BlockService.ToWorldPosition(Contexts.game, LinkedEntity, cell), ScaleInternal);
        var knocked = new List<RayHit>();
        Collisions.SweepBox(middle, size * 0.45f, Quaternion.Identity, direction, size.X, knocked);
        foreach (var hit in knocked)
            if (BlockService.FindBlock(hit) is { hasBump: false } next && next != LinkedEntity) next.ReplaceBump(direction);
    }
}
