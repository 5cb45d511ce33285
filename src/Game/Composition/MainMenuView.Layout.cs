using Dravik.App.MainMenu;
using Dravik.App.Settings;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Levels.Hud;
using Dravik.Meta.Skins.Selector;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Composition;

static class MainMenuLayout
{
    [Blueprint("Dravik MainMenu")]
    static SceneObject Plain()
    {
        var menu = Menu(out var view);
        view.SettingsButton = menu.SettingsButton(120).At(1, 1, -48, -80);
        view.InstagramButton = menu.IconButton("Heart", 120).At(0.5f, 0, 0, 100);
        return menu;
    }

    [Blueprint("Dravik MainMenuWithButtons")]
    static SceneObject WithButtons()
    {
        var menu = Menu(out var view);
        var buttons = menu.Row(36);
        buttons.Rect.Size(984, 150).At(0.5f, 0, 0, 84);
        buttons.Button("Dravik.MainMenuButton.Title.Skins", UiButtonStyle.Light, "Palette").Size(420, 150).OpensSkins();
        view.SettingsButton = buttons.SettingsButton(150);
        view.InstagramButton = buttons.IconButton("Heart", 150);
        return menu;
    }

    static Box Menu(out MainMenuView view)
    {
        var menu = Build.View(out view);
        menu.SceneObject.Add<UiScreen>();

        var veil = view.Veil = menu.Add<MenuVeil>("Veil");
        veil.Screen = menu.Rect;
        veil.CanvasGroup = veil.SceneObject.Add<CanvasGroup>();
        veil.SceneObject.Add<UiBackground>();
        veil.SceneObject.Add<FillWindow>();

        var title = menu.Title(size: 190).Size(984, 210).At(0.5f, 1, 0, -130);
        (title.Text, title.Label.AutoSize) = ("DRAVIK", true);
        menu.LevelLabel(60, UiLabelStyle.Copy).At(0.5f, 1, 0, -340);

        view.Logo = menu.Picture("Logo", 600).At(0.5f, 0.5f, 0, 30);

        var place = menu.Area(600, 200).Rect.At(0.5f, 0, 0, 290);
        view.PlayButton = new Box(place.SceneObject, menu.Surface).Button("MainMenu.PlayButton").At(0.5f, 0.5f);

        view.PrivacyReminder = menu.IconButton("Shield", 120).At(0, 1, 48, -80);
        view.PrivacyReminderGroup = view.PrivacyReminder.SceneObject.Add<CanvasGroup>();
        return menu;
    }
}
