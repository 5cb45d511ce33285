/*
 * Starts Firebase and then the parts that build on it. InitializeFirebaseLoader.Start yields
 * whether Firebase is usable, and the installations and modules steps take such a flag, logging an
 * error and returning when it is false. Both the modules step and the engine step hand out the
 * device id under consent, but the engine step doesn't ask whether Firebase came up.
 */
using Dravik.Services.Consent;
using Dravik.Services.Outside;
using Dravik.Util.Logging;

namespace Dravik.Services.Analytics;

/// <summary>Brings the analytics service up.</summary>
public sealed class InitializeFirebaseLoader(IAnalytics analytics)
{
    static readonly NamedLoggerAdapter logger = new(typeof(InitializeFirebaseLoader).FullName!);

    /// <summary>From the first start that succeeded on.</summary>
    public bool IsFirebaseInitialized { get; private set; }

    /// <summary>True when the service is of use.</summary>
    public async Task<bool> Start()
    {
        logger.Info("Initialize Firebase");
        // A text names what is missing and ends the start with false; null means ready. A service
        // that keeps the interface's default method therefore passes at once.
        if (await analytics.FindMissingDependencies() is { } missing)
        {
            logger.Error($"Could not resolve all Firebase dependencies: {missing}");
            return false;
        }
        logger.Debug("Firebase initialized");
        // The assignment is the result too. A failed start returns earlier and leaves the property
        // as it was.
        return IsFirebaseInitialized = true;
    }
}

public static class InitializeFirebaseInstallationsLoader
{
    static readonly NamedLoggerAdapter logger = new(typeof(InitializeFirebaseInstallationsLoader).FullName!);

    /// <summary>
    /// The id is written to the log here at once, while the report goes through Tracking, where it
    /// waits for the answer on consent.
    /// </summary>
    public static async Task Initialize(bool firebaseInitialized)
    {
        if (!firebaseInitialized)
        {
            logger.Error("Could not initialize Firebase Installations due to failed Firebase initialization");
            return;
        }
        var id = await OutsideServices.Current.Analytics.GetInstallationId();
        logger.Info($"Firebase Installations id: {id}");
        Tracking.Instance.TrackFirebaseInstallationsId(id);
    }

    /// <summary>
    /// The two actions are separate so that a failure in the log doesn't cost the Firebase event.
    /// The 1 is the version of this event's form.
    /// </summary>
    public static void TrackFirebaseInstallationsId(this Tracking tracking, string id) => tracking.Track(
        tracker => tracker.Logger.Debug("TrackFirebaseInstallationsId"),
        tracker => tracker.LogFirebaseEvent(1, "fid", ("id", id)));
}

/// <summary>Crash reports and in-app messages follow the consent to analytics.</summary>
public static class InitializeFirebaseModulesLoder
{
    static readonly NamedLoggerAdapter logger = new(typeof(InitializeFirebaseModulesLoder).FullName!);

    /// <summary>
    /// A failed Firebase start ends this before any setting of the crash reports or in-app messages
    /// is touched.
    /// </summary>
    public static void Initialize(GdprStatus analytics, bool firebaseInitialized)
    {
        logger.Info("Initialize Firebase Modules");
        if (!firebaseInitialized)
        {
            logger.Error("Could not initialize Firebase Module due to failed Firebase initialization");
            return;
        }
        InitializeCrashlytics(analytics.IsConsent());
        InitializeInAppMessaging(analytics.IsConsent());
        logger.Info("Firebase Modules initialized");
    }

    /// <summary>
    /// Collecting is set for either answer, the device id just after a yes.
    /// </summary>
    static void InitializeCrashlytics(bool consent)
    {
        var crashes = OutsideServices.Current.CrashReports;
        crashes.IsCollecting = consent;
        if (consent) crashes.UserId = InstallationIds.Device;
    }

    /// <summary>
    /// Listening is switched on whatever the answer, and collecting follows it. The event goes to
    /// the service directly, past Tracking, so the check of consent has to stand here, and the
    /// event carries no version or event_index.
    /// </summary>
    static void InitializeInAppMessaging(bool consent)
    {
        var outside = OutsideServices.Current;
        (outside.InAppMessages.IsCollecting, outside.InAppMessages.IsListening) = (consent, true);
        if (consent) outside.Analytics.LogEvent("trigger_popup", []);
    }
}

public static class InitEngineLoader
{
    static readonly NamedLoggerAdapter logger = new(typeof(InitEngineLoader).FullName!);

    /// <summary>
    /// No Firebase flag is taken, so the metadata depends on consent alone.
    /// </summary>
    public static void Initialize(GdprStatus analytics)
    {
        logger.Info("Initialize Engine");
        if (analytics.IsConsent()) OutsideServices.Current.CrashReports.EngineMetadata["user_id"] = InstallationIds.Device;
    }
}
