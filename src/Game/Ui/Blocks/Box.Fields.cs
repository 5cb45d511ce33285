/*
 * Builds a text field out of stacked plates, a masked window with two lines of text, and two bars
 * for selection and caret. The order of the calls matters: later parts cover earlier ones, and the
 * bars hang on the label, which has to exist first.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Blocks;

public sealed partial class Box
{
    /// <summary>A line to type into. While it is empty it shows the text of the key.</summary>
    public TextField TextField(string? placeholderKey = null, int maxLength = 200, float width = 720, float height = 120, float? size = null)
    {
        const float Rim = 5, Margin = 32;
        var field = Add<TextField>("TextField").Size(width, height);
        field.MaxLength = maxLength;
        field.SceneObject.Add<HitArea>();
        Plate(Palette.Track, 0);
        field.FocusMark = Plate(Palette.Blue, 0);
        // Inset by Rim, so 5 units of the plates below stay visible around it as a border.
        Plate(Palette.Mist, Rim);

        var window = new Box(new("Window", field.Rect), Surface.Card);
        window.Rect.Stretch();
        window.Rect.AddRectOffsets(new(Margin, 0));
        // The lines don't wrap, so the mask cuts off what is wider than the window.
        window.SceneObject.Add<RectMask>();
        field.Placeholder = Line(placeholderKey, UiLabelStyle.InputFieldPlaceholderPopup);
        field.Label = Line(null, UiLabelStyle.InputFieldPopup);
        field.Selection = Bar("Selection", Palette.Blue.WithAlpha(0.25f));
        field.Caret = Bar("Caret", Palette.Blue);
        return field;

        Image Plate(Color color, float inset)
        {
            // The radius shrinks with the inset, 32 outside and 27 for the inner plate, which
            // keeps the border even around the corners.
            var plate = Layer("Plate", field.Rect, new RoundedPicture { Radius = Margin - inset });
            plate.Rect.AddRectOffsets(new(inset, inset));
            plate.Color = color;
            return plate.Image;
        }

        TextLabel Line(string? key, UiLabelStyle style)
        {
            var line = window.Label(key, style, size).Label;
            line.Rect.Stretch();
            (line.Align, line.Wraps, line.IsPlain) = (TextAlign.Left, false, true);
            return line;
        }

        Image Bar(string name, Color color)
        {
            // At the default height of 120 a bar is 4 wide and 66 high.
            var bar = new SceneObject(name, field.Label.Rect).Add<Image>().At(0, 0.5f);
            (bar.Rect.SizeDelta, bar.Color, bar.CatchesPointer) = (new(4, height * 0.55f), color, false);
            return bar;
        }
    }
}
