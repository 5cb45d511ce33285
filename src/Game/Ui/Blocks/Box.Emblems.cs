using Dravik.Engine.Drawing;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Blocks;

public sealed partial class Box
{
    /// <summary>An emblem for an icon of one colour: it stands white on a coloured disc.</summary>
    public UiImage IconEmblem(string icon, Color color)
    {
        var area = EmblemArea();
        Layer("Rim", area.Rect, Shapes.FloatingPill);
        var disc = Layer("Disc", area.Rect, new RoundedPicture { Radius = EmblemSize, Fill = color, FillBottom = color.Shaded() });
        disc.Rect.AddRectOffsets(new(14, 14));
        return area.Picture(icon, EmblemSize * 0.52f).At(0.5f, 0.5f);
    }
}
