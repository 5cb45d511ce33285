/*
 * Checks how remote texts become configuration values, from reading a single RemoteConfigEntry,
 * through a whole game started with such values, to the report of what changed. The tests of the
 * game hand their values to a GameHost, wait until the game is ready and then read the contexts or
 * the services built from them. The last test needs no game: it gives Tracking an older and a
 * newer set and records what is sent.
 */
using Dravik.Meta.Challenges;
using Dravik.Meta.Modes.Colors;
using Dravik.Meta.Modes.Match;
using Dravik.Meta.Rank;
using Dravik.Services.Analytics;
using Dravik.Services.RemoteConfig;
using Xunit;

namespace Dravik.Tests.Services;

public sealed class RemoteConfigTests
{
    /// <summary>
    /// The type to read is the given one, else that of the expected value; where null is expected
    /// without a type, it is bool for "2" and int otherwise. Whole numbers too large for an int
    /// wrap: 4294967302 is 2^32 + 6 and gives 6. A comma is no decimal sign, and 1e39 is refused as
    /// a float because it would pass the maximum of about 3.4e38.
    /// </summary>
    [Theory]
    [InlineData("YES", true)]
    [InlineData("on", true)]
    [InlineData("", false)]
    [InlineData("n", false)]
    [InlineData("2", null)]
    [InlineData(" 7 ", 7)]
    [InlineData("4294967302", 6)]
    [InlineData("12.5", null)]
    [InlineData("1,5", null)]
    [InlineData("0.25", 0.25f)]
    [InlineData("1,5", null, typeof(float))]
    [InlineData("NaN", null, typeof(float))]
    [InlineData("1e39", null, typeof(float))]
    public void Texts_are_read_by_the_kind_of_their_property(string text, object? value, Type? type = null) =>
        Assert.Equal(value, new RemoteConfigEntry(text).Read(type ?? value?.GetType() ?? (text == "2" ? typeof(bool) : typeof(int))));

    [Fact]
    public void The_game_starts_with_the_values_in_force()
    {
        using var game = new GameHost(new()
        {
            RemoteValues = Values(("Dravik_CameraZoomTutorialLevel", "7"), ("Dravik_ActiveLevelSet", "one"), ("Level_RatePopupLevelInterval", "-2"), ("Level_MinLevelForAds", "9")),
        })
        { ExpectsErrors = true };
        game.Until(() => GameHost.Contexts.app.isGameReady);

        var config = GameHost.Contexts.config;
        // "one" is no number, so the level set keeps its shipped 0, while the values beside it are
        // still taken.
        Assert.Equal((7, 0), (config.dravik.CameraZoomTutorialLevel, config.dravik.ActiveLevelSet));
        Assert.Equal(9, config.level.MinLevelForAds);
        // The remote -2 must not get through. Just the allowed range is checked, so the shipped
        // interval may change without breaking this test.
        Assert.InRange(config.level.RatePopupLevelInterval, -1, int.MaxValue);
        Assert.Contains("activeLevelSet could not be loaded from Firebase. Did you update RemoteConfig in the Firebase dashboard?"
            + " The remote value Dravik_ActiveLevelSet is unreadable or out of range; the shipped one stays.", game.Errors);
    }

    [Fact]
    public void Coins_skins_and_ranks_each_answer_to_their_own_keys()
    {
        // Two of the keys differ by their prefix alone, so 7 and 8 show that neither currency
        // takes the other's value. The backslashes in the reward list are part of the text, since
        // a raw string keeps them: the reader has to cope with JSON whose quotes are escaped.
        using var game = new GameHost(new()
        {
            RemoteValues = Values(("Currency_CurrencyMultiplier", "7"), ("LevelCurrency_CurrencyMultiplier", "8"), ("Skin_AdReward", "9"),
                ("DravikLevelUp_RewardsPerLevel", """{\"Rewards\":[{\"Level\":2,\"RewardType\":3}]}""")),
        });
        game.Until(() => GameHost.Contexts.app.isGameReady);

        var config = GameHost.Contexts.config;
        Assert.Equal((7, 8, 9), (config.currency.CurrencyMultiplier, config.levelCurrency.CurrencyMultiplier, config.skin.AdReward));
        Assert.Equal([new(2, LevelUpRewardType.Skin)], GameHost.Contexts.game.levelUpRewardList.Value.Rewards);
    }

    [Fact]
    public void The_challenges_and_the_modes_are_built_from_their_values()
    {
        using var game = new GameHost(new()
        {
            RemoteValues = Values(("Challenge_RemoteCosts", "7,9"), ("Challenge_EndCostIncrement", "1"),
                ("MatchMode_TimerVariantInitialQuantity", "33"), ("ColorMode_ColoredBlocksModeActive", "true"), ("ColorMode_ColoredBlocksModeStartLevel", "0")),
        });
        game.Until(() => GameHost.Contexts.app.isGameReady);

        // Two costs are listed, so the third challenge shows how the row goes on after the list
        // ends.
        Assert.Equal([7, 9, 11], ChallengesService.GetList(ChallengeDifficulty.Normal)[..3].Select(challenge => challenge.challengeCosts.Value));
        Assert.Equal((33, true), (MatchModeService.Config.Variant.InitialQuantity, ColoredModeService.IsColoredBlockModeAvailable));
    }

    [Fact]
    public void Changes_are_reported_but_no_secrets()
    {
        var analytics = new Reports();
        var tracking = new Tracking(analytics);
        // Consent comes first because Tracking holds events back until it is given.
        tracking.SetGdprConsent(true);
        // The newer values come first, the older ones second. Equal values, experiment keys and
        // keys that have gone yield nothing. The emoji takes two UTF-16 units, at positions 100
        // and 101, so a cut after 100 would split it; 99 characters remain. An empty new value
        // counts as unchanged, and the secret is reported as changed but without its text.
        tracking.TrackRemoteConfigChanges(
            Values(("Same", "1"), ("Changed", new string('x', 99) + "😀"), ("New", ""), ("App_GdprDeleteDataKey", "hidden"), ("brindle_exp_a", "b")),
            Values(("Same", "1"), ("Changed", "old"), ("Gone", "1")));
        Assert.Equal([$"Changed|{new string('x', 99)}|old|true", "New|||false", "App_GdprDeleteDataKey|||true"], analytics.Sent);
    }

    static Dictionary<string, RemoteConfigEntry> Values(params (string Key, string Text)[] values) =>
        values.ToDictionary(value => value.Key, value => new RemoteConfigEntry(value.Text));

    /// <summary>
    /// Keeps the parameter values of an event joined by bars, where null becomes an empty field.
    /// The last two are left out, as Tracking appends the version and the event index there.
    /// </summary>
    sealed class Reports : IAnalytics
    {
        public List<string> Sent { get; } = [];

        public void LogEvent(string name, IReadOnlyList<(string Name, object? Value)> parameters) =>
            Sent.Add(string.Join("|", parameters.SkipLast(2).Select(parameter => parameter.Value)));

        public void SetUserProperty(string name, string value)
        {
        }
    }
}
