/*
 * Builds named game set-ups that differ in config and start options but share the full list of
 * feature switches. Named picks the groups of config entries for a name and Join merges them into
 * one dictionary, which refuses a key that occurs twice. Settings that contradict each other
 * therefore live in different groups, and those groups in different set-ups. NameSocialPage stands
 * apart: it changes the texts of a game that is already running.
 */
using Dravik.Composition;

namespace Dravik.Tests.Play;

/// <summary>The game as it is shipped, and all that is shipped off, dealt out so that no two switches of a set-up exclude each other.</summary>
static class SetUps
{
    public const string Shipped = nameof(Shipped), Ads = nameof(Ads), Store = nameof(Store), Variants = nameof(Variants);

    /// <summary>
    /// These spellings are part of the config keys and product names built below, so a changed one
    /// silently addresses another key.
    /// </summary>
    static readonly string[] seasons = ["Vad", "Easter", "Valentine", "Xmas"];

    public static string[] Names => [Shipped, Ads, Store, Variants];

    /// <summary>
    /// Each call builds a new set-up. A name that is not listed throws, so a new one needs a
    /// constant, an entry in Names and a case here.
    /// </summary>
    public static GameSetup Named(string name)
    {
        var all = new GameSetup { With = FeatureSwitches.All };
        return name switch
        {
            Shipped => all,
            Ads => all with { Config = Join(AdsBetween, OutsideWorld, MovesAndGifts), Options = InEurope },
            Store => all with { Config = Join(AdsBetween, Products, TrackAndRanks, ForEachSeason("LastChanceEnabled"), ForEachSeason("ReceiveTokensFromLevelComplete")), Options = SkinChests.Install },
            Variants => all with { Config = Join(OtherRules, ForEachSeason("LastChanceEnabled")), Options = SkinChests.Install },
            _ => throw new ArgumentException($"There is no set-up \"{name}\"."),
        };
    }

    static Dictionary<string, object?> AdsBetween => new()
    {
        ["Service.AndroidInterstitialAdUnitId"] = "practice",
        ["Service.AndroidBannerAdUnitId"] = "practice",
        ["Service.AggregatedRevenueEventsEnabled"] = true,
        ["App.FirstAdFreeSeconds"] = 30,
        ["App.AdFreeSeconds"] = 30,
        ["Dravik.NormalLevelAdBreakEnabled"] = true,
        ["Dravik.NormalLevelAdBreakBlocksNeeded"] = 40,
        ["Dravik.NormalChallengeInterstitialBreakTimer"] = 20,
        ["CoinMultiplier.ShowInterstitialOnMultiplierPopupClose"] = true,
    };

    /// <summary>The addresses are only ever handed to the browser, and a test has none. The player types nothing, so no form is sent.</summary>
    static Dictionary<string, object?> OutsideWorld => new()
    {
        ["App.UseReachability"] = true,
        ["App.StoreUrl"] = "https://store.example/dravik",
        ["App.LatestAppVersion"] = "99.0",
        ["App.EnableInstagramButton"] = true,
        ["App.MaxDailyCrossPromoImpressions"] = 1,
        ["App.CrossPromoCreativesAndroid"] = new[] { new { BackgroundColor = "#9478F0", Foreground = "Rocket", StoreURL = "https://store.example/rocket" } },
        ["App.GdprDeleteDataUrl"] = "http://127.0.0.1:1/delete",
        ["App.MigrationPeriodStart"] = "2025-01-01",
        ["App.PrivacyPolicyMigrationPopupStartTime"] = "2027-01-01",
        ["App.PrivacyPolicyMigrationPopupEndTime"] = "2099-01-01",
    };

    /// <summary>
    /// Shares Dravik.MainMovesEnabled and Dravik.EndlessLeaderboardEnabled with TrackAndRanks, and
    /// the leaderboard and slot machine keys with OtherRules, so it can be joined with neither.
    /// </summary>
    static Dictionary<string, object?> MovesAndGifts => new()
    {
        ["Dravik.MainMovesEnabled"] = true,
        ["GiftBoxConfig.Enabled"] = true,
        ["ColorizeBlockOnTap.BlockColoringEnabled"] = true,
        ["ColorizeBlockOnTap.ColorizeBumpChain"] = true,
        ["Dravik.EndlessLeaderboardEnabled"] = true,
        ["Match Mode Config.SeededRandomEnabled"] = true,
        ["Match Mode Config.IsTimerVariant"] = false,
        ["MiniGames.WheelSpinOnLevelEnd"] = true,
        ["MiniGames.SlotMachineOnLevelEnd"] = true,
    };

    /// <summary>The skin track takes the place of the gift meter, and moves by rank that of the moves of a level.</summary>
    static Dictionary<string, object?> TrackAndRanks => new()
    {
        ["Dravik.SkinsProgressionTrackEnabled"] = true,
        ["Dravik.MainMovesEnabled"] = true,
        ["MovesOnRankUp.MovesOnRankUpEnabled"] = true,
        ["Dravik.EndlessLeaderboardEnabled"] = true,
        ["Dravik.LeaderboardUiVariant"] = 3,
    };

    /// <summary>Who buys "No Ads" sees none from then on, so another set-up has the ads without it.</summary>
    static Dictionary<string, object?> Products => new()
    {
        ["IAP.EnableGameIAP"] = true,
        ["App.ScriptableProducts"] = (object[])
        [
            new { Kind = "NoAds", ProductName = "No Ads", StoreId = "remove_ads" },
            Consumable("Life", "life"),
            .. seasons.Select(season => Consumable("BattlePassGetAllRewards", $"{season} All Rewards")),
            .. seasons.Select(season => Consumable("BattlePassTokensBooster", $"{season} Tokens Booster")),
        ],
    };

    /// <summary>
    /// Meant for a set-up without TrackAndRanks, which has some of the same keys: there
    /// LeaderboardUiVariant is 3, here 2, so both variants get played. LivesEnabled and
    /// BottomRetryOnChallengeFail are turned off, not on.
    /// </summary>
    static Dictionary<string, object?> OtherRules => new()
    {
        ["Challenge.LivesEnabled"] = false,
        ["ChestGame.HideBestRewardUntilFirstRw"] = true,
        ["Dravik BombConfig.RequireRv"] = true,
        ["Dravik DrillConfig.RequireRv"] = true,
        ["Dravik GiftBoxConfig.HideAdButton"] = true,
        ["Dravik.LockGameplayForRotateTutorial"] = true,
        ["Dravik.ChallengeRvUnlock"] = true,
        ["Dravik.BottomRetryOnChallengeFail"] = false,
        ["Dravik.MemoryReuseTimedChallenges"] = true,
        ["Dravik.PowerupsUseGeneralCooldown"] = true,
        ["Dravik.SkinImagePuzzles"] = true,
        ["Dravik.SkinsProgressionTrackEnabled"] = true,
        ["Dravik.EndlessLeaderboardEnabled"] = true,
        ["Dravik.LeaderboardUiVariant"] = 2,
        ["Dravik Daily Race Config.EnableDailyRaceEntryRv"] = true,
        ["Dravik Daily Race Config.UseLevelsAsMilestone"] = true,
        ["MiniGames.WheelSpinSkinGuarantee"] = true,
        ["MiniGames.SlotMachineOnLevelEnd"] = true,
        ["CoinMultiplier.InteractiveCoinMultiplierChallengeAlreadyClaimedEnabled"] = true,
        ["CoinMultiplier.GoldenBlockDailyChallengesEnabled"] = true,
        ["CoinMultiplier.GoldenBlockChallengesEnabled"] = true,
        ["CoinMultiplier.GoldenBlockMatchModeEnabled"] = true,
    };

    /// <summary>The social skin has no switch but a text.</summary>
    public static void NameSocialPage()
    {
        // Needs a started game, whose texts it reads and replaces. They are written out as lines
        // of key=value, with the link handed over as a second table.
        var texts = GameHost.Contexts.app.localization.value;
        // A line break inside a text would start a new entry, so each becomes a space: "Play" and
        // "now" on two lines turn into "Play now".
        var table = string.Join('\n', texts.Keys.Select(key => $"{key}={texts[key].ReplaceLineEndings(" ")}"));
        GameHost.Contexts.app.ReplaceLocalization(new(table, "Links.Instagram=https://social.example/dravik"));
    }

    /// <summary>
    /// ToDictionary throws on a repeated key, so no group can quietly override another. Joining
    /// MovesAndGifts with TrackAndRanks would fail on Dravik.MainMovesEnabled.
    /// </summary>
    static Dictionary<string, object?> Join(params Dictionary<string, object?>[] parts) => parts.SelectMany(part => part).ToDictionary();

    /// <summary>
    /// Changes the region alone and keeps the other local values as the game supplies them.
    /// </summary>
    static StartOptions InEurope(StartOptions options) => options with { Outside = local => local with { Region = new("DE") } };

    /// <summary>
    /// LastChanceEnabled gives "Vad Battle Pass Config.LastChanceEnabled" and the same for the
    /// other three seasons, each set to true.
    /// </summary>
    static Dictionary<string, object?> ForEachSeason(string value) =>
        seasons.ToDictionary(season => $"{season} Battle Pass Config.{value}", object? (_) => true);

    /// <summary>
    /// The store id follows from the name: "Easter Tokens Booster" becomes "easter_tokens_booster".
    /// Two products therefore need different names to get different ids.
    /// </summary>
    static object Consumable(string kind, string name) =>
        new { Kind = kind, ProductName = name, StoreId = name.ToLowerInvariant().Replace(' ', '_'), ProductType = "Consumable" };
}
