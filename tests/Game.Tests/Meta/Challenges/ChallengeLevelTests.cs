/*
 * Solves the listed challenges and two months of daily levels with an automatic player, to prove
 * that their limits can be met. Both tests hand their levels to Win, which starts one, lets Tap
 * make one move after the other until the board is empty and then compares the number of taps with
 * the time limit. Move limits are enforced by the running game itself, while the time is only
 * calculated, since the taps come much faster than a hand could make them.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Challenges.Daily;
using Dravik.Puzzle.Blocks;
using Dravik.Tests.Play;
using Dravik.Util.Geometry;
using Dravik.Util.Time;
using Xunit;

namespace Dravik.Tests.Meta.Challenges;

public sealed class ChallengeLevelTests
{
    /// <summary>No limit asks for a quicker hand than this.</summary>
    const float SecondsForATap = 1.15f;

    static GameContext Game => GameHost.Contexts.game;

    [Theory]
    [InlineData(ChallengeDifficulty.Normal, 30)]
    [InlineData(ChallengeDifficulty.Timed, 30)]
    [InlineData(ChallengeDifficulty.Memory, 20)]
    public void Every_challenge_of_a_list_is_won_within_its_limit(ChallengeDifficulty difficulty, int count)
    {
        using var game = GameHost.Start(new() { Level = 20 }).Play();
        var list = ChallengesService.GetList(difficulty);
        Assert.Equal(count, list.Length);

        foreach (var challenge in list)
        {
            var kind = new ListedChallenge(challenge);
            Win(game, kind, kind.FileName, opensAt: challenge.challengeUnlockLevel.Value);
        }
    }

    [Fact]
    public void Every_daily_level_is_won_within_the_limits_of_the_hardest_weekday()
    {
        using var game = GameHost.Start(new() { Level = 20 }).Play();
        var set = DailyChallengeService.Config.GetActiveSet();
        // The two minimums may come from different weekdays, so the pair is at least as strict as
        // any single day.
        var hardest = new DailyChallengeDifficulty(set.Weekdays.Min(day => day.TimePerBlockMultiplier), set.Weekdays.Min(day => day.MovesPerBlockMultiplier));
        var days = Enumerable.Range(0, 62).Select(back => set.GetDay(Today.Local.AddDays(-back))).ToArray();
        // No level may come twice within the 62 days up to today.
        Assert.Distinct(days.Select(day => day.Level));

        foreach (var day in days)
            Win(game, new DailyChallenge(day with { Difficulty = hardest }, isFree: true), day.Level, opensAt: DailyChallengeService.Config.UnlockLevel);
    }

    /// <summary>Plays without a wasted move, a tap in each frame.</summary>
    static void Win(GameHost game, ChallengeKind kind, string name, int opensAt)
    {
        Assert.True(LevelService.Start(kind), name);
        game.Until(() => LevelService.Kind == kind);
        // A level without a clock gets the largest float, so the time check at the end can't fail
        // for it.
        var seconds = Game.hasChallengeRemainingTime ? Game.challengeRemainingTime.Value
            : Game.hasChallengeRemainingMovesAndTime ? Game.challengeRemainingMovesAndTime.Time : float.MaxValue;
        // The comparison is strict: a challenge that opens at 21 may hold rotating blocks (11) but
        // no linked ones (21).
        Assert.True(GameHost.Blocks.Max(TaughtIn) < opensAt, $"{name} has a block that the player doesn't know yet");
        // Tapping starts only once no block is fading in.
        game.Until(() => Game.GetGroup(GameMatcher.FadingIn).Count == 0);

        var taps = 0;
        for (; GameHost.Blocks.Length > 0; taps++)
        {
            Assert.False(Game.isLevelFailed, $"{name} is lost after {taps} taps");
            Tap(game, name);
            game.Frames(kind.Difficulty == ChallengeDifficulty.Memory ? 2 : 1);
        }
        game.Until(() => LevelService.IsOver);
        // IsOver alone doesn't tell a win from a loss. For the time, 40 taps need 40 * 1.15 = 46
        // seconds.
        Assert.True(Game.isLevelComplete && taps * SecondsForATap <= seconds, $"{name} takes {taps} taps");
    }

    /// <summary>
    /// Asks for the latest kind first, so a block of several kinds counts with the highest level.
    /// </summary>
    static int TaughtIn(GameEntity block) => block.IsKeyholeBlock() ? 31 : block.IsLinkedBlock() ? 21 : block.IsRotateBlock() ? 11 : 1;

    static void Tap(GameHost game, string name)
    {
        // Read again for each tap, because the previous one has changed the board.
        var occupied = BlockService.GetOccupied(GameHost.Contexts);
        var block = Array.Find(GameHost.Blocks, block => AutoPlayer.WayOut(block, occupied) != null);
        Assert.True(block != null, $"Nothing can leave {name}");
        var way = AutoPlayer.WayOut(block, occupied)!.Value;

        if (block.IsKeyBlock()) BlockService.CollectKeyBlock(block);
        else if (block.IsKeyholeBlock() && BlockService.TryUnlockKeyholeBlock(block, GameHost.Contexts))
        {
            block.ReplaceLockedBlockUnlock(Vector3.UnitX);
            game.Until(() => !GameHost.Blocks.Contains(block));
        }
        else if (block.GetWorldMoveDirections().Contains(way)) BlockService.TryMove(GameHost.Contexts, block, way, bumpOnFail: true);
        else block.isRotateBlockTriggered = true;
    }
}
