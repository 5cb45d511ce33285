using Dravik.App.Config;
using Dravik.App.Debugging;
using Dravik.App.Features;
using Dravik.App.Platform;
using Dravik.App.Splash;
using Dravik.App.UserData;
using Dravik.Engine.Hosts;
using Dravik.Engine.Storage;
using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Services.Analytics;
using Dravik.Services.Outside;

namespace Dravik.Composition;

/// <summary>The whole app as a host runs it.</summary>
public sealed class AppController(StartOptions options) : IProgram
{
    /// <summary>From the last block to all that it earns.</summary>
    const int FramesOfAWin = 3;

    static readonly TimeSpan menuPatience = TimeSpan.FromMinutes(1);

    Contexts contexts = null!;
    LoadingSequence? loading;
    bool hasBegun;

    /// <summary>The root list, from the moment it has been initialized.</summary>
    AppSystems? systems;

    /// <summary>
    /// A win is marked and paid in the frames after it. A main level has its last block back after the next start; off the main track
    /// what has left is gone, and may have won something.
    /// </summary>
    static bool MayHaveJustWon => LevelEndCoins.AreYetToBeOwed || !LevelService.IsOnMainTrack;

    public void Start()
    {
        PerRun.Reset();
        if (options.Seed is { } seed) RandomService.App = new(seed);
        ConfigChanges.Use(options.ConfigChanges);
        Host.Current.IsDebug = options.IsDebug;
        contexts = Contexts.sharedInstance;
        contexts.app.SetOutsideServices(options.OpenServices());
        Log.Sink += OutsideServices.Current.CrashReports.Hear;
        if (!TryOpenStore()) return;
        DataFolder.Path = options.IsOnCopy ? null : options.DataFolder;
        FeatureService.Instance = options.Features;
        loading = new(contexts, SplashScreenView.Show(), initialized => systems = initialized);
        Load(loading).FireAndForget();
    }

    public void Frame()
    {
        loading?.Progress.UpdateProgress();
        if (!hasBegun && contexts.app.isGameReady) Begin();
        systems?.Execute();
        systems?.Cleanup();
    }

    public void Pause(bool paused)
    {
        contexts.app.isAppPaused = paused;
        if (paused) Frame();
    }

    public void Quit()
    {
        for (var frame = 0; frame < FramesOfAWin && systems != null && MayHaveJustWon; frame++) Frame();
        systems?.TearDown();
        Tracking.Instance?.Close();
    }

    /// <summary>Without the progress there is no game: a new one would be written over it.</summary>
    bool TryOpenStore()
    {
        try
        {
            PreferenceStore.Current = options.OpenStore();
            return true;
        }
        catch (Exception error) when (error.IsRefusal())
        {
            Log.Error($"The progress in {options.DataFolder} can't be opened: {error.Message}");
            StartNotice.Show(texts => (texts.ProgressClosedTitle, texts.ProgressClosedText(texts.CauseOf(error), options.DataFolder!)));
            return false;
        }
    }

    /// <summary>Whoever asked for a level has no use for the menu.</summary>
    void Begin()
    {
        hasBegun = true;
        Profiling.AddMarker("Game is ready");
        Profiling.Print();
        if (options.Level != null) contexts.gameState.isPause = false;
    }

    async Task Load(LoadingSequence sequence)
    {
        try
        {
            await sequence.Run();
            await Task.WhenAny(AsyncExtensions.AwaitUntil(() => contexts.app.isGameReady), UnscaledEngineTimer.Await(menuPatience));
            if (!contexts.app.isGameReady) throw new TimeoutException("The main menu doesn't open.");
        }
        catch (Exception error)
        {
            Log.Error("The game can't start", error);
            StartErrorView.Show(error.Message);
        }
        loading = null;
    }
}
