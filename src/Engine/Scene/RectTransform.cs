namespace Dravik.Engine.Scene;

/// <summary>
/// A rectangle of the interface. Its edges hang on anchors, which are shares of the parent's rectangle.
/// Under a screen canvas world positions are pixels of the portrait screen, counted from its lower left corner.
/// </summary>
public sealed class RectTransform : Transform
{
    public Vector2 AnchorMin { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector2 AnchorMax { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector2 Pivot { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The pivot seen from the anchors' reference point.</summary>
    public Vector2 AnchoredPosition { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>How much larger the rectangle is than the distance of its anchors.</summary>
    public Vector2 SizeDelta { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The lower left corner seen from the lower left anchor.</summary>
    public Vector2 OffsetMin { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The upper right corner seen from the upper right anchor.</summary>
    public Vector2 OffsetMax { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The rectangle in its own space; the pivot is the origin.</summary>
    public Rect LocalRect => throw new NotImplementedException();

    /// <summary>Bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners) => throw new NotImplementedException();

    /// <summary>Sets width (0) or height (1) whatever the anchors are.</summary>
    public void SetSize(int axis, float size) => throw new NotImplementedException();
}
