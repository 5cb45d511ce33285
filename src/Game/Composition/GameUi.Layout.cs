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

namespace Dravik.Composition;

/// <summary>Where the widgets of the features stand around the blocks.</summary>
static class GameUiLayout
{
    const float Side = 48, Top = -80, Bottom = 64;

    [Blueprint("Dravik GameUi")]
    static SceneObject GameUi()
    {
        var ui = Build.View<DefaultGameUiView>(out _);
        ui.LevelLabel(76).Size(460, 120).At(0.5f, 1, 0, Top);
        ui.PauseButton().At(1, 1, -Side, Top);
        ui.CoinCounter().At(0, 1, Side, Top - 12);
        ui.KeyCounter().At(0, 1, Side, Top - 130);
        ui.RestartButton().At(0, 0, Side, Bottom);
        ui.IconButton("Palette", 120).OpensSkins().At(1, 0, -Side, Bottom);
        return ui;
    }

    [Blueprint("Dravik BottomUiSkip")]
    static SceneObject BottomUi()
    {
        var ui = Build.View(out BottomUiView view);
        view.CanvasGroup = ui.SceneObject.Add<CanvasGroup>();
        var buttons = ui.Row(0);
        buttons.Rect.Size(700, 244).At(0.5f, 0, 0, Bottom);
        var skip = buttons.BottomButton("Skip", "BottomUi.Skip").Named("SkipButton");
        skip.SceneObject.Add<LevelSkipView>().Button = skip;
        view.Buttons = [skip];
        return ui;
    }
}
