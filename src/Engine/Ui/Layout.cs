using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Insets in canvas units.</summary>
public readonly record struct Edges(float Left, float Right, float Top, float Bottom)
{
    public Edges(float all) : this(all, all, all, all) { }
    public Edges(float horizontal, float vertical) : this(horizontal, horizontal, vertical, vertical) { }
}

/// <summary>What its object asks of the layout it stands in. Negative: as much as its content prefers.</summary>
public sealed class LayoutElement : Component
{
    public bool IgnoresLayout { get; set; }
    public float MinWidth { get; set; } = -1;
    public float MinHeight { get; set; } = -1;
    public float PreferredWidth { get; set; } = -1;
    public float PreferredHeight { get; set; } = -1;

    /// <summary>Share of the room that is left over.</summary>
    public float FlexibleWidth { get; set; } = -1;
    public float FlexibleHeight { get; set; } = -1;
}

public abstract class LayoutGroup : Component
{
    public Edges Padding { get; set; }

    /// <summary>Where children stand that don't fill the group: 0 to 1 from the left and from the top.</summary>
    public Vector2 ChildAlignment { get; set; } = new(0.5f, 0);
}

/// <summary>Children in a row or a column, in the order of the tree. Inactive ones leave no gap.</summary>
public abstract class LineLayout : LayoutGroup
{
    public float Spacing { get; set; }

    /// <summary>The group sets the children's size; else they keep their own.</summary>
    public bool ControlsWidth { get; set; } = true;
    public bool ControlsHeight { get; set; } = true;

    /// <summary>Children share the room that is left over.</summary>
    public bool ExpandsWidth { get; set; }
    public bool ExpandsHeight { get; set; }
}

public sealed class HorizontalLayout : LineLayout;

public sealed class VerticalLayout : LineLayout;

public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize { get; set; } = new(100, 100);
    public Vector2 Spacing { get; set; }

    /// <summary>0 takes as many as fit.</summary>
    public int Columns { get; set; }
}

/// <summary>Makes its own rectangle as large as its content prefers.</summary>
public sealed class FitContent : Component
{
    public bool Width { get; set; }
    public bool Height { get; set; } = true;
}

/// <summary>Keeps width : height inside the parent.</summary>
public sealed class FitAspect : Component
{
    public float Ratio { get; set; } = 1;

    /// <summary>Covers the parent instead of standing in it.</summary>
    public bool Envelops { get; set; }
}

public static class Layouts
{
    /// <summary>Lays out a subtree now; otherwise it happens once a frame before drawing.</summary>
    public static void Rebuild(RectTransform root) => throw new NotImplementedException();

    /// <summary>What the rectangle would like to have (0 width, 1 height).</summary>
    public static float PreferredSize(RectTransform rect, int axis) => throw new NotImplementedException();
}
