/*
 * Shows one bomb entity and turns the events of its components into motion, sound and rumble. Link
 * subscribes the view; BombInputSystem then marks the entity as grabbed, moves its Position3 and
 * adds ThrowData. The flight calls FlyTo at each step, which leads through Stick at a block, or
 * straight at the end of the curve, to ExplodeAt. That adds the Explosion component, and
 * OnExplosion answers with the blast and a delayed close. Flight, swelling and closing share the
 * field running, so each kills the one before it.
 */
using Dravik.App.Haptics;
using Dravik.Engine.Drawing;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Themes;
using Dravik.UiKits.Callbacks;

namespace Dravik.Meta.Powerups.Bombs;

/// <summary>The bomb waits, follows the pointer, flies, and goes off at the first block that it touches or where its flight ends.</summary>
public sealed class BlockBombView : FloatingPowerUpView,
    IThrowDataListener, IThrowDataRemovedListener, IExplosionListener, IGrabbedBombListener, IGrabbedBombRemovedListener
{
    const float AutoDestroyTime = 1.5f, CollisionExplodeDelay = 0.14f;
    const float IdleFollowSpeed = 12, GrabbedFollowSpeed = 25;

    /// <summary>Sizes of the model: among the blocks it is as large as one of them.</summary>
    const float HeldGrowth = 1.15f, FlyingScale = 1.1f, SwollenScale = 1.7f;

    static readonly Vector3 maxThrowRotation = new(300, 120, 300);
    static readonly AudioClip fuseSound = new("powerups/BombFuse"), throwSound = new("powerups/BombThrow"),
        touchSound = new("powerups/BombTouch"), blastSound = new("powerups/BombBlast");

    public BoxCollider Collider;
    public MeshRenderer Body;
    public BlastView Blast;

    readonly List<RayHit> contacts = [];

    /// <summary>The flight, then the moment before the blast, then the time after it.</summary>
    Tween? running;

    /// <summary>
    /// A missing entity fails the pattern as well, so an unlinked view doesn't count as waiting.
    /// </summary>
    protected override bool IsWaiting => LinkedEntity is { hasThrowData: false, hasExplosion: false };

    protected override Vector3 RelativeScreenPosition => Contexts.config.dravikBomb.RelativeScreenPosition;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddThrowDataListener(this);
        entity.AddThrowDataRemovedListener(this);
        entity.AddGrabbedBombListener(this);
        entity.AddGrabbedBombRemovedListener(this);
        entity.AddExplosionListener(this);
        Play(fuseSound);
    }

    public override void LateUpdate()
    {
        base.LateUpdate();
        // BombInputSystem.Grab finds the bomb by a ray, so the collider is on only while the bomb
        // may be picked up.
        Collider.Enabled = IsShown && IsWaiting;
    }

    public void OnGrabbedBomb(GameEntity entity)
    {
        Resize(IdleScale * HeldGrowth, 0.15f, Ease.OutBack);
        Rumble(ImpactFeedback.Medium);
    }

    public void OnGrabbedBombRemoved(GameEntity entity)
    {
        // On a throw the entity gets its ThrowData before the grab is removed, so IsWaiting is
        // already false here and the flying size from OnThrowData stays.
        if (IsWaiting && IsShown) Resize(IdleScale, 0.25f, Ease.OutBack);
    }

    public void OnThrowData(GameEntity entity, ThrowData value)
    {
        Play(throwSound);
        Resize(FlyingScale, value.Duration * 0.8f, Ease.InSine);
        // The curve starts where the model stands now, not at value.p0: Follow may still lag
        // behind the entity, and the model would jump.
        var (start, facing) = (Transform.Position, Transform.Rotation);
        var spin = RandomService.View.Vector3(-maxThrowRotation, maxThrowRotation);
        running?.Kill();
        // Heave bends the share: at half the time it is 0.5 * (0.3 + 0.35) = 0.325, and at the end
        // it is 1, which sets isEnd.
        running = Tweens.Run(0, 1, value.Duration, share =>
        {
            Transform.Rotation = facing * Rotations.Euler(spin * share);
            FlyTo(Bezier.GetPoint(start, value.p1, value.p2, share), isEnd: share >= 1);
        }).Ease(Heave).Target(this);
    }

    public void OnThrowDataRemoved(GameEntity entity) => running?.Kill();

    public void OnExplosion(GameEntity entity, Vector3 center, float radius)
    {
        running?.Kill();
        // The entity outlives its hidden model by AutoDestroyTime, so that the blast can play out
        // before the view's entity is closed.
        running = Tweens.After(AutoDestroyTime, entity.Close).Unscaled().Target(this);
        Model.SceneObject.SetActive(false);
        Blast.Play(center, radius);
        Play(blastSound);
        Rumble(ImpactFeedback.Heavy);
        Shake(0.9f, 0.45f);
    }

    protected override void Float()
    {
        // Position3 is there while the bomb is held; once LetGo removes it, the bomb drifts back
        // to its idle place.
        if (LinkedEntity.hasPosition3) Follow(LinkedEntity.position3.Value, GrabbedFollowSpeed);
        else Follow(IdlePlace, IdleFollowSpeed);
    }

    /// <summary>Slow while it is near the eye: at an even speed it would cross the screen in three frames.</summary>
    static float Heave(float time) => time * (0.3f + 0.7f * time);

    /// <summary>The whole way since the last frame is looked at: a fast bomb would pass through a thin wall.</summary>
    void FlyTo(Vector3 point, bool isEnd)
    {
        var (from, way) = (Transform.Position, point - Transform.Position);
        Collisions.SweepBox(from, Model.LocalScale * 0.4f, Quaternion.Identity, way, way.Length(), contacts);
        foreach (var contact in contacts)
        {
            if (BlockService.FindBlock(contact) == null) continue;
            // A distance of 0 means that the bomb touches the block already, so it stays put.
            // Otherwise it stops at the contact: 1.2 along a step of 3, for example.
            if (contact.Distance > 0) Transform.Position = from + Vector3.Normalize(way) * contact.Distance;
            SceneObject.Get<PhysicsCallbacks>()?.ReportTrigger(ContactPhase.Enter, contact.Collider);
            Stick(contact.Collider.Transform.ToWorld(contact.Collider.Center));
            return;
        }
        Transform.Position = point;
        // A hit has returned above, so a block met in the very last step still gets its swelling
        // and only one blast.
        if (isEnd) ExplodeAt(point);
    }

    /// <summary>It swells and glows for a moment before it bursts.</summary>
    void Stick(Vector3 block)
    {
        Play(touchSound);
        Resize(SwollenScale, CollisionExplodeDelay, Ease.InQuad);
        var cold = Body.Color;
        // This is called from within the flight's own step; were the flight left running, its next
        // step would move the bomb on.
        running?.Kill();
        running = Tweens.Run(0, 1, CollisionExplodeDelay, heat => Body.Color = Color.Lerp(cold, Palette.Orange, heat)).Ease(Ease.InQuad).Unscaled().Target(this)
            .OnComplete(() => ExplodeAt((Transform.Position + block) / 2));
    }

    void ExplodeAt(Vector3 point)
    {
        // Does nothing when the entity is gone, disabled, destroyed or has exploded before, so
        // Explosion is added once at most.
        if (LinkedEntity is not { isEnabled: true, isDestroyed: false, hasExplosion: false } bomb) return;
        bomb.ReplacePosition3(point);
        bomb.AddExplosion(point, Contexts.config.dravikBomb.ExplosionRadius);
    }
}
