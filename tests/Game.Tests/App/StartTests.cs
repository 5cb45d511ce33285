/*
 * Follows a start from the splash screen to the running game, and its failure and interruption on
 * the way. These tests create the host directly and move it on by frames, so they see the bar
 * while it fills. `BrokenFeature` is handed in as the only feature to make loading fail.
 */
using Dravik.App.Features;
using Dravik.App.Splash;
using Dravik.Ecs;
using Dravik.Engine.Entities;
using Xunit;

namespace Dravik.Tests.App;

public class StartTests
{
    [Fact]
    public void The_bar_fills_and_the_game_starts_paused()
    {
        using var game = new GameHost();
        var bar = GameHost.Find<SplashScreenView>()!.Bar;
        // Lies below any position of the bar, so the first comparison holds even at zero.
        var last = -1f;
        game.Until(() =>
        {
            // Checked on each poll, so the bar may pause but never run backwards. By the time the
            // game is active it must have reached 1.
            Assert.True(bar.AnchorMax.X >= last);
            last = bar.AnchorMax.X;
            return GameHost.Contexts.app.isActiveGame;
        }, seconds: 3);
        Assert.Equal(1, last);
        Assert.Equal("Dravik", GameHost.Contexts.app.activeGameEntity!.game.GameName);
        Assert.True(GameHost.Contexts.gameState.isPause);
    }

    [Fact]
    public void The_bar_shows_the_mean_of_all_that_loads()
    {
        using var game = new GameHost();
        var bar = GameHost.Find<SplashScreenView>()!.Bar;
        game.Until(() => bar.AnchorMax.X == 1, seconds: 3);
        // One finished load at 1 and this one at 0.5 give a mean of 0.75, so the bar goes back
        // when new work is added after it was full.
        GameHost.Contexts.app.CreateEntity().AddProgress(0.5f);
        game.Frames();
        Assert.Equal(0.75f, bar.AnchorMax.X);
    }

    [Fact]
    public void The_player_learns_why_a_game_with_broken_content_cant_start()
    {
        using var game = new GameHost(new() { Features = new([new BrokenFeature()], []) }) { ExpectsErrors = true };
        game.Until(() => GameHost.Find("QuitButton") != null);
        game.Click("QuitButton");
        Assert.True(game.Host.IsQuitting);
        // The exit code tells a failed start from an ordinary quit, which ends with 0.
        Assert.Equal(1, game.Host.ExitCode);
        Assert.Contains(game.Errors, error => error.Contains("No such file"));
    }

    [Fact]
    public void Closing_at_any_moment_of_the_start_is_clean()
    {
        // Each round starts a new game and quits it one frame later than the round before, from 0
        // to 19 frames, to hit the different stages of loading.
        for (var frames = 0; frames < 20; frames++)
        {
            using var game = new GameHost();
            game.Frames(frames);
            game.Host.Quit();
            game.Frames();
            Assert.Equal(0, game.Host.ExitCode);
            Assert.Empty(game.Errors);
        }
    }

    sealed class BrokenFeature : IFeature
    {
        /// <summary>
        /// Throws at once instead of returning a failed task, so the caller has to guard the call
        /// itself and not only the awaiting.
        /// </summary>
        public Task? Load(Contexts contexts) => throw new FileNotFoundException("No such file");
        public void AddSystems(Contexts contexts, Feature appSystems) { }
        public IFeatureSettingsView? InstantiateSettingsSection(Engine.Scene.Transform parent) => null;
        public void OnDestroySettingsSection() { }
    }
}
