/*
 * Asks a server for the revenue thresholds of this app and region, on Android only and if an
 * address is configured. The answer is put into the service configuration, and a flag on the app
 * context then announces it. A failed request changes neither, while an answer that is no valid
 * JSON throws to the caller.
 */
using System.Text.Json;
using Dravik.App.Config;
using Dravik.Engine.Web;
using Dravik.Services.Outside;
using Dravik.Util.Logging;

namespace Dravik.Services.Revenue;

/// <summary>Fetches from how much revenue on the advertising channels hear of a player.</summary>
public static class RevenueThresholdLoader
{
    static readonly NamedLoggerAdapter logger = new(typeof(RevenueThresholdLoader).FullName!);

    /// <summary>The server knows thresholds of this app for one region only.</summary>
    const string TestApp = "com.pellowe.Rovudez", TestRegion = "il";

    public static async Task LoadRevenueThreshold(Contexts contexts)
    {
        var (service, identifier) = (contexts.config.service, OutsideServices.Current.AppIdentifier);
        if (!contexts.app.currentPlatformData.Value.isAndroid || string.IsNullOrWhiteSpace(service.RevenueThresholdsRequestUrl)) return;
        // Escaping turns braces into %7B and %7D, so an inserted identifier can't be mistaken for
        // a later placeholder.
        var address = service.RevenueThresholdsRequestUrl
            .Replace("{0}", Uri.EscapeDataString(identifier))
            .Replace("{1}", "android")
            .Replace("{2}", Uri.EscapeDataString(identifier == TestApp ? TestRegion : PlayerRegion.Current.Region));

        logger.Info("LoadRevenueThreshold: SendWebRequest");
        var answer = await new WebRequest(address) { TimeLimit = TimeSpan.FromSeconds(3) }.Send();
        if (!answer.Success)
        {
            logger.Info("LoadRevenueThreshold: Failed!");
            return;
        }
        logger.Info($"LoadRevenueThreshold: Success: {answer.Body}");
        service.AggregatedRevenueData = JsonSerializer.Deserialize<AggregatedRevenueData>(answer.Body);
        // Raised only after the data is in place, so whoever reacts to the flag finds it.
        contexts.app.isCheckAggregatedRevenue = true;
    }
}
