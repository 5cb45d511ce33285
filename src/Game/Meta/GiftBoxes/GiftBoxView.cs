/*
 * Drives a gift's model with tweens and a per-frame rotation. UnwrapGift raises the strain and the
 * shake, and the next BoxBounce turns the strain into size, lift and tilt. OpenGift runs one
 * sequence that starts with Brace, which ends the trembling and raises Open, while LostGiftBox
 * shrinks the box away unopened. Update rebuilds the angles from the turn and the shake as long as
 * either is active.
 */
using Dravik.App.Audio;
using Dravik.App.Haptics;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;

namespace Dravik.Meta.GiftBoxes;

/// <summary>A gift that turns, hops, trembles and bursts open, among the blocks or in a popup.</summary>
public sealed class GiftBoxView : Component, IUpdated
{
    /// <summary>Seconds from <see cref="OpenGift"/> until the box is out of the prize's way.</summary>
    public const float OpeningTime = 1;

    const float BounceIntensity = 0.16f, BounceDuration = 0.4f, RotationSpeed = 20, SqueezeDuration = 0.5f, BurstDuration = 0.3f, LeaveDuration = 1.3f;

    /// <summary>Each tap leaves the box larger, and its lid higher and more askew.</summary>
    const float SwellPerTap = 0.1f, LiftPerTap = 0.09f, TiltPerTap = 9;

    static readonly Vector3 shakePerTap = new(1, 1.4f, 1), squeeze = new(1.2f, 0.7f, 1.2f), burst = new(0.25f, 0.4f, 0.25f);
    static readonly AudioClip bounceSound = new("GiftBounce"), openSound = new("GiftOpen");

    public Transform GiftRoot;
    public Transform? OptionalGiftTop;

    /// <summary>
    /// The largest random deviation per axis. It is zero at rest, and IsShaking looks at X alone.
    /// </summary>
    Vector3 shake;
    /// <summary>
    /// Where the lid sits before its first move. Whichever of BoxBounce and OpenGift comes first
    /// stores it, so later lifts are measured from there and don't add up.
    /// </summary>
    Vector3? lidRest;
    float turned;
    int strain;
    Tween? bounce;

    public event Action? Unwrap, Open;

    public bool IsRotate { get; set; }
    public bool IsShaking => shake.X > 0;

    public void Update()
    {
        if (!IsRotate && !IsShaking) return;
        if (IsRotate) turned += RotationSpeed * Clock.DeltaTime;
        // Sets whole angles instead of adding to them, so the tremble never drifts. After two
        // unwraps the shake is (2, 2.8, 2), and Y stays within 2.8 of the turn.
        Transform.LocalAngles = new Vector3(0, turned, 0) + (IsShaking ? RandomService.View.Vector3(-shake, shake) : default);
    }

    /// <summary>The lid hops a little higher than the box.</summary>
    public void BoxBounce()
    {
        // Puts a bounce that is still running at its end, so that two of them don't move the same
        // transforms.
        bounce?.Complete();
        var hop = Tweens.Sequence().Target(this).Append(GiftRoot.LocalJumpTo(default, BounceIntensity * 0.8f, 1, BounceDuration));
        if (OptionalGiftTop is { } lid)
        {
            lidRest ??= lid.LocalPosition;
            // At strain 2 the lid ends 0.18 above its rest, tilted by 18, and the box grows to
            // 1.2.
            hop.Join(lid.LocalJumpTo(lidRest.Value + Vector3.UnitY * LiftPerTap * strain, BounceIntensity * 0.5f, 1, BounceDuration))
                .Join(lid.LocalRotateTo(new Vector3(0, 0, TiltPerTap * strain), BounceDuration));
        }
        if (strain > 0) hop.Join(Transform.ScaleTo(1 + SwellPerTap * strain, BounceDuration).Ease(Ease.OutBack));
        bounce = hop.Join(GiftRoot.PunchScale(new(-0.08f, 0.12f, -0.08f), BounceDuration, vibrato: 6, elasticity: 0.6f));
        Contexts.sharedInstance.audio.CreatePooledAudio(bounceSound).AddPitch(1 + shake.X / 8);
    }

    /// <summary>Each call lets it tremble more. The next bounce shows how near it is to bursting.</summary>
    public void UnwrapGift()
    {
        strain++;
        Unwrap?.Invoke();
        IsRotate = false;
        shake += shakePerTap;
    }

    /// <summary>
    /// Keeps the turn, so the box stays facing the way it had reached.
    /// </summary>
    public void StopShaking() => (shake, Transform.LocalAngles) = (default, new(0, turned, 0));

    public void OpenGift(float delay = 0)
    {
        var opening = Tweens.Sequence().Target(this)
            .AppendInterval(delay)
            .AppendCallback(Brace)
            .Append(Transform.ScaleTo(squeeze, SqueezeDuration).Ease(Ease.OutCubic))
            .Append(Transform.ScaleTo(Vector3.One + burst, BurstDuration).Ease(Ease.OutBack));
        // Join runs beside the step appended last, so the lid flies off during the burst. This has
        // to come before the final shrink is appended.
        if (OptionalGiftTop is { } lid)
            opening.Join(lid.LocalMoveTo(5 * (lidRest ??= lid.LocalPosition), BurstDuration).Ease(Ease.OutCubic))
                .Join(lid.LocalRotateTo(new Vector3(20, 70, 30), BurstDuration));
        // What remains is 1 - 0.5 - 0.3 = 0.2 seconds, which makes the whole opening, without its
        // delay, last OpeningTime.
        opening.Append(Transform.ScaleTo(0, OpeningTime - SqueezeDuration - BurstDuration).Ease(Ease.InQuad));
    }

    /// <summary>Tumbles out of a popup.</summary>
    public void LostGiftBox()
    {
        // Update would otherwise go on writing the angles of a turning box over the rotation tween
        // below.
        IsRotate = false;
        Tweens.Sequence().Target(this)
            .Append(Transform.ScaleTo(0, LeaveDuration).Ease(Ease.InSine))
            .Join(Transform.LocalMoveTo(-Vector3.UnitY, LeaveDuration).Ease(Ease.InSine))
            .Join(Transform.RotateTo(RandomService.View.Vector3(new(-180), new(180)), LeaveDuration, RotateMode.WorldAxisAdd).Ease(Ease.InSine));
        Contexts.sharedInstance.app.CreateTapticFeedbackEntity(ImpactFeedback.Medium);
    }

    void Brace()
    {
        StopShaking();
        // A bounce may still be scaling the box, which would compete with the squeeze that comes
        // next.
        bounce?.Complete();
        Contexts.sharedInstance.audio.CreateGameAudio(openSound);
        Open?.Invoke();
    }
}
