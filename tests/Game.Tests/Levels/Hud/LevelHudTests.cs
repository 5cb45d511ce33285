using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Levels.Hud;
using Dravik.Monetization.Ads;
using Xunit;

namespace Dravik.Tests.Levels.Hud;

public class LevelHudTests
{
    const int Level = 9;

    static GameContext Game => GameHost.Contexts.game;

    [Fact]
    public void Help_comes_with_the_second_start_and_leads_to_the_next_level()
    {
        using var game = new GameHost(new() { Level = Level });
        game.Until(() => GameHost.Find<CurrentLevelView>()?.LevelText.Text == $"Level {Level}");
        game.Seconds(2);
        Assert.Null(GameHost.Find("SkipButton"));

        game.Click("RestartButton");
        game.Seconds(2);
        Assert.Equal((1, 2), (Game.currentLevelMetaData.Data.Retries, Game.totalLevels.Value));

        // Who gives up the break stays in the level.
        game.Click("SkipButton");
        game.Seconds(1);
        game.Click("GiveUpButton");
        game.Seconds(1);
        Assert.False(Game.isLevelComplete);

        game.Click("SkipButton");
        game.Seconds(RewardedBreakView.Duration + 1);
        Assert.True(Game.currentLevelMetaData.Data.Skipped);
        game.Until(() => Game.isLevelComplete || LevelService.CompletedLevels == Level);
        game.Seconds(1);
        Assert.Null(GameHost.Find("SkipButton"));
    }
}
