using Dravik.Levels.Flow;

namespace Dravik.Meta.Challenges.Rules;

/// <summary>
/// Spends the moves of the frame before, wherever moves are counted, and starts the clock. A block that slides and is
/// stopped has both moved and bumped, but costs one move.
/// </summary>
public sealed class ChallengeUseMoveSystem(Contexts contexts) : IExecuteSystem
{
    readonly Collector<GameEntity> moves = contexts.game.CreateCollector(GameMatcher.Move), bumps = contexts.game.CreateCollector(GameMatcher.InvalidMove);
    readonly Group<GameEntity> activePowerups = contexts.game.GetGroup(GameMatcher.ActivePowerUp);
    readonly List<GameEntity> moved = [], bumped = [];

    bool DoBumpsCost => LevelService.IsChallenge
        ? contexts.config.dravik.SpendChallengeMovesOnBump
        : LevelService.IsOnMainTrack && contexts.config.dravik is { MainMovesEnabled: true, SpendMainMovesOnBump: true };

    public void Execute()
    {
        if (moves.Count + bumps.Count == 0) return;
        Take(moves, moved);
        Take(bumps, bumped);
        if (moved.Count + bumped.Count == 0) return;

        var game = contexts.game;
        if (game.hasChallengeRemainingMoves && Count(activePowerups.Count == 0, DoBumpsCost) is > 0 and var spent)
            game.ReplaceChallengeRemainingMoves(Math.Max(0, game.challengeRemainingMoves.Value - spent));
        if (game is { hasChallengeRemainingMovesAndTime: true, isChallengeMoveInProgress: false, challengeRemainingMovesAndTime: var left } && !LevelService.IsOver)
        {
            game.ReplaceChallengeRemainingMovesAndTime(Math.Max(0, left.Moves - Count(withMoves: true, withBumps: true)), left.Time);
            if (ChallengeLimits.AreMovesOut) LevelService.Fail();
        }
        if (game is { hasChallengeRemainingTime: true } or { hasChallengeRemainingMovesAndTime: true, isChallengeMovesAndTimeView: true })
        {
            game.isChallengeTimerStarted = true;
            game.challengeTimerStartedEntity!.isCleanUpWithLevel = true;
        }
    }

    int Count(bool withMoves, bool withBumps) =>
        withMoves && withBumps ? moved.Union(bumped).Count() : withMoves ? moved.Count : withBumps ? bumped.Count : 0;

    /// <summary>The last taps of a level that has just gone are not the next one's, and what a drill takes is no move.</summary>
    void Take(Collector<GameEntity> collector, List<GameEntity> blocks)
    {
        blocks.Clear();
        collector.TakeAll(blocks);
        blocks.RemoveAll(static block => block.isDrilled);
        if (contexts.game.GetGroup(GameMatcher.FadingIn).Count > 0) blocks.RemoveAll(static block => !block.isEnabled || block.isDestroyed);
    }
}
