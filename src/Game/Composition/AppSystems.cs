using Dravik.App.Audio;
using Dravik.App.Boot;
using Dravik.App.CrossPromo;
using Dravik.App.Games;
using Dravik.App.Haptics;
using Dravik.App.Network;
using Dravik.App.Notifications;
using Dravik.App.Rating;
using Dravik.App.UserData;
using Dravik.Meta.News;
using Dravik.Monetization.Ads;
using Dravik.Monetization.Providers;
using Dravik.Monetization.Store;
using Dravik.Services.Analytics;
using Dravik.Services.Attribution;
using Dravik.Services.Consent;
using Dravik.Services.ConsentAlert;
using Dravik.Services.Messaging;
using Dravik.Services.Privacy;
using Dravik.Services.Sessions;
using Dravik.Ui.Blockers;
using Dravik.Ui.Canvases;
using Dravik.Ui.Loading;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;

namespace Dravik.Composition;

/// <summary>The root of all systems.</summary>
public sealed class AppSystems : Feature
{
    public AppSystems(Contexts contexts)
    {
        contexts.app.areAllScenesPreloaded = true;
        var (viewBarrier, afterEventsBarrier) = (new ViewBarrier(), new AfterEventsBarrier());
        contexts.app.SetAppSystemsViewBarrier(viewBarrier);
        contexts.app.SetAppSystemsAfterEventsBarrier(afterEventsBarrier);

        // Above the ads, which depend on the platform.
        Add(new InitCurrentPlatformSystem(contexts));
        Add(new BackendSystem(contexts));
        Add(new LostProgressSystem(contexts));
        Add(new CloudSaveLoadedSystem(contexts));
        // Above all that counts from the day of the install.
        Add(new AppInstallUserDataSystem(contexts));
        Add(new PrivacyFeature(contexts));
        // Above the services that answer from other threads.
        Add(new QueueOnMainThreadSystem(contexts));
        Add(new InitRandomSystem());
        Add(new TargetFrameRateSystem(contexts));
        Add(new LocalizationFeature(contexts));
        // Above all that reports as it is initialized.
        Add(new InitTrackingSystem());
        // Above the game, which stores what was bought in the same frame.
        Add(new InitIapServiceSystem(contexts));
        Add(new InitAudioSystem(contexts));
        // Above the canvases, which keep within it.
        Add(new SafeAreaSystem(contexts));
        Add(new NotificationFeature(contexts));
        // The themes come before the chosen one, and both before the views that wear it.
        Add(new InitThemesSystem(contexts));
        Add(new ThemeUserDataSystem(contexts));
        Add(new InitAppCanvasSystem(contexts));
        Add(new InitAppCameraSystem(contexts));
        Add(new InitGameCanvasSystem(contexts));
        Add(AppRating.IsAppRated.In<AppRatedComponent>(contexts));
        Add(new AdsFeature(contexts));
        Add(Vibrator.IsEnabled.In<VibrationEnabledComponent>(contexts));
        Add(new GoBackSystem(contexts));
        Add(new GdprFeature(contexts));
        Add(new AsyncLoadingSystem(contexts));
        Add(new InitNativeUiSystem());
        Add(new FirebaseFeature(contexts));
        Add(new ConsentAlertFeature(contexts));
        Add(new AddAdjustSessionCallbackParameterSystem(contexts));
        Add(new AddAdjustGameSwitchSessionCallbackParameterSystem(contexts));
        Add(new GetAdjustAdIdSystem(contexts));
        Add(new SetMaxUserIdSystem(contexts));
        Add(new ReachabilityFeature(contexts));
        // Above the next two, which ask whether this is the first session.
        Add(new SessionFeature(contexts));
        Add(new FirstVersionSystem(contexts));
        Add(new PreAttUserDataSystem(contexts));
        Add(new OpenCrossPromoSystem(contexts));
        Add(new AppInitializedSystem(contexts));
        // The game runs here. What it asks for is made, shown and heard further down, in the same frame.
        Add(viewBarrier);
        // Above the views: of two popups that open at once, the lower one is made hidden.
        Add(new ModalFeature(contexts, ModalCategory.Screen, ModalCategory.Popup, ModalCategory.ModalPopup));
        Add(new GameUiFeature(contexts));
        Add(new AddViewFromResourcesSystem(contexts));
        Add(new AddViewFromAssetReferenceSystem(contexts));
        Add(new AddViewFromAssetStringSystem(contexts));
        Add(new DynamicLinkSystems(contexts));
        Add(new NotificationSystems(contexts));
        Add(new UpdateConversionValueSystem(contexts));
        Add(new AppEventSystems(contexts));
        Add(new ConfigEventSystems(contexts));
        Add(new InputEventSystems(contexts));
        Add(new GameStateEventSystems(contexts));
        Add(new AudioEventSystems(contexts));
        Add(new GameEventSystems(contexts));
        Add(new BattlePassEventSystems(contexts));
        // Below the events, which views answer with sounds.
        Add(new AudioFeature(contexts));
        Add(new TapticFeedbackSystem(contexts));
        Add(new AppCleanupSystems(contexts));
        Add(new ConfigCleanupSystems(contexts));
        Add(new InputCleanupSystems(contexts));
        Add(new GameCleanupSystems(contexts));
        Add(new GameStateCleanupSystems(contexts));
        Add(new AudioCleanupSystems(contexts));
        Add(new BattlePassCleanupSystems(contexts));
        Add(afterEventsBarrier);
        // Below the game, or one that starts here would run twice in its first frame.
        Add(new GameSwitcherFeature(contexts));
    }
}
