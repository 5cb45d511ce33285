using Dravik.App.Boot;
using Dravik.App.Config;
using Dravik.App.Debugging;
using Dravik.App.Features;
using Dravik.App.Preloading;
using Dravik.App.Prewarm;
using Dravik.App.Splash;
using Dravik.Monetization.Bidding;
using Dravik.Services.Revenue;
using Dravik.Util.Web;

namespace Dravik.Composition;

/// <summary>
/// Brings the app from an empty process to a running game. A step that fails or hangs in the outside world is logged
/// and passed over; one that fails in our own content ends the start.
/// </summary>
public sealed class LoadingSequence(Contexts contexts, SplashScreenView splash, Action<AppSystems> onAppSystemsInitialized)
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    /// <param name="Mark">Where the progress stands when the step begins, in elevenths.</param>
    /// <param name="IsOurs">Without it there is no game.</param>
    /// <param name="AsksPlayer">It may show a popup, and takes as long as the player does.</param>
    sealed record Step(int Mark, string Name, Func<Task> Run, bool IsOurs = false, bool AsksPlayer = false)
    {
        public Step(int mark, string name, Action run) : this(mark, name, () =>
        {
            run();
            return Task.CompletedTask;
        })
        {
        }
    }

    readonly ServiceChain services = new(contexts);
    Task thresholds = Task.CompletedTask, assets = Task.CompletedTask;

    public LoadingProgress Progress { get; } = new(contexts, splash);

    AppConfig AppConfig => field ??= ConfigFile.Load<AppConfig>("App");

    Step[] Steps =>
    [
        new(1, "region", FindRegion),
        new(2, "game", InitAppSystems, IsOurs: true),
        new(2, "assets", BeginPrewarm),
        new(3, "analytics", services.StartAnalytics),
        new(4, "remote values", services.LoadFirebaseRemoteConfig),
        new(5, "stored consent", services.LoadConsent),
        new(5, "revenue thresholds", BeginThresholds),
        new(6, "policy", services.ShowPrivacyPolicyAndTosPopup, AsksPlayer: true),
        new(6, "consent", services.ShowGdprPopup, AsksPlayer: true),
        new(6, "tracking", services.ShowConsentAlertOnAppStart, AsksPlayer: true),
        new(6, "changed policy", services.ShowPrivacyMigrationPopup, AsksPlayer: true),
        new(6, "services", StartServices, AsksPlayer: true),
        new(8, "features", () => FeatureService.Instance.Load(contexts), IsOurs: true),
        new(8, "scenes", () => PreloadScenesFromBuildSettingsLoader.Initialize(contexts)),
        new(9, "attribution", services.StartAdjust),
        new(9, "crash reports and messages", services.StartModules),
    ];

    /// <summary>Outside services know the game by its first platform.</summary>
    public static string GetPlatform() => "android";

    public async Task Run()
    {
        foreach (var step in Steps)
        {
            if (step.Mark > Progress.Step)
            {
                Progress.OnProgressChanged(step.Mark);
                await AsyncExtensions.WaitForFrame(step.IsOurs ? 1 : 0);
            }
            if (step.IsOurs) await step.Run();
            else await Guard(step);
        }
        await Task.WhenAll(thresholds, assets);
        Progress.LastStep();
        contexts.app.areAllServicesInitialized = true;
    }

    static async Task Guard(Step step)
    {
        try
        {
            var running = step.Run();
            if (!step.AsksPlayer && !running.IsCompleted) await Task.WhenAny(running, ScaledEngineTimer.Await(patience));
            if (step.AsksPlayer || running.IsCompleted) await running;
            else Log.Warn($"The start goes on without \"{step.Name}\": no answer came");
        }
        catch (Exception error)
        {
            Log.Error($"The start goes on without \"{step.Name}\"", error);
        }
    }

    Task FindRegion() => (LocaleService.Instance = new(AppConfig.RegionLookupUrl)).Load();

    /// <summary>They load beside the other steps.</summary>
    void BeginPrewarm() => assets = new PrewarmService(ConfigFile.Load<PreWarmConfig>("PreWarm"), contexts, new()).Init();

    /// <summary>They come in while the start goes on. Their address may be one from outside, so not before those are there.</summary>
    void BeginThresholds() => thresholds = Guard(new(5, "revenue thresholds", () => RevenueThresholdLoader.LoadRevenueThreshold(contexts)));

    /// <summary>Side by side, each with the player's answers.</summary>
    Task StartServices() => Task.WhenAll(
        Guard(new(6, "analytics consent", services.SetAnalyticsConsent)),
        Guard(new(6, "update", services.ShowForceUpdatePopup, AsksPlayer: true)),
        Count(new(6, "social network", services.InitializeFacebook)),
        Count(new(6, "ad consent", services.SetAdServiceConsent)),
        Guard(new(6, "engine services", ServiceChain.InitializeEngineServices)));

    /// <summary>For steps that end in any order: each moves the progress on by one.</summary>
    async Task Count(Step step)
    {
        await Guard(step);
        Progress.NextStep();
    }

    Task InitAppSystems()
    {
        contexts.config.SetAppConfig(AppConfig);
        contexts.config.SetServiceConfig(ConfigFile.Load<ServiceConfig>("Service"));
        contexts.config.SetAmazonConfig(ConfigFile.Load<AmazonConfig>("Bidding"));
        var systems = new AppSystems(contexts);
        FeatureService.Instance.AddSystems(contexts, systems);
        systems.CommitChanges();
        contexts.app.SetAppSystems(systems);
        systems.Initialize();
        onAppSystemsInitialized(systems);
        RovudezDebugOptionService.InstantiateOptions();
        return Task.CompletedTask;
    }
}
