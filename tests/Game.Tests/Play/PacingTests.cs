/*
 * Measures how often popups interrupt and how fast coins gather, by letting a Diary play a
 * December game and keep notes on each level. The first test plays in stages, since the coin
 * balance can only be read at the moment the diary stops. The others vary the stored popup choices
 * or the starting level and check the same limit of four popups a level. Measured values go to the
 * test output before the assertions, so a failed run still shows them.
 */
using Dravik.Composition;
using Dravik.Meta.Currency;
using Dravik.Meta.Skins;
using Xunit;
using Xunit.Abstractions;

namespace Dravik.Tests.Play;

/// <summary>The puzzle comes first: what somebody meets who hurries through the shipped game and watches no video.</summary>
public sealed class PacingTests(ITestOutputHelper output)
{
    static readonly GameSetup december = new() { With = FeatureSwitches.All, Date = new(2026, 12, 20, 12, 0, 0) };

    /// <summary>With the winter calendar and a pass. A long run also plays with a pass alone, and between two seasons.</summary>
    public static TheoryData<int, int> Days => Knobs.Levels == null ? new() { { 12, 20 } } : new() { { 12, 20 }, { 6, 10 }, { 2, 2 } };

    [Theory]
    [MemberData(nameof(Days))]
    public void Popups_are_few_levels_follow_quickly_and_coins_keep_their_worth(int month, int day)
    {
        using var game = GameHost.Start(december with { Date = new(2026, month, day, 12, 0, 0) });
        // Taken before play, while the skins locked at the start are still listed. Money skins are
        // priced by how many were bought: three locked ones of a type add GetThemeCost(1), (2) and
        // (3). For Buy skins UnlockOrder serves as the price.
        var prices = SkinPrices();
        var diary = new Diary(game);
        diary.PlayUntil(100);
        // Coins must be read before the diary plays on. The slice needs at least 100 recorded
        // levels and throws otherwise.
        var (levels, coinsAt100) = (diary.Levels[..100], CurrencyService.GetGoldCurrencyBalance());
        diary.PlayUntil(150);
        var coinsAt150 = CurrencyService.GetGoldCurrencyBalance();

        diary.PlayUntil(Knobs.Levels ?? 150);

        var popups = levels.Average(level => level.Popups.Count);
        // OfType drops the levels for which no wait was measured.
        var waits = diary.Levels.Select(level => level.SecondsToNext).OfType<double>().ToArray();
        // Counts how many skins the coins buy, cheapest first. With prices 100, 200 and 300 and
        // 350 coins the running sums are 100, 300 and 600, so two skins are counted.
        var skins = Enumerable.Range(1, prices.Length).Count(count => prices[..count].Sum() <= coinsAt100);
        output.WriteLine($"{popups} popups a level, at most {diary.Levels.Max(level => level.Popups.Count)}; {waits.Length} waits of {waits.Min():0.0} to {waits.Max():0.0} s");
        output.WriteLine($"{coinsAt100} coins and {skins} skins at level 100; {coinsAt150} of {prices.Sum()} coins at level 150");
        foreach (var (index, level) in diary.Levels.Index()) output.WriteLine($"{index + 1}: {level.SecondsToNext:0.0} {string.Join(", ", level.Popups)}");

        Assert.Empty(diary.Intrusions);
        Assert.InRange(popups, 0.5, 2);
        Assert.All(diary.Levels, level => Assert.InRange(level.Popups.Count, 0, 4));
        Assert.All(waits, wait => Assert.InRange(wait, 0, 5));
        // Without a lower bound, a diary that hardly measured a wait would still pass the check
        // above.
        Assert.InRange(waits.Length, 45, diary.Levels.Count);
        // One skin for every 5 to 8 levels, which means 13 to 20 skins at level 100. No skin at
        // all divides by zero, gives infinity and fails.
        Assert.InRange(100.0 / skins, 5, 8);
        Assert.True(coinsAt150 < prices.Sum(), "Nothing is left to save for.");
    }

    [Fact]
    public void Who_keeps_all_popups_meets_at_most_four_in_a_level()
    {
        // A stored 0 keeps these two popups coming; the next test stores 1 to skip them.
        using var game = GameHost.Start(december with { Stored = new() { ["Game.VIP.Popup.RankUp"] = 0, ["Game.VIP.Popup.SpecialBlock"] = 0 } });
        var diary = new Diary(game);
        diary.PlayUntil(100);

        Assert.Empty(diary.Intrusions);
        Assert.All(diary.Levels, level => Assert.InRange(level.Popups.Count, 0, 4));
    }

    [Fact]
    public void Who_skips_them_solves_what_was_begun_in_peace()
    {
        using var game = GameHost.Start(december with { Level = 10, Stored = new() { ["Game.VIP.Popup.RankUp"] = 1, ["Game.VIP.Popup.SpecialBlock"] = 1 } });
        var diary = new Diary(game);
        diary.PlayUntil(60);
        output.WriteLine(string.Join("\n", diary.Interruptions));

        Assert.InRange(diary.Interruptions.Count, 0, 2);
        Assert.Empty(diary.Intrusions);
        Assert.All(diary.Levels, level => Assert.InRange(level.Popups.Count, 0, 4));
    }

    [Fact]
    public void What_a_crowded_start_has_no_room_for_comes_a_level_later()
    {
        using var game = GameHost.Start(december with { Level = 28 });
        var diary = new Diary(game);
        diary.PlayUntil(35);
        foreach (var level in diary.Levels) output.WriteLine(string.Join(", ", level.Popups));

        Assert.Empty(diary.Intrusions);
        Assert.All(diary.Levels, level => Assert.InRange(level.Popups.Count, 0, 4));
        // The daily reward must come in the very first level, while the other two only have to
        // turn up somewhere before the diary stops at level 35.
        Assert.Contains(diary.Levels[0].Popups, popup => popup.Contains("DailyReward"));
        Assert.All(["PassIntro", "MatchModeOffer"],
            name => Assert.Contains(diary.Levels.SelectMany(level => level.Popups), popup => popup.Contains(name)));
    }

    /// <summary>Of all that coins can buy, the cheapest first.</summary>
    static int[] SkinPrices() =>
    [
        .. SkinService.GetSkinTypes()
            .SelectMany(type => SkinService.GetLockedSkins(type, SkinUnlockType.Money).Select((_, bought) => GameHost.Contexts.config.skin.GetThemeCost(bought + 1)))
            .Concat(SkinService.GetLockedSkins(SkinUnlockType.Buy).Select(skin => skin.UnlockOrder))
            .Order(),
    ];
}
