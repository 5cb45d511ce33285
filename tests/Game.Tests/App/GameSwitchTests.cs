/*
 * Tests how games are started, swapped, paused and unloaded by the GameSwitcherService. SmallGame
 * and SmallSystem form a tiny game that writes its start, run and end into a list, so the exact
 * order within a frame can be compared. The later tests do the same with the full game and look at
 * its menu and at what a reload leaves in the contexts and the scene. Switches take effect when
 * frames run, so the tests advance the game before they check anything.
 */
using Dravik.App.Games;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Entities;
using Dravik.Engine.Scene;
using Xunit;

namespace Dravik.Tests.App;

public class GameSwitchTests
{
    sealed class Parameter : IGameSwitcherParameter;

    /// <summary>
    /// The systems are built on first use and kept until Reset drops them, so a game that is
    /// started again after a reset gets new ones. Calls outlives the reset.
    /// </summary>
    sealed class SmallGame(string name) : IGame
    {
        Feature? systems;

        public string Name => name;
        public Feature ViewBarrierSystems => systems ??= (Feature)new Feature().Add(new SmallSystem(this));
        public Feature? AfterEventsBarrierSystems => null;
        public void Reset() => systems = null;

        public List<string> Calls { get; } = [];
    }

    sealed class SmallSystem(SmallGame game) : IInitializeSystem, IExecuteSystem, ITearDownSystem
    {
        /// <summary>
        /// The parameter given to SwitchGame has to be readable already while the systems
        /// initialise.
        /// </summary>
        public void Initialize() => game.Calls.Add(GameSwitcherService.Instance.GetParameter<Parameter>() == null ? "start" : "start with a wish");
        public void Execute() => game.Calls.Add("run");
        public void TearDown() => game.Calls.Add("end");
    }

    static Contexts Contexts => GameHost.Contexts;

    [Fact]
    public void Games_follow_each_other_and_take_along_what_they_made()
    {
        var (first, second) = (new SmallGame("A"), new SmallGame("B"));
        // With two games registered none becomes active by itself, whereas the single game in the
        // pause test does.
        using var game = new GameHost(new() { Features = new([], [second, first]) });
        game.Until(() => Contexts.app.isGameReady);
        Assert.False(Contexts.app.isActiveGame);
        // Made while no game is active, so it belongs to none and must survive the switches that
        // follow.
        var shell = Contexts.game.CreateEntity();

        GameSwitcherService.Instance.SwitchGame("A", new Parameter());
        game.Frames(2);
        Assert.Equal(["start with a wish", "run", "run"], first.Calls);
        // One entity in each of four contexts, made while A is active. The switch to B has to
        // destroy them all.
        var made = new Entity[] { Contexts.game.CreateEntity(), Contexts.gameState.CreateEntity(), Contexts.config.CreateEntity(), Contexts.audio.CreateEntity() };

        GameSwitcherService.Instance.SwitchGame("B");
        game.Frames(1);
        // The switch takes a single frame. In it A runs, ends and runs once more, while B already
        // starts and runs.
        Assert.Equal(["start with a wish", "run", "run", "run", "end", "run"], first.Calls);
        Assert.Equal(["start", "run"], second.Calls);
        Assert.All(made, entity => Assert.False(entity.isEnabled));
        Assert.True(shell.isEnabled);

        // An empty name ends the active game without starting another, and entities made after
        // that carry no game tag.
        GameSwitcherService.Instance.SwitchGame("");
        game.Frames(2);
        Assert.Equal(["start", "run", "run", "end", "run"], second.Calls);
        Assert.False(Contexts.app.isActiveGame);
        Assert.False(Contexts.game.CreateEntity().hasGameTag);
    }

    [Fact]
    public void A_pause_runs_one_frame_more_and_its_end_none()
    {
        var small = new SmallGame("A");
        using var game = new GameHost(new() { Features = new([], [small]) });
        game.Until(() => Contexts.app.isActiveGame);
        // Only the calls from the pause onwards are to be counted.
        small.Calls.Clear();
        game.Host.Minimise(true);
        Assert.True(Contexts.app.isAppPaused);
        game.Frames(5);
        game.Host.Minimise(false);
        Assert.False(Contexts.app.isAppPaused);
        // Five frames pass while the app is paused, but the game runs just once, and resuming adds
        // no run until the next frame.
        Assert.Equal(["run"], small.Calls);
        game.Frames(1);
        Assert.Equal(["run", "run"], small.Calls);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_game_that_ends_in_its_menu_takes_the_menu_along(bool isLeaving)
    {
        using var game = GameHost.Start(new() { Level = 40, With = FeatureSwitches.All });
        // Lifting the pause first covers the case of a game that is unloaded while it is on its
        // way out of the menu.
        if (isLeaving) Contexts.gameState.isPause = false;
        game.Frames(3);
        Assert.NotNull(GameHost.Find("PlayButton"));
        new GameSwitcherCheats().Unload();
        game.Frames(2);
        Assert.Null(GameHost.Find("PlayButton"));
        game.Seconds(2);
        GameSwitcherService.Instance.SwitchGame("Dravik");
        game.Await("PlayButton");
    }

    [Fact]
    public void A_reload_leaves_nothing_behind()
    {
        using var game = new GameHost();
        game.Until(() => Contexts.app.isActiveGame);
        game.Seconds(2);
        // Taken after two seconds, when the first start has settled. Three reloads follow, so that
        // even one entity or scene object left behind per reload changes the result.
        var before = Count();
        for (var i = 0; i < 3; i++)
        {
            GameSwitcherService.Instance.SwitchGame("Dravik");
            game.Seconds(2);
        }
        Assert.Equal(before, Count());

        // The counts are joined into text, one line per context and one for the scene, so a failed
        // comparison names the place that grew.
        static string Count() => string.Join("\n", Contexts.allContexts.Select(context => $"{context}: {context.Count}")
            .Append($"Scene: {World.Roots.Sum(Parts)}"));

        // Counts the transform itself and everything below it.
        static int Parts(Transform place) => 1 + place.Children.Sum(Parts);
    }
}
