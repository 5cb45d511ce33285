/*
 * Poses the calendar of daily challenges in March 2026 and the memory challenges. Month completes
 * days before the calendar opens; Memory enters a level, waits 4 seconds and lets Tap move the
 * numbered blocks in the order given.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Challenges.Daily;
using Dravik.Puzzle.Blocks;

namespace Dravik.Tools.Gallery;

static class DailyAndMemorySamples
{
    static Sample Calendar => Month(won: 12) with { Seconds = 3 };
    static Sample CalendarNewTrophy => Month(won: 3) with { Seconds = 1.6f };
    /// <summary>
    /// WinToday replaces the Before from Month, so won has no effect here.
    /// </summary>
    static Sample CalendarDayWon => Month(won: 0) with { Before = WinToday, Seconds = 1.3f };
    static Sample CalendarAllWon => Month(won: 31) with { Date = new(2026, 3, 31, 18, 0, 0) };
    static Sample CalendarFirstDay => Month(won: 0) with { Date = new(2026, 3, 1, 9, 30, 0) };
    static Sample DailyLevel => Month(won: 0) with { Then = visit => visit.Click("PlayButton") };
    static Sample DailyTile => new() { Level = 24, Then = visit => visit.Click("PauseButton"), Stored = { ["DailyChallenge.Notification.LastCurrentDayPlayed"] = "2026-01-01" } };

    static Sample MemoryNumbers => Memory(18, _ => { });
    static Sample MemoryByHeart => Memory(11, visit => Tap(visit, 1)) with { Seconds = 0.9f };
    static Sample MemorySequenceDone => Memory(0, visit => Tap(visit, 1, 2, 3)) with { Seconds = 0.7f };
    static Sample MemoryWrong => Memory(11, visit => Tap(visit, 1, 3)) with { Seconds = 0.4f };

    static Sample Month(int won) => new(DailyChallengeService.ScreenName)
    {
        Level = 24,
        Date = new(2026, 3, 17, 16, 20, 0),
        Before = _ =>
        {
            // Up to 16 wins are scattered: i * 5 % 16 gives 0, 5, 10, 15, 4, so days 1, 6, 11, 16,
            // 5. As 5 and 16 share no factor, no day comes twice, and all lie before the 17th, the
            // usual date. Above 16 the days run on from the 1st, and 31 is the limit.
            for (var i = 0; i < won; i++) DailyChallengeService.CompleteDay(new(2026, 3, 1 + (won > 16 ? i : i * 5 % 16)));
        },
    };

    static void WinToday(Visit visit)
    {
        visit.Game.ReplaceLastDailyChallengePlayedMetadata(new(2026, 3, 17), "", "", 0);
        DailyChallengeService.CompleteDay(new(2026, 3, 17));
    }

    static Sample Memory(int level, Action<Visit> then) => new()
    {
        Then = visit =>
        {
            LevelService.Enter(new ListedChallenge(level, ChallengeDifficulty.Memory));
            visit.Seconds(4);
            then(visit);
        },
    };

    static void Tap(Visit visit, params int[] steps)
    {
        foreach (var step in steps)
        {
            // First throws if no block carries the step, so a step whose block is gone can't be
            // tapped again.
            var block = visit.Game.GetGroup(GameMatcher.MemoryStep).First(numbered => numbered.memoryStep.Value == step);
            var way = block.GetWorldMoveDirections().First();
            // A block that can't go that way gets an invalid move in the same direction.
            if (!BlockService.TryMove(visit.Contexts, block, way, bumpOnFail: true)) block.ReplaceInvalidMove(way);
            // Spaces the taps, so that the game takes up one before the next comes.
            visit.Frames(10);
        }
    }
}
