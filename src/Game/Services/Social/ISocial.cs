namespace Dravik.Services.Social;

/// <summary>The social network that hears of sessions, ads and purchases.</summary>
public interface ISocial
{
    bool IsInitialized { get; }

    SocialConsent Consent { get; set; }

    Task Initialize();

    void ActivateApp();

    void LogAppEvent(string name, float? valueToSum = null, IReadOnlyList<(string Name, object? Value)>? parameters = null);
}

/// <param name="DataProcessingOptions">They hold for the network's own ads as well.</param>
public sealed record SocialConsent(bool AdvertiserIdCollection, bool AutoLogAppEvents, bool AdvertiserTracking, string[] DataProcessingOptions);
