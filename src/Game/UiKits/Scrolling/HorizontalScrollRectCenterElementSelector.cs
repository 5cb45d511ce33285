using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.UiKits.Calculators;
using Dravik.UiKits.Pointers;
using Dravik.Util.Tweening;

namespace Dravik.UiKits.Scrolling;

/// <summary>Selects the element in the middle of a row of equal ones, and snaps to it. It stands on the list's own object.</summary>
public sealed class HorizontalScrollRectCenterElementSelector : Component, IWheel
{
    /// <summary>A wheel has no release: so long after its last turn the list has come to rest.</summary>
    const float WheelRest = 0.25f;

    Tween? snap;

    /// <summary>The notches since the list last came to rest.</summary>
    float wheeled;

    public ScrollView Scroll;
    public DragCallbacks DragCallbacks;
    public HorizontalLayout Layout;

    public event Action<int>? SelectedElementChanged;

    public bool SelectElementWhileDragging { get; set; } = true;
    public float FocusOnItemDuration { get; set; }
    public int SelectedElementIndex { get; private set; }
    public int ElementCount => Scroll.Content.Children.Count;

    float Position { get => Scroll.NormalizedPosition.X; set => Scroll.NormalizedPosition = Scroll.NormalizedPosition with { X = value }; }

    public int GetCurrentSelectedElement(float normalizedPosition) => ElementCalculator.GetElementFromNormalizedPosition(ElementCount, normalizedPosition);

    public float GetElementNormalizedCenter(int index) => ElementCalculator.GetNormalizedPositionCenterOfElement(ElementCount, index);

    /// <summary>For new elements: makes room around them and shows the first.</summary>
    public void Recalculate()
    {
        UpdatePaddingToCenter();
        Position = 0;
    }

    /// <summary>Lets the first and the last element reach the middle.</summary>
    public void UpdatePaddingToCenter()
    {
        var width = Scroll.Content.Children is [var first, ..] ? Math.Max(0, first.SceneObject.Get<LayoutElement>()?.MinWidth ?? 0) : 0;
        var side = (int)((Scroll.Viewport.Size.X - width) / 2) + 1;
        Layout.Padding = Layout.Padding with { Left = side, Right = side };
        Layouts.Rebuild(Scroll.Content);
    }

    public void TryUpdateSelectedElement() => Reach(GetCurrentSelectedElement(Position));

    public void SnapToSelectedElement()
    {
        snap?.Kill();
        wheeled = 0;
        Scroll.Velocity = default;
        snap = Scroll.ScrollXTo(GetElementNormalizedCenter(SelectedElementIndex), FocusOnItemDuration);
    }

    public void SetSelectedElement(int index) => Select(index, instantly: false);

    public void SetSelectedElementInstant(int index) => Select(index, instantly: true);

    void IWheel.OnWheel(PointerEvent e)
    {
        snap?.Kill();
        wheeled -= e.Wheel.Y;
        snap = Tweens.After(WheelRest, SettleAfterWheel).Unscaled().Target(this);
    }

    protected override void OnCreated()
    {
        DragCallbacks.OnBeginDrag += Grab;
        DragCallbacks.OnDrag += Follow;
        DragCallbacks.OnEndDrag += Settle;
    }

    protected override void OnStarted() => Recalculate();

    protected override void OnDestroyed()
    {
        DragCallbacks.OnBeginDrag -= Grab;
        DragCallbacks.OnDrag -= Follow;
        DragCallbacks.OnEndDrag -= Settle;
    }

    void Select(int index, bool instantly)
    {
        SelectedElementIndex = index;
        SnapToSelectedElement();
        snap!.Play(instantly);
        SelectedElementChanged?.Invoke(index);
    }

    void Reach(int index)
    {
        if (ElementCount == 0 || index == SelectedElementIndex) return;
        SelectedElementIndex = index;
        SelectedElementChanged?.Invoke(index);
    }

    void Grab(PointerEvent e) => snap?.Kill();

    void Follow(PointerEvent e)
    {
        if (SelectElementWhileDragging) TryUpdateSelectedElement();
    }

    void Settle(PointerEvent e)
    {
        TryUpdateSelectedElement();
        SnapToSelectedElement();
    }

    /// <summary>A notch may be less than half an element, and still leads to the next one.</summary>
    void SettleAfterWheel()
    {
        var (nearest, next) = (GetCurrentSelectedElement(Position), Math.Clamp(SelectedElementIndex + Math.Sign(wheeled), 0, Math.Max(0, ElementCount - 1)));
        Reach(wheeled < 0 ? Math.Min(nearest, next) : wheeled > 0 ? Math.Max(nearest, next) : nearest);
        SnapToSelectedElement();
    }
}
