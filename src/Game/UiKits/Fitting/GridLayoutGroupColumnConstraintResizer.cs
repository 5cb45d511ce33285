using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.UiKits.Fitting;

/// <summary>Sizes the cells of a grid so that its columns fill the width of the grid's parent.</summary>
public sealed class GridLayoutGroupColumnConstraintResizer : Component, IUpdated
{
    /// <summary>For a grid that takes as many as fit.</summary>
    const int UsualColumns = 2;

    public GridLayout? Grid;

    /// <summary>A cell's height in widths.</summary>
    public float HeightFactor { get; set; } = 1;

    public void Resize()
    {
        if (Grid == null) return;
        if (Grid.Columns == 0) Grid.Columns = UsualColumns;
        var width = Grid.GetCellWidthToFillParent();
        Grid.CellSize = new(width, width * HeightFactor);
    }

    void IUpdated.Update() => Resize();
}
