/*
 * Lays out the children of an interface group one after another on one axis and aligned between
 * its edges on the other. Preferred adds up what the children ask for, and Arrange places them in
 * the size the group has by then. Both rest on WishOf, which gives a child's minimum, preferred
 * length and flexible share. The two sealed classes differ only in the axis they return as Line, 0
 * for a row and 1 for a column.
 */
using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Children in a row or a column, in the order of the tree. Inactive ones leave no gap.</summary>
public abstract class LineLayout : LayoutGroup
{
    float spacing;
    bool controlsWidth = true, controlsHeight = true, expandsWidth, expandsHeight;

    public float Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>The group sets the children's size; else they keep their own.</summary>
    public bool ControlsWidth { get => controlsWidth; set => Set(ref controlsWidth, value); }
    public bool ControlsHeight { get => controlsHeight; set => Set(ref controlsHeight, value); }

    /// <summary>Children share the room that is left over.</summary>
    public bool ExpandsWidth { get => expandsWidth; set => Set(ref expandsWidth, value); }
    public bool ExpandsHeight { get => expandsHeight; set => Set(ref expandsHeight, value); }

    private protected abstract int Line { get; }

    bool Controls(int axis) => axis == 0 ? controlsWidth : controlsHeight;
    bool Expands(int axis) => axis == 0 ? expandsWidth : expandsHeight;

    internal override float Preferred(int axis)
    {
        var (sum, widest, count) = (0f, 0f, 0);
        foreach (var child in Transform.ChildList)
        {
            if (!Layouts.Takes(child)) continue;
            var length = WishOf(child, axis).Preferred;
            (sum, widest, count) = (sum + length, Math.Max(widest, length), count + 1);
        }
        return Padding.Both[axis] + (axis == Line ? sum + Math.Max(0, count - 1) * spacing : widest);
    }

    internal override void Arrange(int axis)
    {
        if (axis == Line) ArrangeAlong(axis);
        else ArrangeAcross(axis);
    }

    /// <summary>
    /// A child whose size isn't controlled has equal minimum and preferred lengths and no flexible
    /// share, so ArrangeAlong can neither shrink nor stretch it. Under control and with expansion
    /// on, the share is at least 1, so that no child is left out.
    /// </summary>
    Wish WishOf(Transform child, int axis)
    {
        var rect = (RectTransform)child;
        if (!Controls(axis)) return new(rect.LocalRect.Size[axis], rect.LocalRect.Size[axis], 0);
        var wish = Layouts.WishOf(rect, axis, Expands(axis));
        return Expands(axis) ? wish with { Flexible = Math.Max(1, wish.Flexible) } : wish;
    }

    void ArrangeAcross(int axis)
    {
        var room = Rect.LocalRect.Size[axis] - Padding.Both[axis];
        foreach (var child in Transform.ChildList)
        {
            if (!Layouts.Takes(child)) continue;
            var wish = WishOf(child, axis);
            // The minimum wins over the room: a child may come out longer than the room, and its
            // start then shifts back by the alignment.
            var length = !Controls(axis) ? wish.Preferred
                : wish.Flexible > 0 ? Math.Max(room, wish.Min)
                : Math.Max(wish.Min, Math.Min(wish.Preferred, room));
            Place(child, axis, Padding.Start[axis] + (room - length) * ChildAlignment[axis], length);
        }
    }

    void ArrangeAlong(int axis)
    {
        var min = 0f;
        var preferred = 0f;
        var flexible = 0f;
        var count = 0;
        foreach (var child in Transform.ChildList)
        {
            if (!Layouts.Takes(child)) continue;
            var wish = WishOf(child, axis);
            min += wish.Min;
            preferred += wish.Preferred;
            flexible += wish.Flexible;
            count++;
        }
        if (count == 0) return;
        // With 100 of room and two children of minimum 20 and preferred 80, shrink is (100 - 40) /
        // (160 - 40) = 0.5, and each gets 20 + 60 * 0.5 = 50.
        var room = Rect.LocalRect.Size[axis] - Padding.Both[axis] - (count - 1) * spacing;

        // Too little room takes from what is above the minimum; too much goes to the flexible.
        var shrink = preferred > min ? Math.Clamp((room - min) / (preferred - min), 0, 1) : 1;
        var spare = Math.Max(0, room - preferred);
        var share = flexible > 0 ? spare / flexible : 0;
        // Children that keep their size can't take the spare room, so each gets an equal part of
        // it around itself and stands in that part by the alignment.
        var apart = !Controls(axis) && Expands(axis) ? spare / count : 0;
        // The remainder moves the whole line only if nobody took it; it is negative when even the
        // minimums don't fit.
        var at = Padding.Start[axis] + (flexible > 0 || apart > 0 ? 0 : (room - min - (preferred - min) * shrink) * ChildAlignment[axis]);
        foreach (var child in Transform.ChildList)
        {
            if (!Layouts.Takes(child)) continue;
            var wish = WishOf(child, axis);
            var length = wish.Min + (wish.Preferred - wish.Min) * shrink + wish.Flexible * share;
            Place(child, axis, at + apart * ChildAlignment[axis], length);
            at += length + apart + spacing;
        }
    }

    static void Place(Transform child, int axis, float start, float length) => Layouts.Place((RectTransform)child, axis, start, length);
}

public sealed class HorizontalLayout : LineLayout
{
    private protected override int Line => 0;
}

public sealed class VerticalLayout : LineLayout
{
    private protected override int Line => 1;
}
