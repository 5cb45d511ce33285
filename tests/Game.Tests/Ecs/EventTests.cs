using Dravik.Ecs;
using Dravik.Engine.Entities;
using Xunit;

namespace Dravik.Game.Tests.Ecs;

/// <summary>The events and the cleanup of a frame, over the components that the game declares.</summary>
public sealed class EventTests
{
    private readonly Contexts _contexts = new();
    private readonly Frame _frame = new();
    private readonly Recorder _heard = new();

    public EventTests()
    {
        _frame.Add(new AppEventSystems(_contexts)).Add(new GameStateEventSystems(_contexts)).Add(new GameEventSystems(_contexts))
            .Add(new AppCleanupSystems(_contexts)).Add(new GameStateCleanupSystems(_contexts)).Add(new GameCleanupSystems(_contexts));
        _frame.CommitChanges();
    }

    [Fact]
    public void ListenersHearTheLastValueOncePerFrame()
    {
        _contexts.gameState.CreateEntity().AddAnyScoreListener(_heard);
        _contexts.gameState.SetScore(1);
        _contexts.gameState.ReplaceScore(2);
        _contexts.gameState.ReplaceScore(3);
        Assert.Equal(["score 3"], Run());
        Assert.Empty(Run());
        _contexts.gameState.ReplaceScore(3);
        Assert.Equal(["score 3"], Run());
    }

    [Fact]
    public void ALiftedFlagIsHeardThoughItsEntityIsGone()
    {
        var listener = _contexts.gameState.CreateEntity();
        listener.AddAnyPauseListener(_heard);
        listener.AddAnyPauseRemovedListener(_heard);
        _contexts.gameState.isPause = true;
        Assert.Equal(["pause"], Run());
        _contexts.gameState.isPause = false;
        Assert.Equal(["pause removed"], Run());
        _contexts.gameState.isPause = true;
        _contexts.gameState.isPause = false;
        Assert.Equal(["pause removed"], Run());
    }

    [Fact]
    public void ADestroyedFlagIsHeardLastAndEndsTheEntity()
    {
        var entity = _contexts.gameState.CreateEntity();
        entity.AddAnyScoreListener(_heard);
        entity.AddGameStateDestroyedListener(_heard);
        entity.isDestroyed = true;
        _contexts.gameState.SetScore(1);
        Assert.Equal(["score 1", "destroyed"], Run());
        Assert.False(entity.isEnabled);
        Assert.Equal(1, _contexts.gameState.Count);
    }

    [Fact]
    public void AMessageLivesForOneFrame()
    {
        _contexts.gameState.isStartRound = true;
        Run();
        Assert.False(_contexts.gameState.isStartRound);
    }

    [Fact]
    public void AFailingListenerKeepsNothingFromTheOthers()
    {
        var entity = _contexts.gameState.CreateEntity();
        entity.AddAnyScoreListener(new Failing(entity, _heard));
        entity.AddAnyScoreListener(_heard);
        _contexts.gameState.SetScore(1);
        Assert.Equal(["score 1"], Run());
        _contexts.gameState.ReplaceScore(2);
        Assert.Empty(Run());
    }

    [Fact]
    public void AFrameAtRestAllocatesNothing()
    {
        var game = _contexts.game;
        for (var i = 0; i < 5000; i++)
            game.CreateEntity().AddMove(new(i, 0, 0));
        Run();
        Run();
        var before = GC.GetAllocatedBytesForCurrentThread();
        _frame.Execute();
        _frame.Cleanup();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private List<string> Run()
    {
        _heard.Calls = [];
        _frame.Execute();
        _frame.Cleanup();
        return _heard.Calls;
    }

    private sealed class Frame : Feature;

    private sealed class Recorder : IAnyScoreListener, IAnyPauseListener, IAnyPauseRemovedListener, IGameStateDestroyedListener
    {
        public List<string> Calls = [];

        public void OnAnyScore(GameStateEntity entity, int value) => Calls.Add($"score {value}");

        public void OnAnyPause(GameStateEntity entity) => Calls.Add("pause");

        public void OnAnyPauseRemoved(GameStateEntity entity) => Calls.Add("pause removed");

        public void OnDestroyed(GameStateEntity entity) => Calls.Add("destroyed");
    }

    private sealed class Failing(GameStateEntity holder, IAnyScoreListener other) : IAnyScoreListener
    {
        public void OnAnyScore(GameStateEntity entity, int value)
        {
            holder.RemoveAnyScoreListener(other);
            throw new InvalidOperationException("on purpose");
        }
    }
}
