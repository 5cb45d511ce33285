/*
 * Gives the colour mode tests their starting state, their view of the running game and their
 * moves. EnterColors goes through the menu and leaves the waiting to AwaitColors; Solution then
 * works out which blocks to take, and MoveOut takes them. The properties read the live contexts,
 * so a host must be running.
 */
using Dravik.App.MainMenu;
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Meta.Modes.Colors;
using Dravik.Puzzle;
using Dravik.Puzzle.Blocks;
using Dravik.Tools.Levels.Solving;
using Xunit;

namespace Dravik.Tests.Meta.Modes;

/// <summary>What the tests of the colour mode share.</summary>
static class ColorPlay
{
    public const string OwnSkin = "Neon";

    public static GameContext Game => GameHost.Contexts.game;

    public static int MovesLeft => Game.colorModeMoveCount.Value;

    public static int Wanted => ColoredModeService.AllObjectives.Sum(objective => objective.colorObjective.Count);

    public static string WornSkin => DravikUtil.GetSelectedBlockSkinData(GameHost.Contexts)!.Id;

    /// <summary>
    /// Sorting by the position's text gives the same order for the same cells, whatever order the
    /// blocks come in. It is not a numeric order.
    /// </summary>
    public static ObjectiveColor[] BlockColors => [.. GameHost.Blocks.OrderBy(block => $"{block.orientation.Position}").Select(block => block.colorModeBlockColor.Value)];

    /// <summary>A player who knows the lesson and wears a skin of their own.</summary>
    public static GameSetup Setup() => new()
    {
        Level = 33,
        With = ["Colors", "Endless"],
        Stored = { ["COLOR_MODE_TUTORIAL_SEEN"] = 1, ["Dravik.Skin.Selected.Blocks"] = OwnSkin },
    };

    public static GameHost EnterColors(this GameHost game)
    {
        MainMenuService.Open(GameHost.Contexts);
        game.PressAtRest("ColorModeButton");
        return game.AwaitColors();
    }

    public static GameHost AwaitColors(this GameHost game)
    {
        // IsOver keeps a finished level, with the mode still active, from passing for the next
        // one.
        game.Until(() => Game.isColorModeActive && !LevelService.IsStarting && !LevelService.IsOver);
        // The pause comes before the check on fading, which would pass at once if nothing had
        // begun to fade.
        game.Seconds(0.6);
        game.Until(() => Game.GetGroup(GameMatcher.FadingIn).Count == 0);
        return game;
    }

    /// <summary>The blocks to tap from here on.</summary>
    public static GameEntity[] Solution()
    {
        var blocks = GameHost.Blocks;
        var solver = new ColorSolver([.. blocks.Select(block => block.ToBlockData())], [.. blocks.Select(block => block.colorModeBlockColor.Value)]);
        // A goal is capped at the blocks of its colour still there: 3 wanted with 2 left asks for
        // 2. A colour without a goal asks for 0.
        var wanted = ColoredModeService.Config.AllObjectiveColors.Select(color => new ObjectiveData(
            color.Name, Math.Min(Game.GetEntityWithColorObjective(color.Color)?.colorObjective.Count ?? 0, blocks.Count(block => block.colorModeBlockColor.Value == color))));
        // The cells are matched to blocks before any of them moves, as the positions hold only for
        // the present state.
        return [.. solver.Solve(wanted).Select(cell => blocks.Single(block => block.orientation.Position == cell))];
    }

    /// <summary>By the rules, one a frame.</summary>
    public static void MoveOut(this GameHost game, IEnumerable<GameEntity> blocks)
    {
        foreach (var block in blocks)
        {
            Assert.False(Game.isLevelFailed);
            // Single demands exactly one direction for each block, and a blocked move fails the
            // test, so the order of the blocks matters.
            Assert.True(BlockService.TryMove(GameHost.Contexts, block, block.GetWorldMoveDirections().Single(), bumpOnFail: true));
            game.Frames();
        }
    }
}
