/*
 * Holds an object's own layout wishes, which Layouts.WishOf reads per axis and puts before the
 * content's. Each real change, and switching the element on or off, marks the enclosing layout to
 * run again.
 */
using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>What its object asks of the layout it stands in. Negative: as much as its content prefers.</summary>
public sealed class LayoutElement : Component
{
    bool ignoresLayout;
    /// <summary>
    /// X holds the width and Y the height, matching axis 0 and 1. A negative flexible share counts
    /// as 0, and a minimum above the preferred size raises it.
    /// </summary>
    Vector2 min = new(-1), preferred = new(-1), flexible = new(-1);

    public bool IgnoresLayout
    {
        get => ignoresLayout;
        set
        {
            if (ignoresLayout == value) return;
            ignoresLayout = value;
            Layouts.Mark(this);
        }
    }

    public float MinWidth { get => min.X; set => Set(ref min, 0, value); }
    public float MinHeight { get => min.Y; set => Set(ref min, 1, value); }
    public float PreferredWidth { get => preferred.X; set => Set(ref preferred, 0, value); }
    public float PreferredHeight { get => preferred.Y; set => Set(ref preferred, 1, value); }

    /// <summary>Share of the room that is left over.</summary>
    public float FlexibleWidth { get => flexible.X; set => Set(ref flexible, 0, value); }
    public float FlexibleHeight { get => flexible.Y; set => Set(ref flexible, 1, value); }

    internal Vector2 Min => min;
    internal Vector2 Preferred => preferred;
    internal Vector2 Flexible => flexible;

    protected override void OnEnabled() => Layouts.Mark(this);
    /// <summary>
    /// A disabled element is skipped when wishes are gathered, so its layout must run again without
    /// it.
    /// </summary>
    protected override void OnDisabled() => Layouts.Mark(this);

    void Set(ref Vector2 field, int axis, float value)
    {
        if (field[axis] == value) return;
        field[axis] = value;
        Layouts.Mark(this);
    }
}
