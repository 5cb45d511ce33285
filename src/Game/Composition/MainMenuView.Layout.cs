/*
 * Builds the main menu's four variants as scene blueprints. Each one calls Menu, which lays out
 * the coin header, the corner buttons and the centre column, fills the fields of the view as it
 * goes, and hands back an empty grid. The blueprint method then adds its tiles to that grid or
 * leaves it empty. Texts that depend on the running level or challenge are built once and shown or
 * hidden by conditions given to ShownWhile.
 */
using Dravik.App.MainMenu;
using Dravik.App.Settings;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Levels.Categories;
using Dravik.Levels.Flow;
using Dravik.Levels.Hud;
using Dravik.Meta.Challenges;
using Dravik.Meta.Challenges.Daily;
using Dravik.Meta.Challenges.Hud;
using Dravik.Meta.Challenges.List;
using Dravik.Meta.Currency;
using Dravik.Meta.Events.Winter.Views;
using Dravik.Meta.Jigsaws.Views;
using Dravik.Meta.Modes.Colors;
using Dravik.Meta.Modes.Colors.Views;
using Dravik.Meta.Modes.Endless.Hud;
using Dravik.Meta.Modes.Match.Popups;
using Dravik.Meta.Skins.Selector;
using Dravik.Monetization.Store;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Composition;

/// <summary>Where the ways into the features stand in the main menu.</summary>
public static class MainMenuLayout
{
    [Blueprint("Dravik MainMenuWithButtons")]
    static SceneObject WithButtons()
    {
        // The view isn't needed here, since title and logo stay as Menu has set them.
        var tiles = Menu(out _);
        tiles.WaysToPlay();
        tiles.MenuTile("Palette", Palette.Purple, "Dravik.MainMenuButton.Title.Skins").OpensSkins();
        tiles.MenuTile("Piece", Palette.Orange, "Puzzle.Screen.Header").OpensPuzzles();
        tiles.WinterEntries();
        return tiles;
    }

    /// <summary>Skins and puzzles have their buttons in the level.</summary>
    [Blueprint("Dravik MainMenu")]
    static SceneObject Plain()
    {
        var tiles = Menu(out _);
        tiles.WaysToPlay();
        tiles.WinterEntries();
        return tiles;
    }

    /// <summary>
    /// No tile is added, but namesLevel keeps its default of true, so the play button still names
    /// the level and the next-level button is there.
    /// </summary>
    [Blueprint("MainMenu")]
    static SceneObject WithoutGame() => Menu(out _);

    /// <summary>A match game is left by its own button only, so no tile leads out of it.</summary>
    [Blueprint("MatchModeMainMenu")]
    static SceneObject InMatch()
    {
        // Without namesLevel the level line, the challenge title, the warning and the next-level
        // button are all left out.
        var menu = Menu(out var view, namesLevel: false);
        // This has to follow Menu, which has already given the title 984 by 200 and a fixed text;
        // both are replaced here.
        view.Title.Size(860, 200).Fitted().LocalizeTextKey = "MatchMode.Title";
        view.Logo.Blueprint = MatchPopupsLayout.Emblem;
        return menu;
    }

    /// <summary>All that every menu has. Comes back with the place for its tiles.</summary>
    public static Box Menu(out MainMenuView view, bool namesLevel = true)
    {
        var menu = Build.View(out view);
        menu.SceneObject.Add<UiScreen>();
        menu.Veil();
        menu.HeaderCoins();

        var corner = menu.Row(24);
        // Anchored to the top right corner (1, 1), so the negative offsets bring the row in from
        // both edges.
        corner.Rect.Size(700, 120).At(1, 1, -Build.Margin, -Build.Top);
        corner.Spring();
        view.PrivacyReminder = corner.Area(120, 120).IconButton("Shield", 120).At(0.5f, 0.5f);
        view.PrivacyReminderGroup = view.PrivacyReminder.SceneObject.Add<CanvasGroup>();
        corner.NoAdsButton(120);
        view.RateButton = corner.IconButton("Star", 120);
        view.InstagramButton = corner.IconButton("Heart", 120);
        view.SettingsButton = corner.SettingsButton(120);

        var column = menu.Sheet("Column").LineUp<VerticalLayout>(0, new(Build.Margin, Build.Margin, 230, 80));
        column.Aligned(0.5f, 0.4f);
        view.Title = column.Title(size: MainMenuView.TitleSize).Size(984, 200);
        view.Title.Text = "DRAVIK";
        view.Logo = column.LogoInLight();
        view.PlayButton = column.Area(640, 196).PlayButton(namesLevel).At(0.5f, 0.5f);
        // Both parts speak of a level, so a menu that names none goes straight from the play
        // button to the spacer.
        if (namesLevel)
        {
            // The condition needs an unsolved level in either case: a running challenge that is
            // lost by leaving, or a colour level. Once the level is solved, the warning is gone
            // for both.
            column.Text("MainMenu.GivesUp", 40).Size(984, 84).Fitted().Named("GivesUp").ShownWhile(IsTryAtStake);
            column.NextLevelButton();
        }
        column.Area(0, 60);

        var tiles = column.Grid(TileButtonLayout.MenuWidth, TileButtonLayout.MenuHeight, columns: 4, spacing: 24);
        tiles.SceneObject.Get<GridLayout>()!.Balances = true;
        return tiles;
    }

    /// <summary>
    /// Shared by the two menus with a game, so a tile added here shows up in both. It is called
    /// before any other tile is added, which puts these first in the grid.
    /// </summary>
    static void WaysToPlay(this Box tiles)
    {
        tiles.MenuTile("Levels", Palette.Blue, "Dravik.MainMenuButton.Title.Levels").OpensLevelCategories();
        tiles.MenuTile("Flag", Palette.Orange, "Dravik.MainMenuButton.Title.Challenges").OpensChallenges();
        tiles.DailyChallengesTile("main_menu");
        tiles.MenuTile("Endless", Palette.Purple, "Dravik.MainMenuButton.Title.Endless").OpensEndless();
        tiles.MenuTile("Drop", Palette.Green, "Dravik.MainMenuButton.Title.Colors").OpensColorMode();
    }

    /// <summary>The paused challenge or colour level starts over after anything else that is played.</summary>
    static bool IsTryAtStake() => !LevelService.IsSolved && ChallengeKind.Running is { IsLostByLeaving: true } or ColorKind;

    /// <summary>It takes the height that the tiles leave.</summary>
    static ModelImage LogoInLight(this Box column)
    {
        var place = column.Area(760, 760);
        // The area asks for 760 but may shrink to 280, which leaves height for further rows of
        // tiles.
        place.SceneObject.Get<LayoutElement>()!.MinHeight = 280;
        var logo = place.Logo(0);
        // The logo is made with size 0 and takes its real size from the area, so it shrinks along
        // with it.
        logo.Rect.Stretch();
        column.RaysBehind(logo, 1100).SceneObject.Add<UiThemeableImage>().Style = UiThemeableImageStyle.Light;
        return logo;
    }

    static UiButton PlayButton(this Box box, bool namesLevel)
    {
        var play = box.Button("MainMenu.PlayButton").Size(640, 196);
        play.Label.Size = 76;
        // Without a level line the label keeps the whole face; otherwise its bottom is raised by
        // 42 to make room for the line below.
        if (!namesLevel) return play;
        ((RectTransform)play.Label.Transform.Parent!).SetBottom(42);
        var face = Box.On(play.Face);
        // This line and the challenge title share one place at the bottom of the face. Their
        // conditions are exact opposites, so one of them shows at a time: with a challenge
        // running, its title replaces the level.
        face.LevelLabel(36, UiLabelStyle.ButtonText).Size(400, 48).At(0.5f, 0, 0, 24).ShownWhile(() => ChallengeKind.Running == null);
        face.ChallengeTitle(36, UiLabelStyle.ButtonText).Size(500, 48).At(0.5f, 0, 0, 24).Named("PausedChallenge")
            .ShownWhile(() => ChallengeKind.Running != null);
        return play;
    }
}
