using Dravik.Ecs;
using Dravik.Levels.Flow;
using Xunit;

namespace Dravik.Tests.Levels.Flow;

public class LevelFlowTests
{
    static GameContext Game => GameHost.Contexts.game;

    [Fact]
    public void Level_after_level_from_the_first_start()
    {
        using var game = new GameHost();
        game.Until(() => Game.hasCurrentLevel && Game.isCameraReset);
        GameHost.Contexts.gameState.isPause = false;
        for (var level = 0; level < 3; level++)
        {
            Assert.Equal((level, level, level), (LevelService.CompletedLevels, LevelService.CurrentLevel, LevelService.HighestLevel));
            Clear();
            game.Until(() => Game.isLevelComplete);
            game.Until(() => !Game.isLevelComplete);
            game.Frames(2);
        }
    }

    static void Clear()
    {
        foreach (var block in Game.GetGroup(GameMatcher.BlockType)) block.isMovedOut = true;
    }
}
