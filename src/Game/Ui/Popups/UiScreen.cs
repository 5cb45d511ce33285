using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Modals;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Popups;

/// <summary>
/// Slides in from the right over the whole window and pushes the screen below it out to the left. It can be dragged back.
/// </summary>
public sealed class UiScreen : UiModal
{
    bool isDragged;

    /// <summary>In the middle of its header.</summary>
    public UiLabel? Title;

    /// <summary>Anchors of a screen that stands beside the window: one full width away.</summary>
    static float Away => Screen.Window.Width / Screen.Width;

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
            Transition = SlideTo(state == ModalState.Show ? Away : 0, 1, Ease.Linear).Target(this);
            isDragged = true;
        }
        Transition.GoTo(share);
    }

    protected override void OnCreated() => (Rect.AnchorMin, Rect.AnchorMax) = (new(Away, 0), new(Away + 1, 1));

    protected override Sequence MoveIn(bool isFirst) => Slide(0);
    protected override Sequence MoveOut(bool isLast) => Slide(isLast ? Away : -Away);

    Sequence Slide(float place)
    {
        isDragged = false;
        return SlideTo(place, Theme.ScreenAnimationDuration, Theme.ScreenAnimationEase);
    }

    Sequence SlideTo(float place, float duration, Ease ease) => Tweens.Sequence()
        .Append(Rect.AnchorMinTo(new(place, 0), duration).Ease(ease))
        .Join(Rect.AnchorMaxTo(new(place + 1, 1), duration).Ease(ease));
}
