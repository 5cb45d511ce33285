/*
 * Keeps the colours, medals, cups and small rows that the race's popups and widgets have in
 * common. The colour lists are indexed from zero by difficulty or rank, and the layout and the
 * views rely on that order. The extension methods add their piece to the given box and return the
 * widget that the caller has to keep.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Rewards;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;
using Dravik.Util.Behaviours;

namespace Dravik.Meta.Events.Race.Views;

/// <summary>What the views of the race share.</summary>
public static class RaceLooks
{
    /// <summary>
    /// The layout builds one card per entry, and its view takes the position as the difficulty.
    /// </summary>
    public static Color[] Difficulties { get; } = [Palette.Green, Palette.Orange, Palette.Red];

    /// <summary>Of the places on the podium.</summary>
    public static Color[] Metals { get; } = [Palette.Yellow, Color.Hex("#D5DCEC"), Color.Hex("#E8955A")];

    /// <summary>
    /// Picture names count from one, so rank 0 finds Medal1.
    /// </summary>
    public static Picture Medal(int rank) => Picture.Find("Medal" + (rank + 1).ToText())!;

    public static string Prize(int coins) => "+" + coins.ToText();

    /// <param name="turn">Degrees a second.</param>
    public static ModelImage Cup(this Box box, int rank, float size, float turn = 40) =>
        box.Model(new("Cup", () => Cup(Metals[rank], turn)), size, size, 1.45f, new(12, 0, 0));

    public static Tag RaceTimer(this Box box, float height)
    {
        var tag = box.Tag(Palette.Green, "Clock", height);
        // The assignment both hands the tag to the timer component and yields it as the result.
        return tag.SceneObject.Add<DailyRaceTimer>().Timer = tag;
    }

    /// <summary>A coin and an amount. The row is the label's parent.</summary>
    public static UiLabel PrizeLine(this Box box, float size)
    {
        // Gap and coin grow with the text: size 38 gives a gap of 7.6 and a coin of 41.8.
        var row = box.Row(size * 0.2f);
        row.Picture("Coin", size * 1.1f);
        var label = row.Heading(size: size);
        label.Label.Wraps = false;
        return label;
    }

    static SceneObject Cup(Color metal, float turn)
    {
        var cup = PrizeModels.Trophy(metal, foot: Palette.Purple, Finishes.Metal);
        // Turns about the upright axis, and a turn of 0 leaves the cup standing still.
        cup.Add<LinearLocalRotator>().Rotation = new(0, turn, 0);
        return cup;
    }
}
