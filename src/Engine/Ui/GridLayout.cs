/*
 * Puts the children that count for layout into equal cells, row after row, and reports the room
 * they need. Layouts asks Preferred for a size and calls Arrange for widths, then for heights. The
 * row count follows from the rectangle's current width, so heights depend on widths being settled.
 */
using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Children of one size in rows, from the top left.</summary>
public sealed class GridLayout : LayoutGroup
{
    Vector2 cellSize = new(100, 100), spacing;
    int columns;
    bool balances;

    public Vector2 CellSize { get => cellSize; set => Set(ref cellSize, value); }
    public Vector2 Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>0 takes as many as fit.</summary>
    public int Columns { get => columns; set => Set(ref columns, value); }

    /// <summary>Rows are as equally long as they can be, and each is aligned by itself.</summary>
    public bool Balances { get => balances; set => Set(ref balances, value); }

    int ChildCount
    {
        get
        {
            var count = 0;
            foreach (var child in Transform.ChildList)
                if (Layouts.Takes(child)) count++;
            return count;
        }
    }

    /// <summary>
    /// A row has one gap fewer than cells, so one spacing is added first: width 320 without
    /// padding, cells of 100 and spacing 10 give 330 / 110 = 3. The 0.01 keeps rounding from
    /// dropping a column that fits exactly.
    /// </summary>
    int ColumnsIn(float width) => columns > 0 ? columns
        : Math.Max(1, (int)((width - Padding.Both.X + spacing.X + 0.01f) / (cellSize.X + spacing.X)));

    internal override float Preferred(int axis)
    {
        var count = ChildCount;
        var across = axis == 0 ? columns > 0 ? Math.Min(columns, count) : count : ColumnsIn(Rect.LocalRect.Width);
        var cells = axis == 0 ? across : (count + across - 1) / across;
        return Padding.Both[axis] + Length(cells, axis);
    }

    float Length(int cells, int axis) => cells == 0 ? 0 : cells * (cellSize[axis] + spacing[axis]) - spacing[axis];

    internal override void Arrange(int axis)
    {
        var count = ChildCount;
        if (count == 0) return;
        var across = ColumnsIn(Rect.LocalRect.Width);
        var rows = (count + across - 1) / across;
        // Five children in four columns take two rows, which three columns also manage.
        if (balances) across = (count + rows - 1) / rows;
        var cells = axis == 0 ? Math.Min(across, count) : rows;
        var spare = Rect.LocalRect.Size[axis] - Padding.Both[axis] - Length(cells, axis);
        var start = Padding.Start[axis] + spare * ChildAlignment[axis];
        var index = 0;
        foreach (var child in Transform.ChildList)
        {
            if (!Layouts.Takes(child)) continue;
            var cell = axis == 0 ? index % across : index / across;
            // Cells this row lacks: with five children in three columns, index 3 gives 3 - 0 + 3 -
            // 5 = 1, so centred alignment shifts that row by half a step.
            var missing = balances && axis == 0 ? Math.Max(0, index - cell + across - count) : 0;
            Layouts.Place((RectTransform)child, axis, start + (cell + missing * ChildAlignment.X) * (cellSize[axis] + spacing[axis]), cellSize[axis]);
            index++;
        }
    }
}
