using Dravik.Util.Web;

namespace Dravik.Services.Outside;

/// <summary>Codes in upper case, such as "US" and "USCA". Empty where nobody knows.</summary>
public sealed record PlayerRegion(string Region, string SubRegion = "")
{
    public static PlayerRegion Current => OutsideServices.Current.Region ?? new(LocaleService.Instance.Region, LocaleService.Instance.SubRegion);

    /// <summary>As long as nobody outside hears of the player there is nothing to consent to, and no region's rules apply.</summary>
    public static PlayerRegion ForConsent(ConfigContext config)
    {
        string[] servers =
        [
            config.app.RemoteConfigUrl, config.app.RegionLookupUrl, config.app.GdprDeleteDataUrl, config.app.LtvPredictionUrlPattern,
            config.service.RevenueThresholdsRequestUrl, config.service.ExchangeRateRequestUrl, config.service.ClickTrackingUrl,
        ];
        return OutsideServices.Current is { Region: null, AreLocal: true } && servers.All(string.IsNullOrWhiteSpace) ? new("") : Current;
    }
}
