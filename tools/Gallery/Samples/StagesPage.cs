using Dravik.Engine.Drawing;
using Dravik.Meta.Currency;

namespace Dravik.Tools.Gallery;

/// <summary>The building blocks of prizes: a stage with a model, and a screen in a colour of its own.</summary>
static class StagesPage
{
    static readonly Color[] wedges = [Palette.Red, Palette.White, Palette.Blue, Palette.White, Palette.Purple, Palette.White, Palette.Green, Palette.White];

    static Sample BuildingBlocksTooltip => new("BuildingBlocksScreen")
    {
        Then = visit => visit.Find<Tooltip>().Show(visit.Find<PriceButton>().Rect, "You need more coins for this."),
        Seconds = 1,
    };

    [Blueprint("BuildingBlocksStage")]
    static SceneObject Stage()
    {
        var stage = Build.Stage(out ModalUiPopup _, Palette.Purple, canClose: true);
        stage.HeaderCoins();
        stage.Title("A stage");
        stage.Model(new("Wheel", Wheel), 900, 900, viewHeight: 2.4f, cameraAngles: new(6, -8, 0));
        stage.Button("Spin");
        return stage;
    }

    static SceneObject Wheel()
    {
        var (wheel, upright) = (new SceneObject("Wheel").Transform, new Vector3(90, 0, 0));
        for (var i = 0; i < wedges.Length; i++) wheel.AddPiece(Meshes.Wedge(1, 45, 0.1f), wedges[i], angles: new(0, 0, 45 * i));
        wheel.AddPiece(Meshes.Torus(1.02f, 0.09f), Palette.Yellow, angles: upright, finish: Finishes.Metal);
        wheel.AddPiece(Meshes.Disc(0.2f, 0.3f, 0.08f), Palette.Yellow, angles: upright, finish: Finishes.Metal);
        wheel.AddPiece(Meshes.Turned("Pointer", [new(0, -0.2f), new(0.09f, 0), new(0.09f, 0.05f), new(0.05f, 0.1f), new(0, 0.11f)]), Palette.Ink, new(0, 1.02f, -0.2f));
        var sign = new SceneObject("Sign", wheel).Add<WorldLabel>();
        (sign.Text, sign.UiElement.IsThemeable) = ("120", false);
        (sign.Transform.LocalPosition, sign.Transform.LocalScale) = (new(0, 0.62f, -0.06f), new(0.22f));
        return wheel.SceneObject;
    }

    [Blueprint("BuildingBlocksScreen")]
    static SceneObject Screen()
    {
        var screen = Build.Screen(out ModalUiScreen _, "Season Pass", color: Palette.Blue);
        screen.HeaderCoins();
        screen.Tooltip();
        screen.Tag(Palette.Ink.WithAlpha(0.5f), "Clock").Label.Counting(() => TimeSpan.FromHours(167));
        var tabs = screen.Tabs();
        tabs.Add(Palette.Orange, "Moves", "Flag");
        tabs.Add(Palette.Blue, "Time", "Clock");
        tabs.Add(Palette.Purple, "Memory", "Bulb").Mark.Play();
        var list = screen.Scroll(padding: new(48, 48, 24, 120));
        var states = Enum.GetValues<RewardCellState>();
        foreach (var (cell, state) in list.RewardRow(4, 360, 200).Zip(states)) cell.Show(Picture.Find("Coin"), "150", state);
        var section = list.Section();
        foreach (var (cell, state) in section.RewardRow(4).Zip(states)) cell.Show(Picture.Find("Bomb"), "2", state);
        var buttons = section.Row();
        buttons.Button("Retry", UiButtonStyle.Decline, "HeartFull").Small(260);
        buttons.PriceButton().Small(260).Price = 75;
        buttons.VideoButton("x2").Small(260);
        list.Space(60);
        list.PriceButton("Unlock").Price = 5000;
        return screen;
    }
}
