using Dravik.App.Audio;
using Dravik.Engine.Input;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Puzzle;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Levels.Objects;

/// <summary>An object among the blocks: it arrives with them, hears taps, comes to the middle for its turn and drops away.</summary>
public class LevelObjectView : BlockBaseView, IUpdated, ITurnStartedListener
{
    const float PopDuration = 1, DropDistance = 10;

    /// <summary>How far from the camera an object is shown in front of the blocks, as a share of their distance.</summary>
    const float FrontShare = 0.4f;

    public BoxCollider Collider;

    Tween? wiggle, flight;

    /// <summary>It has left its cell, for the stage or for good.</summary>
    public bool HasLeftItsCell => flight != null;

    /// <summary>Something stands where the object would be shown.</summary>
    protected virtual bool IsMiddleTaken => BlockService.GetBlockAmount(Contexts) > 0;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddTurnStartedListener(this);
        flight = null;
        Enter();
    }

    public override void Unlink()
    {
        LinkedEntity?.RemoveTurnStartedListener(this);
        base.Unlink();
    }

    public virtual void Update()
    {
        // Not sooner: the press that has taken it must not reach what stands behind it as well.
        if (HasLeftItsCell) Collider.Enabled = false;
        if (Pointer.WentDown() && IsUnderPointer() && !IsClosed && !HasLeftItsCell) OnTapped();
    }

    /// <summary>The level is cleared and waits for this object.</summary>
    public virtual void OnTurnStarted(GameEntity entity) { }

    public override void OnEndlessLayer(GameEntity entity, int value)
    {
        if (!HasLeftItsCell) base.OnEndlessLayer(entity, value);
    }

    /// <summary>In the endless mode it waits for its layer to grow.</summary>
    protected virtual void Enter()
    {
        if (Contexts.game.isChallengeEndless) SpawnIn(delay: 1);
        else OnFadingIn(LinkedEntity);
    }

    /// <summary>A press has hit it while the player can touch the blocks.</summary>
    protected virtual void OnTapped() => Wiggle();

    /// <summary>Pops up in its cell, once no popup hides it.</summary>
    protected void SpawnIn(float delay) => Arrive(() => Tweens.Run(0, 1, PopDuration, size =>
    {
        Transform.LocalPosition = PositionInternal;
        Transform.LocalScale = ScaleInternal * size;
    }).Ease(Ease.OutBounce).Delay(delay));

    /// <summary>Says that it is there, and that its time hasn't come.</summary>
    protected void Wiggle()
    {
        wiggle?.Complete();
        wiggle = Transform.PunchRotation(new(2, 10, 2), 0.5f);
        CommonSounds.Refusal();
        Rumble();
    }

    /// <summary>
    /// Takes the stage until the object is released: it flies to the middle of the screen and faces the player, in front
    /// of the blocks if some are left.
    /// </summary>
    /// <param name="size">As a share of the level's bounds.</param>
    /// <param name="tilt">Degrees by which it is turned away from facing the player.</param>
    /// <param name="lensOffset">The camera takes the object along by so much, until it drops away.</param>
    protected Tween Present(float size, float duration, Vector3 tilt = default, Vector3 lensOffset = default)
    {
        LeaveCell();
        LinkedEntity.isOnStage = true;
        var rig = DravikUtil.GetCameraTransform(Contexts)!;
        var bounds = Contexts.game.levelBounds.Value;
        var share = IsMiddleTaken ? FrontShare : 1;
        var (place, rotation, scale) = (Transform.Position, Transform.Rotation, Transform.LocalScale);
        // The rig may still be gliding, so it is asked anew at each step.
        return flight = Tweens.Run(0, 1, duration, time =>
        {
            MoveLens(lensOffset * time);
            Transform.Position = Vector3.Lerp(place, Vector3.Lerp(rig.Position, bounds.Center, share) + Vector3.Transform(lensOffset, rig.Rotation), time);
            Transform.Rotation = Quaternion.Slerp(rotation, rig.Rotation * Rotations.Euler(tilt), time);
            Transform.LocalScale = Vector3.Lerp(scale, new(bounds.Size.X * size * share), time);
        }).Ease(Ease.InOutSine).Target(this);
    }

    /// <summary>Leaves its cell on a way of its own.</summary>
    protected void LeaveBy(Func<Tween> way)
    {
        LeaveCell();
        flight = way();
    }

    /// <summary>Tumbles out of the picture, and ends its entity.</summary>
    protected Tween DropAway(float duration)
    {
        LeaveCell();
        var down = -(DravikUtil.GetCameraTransform(Contexts)?.Up ?? Vector3.UnitY);
        var lensOffset = LinkedEntity.hasLensOffset ? LinkedEntity.lensOffset.Value : default;
        return flight = Tweens.Sequence().Target(this)
            .Append(Transform.ScaleTo(0, duration).Ease(Ease.InSine))
            .Join(Tweens.Run(1, 0, duration, share => MoveLens(lensOffset * share)).Ease(Ease.InOutSine))
            .Join(Transform.MoveTo(Transform.Position + down * DropDistance, duration).Ease(Ease.InSine))
            .Join(Transform.RotateTo(RandomService.View.Vector3(new(-180), new(180)), duration, RotateMode.WorldAxisAdd).Ease(Ease.InSine))
            .OnComplete(LinkedEntity.Close);
    }

    /// <summary>Shrinks to nothing where it stands. Its entity stays.</summary>
    protected Tween Vanish(float duration = 0.3f)
    {
        LeaveCell();
        Rumble();
        return flight = Transform.ScaleTo(0, duration).Ease(Ease.InBounce).OnComplete(() => SceneObject.SetActive(false));
    }

    void MoveLens(Vector3 offset)
    {
        if (!IsClosed) LinkedEntity.ReplaceLensOffset(offset);
    }

    void LeaveCell()
    {
        StopArriving();
        wiggle?.Complete();
        flight?.Kill();
    }

    bool IsUnderPointer() =>
        LinkedEntity != null
        && !Pointer.IsOverInterface
        && !BlockService.IsInputBlocked(Contexts, fadingInCount: 0)
        && BlockService.Raycast(Contexts, Pointer.Position)?.Collider == Collider;
}
