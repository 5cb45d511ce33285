/*
 * Gives the puzzle tests small levels built from a few blocks, and access to the entities and
 * views behind them. A test describes blocks with At and passes them to Begin, which swaps them in
 * for the level of the running GameHost.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Levels.Providers;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockViews;
using Dravik.Puzzle.Mechanics;

namespace Dravik.Tests.Puzzle;

/// <summary>Levels of a few blocks in the running game.</summary>
static class Shapes
{
    public static GameContext Game => GameHost.Contexts.game;

    public static BlockData At(int x, int y, int z, BlockType type = BlockType.Fwd1X1, int turnsAboutY = 0) =>
        new() { Position = new(x, y, z), SnappedEulerRotation = new(0, turnsAboutY, 0), BlockType = type };

    public static Vector3 PlaceOf(GameEntity block) => block.view.Value.sceneObject.Transform.Position;

    public static BlockView ViewOf(GameEntity block) => (BlockView)block.view.Value;

    /// <summary>Puts the blocks in the place of the running level and waits until they rest.</summary>
    public static GameEntity[] Begin(GameHost game, params BlockData[] blocks) =>
        Begin(game, () => LevelBuilder.CreateLevelFromLevelData(GameHost.Contexts, blocks));

    public static GameEntity[] Begin(GameHost game, Action build)
    {
        game.Until(() => Game.hasCurrentLevel);
        GameHost.Contexts.gameState.isPause = false;
        // Marked as seen beforehand, these tutorials don't open a popup over the new level.
        foreach (var mechanics in new[] { "linked_blocks", "locked_blocks", "rotate_blocks" }) ShowGameMechanicsTutorialPopupSystem.SetTutorialSeen(mechanics, true);
        foreach (var old in Game.GetGroup(GameMatcher.CleanUpWithLevel).ToArray()) old.isDestroyed = true;
        // Lets the frame deal with the destroyed entities before the new ones are built.
        game.Frames();
        build();
        // Before the fade starts the count is zero too, so waiting for zero alone would end too
        // early.
        game.Until(() => Game.GetGroup(GameMatcher.FadingIn).Count > 0);
        game.Until(() => Game.GetGroup(GameMatcher.FadingIn).Count == 0);
        return GameHost.Blocks;
    }
}
