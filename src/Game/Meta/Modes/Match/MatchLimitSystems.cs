/*
 * Spends the moves or seconds of a match game and ends it when none are left. In the move variant
 * a pressed block takes a move; in the timer variant a block that moves out sets a running flag,
 * and frame time is taken off while the flag stands. The amount is shared through
 * MatchModeService.Left, and the last system calls EndGame once it is 0 and nothing holds the end
 * back. None of them acts unless IsMatchModeOngoing holds, which EndGame itself turns off.
 */
using Dravik.Engine.Input;
using Dravik.Engine.Timing;
using Dravik.Levels.Flow;
using Dravik.Meta.Modes.Match.Popups;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;

namespace Dravik.Meta.Modes.Match;

/// <summary>Every press on a block costs a move, whatever comes of it.</summary>
public sealed class MatchModeReduceMovesSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.BlockPressed);

    /// <summary>
    /// With 1 left a press gives 0, and further presses are filtered out, so the count can't go
    /// below 0.
    /// </summary>
    protected override bool Filter(GameEntity entity) =>
        MatchModeService.IsMatchModeOngoing() && !contexts.config.matchMode.IsTimerVariant && MatchModeService.Left >= 1;

    protected override void Execute(List<GameEntity> entities)
    {
        // One move is taken per run, not per entity in the list.
        contexts.game.ReplaceMatchModeMovesOrSecondsLeft((int)MatchModeService.Left - 1);
        MatchKind.Running!.Tally.MovesOrSecondsUsedCount++;
    }
}

/// <summary>The clock starts with the first block that leaves, and so it does again after every popup.</summary>
public sealed class MatchModeStartTimerSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.MovedOut);

    protected override bool Filter(GameEntity entity) =>
        entity.hasEndlessLayer && MatchModeService.IsMatchModeOngoing() && contexts.config.matchMode.IsTimerVariant;

    protected override void Execute(List<GameEntity> entities) => contexts.game.isMatchModeTimerRunning = true;
}

/// <summary>
/// Takes frame time off the amount left. An open modal clears the running flag, so the clock then
/// waits for another block to move out; a pause request only skips frames, and the clock goes on by
/// itself once the request is closed.
/// </summary>
public sealed class MatchModeReduceTimeSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        var game = contexts.game;
        if (!game.isMatchModeTimerRunning || !MatchModeService.IsMatchModeOngoing()) return;
        if (ModalService.HasAnyModalUi) game.isMatchModeTimerRunning = false;
        else if (!MatchModeService.HasPauseRequest)
        {
            // Capped so that the amount stops at 0 and the tally counts no more than there was:
            // with 0.01 left and a frame of 0.016, only 0.01 is spent.
            var spent = MathF.Min(Clock.DeltaTime, MatchModeService.Left);
            game.ReplaceMatchModeMovesOrSecondsLeft(MatchModeService.Left - spent);
            MatchKind.Running!.Tally.MovesOrSecondsUsedCount += spent;
        }
    }
}

/// <summary>The end lets the last move be made, for it may fill the row, and a new rank be seen.</summary>
public sealed class MatchModeAssertIsGameOverSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        // Asked in every frame and not just when the amount changes, because what delays the end
        // below can pass while Left stays 0. If Left rises in the meantime, the game simply goes
        // on.
        if (!MatchModeService.IsMatchModeOngoing() || MatchModeService.Left > 0 || LevelService.IsStarting) return;
        if (contexts.game.blockPressedEntity != null || Pointer.IsHeld() || ModalService.HasAnyModalUi || PopupQueue.Find(MatchPopups.RankUp) != null) return;
        MatchModeService.EndGame();
    }
}
