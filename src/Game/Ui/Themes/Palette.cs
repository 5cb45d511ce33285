using Dravik.Engine.Drawing;

namespace Dravik.Ui.Themes;

/// <summary>The few colours of the interface.</summary>
public static class Palette
{
    public static Color Ink { get; } = Color.Hex("#3A365C");
    /// <summary>Text of second rank.</summary>
    public static Color SoftInk { get; } = Color.Hex("#7F7A9E");
    public static Color White { get; } = Color.White;
    /// <summary>Panels within a card.</summary>
    public static Color Mist { get; } = Color.Hex("#F4F3FB");
    /// <summary>Tracks, and switches that are off.</summary>
    public static Color Track { get; } = Color.Hex("#D9D7E6");

    public static Color Red { get; } = Color.Hex("#FF7A6B");
    public static Color Yellow { get; } = Color.Hex("#FFC43C");
    public static Color Green { get; } = Color.Hex("#58C4A0");
    public static Color Blue { get; } = Color.Hex("#4F9DF5");
    public static Color Purple { get; } = Color.Hex("#9478F0");
    public static Color Orange { get; } = Color.Hex("#FF9A4D");

    /// <summary>A breath of the colour, for a panel behind dark text.</summary>
    public static Color Pale(this Color color) => Color.Lerp(color, White, 0.85f);

    /// <summary>The colour at dusk, for a backdrop behind white text.</summary>
    public static Color Deep(this Color color) => Color.Lerp(color, Color.Hex("#241E52"), 0.6f);

    /// <summary>The side of something solid, which gets less light than its face.</summary>
    public static Color Shaded(this Color color) => color * new Color(0.76f, 0.77f, 0.82f);
}

/// <summary>
/// The few forms of the interface. All are white, so that an image's colour is what is seen; radii and shadows stand
/// only here.
/// </summary>
public static class Shapes
{
    public const float CardRadius = 64, PanelRadius = 44;

    static readonly Shadow soft = new(14, 44, Palette.Ink.WithAlpha(0.17f));
    static readonly Shadow small = new(8, 26, Palette.Ink.WithAlpha(0.15f));

    /// <summary>A popup.</summary>
    public static Picture Card { get; } = new RoundedPicture { Radius = CardRadius, Shadow = soft };
    /// <summary>A row or tile on a screen.</summary>
    public static Picture Tile { get; } = new RoundedPicture { Radius = PanelRadius, Shadow = small };
    /// <summary>A part of a card, without a shadow.</summary>
    public static Picture Panel { get; } = new RoundedPicture { Radius = PanelRadius };
    /// <summary>Round at both ends, or a circle.</summary>
    public static Picture Pill { get; } = new RoundedPicture { Radius = 400 };
    public static Picture FloatingPill { get; } = new RoundedPicture { Radius = 400, Shadow = small };
    /// <summary>The side of a button, below its face.</summary>
    public static Picture ButtonSide { get; } = new RoundedPicture { Radius = 400, Shadow = new(10, 26, Palette.Ink.WithAlpha(0.26f)) };
    /// <summary>Light on the upper half of a button.</summary>
    public static Picture Light { get; } = new RoundedPicture { Radius = 400, Fill = Color.White.WithAlpha(0.28f), FillBottom = Color.White.WithAlpha(0.06f) };
    /// <summary>A small mark that stands out from what it hangs on by a white rim.</summary>
    public static Picture Rim { get; } = Ring(6);

    /// <summary>The line around a tile or panel that is chosen or ready.</summary>
    public static Picture Frame { get; } = new RoundedPicture { Radius = PanelRadius, Fill = Color.Clear, Outline = 8 };

    public static Picture Glow { get; } = new GlowPicture();

    public static Picture Rays { get; } = new RaysPicture(18);

    public static Picture Ring(float width) => new RoundedPicture { Radius = 400, Fill = Color.Clear, Outline = width };

    /// <summary>A solid square with round corners, lit from above, for an icon of this size to stand on.</summary>
    public static Picture Key(float size) => new RoundedPicture
    {
        Radius = size * 0.3f,
        FillBottom = new(0.95f, 0.95f, 0.97f),
        Edge = size * 0.07f,
        EdgeColor = Color.White.Shaded(),
        Shadow = new(5, 14, Palette.Ink.WithAlpha(0.16f)),
    };

    /// <summary>A soft stripe of light.</summary>
    public static Picture Beam { get; } = new RoundedPicture { Radius = 28, Fill = Color.Clear, Shadow = new(0, 24, Color.White.WithAlpha(0.45f)) };
}
