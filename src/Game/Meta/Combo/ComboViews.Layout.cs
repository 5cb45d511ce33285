/*
 * Builds the meter for a running combo and the popup for its result. Both methods only create the
 * parts and hand them to the fields of their view, which supplies values and motion. ComboMeter is
 * called on the box that is to hold it, while Result is found through the popup name that
 * ComboResult uses.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Combo;

public static class ComboViewsLayout
{
    /// <summary>A ring around the combo level, with a flame that burns from the first one on.</summary>
    public static FillComboView ComboMeter(this Box box)
    {
        var ring = box.Ring(136, Palette.Orange, out var fill);
        // Lets taps on the ring through to what lies behind it.
        ring.SceneObject.Get<UiImage>()!.Image.CatchesPointer = false;
        var view = ring.SceneObject.Add<FillComboView>().Named("ComboMeter");
        view.FillImage = fill;
        view.DetailShiny = Box.Shine(ring.Rect, round: 24);
        view.ComboLevelText = ring.Heading(size: 50).Size(96, 70).At(0.5f, 0.5f).Fitted();
        // The offset is about 71 long and the ring's radius 68, so the flame sits on the rim.
        view.DetailImage = ring.Picture("Fire", 68).At(0.5f, 0.5f, 56, -44);
        return view;
    }

    [Blueprint(ComboResult.Popup)]
    static SceneObject Result()
    {
        var stage = Build.Stage(out ComboResultModalUiPopup view, color: null);
        var middle = stage.Area(900, 760);
        middle.Glow(2400, Palette.Purple.Deep());
        middle.Glow(1100, Palette.Red);
        middle.Rays(1000, Palette.White.WithAlpha(0.3f));
        view.ResultText = middle.Title(size: 96).Size(900, 130).At(0.5f, 1, 0, 30).Fitted();
        view.LeftPopper = middle.Popper(side: -1);
        view.RightPopper = middle.Popper(side: 1);
        view.Flame = middle.Picture("Fire", 520).At(0.5f, 0.5f, 0, -20).Rect;
        var plate = middle.Pill(170, 0, new(56, 0));
        plate.SceneObject.Add<FitContent>().Width = true;
        plate.Rect.At(0.5f, 0.5f, 0, -270);
        view.ComboLevelText = plate.Heading(size: 124);
        // The plate takes its width from this label, so the text has to stay on one line.
        view.ComboLevelText.Label.Wraps = false;

        // The area holds the place in the stage, while the popup is free to move the row inside
        // it. The row's resting position is 0, where RaiseCoins ends.
        var coins = stage.Area(600, 120).Row(24);
        coins.Rect.Size(600, 120).At(0.5f, 0.5f);
        view.CoinRow = coins.SceneObject.Add<CanvasGroup>();
        coins.Picture("Coin", 96);
        view.CoinsRewardText = coins.Heading(size: 88);
        stage.HeaderCoins();
        return stage;
    }

    /// <summary>
    /// The side mirrors place and tilt: -1 gives x = -340 and -10 degrees, 1 gives 340 and 10.
    /// </summary>
    static UiImage Popper(this Box box, int side)
    {
        var popper = box.Picture("Popper", 200).At(0.5f, 0.5f, side * 340, -230);
        popper.Rect.LocalAngles = new(0, 0, side * 10);
        var paper = new Box(popper.SceneObject, Surface.Stage).Paper().At(0.5f, 0.75f);
        // The popup plays the burst itself, and only for a record.
        paper.PlaysAtStart = false;
        // Matches the popup's unscaled sequence, so that both run on when game time is slowed or
        // stopped.
        paper.IgnoresTimeScale = true;
        paper.Burst = 40;
        paper.Spread = 26;
        paper.Speed = new(900, 2600);
        paper.Life = new(0.9f, 1.3f);
        paper.Gravity = 1500;
        paper.Drag = 0.92f;
        return popper;
    }
}
