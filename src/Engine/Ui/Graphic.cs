using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Something visible of the interface. Even when transparent it catches the pointer, unless told not to.</summary>
public abstract class Graphic : Component
{
    Color color = Color.White;
    Placement placement;
    bool catchesPointer = true;
    float pointerMargin;

    public Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            OnColorChanged();
        }
    }

    public bool CatchesPointer
    {
        get => catchesPointer;
        set
        {
            if (catchesPointer == value) return;
            catchesPointer = value;
            Redraw();
        }
    }

    /// <summary>Enlarges the area that catches the pointer on each side.</summary>
    public float PointerMargin
    {
        get => pointerMargin;
        set
        {
            if (pointerMargin == value) return;
            pointerMargin = value;
            Redraw();
        }
    }

    protected override void OnEnabled() => Redraw();
    protected override void OnDisabled() => Redraw();

    private protected virtual void OnColorChanged() => Redraw();

    /// <summary>Adds its pieces. Only called while it can be seen.</summary>
    internal virtual void Draw(Painter painter) { }

    /// <summary>The next picture or the next hit may differ from the last.</summary>
    private protected static void Redraw() => Interface.NeedsDrawing = true;

    /// <summary>Where it stands now, and whether it stood there in the last picture too.</summary>
    private protected Placement Place(Painter painter, out bool rests)
    {
        var now = Placement.Of(Rect);
        rests = placement == now || placement == default;
        if (!rests) painter.IsUnsettled = true;
        return placement = now;
    }
}

/// <summary>Catches the pointer without a picture.</summary>
public sealed class HitArea : Graphic;
