namespace Dravik.Engine.Scene;

/// <summary>
/// A rectangle of the interface. Its edges hang on anchors, which are shares of the parent's rectangle.
/// Under a screen canvas world positions are pixels of the portrait screen, counted from its lower left corner.
/// </summary>
public sealed class RectTransform : Transform
{
    static readonly Vector2 middle = new(0.5f);

    Vector2 anchorMin = middle, anchorMax = middle, pivot = middle, anchoredPosition, sizeDelta = new(100);
    Vector2 size = new(100), reference;

    /// <summary>Grows with every change of an interface's tree, places or sizes.</summary>
    internal static int Changes { get; set; }

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value) return;
            pivot = value;
            Resolve(pivotChanged: true);
        }
    }

    /// <summary>The pivot seen from the anchors' reference point.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Set(ref anchoredPosition, value); }

    /// <summary>How much larger the rectangle is than the distance of its anchors.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    /// <summary>The lower left corner seen from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper right corner seen from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    public override Vector3 LocalPosition
    {
        get => base.LocalPosition;
        set
        {
            anchoredPosition = new Vector2(value.X, value.Y) - reference;
            MoveTo(value);
        }
    }

    public Vector2 Size => size;

    /// <summary>The rectangle in its own space; the pivot is the origin.</summary>
    public Rect LocalRect => new(-size.X * pivot.X, -size.Y * pivot.Y, size.X, size.Y);

    /// <summary>Bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var (min, max) = (LocalRect.Min, LocalRect.Max);
        corners[0] = ToWorld(new(min, 0));
        corners[1] = ToWorld(new(min.X, max.Y, 0));
        corners[2] = ToWorld(new(max, 0));
        corners[3] = ToWorld(new(max.X, min.Y, 0));
    }

    /// <summary>Sets width (0) or height (1) whatever the anchors are.</summary>
    public void SetSize(int axis, float length)
    {
        var delta = sizeDelta;
        delta[axis] = length - (ParentRect.Size * (anchorMax - anchorMin))[axis];
        SizeDelta = delta;
    }

    /// <summary>Hangs the rectangle on one point of the parent's axis and sets its place and length there.</summary>
    internal void SetAlong(int axis, float anchor, float position, float length)
    {
        var min = anchorMin;
        var max = anchorMax;
        var place = anchoredPosition;
        var delta = sizeDelta;
        min[axis] = anchor;
        max[axis] = anchor;
        place[axis] = position;
        delta[axis] = length;
        if (min == anchorMin && max == anchorMax && place == anchoredPosition && delta == sizeDelta) return;
        anchorMin = min;
        anchorMax = max;
        anchoredPosition = place;
        sizeDelta = delta;
        Changes++;
        Resolve(pivotChanged: false);
    }

    /// <summary>Gives the root of an interface its size in its own units and its place in the world.</summary>
    internal void SetRoot(Vector2 rootSize, Vector3 center, float scale)
    {
        anchorMin = middle;
        anchorMax = middle;
        pivot = middle;
        sizeDelta = rootSize;
        Resolve(pivotChanged: false);
        Position = center;
        LocalScale = new(scale);
    }

    Rect ParentRect => RawParent is RectTransform above ? above.LocalRect : default;

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Resolve(pivotChanged: false);
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        var delta = max - min;
        var position = min + delta * pivot;
        if (delta == sizeDelta && position == anchoredPosition) return;
        (sizeDelta, anchoredPosition) = (delta, position);
        Resolve(pivotChanged: false);
    }

    void Resolve(bool pivotChanged)
    {
        var above = ParentRect;
        reference = above.Min + above.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
        MoveTo(new(reference + anchoredPosition, base.LocalPosition.Z));
        var newSize = above.Size * (anchorMax - anchorMin) + sizeDelta;
        var resized = newSize != size;
        size = newSize;
        if (!resized && !pivotChanged) return;
        Changes++;
        for (var i = 0; i < ChildList.Length; i++)
            if (ChildList[i] is RectTransform child) child.Resolve(pivotChanged: false);
        if (!resized) return;
        SceneObject.NotifyRectChanged();
        RawParent?.SceneObject.NotifyChildrenChanged();
    }

    private protected override void MarkStale()
    {
        Changes++;
        base.MarkStale();
    }

    private protected override void OnTreeChanged()
    {
        Changes++;
        Resolve(pivotChanged: false);
        RawParent?.SceneObject.NotifyChildrenChanged();
    }
}
