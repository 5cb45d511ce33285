/*
 * Fills the main menu and a level's interface with building blocks, using fixed values instead of
 * the state of a game. MenuWith pauses the level and opens a menu with the first few entries of
 * tiles, while the Places blueprint builds the interface. The numbers, bars and countdowns are
 * constants, so they look the same whenever the page is drawn.
 */
using Dravik.Composition;
using Dravik.Engine.Drawing;
using Dravik.Meta.Currency;
using Dravik.Ui.Blockers;

namespace Dravik.Tools.Gallery;

/// <summary>The menu and a level's interface with a building block in every place.</summary>
static class PlacesPage
{
    /// <summary>
    /// The order counts, since a menu takes its tiles from the front: three gives Levels,
    /// Challenges and Daily. A tile added at the end shows up only in menus that ask for that many.
    /// </summary>
    static readonly (string Icon, Color Color, string Name)[] tiles =
    [
        ("Levels", Palette.Blue, "Levels"), ("Flag", Palette.Orange, "Challenges"), ("Calendar", Palette.Red, "Daily"), ("Endless", Palette.Purple, "Endless"),
        ("Drop", Palette.Green, "Colours"), ("Palette", Palette.Purple, "Skins"), ("Piece", Palette.Orange, "Puzzles"), ("Flake", Palette.Blue, "Winter"),
    ];

    static Sample PlacesInLevel => new("Places") { Level = 50, Before = visit => visit.Game.BlockGameUi(visit, true) };

    static Sample PlacesInMenu8 => MenuWith(8);

    static Sample PlacesInMenu3 => MenuWith(3);

    /// <summary>
    /// The edge case of a menu without a single tile.
    /// </summary>
    static Sample PlacesInMenu0 => MenuWith(0);

    static Sample MenuWith(int count) => new()
    {
        Level = 50,
        Before = visit =>
        {
            // The pause is set before the menu is created on top of the level.
            visit.Contexts.gameState.isPause = true;
            visit.Game.CreateGameScreen(new Blueprint("Menu", () => Menu(count)));
        },
    };

    static SceneObject Menu(int count)
    {
        var grid = MainMenuLayout.Menu(out _);
        foreach (var (icon, color, name) in tiles.Take(count))
            grid.MenuTile(icon, color, name).MarkedWhile(() => icon is "Flag" or "Drop").Counting(() => icon == "Calendar" ? TimeSpan.FromMinutes(432) : null);
        return grid;
    }

    [Blueprint("Places")]
    static SceneObject Level()
    {
        var hud = Build.Hud<EngineView>(out _);
        hud.TopLeft.CoinCounter();
        hud.Left.Amount<Watcher>("Key", out _, out _);
        hud.Left.Ring(120, Palette.Orange, out var ring).Heading("x4", 44).At(0.5f, 0.5f).Tint = Palette.Orange;
        ring.FillAmount = 0.7f;
        hud.Title.Title("Level 50", 68).Size(400, 120);
        var rank = hud.Middle.Row(8);
        rank.Tag(Palette.Purple, height: 76).Show("14");
        rank.ProgressBar(320, 32, Palette.Purple).Value = 0.6f;
        rank.Picture("Gift", 76);
        var race = hud.Middle.Pill(68, 24, new(32, 0));
        race.ProgressBar(260, 14).Value = 0.4f;
        // A span of 3 hours, 41 minutes and 7 seconds. The function returns the same span on each
        // call, so the clock stands still.
        race.Heading(size: 30).Counting(() => new(3, 41, 7), CountdownFormat.Clock);
        hud.Middle.MoveCounter().Show(24, animated: false);
        hud.TopRight.IconButton("Menu", 120);
        // 167 hours is 6 days and 23 hours, just short of a week, and is written in the default
        // format rather than as a clock.
        hud.Right.SideButton("Flake", Palette.Blue).MarkedWhile(() => true).Counting(() => TimeSpan.FromHours(167));
        hud.Right.SideButton("Piece", Palette.Purple);
        hud.BottomLeft.IconButton("Skip", 120);
        hud.BottomLeft.IconButton("Retry", 120);
        hud.BottomRight.IconButton("Palette", 120);
        // The bomb shows a plain number in green, while the other two show theirs with a coin
        // beside it.
        Tool("Bomb", "2", Palette.Green, null);
        Tool("Drill", "80", Palette.Ink, "Coin");
        Tool("Shuffle", "200", Palette.Ink, "Coin");
        return hud;

        // Without an icon name the caption has no picture. Colour and picture are set before the
        // text is shown.
        void Tool(string picture, string text, Color color, string? icon)
        {
            var caption = hud.Tools.ToolButton(picture).Caption;
            (caption.Color, caption.Picture) = (color, icon == null ? null : Picture.Find(icon));
            caption.Show(text);
        }
    }
}
