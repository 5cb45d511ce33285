using Dravik.App.Config;

namespace Dravik.Services.Attribution;

/// <summary>The outside service that tells which campaign has brought a player.</summary>
public interface IAttribution
{
    bool IsEnabled { get; set; }

    bool SharesWithThirdParties { get; set; }

    /// <summary>Empty as long as there is none.</summary>
    string AdvertisingId { get; }

    /// <summary>They go along with every session and event.</summary>
    IDictionary<string, string> SessionCallbackParameters { get; }

    void Start(AdjustConfig config);

    /// <summary>Ends the delay of the start.</summary>
    void SendFirstPackages();

    void TrackEvent(AdjustEvent tracked);
}

public sealed class AdjustConfig
{
    public required string AppToken { get; init; }

    public required string Environment { get; init; }

    /// <summary>Its id and its four parts.</summary>
    public required long[] AppSecret { get; init; }

    public required TimeSpan DelayStart { get; init; }

    public required AdjustLogLevel LogLevel { get; init; }

    public required Action<string> WriteLog { get; init; }

    public required Action<AdjustAttribution> OnAttributionChanged { get; init; }
}

public sealed record AdjustAttribution(string Campaign, string AdGroup, string Network);

/// <summary>An event is known by its token. With a blank one it goes nowhere.</summary>
public sealed record AdjustEvent(string Token)
{
    public IReadOnlyList<(string Name, string Value)> CallbackParameters { get; init; } = [];

    public IReadOnlyList<(string Name, string Value)> PartnerParameters { get; init; } = [];

    public (double Amount, string Currency)? Revenue { get; init; }

    public string? TransactionId { get; init; }

    public string? CallbackId { get; init; }
}
