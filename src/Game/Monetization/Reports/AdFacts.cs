using Dravik.Monetization.Ads;
using Dravik.Monetization.Providers;

namespace Dravik.Monetization.Reports;

/// <summary>All that reports can say about something that happened to an ad.</summary>
/// <param name="Funnel">The same for all events of one loaded ad.</param>
/// <param name="StartTime">None before the first show.</param>
public sealed record AdFacts(AdEvent Event, AdCallParameters Parameters, string Funnel, string Country, string Platform, DateTime? StartTime)
{
    public AdFormat Format => Event.Unit.Format;

    static Contexts Contexts => Contexts.sharedInstance;

    static int RemainingAdFreeSkips => Math.Max(0, Contexts.config.app.AdFreeSkips - Contexts.app.skippedInterstitial.Value);

    static float RemainingAdFreeSeconds => (float)Math.Max(0, Contexts.config.app.AdFreeSeconds - SecondsFrom(Contexts.app.lastInterstitial.Value));

    /// <summary>What has ended the time without interstitials.</summary>
    static string AdTrigger => (RemainingAdFreeSeconds, RemainingAdFreeSkips) switch
    {
        (0, 0) => "seconds + skips",
        (0, _) => "seconds",
        (_, 0) => "skips",
        _ => "",
    };

    /// <summary>Times and what is left of the time without ads are those of the moment of the call.</summary>
    /// <param name="names">With blanks between them.</param>
    public (string Name, object? Value)[] Read(string names) => [.. names.Split(' ').Select(name => (name, ValueOf(name)))];

    object? ValueOf(string name) => name switch
    {
        "ad_type" or "ad_format" => Format.ToString().ToLowerInvariant(),
        "ad_funnel" => Funnel,
        "feature" or "fb_description" => Parameters.Feature,
        "ad_location" or "fb_content_type" => Parameters.AdLocation,
        "details" => Parameters.Details,
        "ad_start_ts" => StartTime is { } start ? (long)(start - DateTime.UnixEpoch).TotalSeconds : 0L,
        "ad_seconds" => StartTime is { } start ? Math.Round(SecondsFrom(start), 2) : 0.0,
        "network" or "ad_source" => Event.Network,
        "country" => Country,
        "adUnitId" or "ad_unit_name" => Event.Unit.Id,
        "creative_id" => Event.CreativeId,
        "revenue" or "value" => Event.Revenue,
        "ad_fail_reason" => Event.Error?.Code ?? "",
        "ad_fail_message" => Event.Error?.Message ?? "",
        "ad_network_error_code" => (Event.Error?.NetworkCode ?? 0).ToText(),
        "ad_network_error_message" => Event.Error?.NetworkMessage ?? "",
        "ad_free_seconds" => (double)RemainingAdFreeSeconds,
        "ad_free_skips" => (long)RemainingAdFreeSkips,
        "trigger" => AdTrigger,
        "ad_platform" => Platform,
        "currency" => "USD",
        _ => throw new ArgumentException($"No ad has \"{name}\"."),
    };

    static double SecondsFrom(DateTime start) => (TimeService.Instance.UtcNow - start).TotalSeconds;
}
