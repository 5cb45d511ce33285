/*
 * Shows what happens to a drill entity as movement, particles, sound and rumble. A new target
 * starts a flight or a straight move, and only on arrival does the view set the drilling time and
 * bite. When that component is removed the layer bursts, and the next target moves the drill on.
 * Completion sends it out of sight and closes the entity. All moves share one tween field, so a
 * new one first kills the one before.
 */
using Dravik.App.Haptics;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Meta.Powerups.Drills;

/// <summary>The drill swings in on a curve, bites layer by layer, and flies off on the far side. It bores along its up axis.</summary>
public sealed class DrillView : FloatingPowerUpView, IBlockDrillTargetListener, IBlockDrillDrillingRemovedListener, IBlockDrillCompleteListener
{
    const float ExitDistance = 50, SeenAfterExit = 0.6f;
    /// <summary>
    /// Turns a second: 216 degrees while it waits, 1440 once it is aimed.
    /// </summary>
    const float IdleTurns = 0.6f, BoringTurns = 4;
    const float RumbleInterval = 0.05f, Judder = 0.02f;
    const int ShardsOfBlock = 5;

    /// <summary>The share of its way that it swings out before the hole. With more it would leave the screen.</summary>
    const float RunUp = 0.3f;

    static readonly AudioClip readySound = new("powerups/DrillReady"), startSound = new("powerups/DrillStart"), exitSound = new("powerups/DrillExit");
    static readonly AudioClip[] biteSounds = [new("powerups/DrillBite1"), new("powerups/DrillBite2"), new("powerups/DrillBite3")];

    public Transform Bit;
    public ParticleEmitter SmokeParticles;
    public ParticleEmitter ShardsParticles;

    Tween? move, rumbling;
    int layers;

    /// <summary>
    /// Once this is false the base class stops placing the drill before the camera, which leaves
    /// the transform to the tweens here.
    /// </summary>
    protected override bool IsWaiting => LinkedEntity.isBlockDrillIdle;

    protected override Vector3 RelativeScreenPosition => Config.RelativeScreenPosition;

    DravikDrillConfig Config => Contexts.config.dravikDrill;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddBlockDrillTargetListener(this);
        entity.AddBlockDrillDrillingRemovedListener(this);
        entity.AddBlockDrillCompleteListener(this);
        Play(readySound);
    }

    public override void LateUpdate()
    {
        base.LateUpdate();
        if (LinkedEntity == null || IsClosed) return;
        var angle = 360 * (IsWaiting ? IdleTurns : BoringTurns) * Clock.DeltaTime;
        // Normalized each frame, or the rounding errors of so many products would add up and
        // distort the bit.
        Bit.LocalRotation = Quaternion.Normalize(Bit.LocalRotation * Rotations.About(Vector3.UnitY, angle));
        // Set, not added, so the model stays within 0.02 of its place on each axis.
        if (rumbling is { IsActive: true }) Model.LocalPosition = RandomService.View.Vector3(new(-Judder), new(Judder));
    }

    public void OnBlockDrillTarget(GameEntity entity, List<GameEntity> targets, Vector3Int direction)
    {
        Vector3 end = entity.position3Int.Value;
        move?.Kill();
        move = (entity.isBlockDrillFlyingIn ? FlyIn(end, direction) : MoveTo(end)).Target(this).OnComplete(() =>
        {
            // Cleared on arrival, so the next target is reached in a straight line and not by
            // another curve.
            entity.isBlockDrillFlyingIn = false;
            entity.ReplaceBlockDrillDrilling(Config.BlockDestroyTime);
            Bite(targets);
        });
    }

    /// <summary>The layer bursts.</summary>
    public void OnBlockDrillDrillingRemoved(GameEntity entity)
    {
        // Bite stored one colour for each block, so a layer of three throws 15 shards.
        ShardsParticles.Emit(ShardsOfBlock * ShardsParticles.Colors.Count);
        Shake(0.2f, 0.15f);
        // Without a destroy time the effects run on from layer to layer, and stop only when the
        // drill is through.
        if (Config.BlockDestroyTime > 0) Rest();
    }

    public void OnBlockDrillComplete(GameEntity entity)
    {
        Rest();
        Play(exitSound);
        move?.Kill();
        move = MoveTo(Transform.Position + Transform.Up * ExitDistance).OnComplete(entity.Close);
        // The model is gone after 0.9 seconds, while the entity closes only at the end of the
        // move: at 25 cells a second, after 2 seconds.
        Tweens.After(SeenAfterExit, () => Resize(0, 0.3f, Ease.InBack)).Target(this);
    }

    /// <summary>
    /// The time follows from the distance, so near and far layers are approached at the same speed:
    /// 3 cells at 10 a second take 0.3 seconds.
    /// </summary>
    Tween MoveTo(Vector3 end) => Transform.MoveTo(end, Vector3.Distance(Transform.Position, end) / Config.MoveSpeed).Ease(Ease.Linear);

    /// <summary>It sets off upwards, and arrives pointing the way that it bores.</summary>
    Tween FlyIn(Vector3 end, Vector3 direction)
    {
        Play(startSound);
        Resize(1, Config.FlyInDuration, Ease.InOutSine);
        (Model.LocalPosition, Model.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        var start = Transform.Position;
        // A curve ends along the line from its last control point, so this one lies straight
        // before the hole: 3 cells out for a way of 10.
        var (lift, approach) = (start + Transform.Up, end - direction * Vector3.Distance(start, end) * RunUp);
        return Tweens.Run(0, 1, Config.FlyInDuration, share =>
        {
            // An ease may overshoot; the place on the curve must not, though the scale below uses
            // the raw share.
            var time = Math.Clamp(share, 0, 1);
            Transform.Position = Bezier.GetPoint(start, lift, approach, end, time);
            // Never below 1: at size 3 it starts to grow after a third of the way.
            Transform.LocalScale = new(MathF.Max(1, Config.Size * share));
            PointAlong(Bezier.GetTangent(start, lift, approach, end, time));
        }).Ease(Config.FlyInEase);
    }

    /// <summary>By the shortest turn, so that it doesn't roll.</summary>
    void PointAlong(Vector3 way)
    {
        var axis = Vector3.Cross(Transform.Up, way);
        // Parallel directions give no axis to turn about, so the rotation stays as it is.
        if (axis.LengthSquared() > 1e-10f) Transform.Rotation = Rotations.About(axis, Transform.Up.AngleTo(way)) * Transform.Rotation;
    }

    void Bite(List<GameEntity> layer)
    {
        ShardsParticles.Colors = [.. layer.Select(ColorOf)];
        ShardsParticles.Play();
        SmokeParticles.Play();
        Play(biteSounds[layers++ % biteSounds.Length]);
        // With no destroy time the last rumble still runs here, and two would overlap.
        rumbling?.Kill();
        // Loops until killed, about 20 taps a second. LateUpdate judders the model for as long as
        // it is active.
        rumbling = Tweens.Sequence().AppendCallback(() => Rumble(ImpactFeedback.Light)).AppendInterval(RumbleInterval).Loops(-1).Target(this);
    }

    void Rest()
    {
        rumbling?.Kill();
        SmokeParticles.Stop();
        ShardsParticles.Stop();
    }

    /// <summary>
    /// White stands in for a block without a view, or with one that is no BlockView.
    /// </summary>
    static Color ColorOf(GameEntity block) => (block.hasView ? (block.view.Value as BlockView)?.Visuals.Color : null) ?? Color.White;
}
