/*
 * Gives a main track level its moves, fails it when they run out and reports how they were used.
 * When LevelKind is set, SetMovesSystem derives the number from the blocks and stores it twice: as
 * the remaining moves, which change during play, and as the initial moves, kept for the report.
 * LevelFailSystem watches the former. CountUsedMovesSystem keeps a separate stored count, which
 * ReportMovesSystem reads when a level's figures are collected.
 */
using Dravik.Levels.Flow;
using Dravik.Levels.Reports;
using Dravik.Puzzle.Blocks;
using static Dravik.Levels.Moves.MovesOnTheMainTrackService;

namespace Dravik.Levels.Moves;

/// <summary>A level of the main track allows some more moves than it has blocks. They are spent as those of a challenge are.</summary>
public sealed class MovesOnMainTrackFeature : Feature
{
    public MovesOnMainTrackFeature(Contexts contexts)
    {
        Add(new ShowMovesTutorialSystem(contexts));
        Add(new SetMovesSystem(contexts));
        Add(new LevelFailSystem(contexts));
        Add(new CountUsedMovesSystem(contexts));
        Add(new ReportMovesSystem(contexts));
    }
}

public sealed class SetMovesSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelKind);

    protected override void Execute(List<GameEntity> entities)
    {
        if (!AreMovesCounted) return;
        // The blocks must exist by now: none would give 0 moves, which counts as run out. At 150
        // percent, 27 blocks give 40.5, which Math.Round takes to the even 40.
        var moves = CalculateMoves(contexts.game.currentLevelMetaData.Level, BlockService.GetBlockAmount(contexts));
        contexts.game.ReplaceChallengeRemainingMoves(moves);
        contexts.game.ReplaceMovesOnMainTrackInitialMoves(moves);
    }
}

public sealed class LevelFailSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.ChallengeRemainingMoves);

    /// <summary>
    /// Checked when the system runs, not when the value changed, so the component may be gone or
    /// the count raised again by then.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity is { hasChallengeRemainingMoves: true, challengeRemainingMoves.Value: < 1 };

    protected override void Execute(List<GameEntity> entities)
    {
        // The move that clears the level may also be the last one allowed; a requested completion
        // wins over the loss.
        if (AreMovesLimited && !contexts.game.isLevelCompleteRequested) LevelService.Fail();
    }
}

/// <summary>What a power-up moves doesn't count.</summary>
public sealed class CountUsedMovesSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    readonly Group<GameEntity> activePowerups = contexts.game.GetGroup(GameMatcher.ActivePowerUp);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.Move);

    protected override bool Filter(GameEntity block) => !block.isDrilled;

    protected override void Execute(List<GameEntity> moved)
    {
        // Adds one for each block collected since the last run, not for each cell it moved.
        if (AreMovesCounted && contexts.game.hasChallengeRemainingMoves && activePowerups.Count == 0)
            UpdateCountOfMovesUsedForLevel(contexts.game.currentLevelMetaData.Level, moved.Count);
    }
}

public sealed class ReportMovesSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => LevelFigures.Contribute(figures =>
    {
        // The moves that would still have been needed.
        if (LevelService.IsOnMainTrack) figures.MovesLeft = BlockService.GetBlockAmount(contexts);
        if (!AreMovesCounted) return;
        // With a start level of 10, level 10 gets no goal at its start and level 11 does.
        if (figures.Moment != LevelMoment.Start) FillEnd(figures);
        else if (figures.Level.Level > contexts.config.dravik.MainMovesStartLevel)
            figures.MoveGoal = CalculateMoves(figures.Level.Level, BlockService.GetBlockAmount(contexts));
    });

    void FillEnd(LevelFigures figures)
    {
        var level = contexts.game.currentLevelMetaData.Level;
        // Read from the stored number, since blocks that have left would make a new calculation
        // too low.
        figures.MoveGoal = contexts.game.hasMovesOnMainTrackInitialMoves ? contexts.game.movesOnMainTrackInitialMoves.Value : 0;
        figures.MovesUsed = GetCountOfMovesUsedForLevel(level);
        // Counts the revivals, not the moves they gave.
        figures.ExtraMovesRequested = GetCountOfExtraMovesRequestedForLevel(level);
    }
}
