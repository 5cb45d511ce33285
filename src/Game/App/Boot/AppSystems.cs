using Dravik.App.Audio;
using Dravik.App.Games;
using Dravik.App.Haptics;
using Dravik.App.Listeners;
using Dravik.App.UserData;
using Dravik.Services.Sessions;
using Dravik.Services.Analytics;
using Dravik.Ui.Blockers;
using Dravik.Ui.Canvases;
using Dravik.Ui.Loading;
using Dravik.Ui.Modals;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;

namespace Dravik.App.Boot;

/// <summary>The root of all systems.</summary>
public sealed class AppSystems : OrderedFeature
{
    static readonly string[] order =
    [
        "InitCurrentPlatformSystem",
        "BackendSystem",
        "CloudSaveLoadedSystem",
        "AppInstallUserDataSystem",
        "PrivacyFeature",
        "InitRandomSystem",
        "LocalizationFeature",
        "InitTrackingSystem",
        "InitIapServiceSystem",
        "InitAudioSystem",
        "SafeAreaSystem",
        "NotificationFeature",
        "InitThemesSystem",
        "ThemeUserDataSystem",
        "InitAppCanvasSystem",
        "InitAppCameraSystem",
        "InitGameCanvasSystem",
        "AppRatingUserDataSystem",
        "AdsFeature",
        "VibrationUserDataSystem",
        "GoBackSystem",
        "GdprFeature",
        "AsyncLoadingSystem",
        "InitAppStoreSystem",
        "InitNativeUiSystem",
        "FirebaseFeature",
        "ConsentAlertFeature",
        "AddAdjustSessionCallbackParameterSystem",
        "AddAdjustGameSwitchSessionCallbackParameterSystem",
        "GetAdjustAdIdSystem",
        "SetMaxUserIdSystem",
        "ReachabilityFeature",
        "SessionFeature",
        "PreAttUserDataSystem",
        "CrossPromoFeature",
        "AppInitializedSystem",
        "ViewBarrier",
        "ModalFeature",
        "GameUiFeature",
        "AddViewFromResourcesSystem",
        "AddViewFromAssetReferenceSystem",
        "DynamicLinkSystems",
        "NotificationSystems",
        "UpdateConversionValueSystem",
        "AppEventSystems",
        "ConfigEventSystems",
        "InputEventSystems",
        "GameStateEventSystems",
        "AudioEventSystems",
        "GameEventSystems",
        "BattlePassEventSystems",
        "AudioFeature",
        "TapticFeedbackSystem",
        "AppCleanupSystems",
        "ConfigCleanupSystems",
        "InputCleanupSystems",
        "GameCleanupSystems",
        "GameStateCleanupSystems",
        "AudioCleanupSystems",
        "BattlePassCleanupSystems",
        "AfterEventsBarrier",
        "GameSwitcherFeature",
    ];

    public AppSystems(Contexts contexts) : base(order)
    {
        contexts.app.areAllScenesPreloaded = true;
        var (viewBarrier, afterEventsBarrier) = (new ViewBarrier(), new AfterEventsBarrier());
        contexts.app.SetAppSystemsViewBarrier(viewBarrier);
        contexts.app.SetAppSystemsAfterEventsBarrier(afterEventsBarrier);

        AddInOrder(
            new InitCurrentPlatformSystem(contexts),
            new BackendSystem(contexts),
            new CloudSaveLoadedSystem(contexts),
            new AppInstallUserDataSystem(contexts),
            new InitRandomSystem(),
            new LocalizationFeature(contexts),
            new InitTrackingSystem(),
            new SafeAreaSystem(contexts),
            new InitAudioSystem(contexts),
            new InitThemesSystem(contexts),
            new ThemeUserDataSystem(contexts),
            new InitAppCanvasSystem(contexts),
            new InitAppCameraSystem(contexts),
            new InitGameCanvasSystem(contexts),
            new VibrationUserDataSystem(contexts),
            new GoBackSystem(contexts),
            new AsyncLoadingSystem(contexts),
            new SessionFeature(contexts),
            new AppInitializedSystem(contexts),
            viewBarrier,
            new ModalFeature(contexts, ModalCategory.Screen, ModalCategory.Popup, ModalCategory.ModalPopup),
            new GameUiFeature(contexts),
            new AddViewFromResourcesSystem(contexts),
            new AddViewFromAssetReferenceSystem(contexts),
            new AppEventSystems(contexts),
            new ConfigEventSystems(contexts),
            new InputEventSystems(contexts),
            new GameStateEventSystems(contexts),
            new AudioEventSystems(contexts),
            new GameEventSystems(contexts),
            new BattlePassEventSystems(contexts),
            new AudioFeature(contexts),
            new TapticFeedbackSystem(contexts),
            new AppCleanupSystems(contexts),
            new ConfigCleanupSystems(contexts),
            new InputCleanupSystems(contexts),
            new GameCleanupSystems(contexts),
            new GameStateCleanupSystems(contexts),
            new AudioCleanupSystems(contexts),
            new BattlePassCleanupSystems(contexts),
            afterEventsBarrier,
            new GameSwitcherFeature(contexts));
    }
}

/// <summary>Holds the active game's systems that run before views are made.</summary>
public sealed class ViewBarrier : Feature;

/// <summary>Holds the active game's systems that run after listeners have heard of the frame's changes.</summary>
public sealed class AfterEventsBarrier : Feature;
