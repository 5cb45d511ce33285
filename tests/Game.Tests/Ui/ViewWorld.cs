/*
 * Runs the view, modal and event systems on a headless host without the rest of the game, and
 * records what they report. The constructor installs the shared contexts, a log sink and the
 * tracking instance, fills the system list and then hands itself to the host as its program.
 * Frames drives the host, whose calls to Frame execute the systems and then clean up. Errors,
 * Steps and Screens collect the results for tests to read. Because the installed objects are
 * static, only one world may exist at a time, and it must be disposed.
 */
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Entities;
using Dravik.Engine.Hosts;
using Dravik.Engine.Logging;
using Dravik.Engine.Scene;
using Dravik.Services.Analytics;
using Dravik.Ui.Blockers;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;

namespace Dravik.Tests.Ui;

/// <summary>The systems around views alone, a scene to put them in, and views that note what they are told.</summary>
sealed class ViewWorld : IDisposable, IProgram, IAnalytics
{
    readonly Feature systems = new();
    readonly HeadlessHost host;
    /// <summary>
    /// Field initializers run before the constructor body, so this holds the sink that was in place
    /// before the world installed its own.
    /// </summary>
    readonly LogSink oldSink = Log.Sink;

    public ViewWorld()
    {
        Contexts.sharedInstance = Contexts;
        Log.Sink = (level, message, _) =>
        {
            if (level == LogLevel.Error) Errors.Add(message);
        };
        Tracking.Instance = new(this);
        Tracking.Instance.SetGdprConsent(true);
        systems.Add(new GoBackSystem(Contexts))
            .Add(new ModalFeature(Contexts, ModalCategory.Screen, ModalCategory.Popup, ModalCategory.ModalPopup))
            .Add(new GameUiFeature(Contexts))
            .Add(new AddViewFromResourcesSystem(Contexts))
            .Add(new AddViewFromAssetReferenceSystem(Contexts))
            .Add(new AddViewFromAssetStringSystem(Contexts))
            .Add(new AppEventSystems(Contexts))
            .Add(new GameEventSystems(Contexts))
            .Add(new GameCleanupSystems(Contexts));
        // Comes last because the host receives this object as its program, and Start needs the
        // complete system list.
        host = new(this);
    }

    public Contexts Contexts { get; } = new();
    public GameContext Game => Contexts.game;
    public HeadlessHost Host => host;
    public List<string> Errors { get; } = [];

    /// <summary>The steps of all modal views since the last frames were run.</summary>
    public List<string> Steps { get; } = [];

    /// <summary>Every screen that was reported.</summary>
    public List<string> Screens { get; } = [];

    /// <summary>
    /// Clears Steps before running, so a test sees only what these frames caused. Steps noted
    /// earlier have to be read before the call.
    /// </summary>
    public void Frames(int count = 1)
    {
        Steps.Clear();
        host.Frames(count);
    }

    public IView NewParent()
    {
        var made = new SceneObject("Parent");
        return made.Add<EngineView>();
    }

    /// <summary>
    /// The blueprint's function builds a new object on each call. TView may be any component, even
    /// one that is no view, which lets tests provoke a failure.
    /// </summary>
    public static Blueprint Plain<TView>(string name = "Plain") where TView : Component, new() => new(name, () =>
    {
        var made = new SceneObject(name);
        made.Add<TView>();
        return made;
    });

    public GameEntity Open(string name, ModalCategory category = ModalCategory.Popup) => Game.CreateModalCanvasView(new Blueprint(name, () =>
    {
        var made = new SceneObject(name);
        // The modal writes into the world's own list, so it must get it here, before anything can
        // show it; until then its field is null.
        made.Add<NotingModal>().Steps = Steps;
        return made;
    }), null, category);

    void IProgram.Start()
    {
        systems.CommitChanges();
        systems.Initialize();
    }

    void IProgram.Frame()
    {
        // Cleanup follows the whole Execute pass, so what it removes could still be seen by every
        // system in that frame.
        systems.Execute();
        systems.Cleanup();
    }

    void IProgram.Pause(bool paused)
    {
    }

    /// <summary>
    /// Keeps the first parameter of whatever event arrives, without looking at the event name. An
    /// event with no parameters, or whose first value isn't a string, would throw here.
    /// </summary>
    void IAnalytics.LogEvent(string name, IReadOnlyList<(string Name, object? Value)> parameters) => Screens.Add((string)parameters[0].Value!);

    void IAnalytics.SetUserProperty(string name, string value)
    {
    }

    void IProgram.Quit() => systems.TearDown();

    public void Dispose()
    {
        // The host goes first, so that anything it still runs while closing finds the sink,
        // contexts and tracking in place. Only the sink gets its earlier value back; the other two
        // are set to null.
        host.Dispose();
        Log.Sink = oldSink;
        Contexts.sharedInstance = null;
        Tracking.Instance = null!;
    }

    sealed class NotingModal : ModalEngineView
    {
        public List<string> Steps = null!;

        public override void Show(Action<IView>? onComplete = null) => Note("show", onComplete, base.Show);
        public override void Hide(Action<IView>? onComplete = null) => Note("hide", onComplete, base.Hide);
        public override void Suspend(Action<IView>? onComplete = null) => Note("suspend", onComplete, base.Suspend);
        public override void Resume(Action<IView>? onComplete = null) => Note("resume", onComplete, base.Resume);

        /// <summary>
        /// Notes the step before running the base method, so steps that it triggers in turn are
        /// listed after it, for example "show A" and then "hide B".
        /// </summary>
        void Note(string step, Action<IView>? onComplete, Action<Action<IView>?> run)
        {
            Steps.Add($"{step} {name}");
            run(onComplete);
        }
    }
}
