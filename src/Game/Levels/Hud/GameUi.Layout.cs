/*
 * Builds the "Dravik GameUi" blueprint, with the level label at the top centre, the pause button
 * at the right edge and the key counter at the left.
 */
using Dravik.App.MainMenu;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Puzzle.BlockViews;
using Dravik.Ui.Blockers;
using Dravik.Ui.Blocks;

namespace Dravik.Levels.Hud;

/// <summary>Where the widgets of the features stand around the blocks.</summary>
static class GameUiLayout
{
    const float Side = 48, Top = -80;

    [Blueprint("Dravik GameUi")]
    static SceneObject GameUi()
    {
        var ui = Build.View<GameUiView>(out _);
        ui.LevelLabel(76).Size(520, 120).At(0.5f, 1, 0, Top);
        ui.PauseButton().At(1, 1, -Side, Top);
        // Stands 130 below the line of the other two, at -210.
        ui.KeyCounter().At(0, 1, Side, Top - 130);
        return ui;
    }
}
