/*
 * Passes the answer on consent to Tracking and, if Firebase has started, sets up collecting, the
 * user's id and the user properties.
 */
using System.Globalization;
using Dravik.App.Platform;
using Dravik.Engine.Timing;
using Dravik.Services.Outside;

namespace Dravik.Services.Analytics;

/// <summary>Tells the analytics service whether it may collect, and about whom.</summary>
public static class AnalyticsUser
{
    public static void InitializeAnalyticsAndSetConsent(Contexts contexts, bool consent, bool isFirebaseInitialized)
    {
        // This comes first because Tracking holds properties back until it has an answer; those
        // set further down then go straight to the service.
        Tracking.Instance.SetGdprConsent(consent);
        if (isFirebaseInitialized) InitializeAnalytics(contexts, consent);
    }

    static void InitializeAnalytics(Contexts contexts, bool consent)
    {
        var (analytics, tracking) = (OutsideServices.Current.Analytics, Tracking.Instance);
        analytics.SetCollectionEnabled(consent);
        analytics.SetUserId(InstallationIds.Device);
        tracking.SetFirebaseUserProperty("device_ram", new EngineSystemInfo().SystemMemorySize.ToText());
        tracking.SetFirebaseUserProperty("is_debug", "False");
        // The invariant culture keeps the text the same in every language: 1234.5 becomes
        // "1,234.50", with a comma between the thousands.
        if (contexts.app.isFirstSession)
            tracking.SetFirebaseUserProperty("custom_first_login_time", Clock.UnscaledTime.ToString("N2", CultureInfo.InvariantCulture));
    }
}
