using Dravik.Engine.Input;
using Dravik.Engine.Timing;
using Dravik.Levels.Flow;
using Dravik.Puzzle.CameraRig;
using Dravik.Ui.Blockers;
using Dravik.Ui.Modals;

namespace Dravik.Levels.Objects;

public sealed class LevelObjectsFeature : Feature
{
    public LevelObjectsFeature(Contexts contexts)
    {
        Add(new StartTurnSystem(contexts));
        Add(new ClearTheStageSystem(contexts));
    }
}

/// <summary>
/// The blocker that the level waits for begins when the player is free for it: the last block may have brought a popup
/// of its own.
/// </summary>
public sealed class StartTurnSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> onStage = contexts.game.GetGroup(GameMatcher.OnStage.NoneOf(GameMatcher.Destroyed));

    float waited;

    bool IsPlayerBusy => contexts.gameState.isPause || ModalService.HasAnyModalUi || Pointer.IsHeld() || onStage.Count > 0;

    public void Execute()
    {
        if (contexts.game.blockingLevelCompleteEntity is not { isLevelCompleteBlocker: true, isTurnStarted: false, isDestroyed: false } next)
        {
            waited = 0;
            return;
        }
        waited += Clock.UnscaledDeltaTime;
        if (next.hasTurnDelay && waited < next.turnDelay.Value) return;
        if (IsPlayerBusy || LevelService.IsOver || LevelService.IsStarting) return;
        next.isTurnStarted = true;
        waited = 0;
    }
}

/// <summary>What is on stage is seen whole, and without the level's interface.</summary>
public sealed class ClearTheStageSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    static readonly Matcher<GameEntity> matcher = GameMatcher.OnStage.NoneOf(GameMatcher.Destroyed);

    readonly Group<GameEntity> onStage = contexts.game.GetGroup(matcher);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(matcher.AddedOrRemoved());

    protected override void Execute(List<GameEntity> entities)
    {
        contexts.game.BlockGameUi(this, onStage.Count > 0);
        if (onStage.Count > 0) CameraService.ZoomOut(contexts);
    }
}
