using Dravik.Engine.Drawing;
using Dravik.Meta.Skins;
using Dravik.Ui.Texts;

namespace Dravik.Meta.BattlePass;

/// <summary>What makes a season look and sound like itself: colours, token, views, products and notifications.</summary>
public sealed class BattlePassThemeConfiguration
{
    [Localized]
    public required string TitleKey { get; init; }

    /// <summary>Of its backdrops.</summary>
    public required Color Color { get; init; }

    /// <summary>Of its bars and its button.</summary>
    public required Color Accent { get; init; }

    /// <summary>The token.</summary>
    public required Picture ThemeCurrencySprite { get; init; }

    /// <summary>Stands for the pass and for its booster while that runs.</summary>
    public Picture TokenBoosterActiveSprite { get; init; } = Picture.Find("BoltLit")!;

    /// <summary>A picture of one colour that drifts through its backdrops.</summary>
    public required Picture Motif { get; init; }

    public required SkinUnlockType SkinUnlockType { get; init; }
    public required BattlePassNotifications[] NotificationsList { get; init; }

    /// <summary>As the store lists them, if it does.</summary>
    public required (string Name, string StoreId) GetAllRewardsIapProduct { get; init; }
    public required (string Name, string StoreId) TokensBoosterIapProduct { get; init; }

    [Localized]
    public string EarnMoreTokensKey { get; init; } = "BattlePass.Notifications.EarnMoreTokens";
    [Localized]
    public string AlreadyClaimedKey { get; init; } = "BattlePass.Notifications.AlreadyClaimed";

    public string IntroPopup { get; init; } = "BattlePassIntroPopup";
    public string MainScreenPopup { get; init; } = "BattlePassMainScreen";
    public string OfferPopup { get; init; } = "BattlePassOfferPopup";
    public string TokensBoosterPopup { get; init; } = "BattlePassTokensBoosterPopup";
    public string IapSuccessPopup { get; init; } = "BattlePassIapSuccessPopup";
    public required string TokenBlockFoundPopup { get; init; }
}
