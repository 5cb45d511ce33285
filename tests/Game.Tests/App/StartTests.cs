using Xunit;

namespace Dravik.Tests.App;

public class StartTests
{
    [Fact]
    public void The_game_starts_paused_and_on_its_own()
    {
        using var game = new GameHost();
        game.Until(() => GameHost.Contexts.app.isActiveGame, seconds: 3);
        Assert.Equal("Dravik", GameHost.Contexts.app.activeGameEntity!.game.GameName);
        Assert.True(GameHost.Contexts.gameState.isPause);
        game.Seconds(1);
    }
}
