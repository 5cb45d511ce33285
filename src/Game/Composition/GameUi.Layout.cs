/*
 * Builds the HUDs that stand around the blocks: two for the main track, one for challenges, one
 * for the color mode, and the bottom bar with skip and hint. Each method marked with a Blueprint
 * returns its scene object under that name. The main track variants share MainTrack and the bottom
 * bars share BottomUi(bool), so a widget added there appears in both. Widgets are put into named
 * areas of the Hud, and the order of the calls within an area is the order in which they are
 * added.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Levels.Hints;
using Dravik.Levels.Hud;
using Dravik.Levels.Moves;
using Dravik.Meta.BattlePass.Views;
using Dravik.Meta.Challenges.Hud;
using Dravik.Meta.Combo;
using Dravik.Meta.Currency;
using Dravik.Meta.Events.Race.Views;
using Dravik.Meta.Jigsaws.Level;
using Dravik.Meta.MiniGames.Chests;
using Dravik.Meta.MiniGames.Hammer;
using Dravik.Meta.Powerups;
using Dravik.Meta.Powerups.Buttons;
using Dravik.Meta.Rank;
using Dravik.Meta.Rank.Moves;
using Dravik.Meta.Skins.Selector;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockViews;
using Dravik.Puzzle.Tutorial;
using Dravik.Ui.Blockers;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Composition;

/// <summary>Where the widgets of the features stand around the blocks.</summary>
static class GameUiLayout
{
    [Blueprint("Dravik GameUi")]
    static SceneObject GameUi() => MainTrack();

    [Blueprint("Dravik GameUi WithMoveCount")]
    static SceneObject GameUiWithMoveCount()
    {
        // MainTrack returns the Hud itself and not a plain scene object, so that a variant can
        // still add to its areas. The move count therefore joins the middle area after all that
        // MainTrack put there.
        var hud = MainTrack();
        hud.Middle.MoveCount();
        return hud;
    }

    static Hud MainTrack()
    {
        // The view is discarded, for nothing in this layout has to be handed to it.
        var hud = Build.Hud<DefaultGameUiView>(out _);
        hud.TopLeft.CoinCounter();
        hud.Left.KeyCounter().TakingRoomWhileSeen();
        hud.Left.HammerIcon();
        hud.Left.ChestKeys();
        hud.Left.ComboMeter();

        hud.Title.LevelLabel(68).Size(400, 120);

        hud.Middle.RankBar();
        hud.Middle.RaceBar();
        hud.Middle.TutorialAdvice();
        hud.Middle.PowerUpAdvice();
        hud.TopRight.PauseButton();
        hud.Right.BattlePassButtons();

        hud.Right.PuzzleButton();
        // The method is passed on and not called here: the moves are reset when the button
        // restarts the level, not when the HUD is built.
        hud.BottomLeft.RestartButton(onRestart: MovesOnRankUpService.ResetMoves);
        hud.Tools.PowerUpBar();
        hud.BottomRight.IconButton("Palette", 120).OpensSkins();
        // These three areas hold the buttons that open other screens. Pause, restart and the
        // power-ups stand in other areas and are not covered by the rule.
        hud.Middle.RestingAtLevelEnd();
        hud.Right.RestingAtLevelEnd();
        hud.BottomRight.RestingAtLevelEnd();
        return hud;
    }

    /// <summary>A screen that is opened after the last block, or a skip, would stand under the popups of the level's end.</summary>
    static void RestingAtLevelEnd(this Box buttons)
    {
        // One group on the whole area governs the buttons in it, so a button added to the area
        // later is covered without further code.
        var group = buttons.SceneObject.Add<CanvasGroup>();
        // The buttons answer while the level is not complete and at least one block is left. The
        // count covers the moment when the last block is gone but isLevelComplete is not yet set;
        // the flag covers a skip, where blocks may remain.
        group.Watch(() => group.Interactable =
            Contexts.sharedInstance.game is { isLevelComplete: false } game && game.GetGroup(BlockService.BlockMatcher).Count > 0);
    }

    [Blueprint("Dravik ChallengeGameUi")]
    static SceneObject ChallengeGameUi()
    {
        var hud = Build.Hud(out DravikChallengeGameUiView view);
        view.DisabledDuringEvent = [hud.TopLeft.CoinCounter()];
        hud.Left.KeyCounter().TakingRoomWhileSeen();
        hud.Left.HammerIcon();
        hud.Left.ChestKeys();
        hud.Title.ChallengeTitle();
        hud.TopRight.PauseButton();
        hud.BottomLeft.GiveUpButton();
        return hud;
    }

    /// <summary>No power-ups: each block that they move would cost a move.</summary>
    [Blueprint("ColorModeUiView")]
    static SceneObject ColorModeUi()
    {
        var hud = Build.Hud<GameUiView>(out _);
        hud.TopLeft.CoinCounter();
        hud.Title.ChallengeTitle();
        hud.TopRight.PauseButton();
        hud.BottomLeft.GiveUpButton();
        return hud;
    }

    [Blueprint("Dravik BottomUiSkip")]
    static SceneObject BottomUi() => BottomUi(withHint: false);

    [Blueprint("Dravik BottomUiSkipAndHint")]
    static SceneObject BottomUiWithHint() => BottomUi(withHint: true);

    /// <summary>
    /// Builds both bottom bars, which differ in the hint button alone.
    /// </summary>
    static SceneObject BottomUi(bool withHint)
    {
        var hud = Build.Hud(out BottomUiView view);
        // The group sits on the whole HUD and not on the button area, so what the view does with
        // it applies to all of the bar.
        view.CanvasGroup = hud.Whole.SceneObject.Add<CanvasGroup>();
        var buttons = hud.BottomLeft;
        view.Buttons = withHint ? [Help<LevelHintView>("Bulb", "Hint"), Help<LevelSkipView>("Skip", "Skip")] : [Help<LevelSkipView>("Skip", "Skip")];
        // Skip is last in both lists, so ^1 finds it with and without the hint. A button added
        // behind it would get the skip's explanation instead.
        LevelSkipView.Explain(view.Buttons[^1]);
        // The restart button stands below them.
        buttons.Space(108);
        return hud;

        UiBottomUiButton Help<T>(string icon, string name) where T : BottomUiButton, new()
        {
            // One name gives both the text key and the object's name: "Hint" becomes
            // "BottomUi.Hint" and "HintButton". Renaming it changes both.
            var button = buttons.BottomButton(icon, $"BottomUi.{name}").Named($"{name}Button");
            // The behaviour T is added to the button's own scene object and gets the button
            // through its Button property. The new T is what goes into the view's list.
            return button.SceneObject.Add<T>().Button = button;
        }
    }
}
