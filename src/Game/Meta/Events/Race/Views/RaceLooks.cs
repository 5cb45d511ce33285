using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;
using Dravik.Util.Behaviours;

namespace Dravik.Meta.Events.Race.Views;

/// <summary>What the views of the race share.</summary>
public static class RaceLooks
{
    static readonly Mesh bowl = Meshes.Turned("Cup",
    [
        new(0, -0.42f), new(0.24f, -0.42f), new(0.22f, -0.37f), new(0.1f, -0.32f), new(0.06f, -0.24f), new(0.06f, -0.14f), new(0.11f, -0.08f),
        new(0.22f, -0.02f), new(0.31f, 0.09f), new(0.36f, 0.24f), new(0.38f, 0.52f), new(0.33f, 0.52f), new(0.3f, 0.24f), new(0, 0.1f),
    ]);

    public static Color[] Difficulties { get; } = [Palette.Green, Palette.Orange, Palette.Red];

    /// <summary>Of the places on the podium.</summary>
    public static Color[] Metals { get; } = [Palette.Yellow, Color.Hex("#D5DCEC"), Color.Hex("#E8955A")];

    public static Picture Medal(int rank) => Picture.Find("Medal" + DailyRaceService.Figure(rank + 1))!;

    public static string Prize(int coins) => "+" + DailyRaceService.Figure(coins);

    /// <param name="turn">Degrees a second.</param>
    public static ModelImage Cup(this Box box, int rank, float size, float turn = 40) => box.Model(new("Cup", () => Cup(Metals[rank], turn)), size, size, 1.45f, new(12, 0, 0));

    public static Tag RaceTimer(this Box box, float height)
    {
        var tag = box.Tag(Palette.Green, "Clock", height);
        return tag.SceneObject.Add<DailyRaceTimer>().Timer = tag;
    }

    /// <summary>A coin and an amount. The row is the label's parent.</summary>
    public static UiLabel PrizeLine(this Box box, float size)
    {
        var row = box.Row(size * 0.2f);
        row.Picture("Coin", size * 1.1f);
        var label = row.Heading(size: size);
        label.Label.Wraps = false;
        return label;
    }

    static SceneObject Cup(Color metal, float turn)
    {
        var whole = new SceneObject("Cup");
        var cup = new SceneObject("Turning", whole.Transform).Transform;
        cup.SceneObject.Add<LinearLocalRotator>().Rotation = new(0, turn, 0);
        cup.AddPiece(bowl, metal, finish: Finishes.Metal);
        cup.AddPiece(Meshes.Torus(0.36f, 0.04f), metal, new(0, 0.52f, 0), finish: Finishes.Metal);
        cup.AddPiece(Meshes.Disc(0.32f, 0.18f, 0.04f), Palette.Purple, new(0, -0.5f, 0));
        foreach (var side in (int[])[-1, 1])
            cup.AddPiece(Meshes.Torus(0.15f, 0.04f, 32), metal, new(side * 0.44f, 0.26f, 0), new(90, 0, 0), finish: Finishes.Metal);
        return whole;
    }
}
