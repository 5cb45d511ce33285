/*
 * Holds what a caller passes along with an ad request and what an interstitial answers; null texts
 * become empty ones, so readers of the parameters need no null checks.
 */
namespace Dravik.Monetization.Ads;

/// <summary>Why an ad is asked for.</summary>
public sealed class AdCallParameters(string? feature, string? adLocation, string? details = null)
{
    public static AdCallParameters None { get; } = new(null, null);

    public string Feature { get; } = feature ?? "";
    public string AdLocation { get; } = adLocation ?? "";
    public string Details { get; } = details ?? "";

    public override string ToString() => $"Feature: \"{Feature}\", AdLocation: \"{AdLocation}\", Details: \"{Details}\"";
}

public readonly record struct AdInterstitialResult(bool Success);
