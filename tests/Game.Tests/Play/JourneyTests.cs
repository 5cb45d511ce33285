/*
 * Sends a Journey through many levels and leaves the judging to its own books, which run in each
 * watched frame and at each restart, so a run passes when Win returns without throwing. The first
 * theory lets the game be quit and killed on the way. The second keeps one process alive and
 * compares counts of what it holds. The third plants a fault through AfterFrame and expects the
 * books to name it, which shows that the other two can fail at all.
 */
using Dravik.Engine.Storage;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges.Lives;
using Dravik.Meta.Currency;
using Dravik.Meta.MiniGames.Chests;
using Dravik.Meta.Rewards;
using Xunit;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Dravik.Tests.Play;

/// <summary>
/// Short runs. PLAY_LEVELS=500 plays longer, PLAY_FROM=100 from another level on, PLAY_SETUP=Ads one set-up only, TEST_SEED=7
/// otherwise. A long run prints what the player has met.
/// </summary>
public sealed class JourneyTests(ITestOutputHelper output)
{
    [Theory]
    [MemberData(nameof(Knobs.SetUpNames), MemberType = typeof(Knobs))]
    public void Through_seasons_restarts_and_kills_nothing_is_lost_and_the_player_gets_on(string setUp)
    {
        var (from, levels) = setUp == SetUps.Shipped ? (1, 64) : (24, 24);
        levels = Knobs.Levels ?? levels;
        // With eight stops, 64 levels make 8 at each and 24 make 3, so the run reaches the whole
        // calendar. Below eight levels the division gives 0, which would move the player on at
        // every visit, hence the floor of 1.
        using var journey = new Journey(setUp, Knobs.From ?? from, levelsAtAStop: Math.Clamp(levels / Itinerary.StopCount, 1, 20));

        journey.Win(levels);

        if (Knobs.Levels != null) output.WriteLine($"{journey}");
    }

    [Theory]
    [MemberData(nameof(Knobs.SetUpNames), MemberType = typeof(Knobs))]
    public void Nothing_piles_up_in_a_game_that_is_never_closed(string setUp)
    {
        const int Stretches = 8;
        // Uninterrupted, an absence shifts the clock and doesn't restart the game, unless the game
        // itself is quitting.
        using var journey = new Journey(setUp, Knobs.From ?? 36, levelsAtAStop: 20) { IsInterrupted = false };
        List<Dictionary<string, long>> counts = [];

        for (var stretch = 0; stretch < Stretches; stretch++)
        {
            journey.Win((Knobs.Levels ?? Stretches) / Stretches);
            // Censuses compare only in a like state: a main level with its blocks standing and no
            // modal open.
            journey.Settle();
            journey.Game.Seconds(10);
            counts.Add(Census.Take());
            output.WriteLine("census " + string.Join(", ", counts[^1].Select(count => $"{count.Value} {count.Key}")));
        }

        // Pools fill up early, and a leak never gives back.
        var (early, late) = (counts[..(Stretches / 2)], counts[^2..]);
        // Compares the lower of the last two censuses with the highest of the first four. With 40
        // early and a leeway of 5, late counts of 60 and 44 pass, 60 and 46 don't.
        Assert.All(Census.Leeway, leeway => Assert.InRange(late.Min(count => count[leeway.Key]), 0, early.Max(count => count[leeway.Key]) + leeway.Value));
    }

    /// <summary>
    /// Each text both picks the cheat and has to turn up in the failure.
    /// </summary>
    [Theory]
    [InlineData("falls")]
    [InlineData("for nothing")]
    [InlineData("coins buy nothing")]
    [InlineData("nothing is stored that it has bought")]
    [InlineData("A start changes")]
    [InlineData("follows on")]
    [InlineData("were left")]
    [InlineData("a life for a challenge")]
    [InlineData("a key for a chest")]
    [InlineData("keys for a video")]
    [InlineData("a booster for a video")]
    [InlineData("A start changes the supplies")]
    public void A_game_that_cheats_is_found_out(string complaint)
    {
        // A start would give other cheats away before their turn.
        using var journey = new Journey(SetUps.Shipped, from: 8, levelsAtAStop: complaint.StartsWith("A start", StringComparison.Ordinal) ? 1 : 30);
        // Subscribed after the journey's own handler, so a cheat is first seen by the next frame's
        // books or by a start.
        journey.Game.AfterFrame += () =>
        {
            if (complaint == "were left" && GameHost.Contexts.game.hasCompletedLevels)
                PreferenceStore.Current.Delete($"Dravik.LevelStateSave.Level_{LevelService.CompletedLevels}");
            // The other cheats wait for a frame in which a level's coins are still owed.
            if (LevelEndCoins.Owed is not { Reward: CoinReward coins } owed || !owed.IsOwed()) return;
            if (complaint == "falls") owed.Drop();
            else if (complaint == "for nothing") CurrencyService.AddGoldCurrency(coins.Amount);
            else if (complaint == "coins buy nothing") CurrencyService.TrySpend(1, "");
            else if (complaint == "nothing is stored that it has bought") PretendToShowVideo();
            else if (complaint == "follows on") LevelService.StartLevel(LevelService.CompletedLevels + 2);
            else if (complaint == "a life for a challenge") LifeService.Add(-2);
            else if (complaint == "a key for a chest") RewardService.Owe(coins, new(ChestGameService.Location));
            else if (complaint == "keys for a video") ChestGameService.AddKeys(1);
            else if (complaint == "a booster for a video") GameHost.Contexts.game.ReplaceMatchModeBoosterCount(9);
            else if (complaint == "A start changes the supplies") PreferenceStore.Current.SetInt("ChestGame.CollectedKeys", 2);
            else if (complaint == "A start changes") PreferenceStore.Current.Delete("Dravik.Rewards.Owed");
        };

        // Assert.Throws wants this exact type, and fails if 30 levels pass without a complaint.
        Assert.Contains(complaint, Assert.Throws<XunitException>(() => journey.Win(30)).Message);

        static void PretendToShowVideo()
        {
            var app = GameHost.Contexts.app;
            app.isShowingAd = true;
            app.ReplaceTotalRewardedVideos(app.totalRewardedVideos.Value + 1);
        }
    }
}
