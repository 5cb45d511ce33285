/*
 * Works out the normalized scroll position that brings a point or an item of the content to the
 * middle of the window, then sets it at once or glides there. The item overload first turns the
 * item's centre into a content point, so both kinds of target share one calculation. The routines
 * hand Glide a function, so the target is found when the routine first advances, not when it is
 * created.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;

namespace Dravik.Util.Objects;

/// <summary>Brings something to the middle of a scroll view. Points count from the content's lower left corner.</summary>
public static class ScrollViewFocusExtensions
{
    /// <summary>An axis that doesn't scroll, or has no room to, stays as it is.</summary>
    public static Vector2 CalculateFocusedScrollPosition(this ScrollView view, Vector2 focusPoint)
    {
        var scale = view.Content.LocalScale.AsVector2();
        var window = ((RectTransform)view.Content.Parent!).Size;
        // What the scaled content has beyond its parent's size, per axis; zero or less leaves
        // nothing to scroll.
        var room = view.Content.Size * scale - window;
        // Content 1000 wide at scale 1 in a window of 200, with the point at 500, gives (500 -
        // 100) / 800 = 0.5. A point less than half a window from an edge clamps to 0 or 1.
        var focused = Vector2.Clamp((focusPoint * scale - window / 2) / room, Vector2.Zero, Vector2.One);
        var now = view.NormalizedPosition;
        // An axis without room was divided by zero or less above, so its result is dropped here.
        return new(view.Horizontal && room.X > 0 ? focused.X : now.X, view.Vertical && room.Y > 0 ? focused.Y : now.Y);
    }

    public static Vector2 CalculateFocusedScrollPosition(this ScrollView view, RectTransform item) =>
        view.CalculateFocusedScrollPosition(view.Content.ToLocal(item.ToWorld(item.LocalRect.Center.AsVector3())).AsVector2() - view.Content.LocalRect.Min);

    public static void FocusAtPoint(this ScrollView view, Vector2 focusPoint) => view.NormalizedPosition = view.CalculateFocusedScrollPosition(focusPoint);
    public static void FocusOnItem(this ScrollView view, RectTransform item) => view.NormalizedPosition = view.CalculateFocusedScrollPosition(item);

    /// <summary>In real time; speed 2 takes half a second.</summary>
    public static IEnumerator<Wait?> LerpToScrollPositionRoutine(this ScrollView view, Vector2 target, float speed) => view.Glide(() => target, speed);

    public static IEnumerator<Wait?> FocusAtPointRoutine(this ScrollView view, Vector2 focusPoint, float speed) =>
        view.Glide(() => view.CalculateFocusedScrollPosition(focusPoint), speed);

    public static IEnumerator<Wait?> FocusOnItemRoutine(this ScrollView view, RectTransform item, float speed) =>
        view.Glide(() => view.CalculateFocusedScrollPosition(item), speed);

    static IEnumerator<Wait?> Glide(this ScrollView view, Func<Vector2> findTarget, float speed)
    {
        // Read once: content that moves or grows during the glide doesn't change the target.
        var (start, target) = (view.NormalizedPosition, findTarget());
        // The glide takes 1 / speed seconds, so speed has to be above zero for the loop to end.
        for (var share = 0f; share < 1; share += speed * Clock.UnscaledDeltaTime)
        {
            view.NormalizedPosition = Vector2.Lerp(start, target, Ease.OutQuad.Evaluate(share));
            yield return null;
        }
        // The loop leaves without drawing share 1, so this lands exactly on the target.
        view.NormalizedPosition = target;
    }
}
