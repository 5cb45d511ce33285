using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Gathers the pieces of one picture of the interface.</summary>
sealed class Painter
{
    public List<Quad> Quads { get; } = [];

    /// <summary>Pixels of a unit of the canvas at hand.</summary>
    public float CanvasScale { get; set; }

    public float Alpha { get; set; }
    public Rect? Clip { get; set; }

    /// <summary>Something still moves: once it rests it is to be drawn anew, sharp.</summary>
    public bool IsUnsettled { get; set; }

    /// <summary>Draws a part of a texture over a rectangle in the units of the placement.</summary>
    public void Add(in Placement place, Texture texture, Rect target, Rect source, Color color)
    {
        var (min, max) = (target.Min, target.Max);
        Quads.Add(new(texture, place.ToScreen(min.X, min.Y), place.ToScreen(min.X, max.Y), place.ToScreen(max.X, max.Y),
            place.ToScreen(max.X, min.Y), source, color with { A = color.A * Alpha }, Clip));
    }

    /// <summary>Nothing of the rectangle would be seen.</summary>
    public bool Hides(in Placement place, Rect target)
    {
        var (a, b) = (place.ToScreen(target.X, target.Y), place.ToScreen(target.Max.X, target.Max.Y));
        var (c, d) = (place.ToScreen(target.X, target.Max.Y), place.ToScreen(target.Max.X, target.Y));
        var min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        var window = Clip ?? Screen.Window;
        return max.X <= window.X || max.Y <= window.Y || min.X >= window.Max.X || min.Y >= window.Max.Y;
    }
}
