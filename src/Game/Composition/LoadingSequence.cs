using Dravik.App.Boot;
using Dravik.App.Config;
using Dravik.App.Features;
using Dravik.App.Splash;
using Dravik.Services.Analytics;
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
    sealed record Step(int Mark, string Name, Func<Task> Run, bool IsOurs = false, bool AsksPlayer = false);

    public LoadingProgress Progress { get; } = new(contexts, splash);

    Step[] Steps =>
    [
        new(1, "region", LocaleService.Instance.Load),
        new(2, "game", InitAppSystems, IsOurs: true),
        new(6, "consent", SetConsent),
        new(9, "features", () => FeatureService.Instance.Load(contexts), IsOurs: true),
    ];

    public async Task Run()
    {
        foreach (var step in Steps)
        {
            Progress.Reach(step.Mark);
            await AsyncExtensions.WaitForFrame();
            if (step.IsOurs) await step.Run();
            else await Guard(step);
        }
        Progress.Finish();
        contexts.app.areAllServicesInitialized = true;
    }

    static async Task Guard(Step step)
    {
        try
        {
            var running = step.Run();
            if (!step.AsksPlayer) await Task.WhenAny(running, ScaledEngineTimer.Await(patience));
            if (step.AsksPlayer || running.IsCompleted) await running;
            else Log.Warn($"The start goes on without \"{step.Name}\": no answer came");
        }
        catch (Exception error)
        {
            Log.Error($"The start goes on without \"{step.Name}\"", error);
        }
    }

    /// <summary>Reports stay on this machine. An outside service has to ask the player first.</summary>
    static Task SetConsent()
    {
        Tracking.Instance.SetGdprConsent(true);
        return Task.CompletedTask;
    }

    Task InitAppSystems()
    {
        contexts.config.SetAppConfig(ConfigFile.Load<AppConfig>("App"));
        contexts.config.SetServiceConfig(ConfigFile.Load<ServiceConfig>("Service"));
        var systems = new AppSystems(contexts);
        FeatureService.Instance.AddSystems(contexts, systems);
        systems.CommitChanges();
        contexts.app.SetAppSystems(systems);
        systems.Initialize();
        onAppSystemsInitialized(systems);
        return Task.CompletedTask;
    }
}
