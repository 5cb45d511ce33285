/*
 * Describes how each season looks and sells: colours, pictures, text keys, notifications, store
 * products and the names of its popups. Every theme is built once, when the class is initialised,
 * and then shared by the configs and cheats that refer to it. The purchase popups take their
 * product from here, and the popup names match blueprints that the layouts register. Notifications
 * builds the same four-message plan for each season from a first id and a name.
 */
using Dravik.Engine.Drawing;
using Dravik.Meta.Skins;
using Dravik.Ui.Themes;

namespace Dravik.Meta.BattlePass.Seasons;

public static class SeasonThemes
{
    /// <summary>
    /// This season borrows the Christmas popup for a found token block, so a change to that popup
    /// shows in both.
    /// </summary>
    public static BattlePassThemeConfiguration Vad { get; } = new()
    {
        TitleKey = "Vad.SkinsScreen.Vad.Title",
        Color = Color.Hex("#7B62E8"),
        Accent = Palette.Purple,
        ThemeCurrencySprite = Picture.Find("TokenFlower")!,
        Motif = Picture.Find("Twinkle")!,
        SkinUnlockType = SkinUnlockType.Vad,
        NotificationsList = Notifications(3000, "VAD"),
        GetAllRewardsIapProduct = ("Vad All Rewards", "vad_all_rewards"),
        TokensBoosterIapProduct = ("Vad Tokens Booster", "vad_tokens_booster"),
        IntroPopup = "VadPassIntroPopup",
        MainScreenPopup = "VadPassMainScreen",
        OfferPopup = "VadPassOfferPopup",
        TokensBoosterPopup = "VadPassTokensBoosterPopup",
        IapSuccessPopup = "VadBattlePassIapSuccessPopup",
        TokenBlockFoundPopup = "XmasInteractiveCoinMultiplierPopup",
    };

    /// <summary>
    /// The season part of the notification keys, "Easter23", differs from the "Easter" in the popup
    /// names; the two are independent and must each match their own texts or blueprints.
    /// </summary>
    public static BattlePassThemeConfiguration Easter { get; } = new()
    {
        TitleKey = "Dravik.BattlePass.SkinsScreen.Easter23.Title",
        Color = Color.Hex("#2FD08A"),
        Accent = Palette.Green,
        ThemeCurrencySprite = Picture.Find("TokenEgg")!,
        Motif = Picture.Find("Petal")!,
        SkinUnlockType = SkinUnlockType.Easter2023,
        NotificationsList = Notifications(3010, "Easter23"),
        GetAllRewardsIapProduct = ("Easter All Rewards", "easter_all_rewards"),
        TokensBoosterIapProduct = ("Easter Tokens Booster", "easter_tokens_booster"),
        IntroPopup = "EasterPassIntroPopup",
        MainScreenPopup = "EasterPassMainScreen",
        OfferPopup = "EasterPassOfferPopup",
        TokensBoosterPopup = "EasterPassTokensBoosterPopup",
        IapSuccessPopup = "EasterBattlePassIapSuccessPopup",
        TokenBlockFoundPopup = "EasterInteractiveCoinMultiplierPopup",
    };

    /// <summary>
    /// No TokensBoosterPopup is set, so the theme keeps the value that BattlePassThemeConfiguration
    /// starts with. The booster layout registers no blueprint named after this season either.
    /// </summary>
    public static BattlePassThemeConfiguration Valentine { get; } = new()
    {
        TitleKey = "XmasPass.SkinsScreen.valentine2023.Title",
        Color = Color.Hex("#FF5C97"),
        Accent = Color.Hex("#FF7FAB"),
        ThemeCurrencySprite = Picture.Find("TokenHeart")!,
        Motif = Picture.Find("HeartFull")!,
        SkinUnlockType = SkinUnlockType.Valentine2023,
        NotificationsList = Notifications(3020, "Valentine23"),
        GetAllRewardsIapProduct = ("Valentine All Rewards", "valentine_all_rewards"),
        TokensBoosterIapProduct = ("Valentine Tokens Booster", "valentine_tokens_booster"),
        IntroPopup = "ValentinePassIntroPopup",
        MainScreenPopup = "ValentinePassMainScreen",
        OfferPopup = "ValentinePassOfferPopup",
        IapSuccessPopup = "ValentineBattlePassIapSuccessPopup",
        TokenBlockFoundPopup = "ValentineInteractiveCoinMultiplierPopup",
    };

    /// <summary>
    /// Neither TokensBoosterPopup nor IapSuccessPopup is set here; both keep the configuration's
    /// starting values.
    /// </summary>
    public static BattlePassThemeConfiguration Xmas { get; } = new()
    {
        TitleKey = "XmasPass.SkinsScreen.Christmas22.Title",
        Color = Color.Hex("#558FFA"),
        Accent = Palette.Red,
        ThemeCurrencySprite = Picture.Find("TokenBauble")!,
        Motif = Picture.Find("Flake")!,
        SkinUnlockType = SkinUnlockType.Xmas2022,
        NotificationsList = Notifications(3030, "Christmas22"),
        GetAllRewardsIapProduct = ("Xmas All Rewards", "xmas_all_rewards"),
        TokensBoosterIapProduct = ("Xmas Tokens Booster", "xmas_tokens_booster"),
        IntroPopup = "XmasPassIntroPopup",
        MainScreenPopup = "XmasPassMainScreen",
        OfferPopup = "XmasPassOfferPopup",
        TokenBlockFoundPopup = "XmasInteractiveCoinMultiplierPopup",
    };

    /// <summary>
    /// Has to stay below the four themes: static initialisers run in the order of the text, and
    /// above them it would collect nulls.
    /// </summary>
    public static IReadOnlyList<BattlePassThemeConfiguration> All { get; } = [Vad, Easter, Valentine, Xmas];

    /// <summary>
    /// Takes four ids in a row from firstId: 3000 gives 3000 to 3003. The seasons start 10 apart,
    /// so a plan of more than ten messages would run into the next season's ids.
    /// </summary>
    static BattlePassNotifications[] Notifications(int firstId, string season)
    {
        // The hours of the last two are taken off the end date, so AlmostEnd is due 24 hours
        // before it. The first one overrides the default of Planned and survives a purchase.
        return
        [
            Planned(0, "Initial", 24) with { CancelIfPlayerOpensAppInHours = 12, CancelIfPlayerPurchasesInApp = false },
            Planned(1, "Mid", 84),
            Planned(2, "AlmostEnd", 24) with { TimeIsCalculatedBySubtractingToTheEndDate = true },
            Planned(3, "LastChance", 23) with { TimeIsCalculatedBySubtractingToTheEndDate = true, IsRelatedToTheLastChance = true },
        ];

        // For "VAD" and number 1, "Mid", the id is 3001 and the title key
        // "Dravik.BattlePass.VAD.Notifications.MidNotificationHead"; the text's key ends in
        // "Body". Renaming a message or a season therefore changes the keys that are looked up.
        BattlePassNotifications Planned(int number, string name, float hours)
        {
            var key = $"Dravik.BattlePass.{season}.Notifications.{name}Notification";
            return new(name, firstId + number, key + "Head", key + "Body", hours) { CancelIfPlayerPurchasesInApp = true };
        }
    }
}
