/*
 * Starts a game at a fixed level with chosen features, lets an AutoPlayer seeded with 1 act inside
 * a side mode until that mode has been won or ended, and then has it win main-track levels. The
 * step before each act leads the player back into the mode when it has wandered off, so a careless
 * exit only costs acts. The closing WinLevelsUpTo shows that the main track still works
 * afterwards.
 */
using Dravik.Composition;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Challenges.Daily;
using Dravik.Meta.Events.Race;
using Dravik.Meta.Events.Winter;
using Dravik.Meta.Modes.Colors;
using Dravik.Meta.Modes.Match;
using Dravik.Meta.Modes.Match.Popups;
using Dravik.Ui.Modals;
using Dravik.Util.Time;
using Xunit;

namespace Dravik.Tests.Play;

/// <summary>A careless player leaves the main track, and comes back to it.</summary>
public sealed class ModePlayTests
{
    [Theory]
    [InlineData(ChallengeDifficulty.Memory)]
    [InlineData(ChallengeDifficulty.TimedWithMoves)]
    public void A_careless_player_wins_by_memory_and_the_day_and_gets_back_to_the_track(ChallengeDifficulty difficulty)
    {
        using var game = GameHost.Start(new() { Level = 24, With = FeatureSwitches.All }).Play();
        var player = new AutoPlayer(game, new(1));
        // Made once and kept: the end condition reads this object's entity, and the step before
        // each act compares LevelService.Kind with this same object.
        ChallengeKind kind = difficulty == ChallengeDifficulty.Memory
            ? new ListedChallenge(4, difficulty)
            : new DailyChallenge(DailyChallengeService.Config.GetActiveSet().GetDay(Today.Local), isFree: true);

        player.PlayUntil(() => kind.Entity!.challengeState.Value == ChallengeState.Completed, 5000, beforeAct: () =>
        {
            if (LevelService.Kind != kind) LevelService.Enter(kind);
        });
        player.WinLevelsUpTo(25);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_careless_player_takes_the_match_offer_plays_to_the_end_and_gets_back_to_the_track(bool isTimerVariant)
    {
        using var game = GameHost.Start(new() { Level = 28, With = FeatureSwitches.All, Config = { ["Match Mode Config.IsTimerVariant"] = isTimerVariant } });
        var player = new AutoPlayer(game, new(1));
        var (hasMatched, hasEnded) = (false, false);
        // Both flags are latched, so the match and the record popup may come in different rounds.
        // Each act costs one of 5000, and at zero the assertion prints what the player remembers.
        for (var patience = 5000; !hasMatched || !hasEnded; patience--)
        {
            Assert.True(patience > 0, string.Join("\n", player.Memory));
            // The offer is shown again whenever the player stands idle on the main track, so a
            // declined or finished match leads to another.
            if (LevelService.IsOnMainTrack && !LevelService.IsStarting && !ModalService.HasAnyModalUi) new MatchModeCheats().ShowMatchModeOfferPopup();
            player.Act();
            // At its usual pace it would earn time faster than the clock takes it.
            game.Seconds(1);
            // With no match running the comparison with null is false, and the flag keeps its
            // value.
            hasMatched |= MatchKind.Running?.Tally.EmojiMatchCount > 0;
            hasEnded |= ModalService.HasPopup<MatchModeRecordPopupView>();
        }

        player.WinLevelsUpTo(28);
    }

    [Fact]
    public void A_careless_player_wins_colour_levels_and_gets_back_to_the_track()
    {
        using var game = GameHost.Start(new() { Level = 33, With = FeatureSwitches.All });
        var player = new AutoPlayer(game, new(1));
        game.Click("ColorModeButton");
        player.PlayUntil(() => ColoredModeService.LevelIndex.Value >= 3, 5000, beforeAct: () =>
        {
            if (ColorKind.Running == null) ColoredModeService.Open();
        });
        // The goal is read after the colour levels, so one more level has to be completed whatever
        // they added to the count.
        player.WinLevelsUpTo(LevelService.CompletedLevels + 1);
    }

    [Fact]
    public void A_careless_player_opens_winter_gifts_and_runs_a_race_to_its_end()
    {
        using var game = GameHost.Start(new()
        {
            Level = 36,
            Date = new(2026, 12, 4, 12, 0, 0),
            With = ["Rank", "Race", "Winter"],
            Config = { ["Dravik Daily Race Config.DailyRaceDifficultyRaceLevels"] = "1,2,2", ["Dravik Daily Race Config.DailyRaceOnCancelShowOfferPopupAfterMilestone"] = 0 },
        });
        var player = new AutoPlayer(game, new(1));
        player.PlayUntil(() => WinterEventService.ClaimableGifts == 0, 3000, beforeAct: () =>
        {
            if (!GameHost.Contexts.game.isWinterEvent) WinterEventService.Start("main_ui");
        });
        // Goes level by level, so the race status is looked at between two wins. Running out at
        // goal 59 doesn't fail here; the single race payment asserted below does.
        for (var goal = 37; goal < 60 && DailyRaceService.Status != DailyRaceStatus.RewardCollected; goal++) player.WinLevelsUpTo(goal);
        player.WinLevelsUpTo(LevelService.CompletedLevels + 1);

        // The game starts on the fourth of December, and four gifts are expected.
        Assert.Equal(4, game.Reports("gift_box_vrk").Length);
        Assert.Single(game.Reports("currency_receive location=daily_race"));
    }
}
