/*
 * Animates an emoji while its object is enabled. Each OnEnabled picks a picture, resets the scale,
 * builds a squeeze, lets the subclass add steps through Animate and starts the endless loop.
 * FailEmojiView adds nothing; SuccessEmojiView adds a jump and rocking.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;

namespace Dravik.App.Effects;

/// <summary>A face, another one each time, that breathes for as long as it is shown.</summary>
public abstract class EmojiView : Component
{
    static readonly Vector3 squeezed = new(1.05f, 0.95f, 1);

    public Image Image;
    public Picture[] Emojis;
    public float SqueezeInDuration = 0.3f, SqueezeOutDuration = 0.3f;

    Tween? sequence;

    protected override void OnEnabled()
    {
        Image.Picture = RandomService.View.Element(Emojis);
        Image.Rect.LocalScale = Vector3.One;
        var steps = Tweens.Sequence()
            .Append(Image.Rect.ScaleTo(squeezed, SqueezeInDuration))
            .Append(Image.Rect.ScaleTo(1, SqueezeOutDuration));
        // Called before Loops, so that the subclass's steps are part of each round.
        Animate(steps);
        sequence = steps.Loops(-1);
    }

    /// <summary>
    /// The loop has no end of its own and would otherwise go on animating a hidden image, beside
    /// the one started by the next showing.
    /// </summary>
    protected override void OnDisabled() => sequence?.Kill();

    protected virtual void Animate(Sequence steps) { }
}

public sealed class FailEmojiView : EmojiView;

/// <summary>It jumps for joy as well, and rocks from side to side.</summary>
public sealed class SuccessEmojiView : EmojiView
{
    public float JumpDuration = 0.6f, JumpHeight = 30, RotationDelay;
    public Curve JumpCurve = new(new(0, 0), new(0.5f, 1), new(1, 0));
    public (float Angle, float Duration)[] JumpRotations = [];

    Vector2 place;

    /// <summary>
    /// Recorded once, because a killed sequence can leave the image in mid-jump; Animate puts it
    /// back here.
    /// </summary>
    protected override void OnCreated() => place = Image.Rect.AnchoredPosition;

    protected override void Animate(Sequence steps)
    {
        (Image.Rect.AnchoredPosition, Image.Rect.LocalRotation) = (place, Quaternion.Identity);
        steps.AppendInterval(RotationDelay);
        foreach (var (angle, duration) in JumpRotations) steps.Append(Image.Rect.LocalRotateTo(new Vector3(0, 0, angle), duration));
        // Inserted at 0, the jump runs beside the squeeze, and by default both take 0.6 s. The
        // curve runs 0, 1, 0, so the image rises by 30 and is back in place at the end.
        steps.Insert(0, Image.Rect.AnchorYTo(place.Y + JumpHeight, JumpDuration).Ease(JumpCurve));
    }
}
