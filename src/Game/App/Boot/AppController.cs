using Dravik.App.Features;
using Dravik.App.Games;
using Dravik.App.Splash;
using Dravik.Engine.Hosts;
using Dravik.Engine.Storage;

namespace Dravik.App.Boot;

/// <summary>The whole app as a host runs it.</summary>
public sealed class AppController(StartOptions options) : IProgram
{
    Contexts contexts = null!;
    LoadingSequence? loading;

    /// <summary>The root list, from the moment it has been initialized.</summary>
    AppSystems? systems;

    public void Start()
    {
        ClearStatics();
        PreferenceStore.Current = options.OpenStore();
        FeatureService.Instance = options.Features;
        contexts = Contexts.sharedInstance;
        loading = new(contexts, SplashScreenView.Show(), initialized => systems = initialized);
        Load(loading).FireAndForget();
    }

    public void Frame()
    {
        loading?.Progress.Update();
        systems?.Execute();
        systems?.Cleanup();
        PreferenceStore.Current.Save();
    }

    public void Pause(bool paused)
    {
        contexts.app.isAppPaused = paused;
        if (paused) Frame();
    }

    public void Quit()
    {
        systems?.TearDown();
        PreferenceStore.Current.Flush();
    }

    /// <summary>Nothing of an earlier run is left.</summary>
    public static void ClearStatics()
    {
        Contexts.sharedInstance = null;
        PreferenceStore.Current = new();
        FeatureService.Instance = null!;
        GameSwitcherService.Instance = null!;
        RandomService.App = RandomService.Game = RandomService.View = null!;
    }

    async Task Load(LoadingSequence sequence)
    {
        try
        {
            await sequence.Run();
        }
        catch (Exception error)
        {
            Log.Error("The game can't start", error);
            StartErrorView.Show(error.Message);
        }
        loading = null;
    }
}
