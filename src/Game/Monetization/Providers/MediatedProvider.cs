using Dravik.Monetization.Ads;
using Dravik.Monetization.Reports;
using Dravik.Monetization.Revenue;
using Dravik.Services.Analytics;
using Dravik.Services.Privacy;
using Dravik.Util.Logging;

namespace Dravik.Monetization.Providers;

/// <summary>Owns one ad unit of the mediation: hears its events on the main thread, and reports its clicks and revenue.</summary>
public abstract class MediatedProvider
{
    string funnel = "";

    protected MediatedProvider(IAdMediation mediation, AdUnit unit) => (Mediation, Unit, Logger) = (mediation, unit, new NamedLoggerAdapter(GetType().Name));

    protected static AppContext App => Contexts.sharedInstance.app;
    protected IAdMediation Mediation { get; }
    protected AdUnit Unit { get; }
    protected ILogger Logger { get; }

    /// <summary>Those of the running or the last show.</summary>
    protected AdCallParameters Parameters { get; set; } = AdCallParameters.None;

    protected DateTime? ShowTime { get; set; }

    protected void Listen()
    {
        var dispatcher = App.mainThreadDispatcher.Value;
        Mediation.Reported += heard =>
        {
            if (heard.Unit == Unit) dispatcher.Queue(() => Handle(heard));
        };
    }

    /// <summary>It ties the reports of one loaded ad together.</summary>
    protected void DrawFunnel() => funnel = RandomService.App.String(16);

    protected AdFacts Facts(AdEvent heard) =>
        new(heard, Parameters, funnel, Ask(() => Mediation.CountryCode, otherwise: ""), Ask(() => Mediation.Platform, otherwise: ""), ShowTime);

    /// <summary>A mediation that throws costs no more than its answer.</summary>
    protected T Ask<T>(Func<T> question, T otherwise)
    {
        try
        {
            return question();
        }
        catch (Exception error)
        {
            Log.Error($"The mediation of the {Unit.Format} ad broke down", error);
            return otherwise;
        }
    }

    protected virtual void Handle(AdEvent heard)
    {
        Logger.Debug($"{heard.Kind} - {heard}");
        if (heard.Kind == AdEventKind.Clicked) Tracking.Instance.TrackAdClick(Facts(heard));
        if (heard.Kind != AdEventKind.RevenuePaid || !double.IsFinite(heard.Revenue)) return;

        App.AddAdRevenue(heard.Revenue);
        Tracking.Instance.TrackLtv(App.ltv.Value);
        Tracking.Instance.TrackAdRevenue(Facts(heard));
    }
}
