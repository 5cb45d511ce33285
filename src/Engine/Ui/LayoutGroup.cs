using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Insets in canvas units.</summary>
public readonly record struct Edges(float Left, float Right, float Top, float Bottom)
{
    public Edges(float all) : this(all, all, all, all) { }
    public Edges(float horizontal, float vertical) : this(horizontal, horizontal, vertical, vertical) { }

    public static Edges operator +(Edges a, Edges b) => new(a.Left + b.Left, a.Right + b.Right, a.Top + b.Top, a.Bottom + b.Bottom);
    public static Edges operator -(Edges a, Edges b) => new(a.Left - b.Left, a.Right - b.Right, a.Top - b.Top, a.Bottom - b.Bottom);

    internal Vector2 Start => new(Left, Top);
    internal Vector2 Both => new(Left + Right, Top + Bottom);
}

/// <summary>
/// Something that gives its own rectangle or those of its children a size or a place. Switched off, it leaves everything
/// where it is.
/// </summary>
public abstract class LayoutPart : Component
{
    protected override void OnEnabled() => Layouts.Mark(this);
    protected internal override void OnRectChanged() => Layouts.Mark(this);
    protected internal override void OnChildrenChanged() => Layouts.Mark(this);

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Layouts.Mark(this);
    }
}

public abstract class LayoutGroup : LayoutPart
{
    Edges padding;
    Vector2 childAlignment = new(0.5f, 0);

    public Edges Padding { get => padding; set => Set(ref padding, value); }

    /// <summary>Where children stand that don't fill the group: 0 to 1 from the left and from the top.</summary>
    public Vector2 ChildAlignment { get => childAlignment; set => Set(ref childAlignment, value); }

    /// <summary>What the children need, padding included.</summary>
    internal abstract float Preferred(int axis);

    /// <summary>Places the children on one axis. Widths are done before heights.</summary>
    internal abstract void Arrange(int axis);
}
