namespace Dravik.Monetization.Providers;

/// <summary>The outside service that finds ads and shows them. It may report from any thread.</summary>
public interface IAdMediation
{
    event Action<AdEvent> Reported;

    /// <summary>As reports name it.</summary>
    string Platform { get; }

    string CountryCode { get; }

    Task Initialize(string sdkKey);

    void SetConsent(AdConsent consent);

    void SetUserId(string id);

    void Load(AdUnit unit);

    bool IsReady(AdUnit unit);

    /// <summary>Ends in <see cref="AdEventKind.Hidden"/> or <see cref="AdEventKind.DisplayFailed"/>.</summary>
    void Show(AdUnit unit);

    /// <summary>For the networks that it mediates.</summary>
    void SetLocalExtraParameter(AdUnit unit, string key, object value);

    void CreateBanner(AdUnit unit, MediatedBannerPosition position);

    void ShowBanner(AdUnit unit);

    void SetBannerBackgroundColor(AdUnit unit, Color color);

    void HideBanner(AdUnit unit);

    void DestroyBanner(AdUnit unit);

    void ShowMediationDebugger();
}

public enum AdFormat { Banner, Interstitial, Rewarded }

public enum MediatedBannerPosition { TopLeft, TopCenter, BottomCenter }

public enum AdEventKind { Loaded, LoadFailed, Displayed, DisplayFailed, Clicked, ReceivedReward, Hidden, RevenuePaid }

public sealed record AdUnit(AdFormat Format, string Id)
{
    /// <summary>A format without an id is never loaded, shown or reported.</summary>
    public bool IsOff => string.IsNullOrWhiteSpace(Id);
}

/// <param name="DoNotSell">None where no law asks for it.</param>
public sealed record AdConsent(bool IsAgeRestrictedUser, bool HasUserConsent, bool? DoNotSell);

/// <param name="Network">Who served the ad.</param>
/// <param name="Revenue">US dollars for this impression.</param>
public sealed record AdEvent(AdUnit Unit, AdEventKind Kind, string Network = "", string CreativeId = "", double Revenue = 0, AdError? Error = null);

public sealed record AdError(string Code, string Message = "", int NetworkCode = 0, string NetworkMessage = "");
