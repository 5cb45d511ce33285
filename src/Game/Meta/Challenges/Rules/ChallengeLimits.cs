/*
 * Keeps the move and time limits of the running challenge as components in the game context. Begin
 * sets them up by challenge type together with their on-screen counter, Prolong raises them, and
 * AreMovesOut and IsTimeOut tell whether they are used up. ChallengeUseMoveSystem spends the moves
 * and sets the flag that the clock has started. Begin needs the blocks in place, as one type
 * derives its limits from their number.
 */
using System.Globalization;
using Dravik.Levels.Providers;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Views;

namespace Dravik.Meta.Challenges.Rules;

/// <summary>The moves and seconds of a challenge: how it begins with them, gets more, and what is left as its score.</summary>
public static class ChallengeLimits
{
    /// <summary>A clock that has run out stays a little above 0.</summary>
    const float LastMoment = 0.1f;

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>
    /// A level without a move limit is never out of moves, since the component has to exist for
    /// either pattern to match.
    /// </summary>
    public static bool AreMovesOut => Game is { hasChallengeRemainingMoves: true, challengeRemainingMoves.Value: < 1 }
        or { hasChallengeRemainingMovesAndTime: true, challengeRemainingMovesAndTime.Moves: < 1 };

    public static bool IsTimeOut => Game is { hasChallengeRemainingTime: true, challengeRemainingTime.Value: <= LastMoment }
        or { hasChallengeRemainingMovesAndTime: true, challengeRemainingMovesAndTime.Time: <= LastMoment };

    /// <summary>The blocks stand. Limit and counter go with the level.</summary>
    public static void Begin(GameEntity challenge)
    {
        // Cleared before the type is looked at, so nothing of the last level's first move carries
        // over.
        Game.isChallengeMoveInProgress = Game.isChallengeFirstMove = false;
        // Other types get neither limit nor counter here.
        switch (challenge.challengeType.Value)
        {
            case ChallengeType.Moves:
                ChallengesService.IsShortenedChallenge(challenge.challengeLevel.Value, out var share);
                // Rounded up, so a share of 0.5 of 25 moves gives 13 and a small share still
                // leaves at least one.
                Game.ReplaceChallengeRemainingMoves((int)MathF.Ceiling(share * challenge.challengeMoves.Value));
                // Comes after the value is set, because the entity is sure to exist only then.
                Game.challengeRemainingMovesEntity!.isCleanUpWithLevel = true;
                // The flag belongs to a single entity, so an earlier counter must give it up
                // before the new one takes it.
                Game.challengeMovesViewEntity?.isChallengeMovesView = false;
                Counter(Contexts.sharedInstance.config.dravik.BonusButtonAtRemainingMoves > 0 ? "MovesView" : "PlainMovesView").isChallengeMovesView = true;
                break;
            case ChallengeType.Time:
                CustomLevelProvider.CreateGameEntity().AddChallengeRemainingTime(challenge.challengeTime.Value);
                Game.challengeTimerViewEntity?.isChallengeTimerView = false;
                Counter("TimeView").isChallengeTimerView = true;
                break;
            case ChallengeType.MovesAndTime:
                // Both limits grow with the number of blocks. They are cut off, not rounded up:
                // 1.5 moves per block and 25 blocks give 37.
                var (day, blocks) = (Game.currentDailyChallengeLevel.Difficulty, BlockService.GetBlockAmount(Contexts.sharedInstance));
                CustomLevelProvider.CreateGameEntity()
                    .AddChallengeRemainingMovesAndTime((int)(day.MovesPerBlockMultiplier * blocks), (int)(day.TimePerBlockMultiplier * blocks));
                Game.challengeMovesAndTimeViewEntity?.isChallengeMovesAndTimeView = false;
                // With no such counter, ChallengeUseMoveSystem does not start the clock for this
                // type.
                if (Game.isCanShowDailyChallengesMovesAndTime) Counter("MovesAndTimeView").isChallengeMovesAndTimeView = true;
                break;
        }
    }

    /// <summary>Adds to the limits that the level has. A lost one goes on, and its clock waits for the next tap.</summary>
    public static void Prolong(int moves = 0, float seconds = 0)
    {
        var game = Game;
        // An amount for a limit that the level lacks has no effect, so callers may pass both.
        if (game.hasChallengeRemainingMoves) game.ReplaceChallengeRemainingMoves(game.challengeRemainingMoves.Value + moves);
        // The rest is kept: a clock stopped at 0.1 that gets 15 seconds goes on from 15.1.
        if (game.hasChallengeRemainingTime) game.ReplaceChallengeRemainingTime(game.challengeRemainingTime.Value + seconds);
        if (game is { hasChallengeRemainingMovesAndTime: true, challengeRemainingMovesAndTime: var left })
            game.ReplaceChallengeRemainingMovesAndTime(left.Moves + moves, left.Time + seconds);
        // Clearing the started flag is what holds the clock until ChallengeUseMoveSystem sees a
        // move or bump and sets it again.
        game.isLevelFailed = game.isChallengeTimerStarted = game.isChallengeFirstMove = false;
    }

    /// <summary>None for a type that keeps no score.</summary>
    public static int? GetScore(GameEntity challenge) => (challenge.hasChallengeType ? challenge.challengeType.Value : null) switch
    {
        ChallengeType.Moves when Game.hasChallengeRemainingMoves => Game.challengeRemainingMoves.Value,
        ChallengeType.Time when Game.hasChallengeRemainingTime => (int)Game.challengeRemainingTime.Value,
        _ => null,
    };

    /// <summary>"01:15".</summary>
    public static string Write(float seconds) => TimeSpan.FromSeconds((int)seconds).ToString(@"mm\:ss", CultureInfo.InvariantCulture);

    /// <summary>
    /// The name completes that of the view, so "TimeView" gives "Dravik ChallengeGameUiTimeView".
    /// The caller adds the flag that says which counter it is.
    /// </summary>
    static GameEntity Counter(string name)
    {
        var counter = Game.CreateGameCanvasView("Dravik ChallengeGameUi" + name);
        counter.isCleanUpWithLevel = true;
        return counter;
    }
}
