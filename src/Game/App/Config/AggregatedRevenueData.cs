using System.Text.Json.Serialization;

namespace Dravik.App.Config;

/// <summary>From how much revenue on each advertising channel hears of a player. The names are those of the server's answer.</summary>
public sealed record AggregatedRevenueData([property: JsonPropertyName("channels")] AggregatedRevenueChannels? Channels = null);

public sealed record AggregatedRevenueChannels(
    [property: JsonPropertyName("fb")] AggregatedRevenueChannelData? Facebook = null,
    [property: JsonPropertyName("tt")] AggregatedRevenueChannelData? TikTok = null,
    [property: JsonPropertyName("sp")] AggregatedRevenueChannelData? Snapchat = null);

/// <param name="Type">Where the thresholds come from.</param>
public sealed record AggregatedRevenueChannelData(
    [property: JsonPropertyName("type")] string? Type = null,
    [property: JsonPropertyName("threshold")] AggregatedRevenueChannelThresholdData? Threshold = null);

public sealed record AggregatedRevenueChannelThresholdData(
    [property: JsonPropertyName("minRevenuePercentile")] float Percentile = 0,
    [property: JsonPropertyName("ltvMinRevenueThreshold")] float MinRevenueEventThreshold = float.MaxValue,
    [property: JsonPropertyName("ltvIntervalThreshold")] float RevenueEventIntervalThreshold = float.MaxValue);
