/*
 * Runs an endless hop and wiggle on a bubble. Initialize records the rest position, and each start
 * returns to it before a new sequence is built, so a hop that was cut short can't shift the bubble
 * for good.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;

namespace Dravik.Ui.Widgets;

/// <summary>A bubble that hops and wiggles while something is new, and is gone otherwise.</summary>
public sealed class UiNotification : UiAnimation
{
    const float Hop = 30, Tilt = 10;

    Vector2 start;
    Sequence? sequence;

    public RectTransform Bubble;
    public UiLabel Label;

    protected override void Initialize() => start = Bubble.AnchoredPosition;

    protected override void StartAnimation()
    {
        Bubble.SceneObject.SetActive(true);
        (Bubble.AnchoredPosition, Bubble.LocalRotation) = (start, Quaternion.Identity);
        sequence?.Kill();
        // One round takes 1.2 s: up by 30 in 0.3, four turns in 0.6, down in 0.3. It ends as it
        // began, so the loop doesn't jump.
        sequence = Tweens.Sequence()
            .Append(Bubble.AnchorYTo(start.Y + Hop, 0.3f))
            .Append(Turn(Tilt, 0.1f)).Append(Turn(-Tilt, 0.2f)).Append(Turn(Tilt, 0.2f)).Append(Turn(0, 0.1f))
            .Append(Bubble.AnchorYTo(start.Y, 0.3f))
            .Loops(-1).Target(this);
    }

    protected override void StopAnimation()
    {
        sequence?.Kill();
        Bubble.SceneObject.SetActive(false);
    }

    Tween Turn(float angle, float duration) => Bubble.LocalRotateTo(new Vector3(0, 0, angle), duration);
}
