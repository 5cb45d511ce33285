/*
 * Builds the utility services, registers them by interface in ServiceLocator and binds the
 * container to what is registered there. Execute has to run before the container first needs one
 * of them, because the bindings only look services up and make none. The UI frame service comes
 * from the caller and is registered, but not bound here.
 */
using Dravik.App.Audio;
using Dravik.App.Haptics;
using Dravik.Engine.Scene;
using Dravik.Monetization.Ads.Library;
using Dravik.Services.AnalyticsUtility;
using Dravik.UiKits.ViewStack;
using Dravik.Util.ApplicationContexts;
using Dravik.Util.Behaviours;
using Dravik.Util.Injection;
using Dravik.Util.Inventory;
using Dravik.Util.Locator;
using Dravik.Util.Logging;
using Dravik.Util.Ticking;

namespace Dravik.Services.Utilities;

public static class SetupBrindleUtilsServicesUseCase
{
    /// <summary>Makes the utility services and puts them into the locator, once in a run. A call that is refused leaves nothing behind.</summary>
    public static void Execute(
        bool analyticsEnabledOnDebugBuilds, int analyticsVersion, IUiFrameService uiFrameService, InventoryPersistanceDatas storedInventory)
    {
        if (uiFrameService == null) throw new ArgumentException("Provided ui frame must not be null");
        // Made before the first registration, so if the stored data makes this throw, the locator
        // is still untouched.
        var inventory = storedInventory.CreateService();
        var isDebug = BrindleUtilsApplication.IsDebug;
        // A release build is live whatever the flag says; a debug build is live only if the flag
        // is true.
        ServiceLocator.Register<IAnalyticsService>(AnalyticsService.CreateUsual(isLive: !isDebug || analyticsEnabledOnDebugBuilds, analyticsVersion));

        var services = new SceneObject("Services") { Scene = null };
        if (isDebug) services.Add<DebugConsoleDebugToggle>();
        ServiceLocator.Register<IAdsService>(new AdsService());
        // The tickables service is a component, so it needs the scene object made above.
        ServiceLocator.Register<ITickablesService>(services.Add<TickablesService>());
        ServiceLocator.Register<ITapticsService>(TapticsService.Instance);
        ServiceLocator.Register<IApplicationContextService>(new ApplicationContextService());
        ServiceLocator.Register<ITimeService>(TimeService.Instance);
        ServiceLocator.Register<IAudioService>(new AudioService(Contexts.sharedInstance.audio));
        ServiceLocator.Register<IInventoryService>(inventory);
        // The type is inferred from the parameter, so it is registered as IUiFrameService and not
        // under its concrete class.
        ServiceLocator.Register(uiFrameService);
        ServiceLocator.Register<IUiViewStackService>(new UiViewStackService(uiFrameService));
    }
}

public static class BrindleUtilsServicesInstaller
{
    /// <summary>Each is taken from the locator when the container first needs it.</summary>
    public static void InstallBrindleUtilsServices(this DiContainerBuilder builder)
    {
        // Each interface bound here needs its registration in Execute under the same type.
        builder.Bind<ITickablesService>().FromServiceLocator();
        builder.Bind<IApplicationContextService>().FromServiceLocator();
        builder.Bind<IUiViewStackService>().FromServiceLocator();
        builder.Bind<IAdsService>().FromServiceLocator();
        builder.Bind<IAnalyticsService>().FromServiceLocator();
        builder.Bind<ITimeService>().FromServiceLocator();
        builder.Bind<IAudioService>().FromServiceLocator();
        builder.Bind<ITapticsService>().FromServiceLocator();
        builder.Bind<IInventoryService>().FromServiceLocator();
    }
}
