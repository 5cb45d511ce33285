namespace Dravik.Monetization.Vip;

/// <summary>
/// A player without ads may also do without two popups that interrupt a level. Who leaves out that of ranks solves in peace what
/// he has begun: the other popups that come unasked wait, too.
/// </summary>
public static class VIPService
{
    public const string PlayerPrefKey = "Game.VIP.Popup.";

    public enum PopupType { RankUp = 0, SpecialBlock = 1 }

    public enum Choice { Keep = 0, Remove = 1 }

    static readonly string[] keys = [.. Enum.GetNames<PopupType>().Select(name => PlayerPrefKey + name)];
    static readonly PerRun<Func<int>> furthestLevel = new(() => () => 0);

    /// <summary>Tells how far the player has come on the main track, from 0.</summary>
    public static Func<int> FurthestLevel { get => furthestLevel.Value; set => furthestLevel.Value = value; }

    static Contexts Contexts => Contexts.sharedInstance;

    static int Group => Contexts.app.hasVipGroup ? Contexts.app.vipGroup.Value : Contexts.config.dravik.vipSkipPopupGroup;

    /// <summary>Also where there are no ads to remove: every desktop system runs with the Android ids.</summary>
    public static bool IsPlayerVip() =>
        Contexts.app.areAdsDisabled || Contexts.config.service is { AndroidBannerAdUnitId: "", AndroidInterstitialAdUnitId: "" };

    public static bool CanPlayerChooseFor(PopupType popupType) => IsPlayerVip() && IsMinimumLevelFor(popupType) && IsInVipGroupFor(popupType);

    /// <summary>The popup shows its panel before it closes.</summary>
    public static bool ShouldAsk(PopupType popupType) => CanPlayerChooseFor(popupType) && !HasPlayerMadeAnyChoice(popupType);

    /// <summary>What the popup would bring is paid without it.</summary>
    public static bool IsRemoved(PopupType popupType) => CanPlayerChooseFor(popupType) && HasPlayerChosen(popupType, Choice.Remove);

    public static bool IsMinimumLevelFor(PopupType popupType) => FurthestLevel() + 1 >= popupType switch
    {
        PopupType.RankUp => Contexts.config.dravik.vipSkipPopupRankUpMinLevel,
        PopupType.SpecialBlock => Contexts.config.dravik.vipSkipPopupSpecialBlockMinLevel,
        _ => throw new ArgumentException($"Unhandled popup type {popupType}"),
    };

    public static bool IsInVipGroupFor(PopupType popupType) => Group switch
    {
        0 => false,
        1 => popupType == PopupType.RankUp,
        2 => popupType == PopupType.SpecialBlock,
        _ => true,
    };

    public static string GetPopupTypeKey(PopupType popupType) => keys[(int)popupType];

    public static void SetChoice(PopupType popupType, Choice choice) => PlayerPrefs.SetInt(GetPopupTypeKey(popupType), (int)choice);

    public static Choice GetChoice(PopupType popupType) => (Choice)PlayerPrefs.GetInt(GetPopupTypeKey(popupType));

    public static bool HasPlayerMadeAnyChoice(PopupType popupType) => PlayerPrefs.HasKey(GetPopupTypeKey(popupType));

    public static bool HasPlayerChosen(PopupType popupType, Choice choice) => GetChoice(popupType) == choice;

    public static void ToggleChoice(PopupType popupType) => SetChoice(popupType, Other(GetChoice(popupType)));

    public static Choice Other(Choice choice) => choice == Choice.Keep ? Choice.Remove : Choice.Keep;

    public static void ClearEverything()
    {
        foreach (var popupType in Enum.GetValues<PopupType>()) PlayerPrefs.DeleteKey(GetPopupTypeKey(popupType));
    }

    /// <summary>Leads the player to where the choice can be taken back.</summary>
    public static void MarkPauseAndSettings()
    {
        Contexts.game.isSettingsNotification = true;
        Contexts.game.hasPauseNotification = true;
    }
}
