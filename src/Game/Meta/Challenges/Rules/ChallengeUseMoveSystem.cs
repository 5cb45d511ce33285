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
    CancellationToken level;

    bool DoBumpsCost => LevelService.IsChallenge
        ? contexts.config.dravik.SpendChallengeMovesOnBump
        : LevelService.IsOnMainTrack && contexts.config.dravik is { MainMovesEnabled: true, SpendMainMovesOnBump: true };

    public void Execute()
    {
        moved.Clear();
        bumped.Clear();
        moves.TakeAll(moved);
        bumps.TakeAll(bumped);

        // The last taps of a level that has just gone are not the next one's.
        if (level != LevelService.LevelLife) level = LevelService.LevelLife;
        else if (moved.Count + bumped.Count > 0) Spend();
    }

    void Spend()
    {
        var game = contexts.game;
        if (game.hasChallengeRemainingMoves && Count(block => activePowerups.Count == 0 && !block.isDrilled, DoBumpsCost) is > 0 and var spent)
            game.ReplaceChallengeRemainingMoves(Math.Max(0, game.challengeRemainingMoves.Value - spent));
        if (game is { hasChallengeRemainingMovesAndTime: true, isChallengeMoveInProgress: false, challengeRemainingMovesAndTime: var left }
            && !LevelService.IsOver)
        {
            game.ReplaceChallengeRemainingMovesAndTime(Math.Max(0, left.Moves - Count(_ => true, doBumpsCost: true)), left.Time);
            if (ChallengeLimits.AreMovesOut) LevelService.Fail();
        }
        if (game is { hasChallengeRemainingTime: true } or { hasChallengeRemainingMovesAndTime: true, isChallengeMovesAndTimeView: true })
        {
            game.isChallengeTimerStarted = true;
            game.challengeTimerStartedEntity!.isCleanUpWithLevel = true;
        }
    }

    int Count(Func<GameEntity, bool> doesMoveCost, bool doBumpsCost) => moved.Where(doesMoveCost).Union(doBumpsCost ? bumped : []).Count();
}
