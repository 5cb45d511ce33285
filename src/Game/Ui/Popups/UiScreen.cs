using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Modals;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Popups;

/// <summary>
/// Slides in from the right over the whole window and pushes the screen below it out to the left. It can be dragged back.
/// </summary>
public class UiScreen : UiModal
{
    bool isDragged;

    /// <summary>In the middle of its header.</summary>
    public UiLabel? Title;

    /// <summary>Anchors of a screen that stands beside the window: one full width away.</summary>
    static float Away => Screen.Window.Width / Screen.Width;

    protected virtual float AnimationDuration => Theme.ScreenAnimationDuration;
    protected virtual Ease AnimationEase => Theme.ScreenAnimationEase;

    protected virtual (Vector2 Min, Vector2 Max) ShowAnchors => Beside(0);
    protected virtual (Vector2 Min, Vector2 Max) HideAnchors => Beside(Away);
    protected virtual (Vector2 Min, Vector2 Max) SuspendAnchors => Beside(-Away);

    private protected override Action? BlockedBackAction => null;

    public override void UpdateState() { }

    /// <summary>Holds the screen on its way to the side, while it is left or comes back, at a share from 0 to 1.</summary>
    public void Drag(float share, ModalState state)
    {
        if (!isDragged || Transition is not { IsActive: true })
        {
            if (state is not (ModalState.Show or ModalState.Suspend)) return;
            Wire(false);
            Transition?.Kill();
            Transition = SlideTo(state == ModalState.Show ? HideAnchors : ShowAnchors, 1, Ease.Linear).Target(this);
            isDragged = true;
        }
        Transition.GoTo(share);
    }

    protected override void OnCreated() => (Rect.AnchorMin, Rect.AnchorMax) = HideAnchors;

    protected override Sequence MoveIn(bool isFirst) => Slide(ShowAnchors);
    protected override Sequence MoveOut(bool isLast) => Slide(isLast ? HideAnchors : SuspendAnchors);

    static (Vector2, Vector2) Beside(float widths) => (new(widths, 0), new(widths + 1, 1));

    Sequence Slide((Vector2, Vector2) place)
    {
        isDragged = false;
        return SlideTo(place, AnimationDuration, AnimationEase);
    }

    Sequence SlideTo((Vector2 Min, Vector2 Max) place, float duration, Ease ease) => Tweens.Sequence()
        .Append(Rect.AnchorMinTo(place.Min, duration).Ease(ease))
        .Join(Rect.AnchorMaxTo(place.Max, duration).Ease(ease));
}
