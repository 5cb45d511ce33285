/*
 * Wraps each outside service and consent popup in a method that the loading sequence runs as a
 * step. The steps share the analytics loader and the player's answers in the app context, so their
 * order matters: analytics starts first, remote values and stored consent follow, then the popups,
 * and only then the steps that pass the answers on. Popups go through Show, which takes the splash
 * screen out of their way.
 */
using Dravik.App.Splash;
using Dravik.App.Updates;
using Dravik.Monetization.Ads;
using Dravik.Services.Analytics;
using Dravik.Services.Attribution;
using Dravik.Services.Consent;
using Dravik.Services.ConsentAlert;
using Dravik.Services.Outside;
using Dravik.Services.RemoteConfig;
using Dravik.Services.Social;
using Dravik.Ui.Blockers;

namespace Dravik.Composition;

/// <summary>The steps of the start-up that bring the outside services up, as far as the player agrees.</summary>
sealed class ServiceChain(Contexts contexts)
{
    readonly InitializeFirebaseLoader analytics = new(OutsideServices.Current.Analytics);

    /// <summary>
    /// Read from the context at each use, so a step sees the answer that holds when it runs. A copy
    /// kept in a field would miss what the player chooses in a popup.
    /// </summary>
    GdprStatus Analytics => contexts.app.gdprAnalytics.Value;

    GdprStatus Advertising => contexts.app.gdprAdvertising.Value;

    public Task StartAnalytics() => analytics.Start();

    /// <summary>The values of the run before are taken first, so that what has changed can be told.</summary>
    public async Task LoadFirebaseRemoteConfig()
    {
        var (source, isWanted) = (OutsideServices.Current.RemoteValues, contexts.config.app.UseRemoteConfig);
        var service = new FirebaseRemoteConfigService(contexts, source, Tracking.Instance);
        var loader = new FirebaseRemoteConfigLoader(source, contexts.app.currentPlatformData.Value.isEngineEditor);
        service.UpdateRemoteConfigsComponent(isWanted);
        // Uses the state of analytics at this moment, so StartAnalytics has to come before.
        var isLoaded = await loader.LoadRemoteConfig(contexts.config, analytics.IsFirebaseInitialized, isWanted);
        // If the tracking of the tests throws, the fetched values are still taken over and the
        // installations still started; then the error goes on to the caller.
        try
        {
            if (isLoaded) service.UpdateAbTestTracking();
        }
        finally
        {
            if (isLoaded) service.UpdateRemoteConfigsComponent(isWanted);
            // Not awaited, so the step doesn't wait for it.
            InitializeFirebaseInstallationsLoader.Initialize(analytics.IsFirebaseInitialized).FireAndForget();
        }
    }

    public void LoadConsent()
    {
        // StartAdjust relies on this having run. Consent takes its region by way of the
        // configuration, not straight from the current one.
        AdjustLoader.Initialize(contexts, PlayerRegion.Current);
        GdprLoader.Initialize(contexts, PlayerRegion.ForConsent(contexts.config));
    }

    /// <summary>From here to <see cref="SetAnalyticsConsent"/> reports go out, whatever the player has answered.</summary>
    public async Task ShowPrivacyPolicyAndTosPopup()
    {
        // The task is kept because Show returns no result; awaiting it again below gives the
        // player's answer, which only decides whether the acceptance is tracked.
        var accepting = ShowPrivacyPolicyAndTosPopupLoader.Start(contexts, requiresConsent: !contexts.app.privacyPolicyAccepted.Value);
        await Show(SplashScreenBlockerReason.Gdpr, accepting);
        AnalyticsUser.InitializeAnalyticsAndSetConsent(contexts, consent: true, analytics.IsFirebaseInitialized);
        if (await accepting) Tracking.Instance.TrackGdprAndTosConsent();
    }

    public Task ShowGdprPopup() =>
        Show(SplashScreenBlockerReason.Gdpr, ShowGdprPopupLoader.Start(contexts, contexts.app.isUserAffectedByGdpr, contexts.app.gdprAge.Value));

    public Task ShowConsentAlertOnAppStart() => Show(SplashScreenBlockerReason.ConsentAlert, ShowConsentAlertOnAppStartLoader.Start());

    public Task ShowPrivacyMigrationPopup() => Show(SplashScreenBlockerReason.PrivacyPolicyNotice, ShowPrivacyMigrationPopupLoader.Start(contexts));

    /// <summary>A refusal holds at once, also if the service fails to answer.</summary>
    public async Task SetAnalyticsConsent()
    {
        Tracking.Instance.SetGdprConsent(Analytics.IsConsent());
        OutsideServices.Current.CrashReports.IsCollecting = Analytics.IsConsent();
        // Only a refusal is passed on here; consent leaves the collection setting as it is.
        if (!Analytics.IsConsent()) OutsideServices.Current.Analytics.SetCollectionEnabled(false);
        // Arguments are evaluated from left to right, so the answer is read before the wait for
        // analytics, not after it.
        AnalyticsUser.InitializeAnalyticsAndSetConsent(contexts, Analytics.IsConsent(), await analytics.Start());
    }

    public Task ShowForceUpdatePopup() => Show(SplashScreenBlockerReason.ForceUpdate, ShowForceUpdatePopupLoader.Start(contexts));

    public Task InitializeFacebook() => InitFacebookLoader.Start(Analytics, Advertising);

    public Task SetAdServiceConsent() => AdService.Instance.SetConsent(Advertising);

    public static async Task InitializeEngineServices()
    {
        // A failure is logged and ends here, so to the caller the step has completed. That also
        // covers one that comes after the caller has stopped waiting.
        try
        {
            await OutsideServices.Current.StartEngineServices("production");
        }
        catch (Exception error)
        {
            Log.Error($"InitializeEngineServices: {error.Message}");
        }
    }

    /// <summary>
    /// Needs LoadConsent before it, and the popups too, since it takes both answers as they stand
    /// now.
    /// </summary>
    public void StartAdjust() => AdjustLoader.Start(contexts.config.service, Analytics, Advertising);

    public void StartModules()
    {
        InitEngineLoader.Initialize(Analytics);
        InitializeFirebaseModulesLoder.Initialize(Analytics, analytics.IsFirebaseInitialized);
    }

    /// <summary>
    /// Callers start the popup's task while building the arguments, so it is already under way when
    /// the splash screen is told to hide.
    /// </summary>
    Task Show(SplashScreenBlockerReason reason, Task popup) => SplashScreenService.HideSplashScreenAndRunTask(contexts, reason, popup);
}
