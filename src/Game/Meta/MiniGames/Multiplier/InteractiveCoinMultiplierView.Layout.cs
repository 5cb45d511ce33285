/*
 * Builds the scene objects of the multiplier and hands their references to the components that run
 * them. CoinMultiplier stacks the gauge, the video button and the decline button in one column and
 * fills InteractiveCoinMultiplierView. The gauge starts without pieces: MultiplierGauge calls
 * MultiplierPiece for each factor once it is set up. Choice adds the amounts to a finished button.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Multiplier;

public static class CoinMultiplierLayout
{
    const float Width = 728, Rim = 16, PieceHeight = 124, Gap = 10;

    /// <summary>The gauge with its two buttons, for a card or a stage.</summary>
    public static InteractiveCoinMultiplierView CoinMultiplier(this Box box)
    {
        var column = box.Column(20);
        var view = column.SceneObject.Add<InteractiveCoinMultiplierView>();
        view.Gauge = column.Gauge();
        view.Multiply = Choice(Box.Glint(column.VideoButton().Size(Width, 160).Named("MultiplyButton")), 54);
        view.Cancel = Choice(column.Button("InteractiveCoinMultiplier.Decline", UiButtonStyle.Subtle).Small(600, 116).Named("DeclineButton").OnEscape(), 46);
        view.CancelGroup = view.Cancel.SceneObject.Add<CanvasGroup>();
        return view;
    }

    /// <summary>
    /// Divides the row evenly and places the piece by its offset from the centre. The row is 728 -
    /// 32 + 10 = 706 wide, so with five factors each has 141.2 of room, is 131.2 wide, and the
    /// first stands at (0.5 - 2.5) * 141.2 = -282.4.
    /// </summary>
    internal static InteractiveCoinMultiplierPiece MultiplierPiece(this Box row, int factor, Color color, int index, int count)
    {
        var room = row.Rect.SizeDelta.X / count;
        var body = row.Area(room - Gap, PieceHeight);
        body.Rect.At(0.5f, 0.5f, (index + 0.5f - count / 2f) * room);
        var piece = body.SceneObject.Add<InteractiveCoinMultiplierPiece>();
        // The shorter side sets the corners and the text size, so that many factors in narrow
        // pieces still fit.
        var size = Math.Min(room - Gap, PieceHeight);
        piece.Edge = body.Layer("Edge", new RoundedPicture { Radius = size * 0.3f + 7, Shadow = new(0, 26, color) });
        piece.Edge.Rect.AddRectOffsets(new(-7));
        // The edge starts hidden and the overlay visible, which is the unlit look that
        // MultiplierGauge switches.
        piece.Edge.SceneObject.SetActive(false);
        body.Layer("Body", Shapes.Key(size), color);
        piece.Text = body.Label(null, UiLabelStyle.ButtonText, 58).Size(size - 12, size).At(0.5f, 0.5f, 0, 4).Fitted();
        piece.Text.Text = "x" + factor.ToText();
        piece.Overlay = body.Layer("Overlay", new RoundedPicture { Radius = size * 0.3f }, Palette.Ink.WithAlpha(0.38f));
        return piece;
    }

    static MultiplierGauge Gauge(this Box column)
    {
        var whole = column.Area(Width, PieceHeight + 2 * Rim + 52);
        var gauge = whole.SceneObject.Add<MultiplierGauge>();
        var tray = whole.Area(Width, PieceHeight + 2 * Rim);
        tray.Rect.At(0.5f, 1);
        tray.Layer("Tray", new RoundedPicture { Radius = 52, Shadow = new(8, 26, Palette.Ink.WithAlpha(0.25f)) }, Palette.Ink);
        // One Gap wider than the space between the rims, because the outer pieces each leave half
        // a Gap free. This way they end exactly at the rims.
        gauge.Row = tray.Area(Width - 2 * Rim + Gap, PieceHeight).Rect.At(0.5f, 0.5f);
        // Anchored at the middle, since MultiplierGauge writes X as a distance from the row's
        // centre.
        gauge.Needle = whole.Picture("Needle", 76).Rect.At(0.5f, 0);
        return gauge;
    }

    static MultiplierChoice Choice(UiButton button, float size)
    {
        var choice = button.SceneObject.Add<MultiplierChoice>();
        // The amounts join the button's own label in its parent, which must have a
        // HorizontalLayout. The calls below set their order from left to right.
        var row = Box.On(button.Label.Transform.Parent!);
        row.SceneObject.Get<HorizontalLayout>()!.Spacing = 14;
        (choice.Button, button.Label.Size) = (button, size);
        Badge().Sprite = Picture.Find("Coin");
        choice.Coins = Amount();
        choice.ExtraIcon = Badge();
        choice.Extra = Amount();
        return choice;

        // A coin can't be seen on a golden button.
        UiImage Badge()
        {
            var disc = row.Area(size * 1.35f, size * 1.35f);
            disc.Layer("Disc", Shapes.Pill);
            return disc.Picture((Picture?)null, size * 1.1f).At(0.5f, 0.5f);
        }

        // As wide as two digits, so that the line stands still while the needle runs.
        UiLabel Amount()
        {
            var label = row.Label(null, UiLabelStyle.ButtonText, size).Fitted();
            label.SceneObject.GetOrAdd<LayoutElement>().MinWidth = size * 1.35f;
            // Keeps the amount in the style of the button's label when that changes after
            // building.
            return label.Watch(() =>
            {
                if (label.Style != button.Label.Style) label.Style = button.Label.Style;
            });
        }
    }
}
