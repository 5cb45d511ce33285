using Dravik.Engine.Scene;

namespace Dravik.Ui.Blocks;

/// <summary>
/// The places around the blocks, the same in every kind of level. What stands in one place lines up there and closes
/// ranks; the middle of the screen stays free for the shape.
/// </summary>
public sealed class Hud(Box whole)
{
    const float Side = Build.Margin, Header = 120, Below = Build.Top + Header + 16, Bottom = 96;

    public Box Whole => whole;

    /// <summary>The coins.</summary>
    public Box TopLeft => field ??= Column(0, 1, Side, -Build.Top - 12, 300, 0);

    /// <summary>The level's name, up to 460 wide.</summary>
    public Box Title => field ??= Column(0.5f, 1, 0, -Build.Top, 460, 0);

    /// <summary>The way to the menu.</summary>
    public Box TopRight => field ??= Column(1, 1, -Side, -Build.Top, Header, 0);

    /// <summary>Under the coins, downwards: counters and meters up to 230 wide.</summary>
    public Box Left => field ??= Column(0, 1, Side, -Below, 230, 24);

    /// <summary>Under the title, downwards: bars and counters up to 500 wide.</summary>
    public Box Middle => field ??= Column(0.5f, 1, 0, 16 - Below, 500, 20);

    /// <summary>Under the menu's button, downwards: side buttons.</summary>
    public Box Right => field ??= Column(1, 1, -Side, -Below - 16, Header, 56);

    /// <summary>Round buttons; the last one stands lowest.</summary>
    public Box BottomLeft => field ??= Column(0, 0, Side, Bottom, Header, 28);

    public Box BottomRight => field ??= Column(1, 0, -Side, Bottom, Header, 28);

    /// <summary>A row of tool buttons.</summary>
    public Box Tools
    {
        get
        {
            if (field != null) return field;
            field = whole.Row(32);
            field.Rect.Size(680, 168).At(0.5f, 0, 0, Bottom - 16);
            return field;
        }
    }

    public static implicit operator SceneObject(Hud hud) => hud.Whole;

    Box Column(float left, float bottom, float x, float y, float width, float spacing)
    {
        var column = whole.Column(spacing);
        column.Rect.Size(width, 600).At(left, bottom, x, y);
        column.Aligned(left, 1 - bottom);
        return column;
    }
}
