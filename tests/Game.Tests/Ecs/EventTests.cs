/*
 * Checks how changes to components reach their listeners, on contexts made for the test and
 * without a running game. The constructor fills one frame with the event systems of three contexts
 * and then with their cleanup systems. A test changes components, calls Run, and compares the
 * strings that the recorder collected. Run executes before it cleans up, so listeners hear of
 * state that the cleanup then takes away. xUnit builds a new instance for each test, so contexts,
 * frame and recorder start empty.
 */
using Dravik.Ecs;
using Dravik.Engine.Entities;
using Xunit;

namespace Dravik.Tests.Ecs;

/// <summary>The events and the cleanup of a frame, over the components that the game declares.</summary>
public sealed class EventTests
{
    readonly Contexts contexts = new();
    readonly Frame frame = new();
    readonly Recorder heard = new();

    public EventTests()
    {
        frame.Add(new AppEventSystems(contexts)).Add(new GameStateEventSystems(contexts)).Add(new GameEventSystems(contexts))
            .Add(new AppCleanupSystems(contexts)).Add(new GameStateCleanupSystems(contexts)).Add(new GameCleanupSystems(contexts));
        frame.CommitChanges();
    }

    [Fact]
    public void Listeners_hear_the_last_value_once_per_frame()
    {
        contexts.gameState.CreateEntity().AddAnyScoreListener(heard);
        contexts.gameState.SetScore(1);
        contexts.gameState.ReplaceScore(2);
        contexts.gameState.ReplaceScore(3);
        // Three writes before the frame make one call, with the value that stands when the systems
        // execute.
        Assert.Equal(["score 3"], Run());
        Assert.Empty(Run());
        contexts.gameState.ReplaceScore(3);
        // Replacing 3 by 3 still counts as a change and is heard again.
        Assert.Equal(["score 3"], Run());
    }

    [Fact]
    public void A_lifted_flag_is_heard_though_its_entity_is_gone()
    {
        var listener = contexts.gameState.CreateEntity();
        listener.AddAnyPauseListener(heard);
        listener.AddAnyPauseRemovedListener(heard);
        contexts.gameState.isPause = true;
        Assert.Equal(["pause"], Run());
        contexts.gameState.isPause = false;
        Assert.Equal(["pause removed"], Run());
        contexts.gameState.isPause = true;
        contexts.gameState.isPause = false;
        // The flag is set and lifted between two frames, so it is down when the systems execute:
        // only the removal is told.
        Assert.Equal(["pause removed"], Run());
    }

    [Fact]
    public void A_destroyed_flag_is_heard_last_and_ends_the_entity()
    {
        var entity = contexts.gameState.CreateEntity();
        entity.AddAnyScoreListener(heard);
        entity.AddGameStateDestroyedListener(heard);
        entity.isDestroyed = true;
        contexts.gameState.SetScore(1);
        // The flag was raised before the score was set, yet the score comes first: the order
        // follows the systems, not the changes.
        Assert.Equal(["score 1", "destroyed"], Run());
        Assert.False(entity.isEnabled);
        // The listener's entity is gone. The one left is the entity that SetScore made.
        Assert.Equal(1, contexts.gameState.Count);
    }

    [Fact]
    public void A_message_lives_for_one_frame()
    {
        contexts.gameState.isStartRound = true;
        Run();
        Assert.False(contexts.gameState.isStartRound);
    }

    [Fact]
    public void A_failing_listener_keeps_nothing_from_the_others()
    {
        var entity = contexts.gameState.CreateEntity();
        entity.AddAnyScoreListener(new Failing(entity, heard));
        entity.AddAnyScoreListener(heard);
        contexts.gameState.SetScore(1);
        // The first listener unhooks the recorder in the middle of the round and then throws. The
        // recorder still hears this round, and the exception does not leave Execute.
        Assert.Equal(["score 1"], Run());
        contexts.gameState.ReplaceScore(2);
        Assert.Empty(Run());
    }

    [Fact]
    public void A_frame_at_rest_allocates_nothing()
    {
        var game = contexts.game;
        for (var i = 0; i < 5000; i++)
            game.CreateEntity().AddMove(new(i, 0, 0));
        Run();
        Run();
        // The first Run works off the 5000 new entities, the second lets everything settle. The
        // measured frame is written out, because Run itself allocates a list.
        var before = GC.GetAllocatedBytesForCurrentThread();
        frame.Execute();
        frame.Cleanup();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    List<string> Run()
    {
        // A new list instead of a cleared one leaves the result of an earlier Run as it was.
        heard.Calls = [];
        frame.Execute();
        frame.Cleanup();
        return heard.Calls;
    }

    sealed class Frame : Feature;

    sealed class Recorder : IAnyScoreListener, IAnyPauseListener, IAnyPauseRemovedListener, IGameStateDestroyedListener
    {
        public List<string> Calls = [];

        public void OnAnyScore(GameStateEntity entity, int value) => Calls.Add($"score {value}");

        public void OnAnyPause(GameStateEntity entity) => Calls.Add("pause");

        public void OnAnyPauseRemoved(GameStateEntity entity) => Calls.Add("pause removed");

        public void OnDestroyed(GameStateEntity entity) => Calls.Add("destroyed");
    }

    sealed class Failing(GameStateEntity holder, IAnyScoreListener other) : IAnyScoreListener
    {
        public void OnAnyScore(GameStateEntity entity, int value)
        {
            holder.RemoveAnyScoreListener(other);
            throw new InvalidOperationException("on purpose");
        }
    }
}
