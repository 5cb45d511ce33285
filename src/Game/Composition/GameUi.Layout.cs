using Dravik.App.MainMenu;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Levels.Hud;
using Dravik.Meta.Currency;
using Dravik.Meta.Skins.Selector;
using Dravik.Puzzle.BlockViews;
using Dravik.Ui.Blockers;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Composition;

/// <summary>Where the widgets of the features stand around the blocks.</summary>
static class GameUiLayout
{
    [Blueprint("Dravik GameUi")]
    static SceneObject GameUi()
    {
        var hud = Build.Hud<DefaultGameUiView>(out _);
        hud.TopLeft.CoinCounter();
        hud.Left.KeyCounter().TakingRoomWhileSeen();

        hud.Title.LevelLabel(68).Size(400, 120);

        hud.TopRight.PauseButton();

        hud.BottomLeft.RestartButton();
        hud.BottomRight.IconButton("Palette", 120).OpensSkins();
        return hud;
    }

    [Blueprint("Dravik BottomUiSkip")]
    static SceneObject BottomUi()
    {
        var hud = Build.Hud(out BottomUiView view);
        view.CanvasGroup = hud.Whole.SceneObject.Add<CanvasGroup>();
        var buttons = hud.BottomLeft;
        var skip = buttons.BottomButton("Skip", "BottomUi.Skip").Named("SkipButton");
        skip.SceneObject.Add<LevelSkipView>().Button = skip;
        view.Buttons = [skip];
        // The restart button stands below them.
        buttons.Space(108);
        return hud;
    }
}
