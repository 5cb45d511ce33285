/*
 * Gives the debug menu ways to skip through the main track and to empty the current level. The
 * level cheats mark levels as done through `LevelCategoriesService` and do nothing while no level
 * kind is set. The block cheats work on the block entities directly.
 */
using Dravik.Levels.Flow;
using Dravik.Puzzle.Blocks;

namespace Dravik.Levels.Categories;

[Category("Level")]
public sealed class LevelCategoriesCheats : IRovudezDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;
    static bool IsPlaying => LevelService.Kind != null;

    /// <summary>Takes the player to this level, counted from 1, with all up to it done.</summary>
    public int CompleteLevelsUntil
    {
        get => Game.hasCompletedLevels ? LevelService.CompletedLevels + 1 : 0;
        set
        {
            if (!IsPlaying) return;
            // A value of 10 marks the indices 0 to 9 and then starts index 9, which is level 10.
            // With 0 or less nothing is marked and the first level starts.
            LevelCategoriesService.CompleteLevelsBefore(value);
            LevelService.StartLevel(Math.Max(value, 1) - 1);
        }
    }

    public int RemainingBlocks
    {
        get => Game.GetGroup(BlockService.BlockMatcher).Count;
        set
        {
            // Copied to an array first, so that marking blocks can't disturb the loop if it
            // changes the group.
            foreach (var block in Game.GetGroup(BlockService.BlockMatcher).ToArray().Skip(value))
            {
                block.isMovedOut = true;
                if (block.hasView) block.view.Value.sceneObject.SetActive(false);
            }
        }
    }

    public void CompleteAllLevels()
    {
        if (IsPlaying) LevelCategoriesService.CompleteLevelsBefore(LevelService.LevelCount);
    }

    public void AlmostFinishLevel() => RemainingBlocks = 2;
}
