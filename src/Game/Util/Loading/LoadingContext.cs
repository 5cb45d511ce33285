/*
 * Queues steps and plays them as one episode on a sequencer. The Enqueue methods only collect;
 * Execute waits until the sequencer is free, then lets it run Play, which goes through the show
 * animations, the work, the hide animations and the steps after the load, one at a time.
 */
using Dravik.Util.Delegates;
using Dravik.Util.Sequencing;

namespace Dravik.Util.Loading;

/// <summary>A step that fails is logged and the episode goes on, so that the screen always goes again.</summary>
public sealed class LoadingContext(Sequencer sequencer, IReadOnlyList<TaskAnimationEvent> shows, IReadOnlyList<TaskAnimationEvent> hides) : ILoadingContext
{
    readonly List<Func<CancellationToken, Task>> work = [], afterLoad = [];
    /// <summary>
    /// Neither flag is reset by Play, so both also hold for later episodes of this context.
    /// </summary>
    bool showsInstantly, staysUp;

    public bool IsLoading { get; private set; }

    public ILoadingContext Enqueue(Func<CancellationToken, Task> step)
    {
        work.Add(step);
        return this;
    }

    public ILoadingContext Enqueue(Action step) => Enqueue(AsStep(step));

    public ILoadingContext EnqueueAfterLoad(params Action[] steps)
    {
        afterLoad.AddRange(steps.Select(AsStep));
        return this;
    }

    public ILoadingContext ShowInstantly()
    {
        showsInstantly = true;
        return this;
    }

    public ILoadingContext DoNotHide()
    {
        staysUp = true;
        return this;
    }

    public void Execute() => Execute(CancellationToken.None).FireAndForget();

    public async Task Execute(CancellationToken cancellation)
    {
        while (sequencer.IsRunning) await sequencer.WaitCompletion();
        // The wait above is a loop because another caller may have started the sequencer again by
        // the time this one resumes.
        sequencer.Play(Play);
        await sequencer.WaitCompletion();
    }

    async Task Play(CancellationToken cancellation)
    {
        // Copied before the lists are cleared, so a step that enqueues more while it runs adds to
        // the next episode, not to this one.
        Func<CancellationToken, Task>[] steps = [.. Animations(shows, showsInstantly), .. work, .. Animations(staysUp ? [] : hides, false), .. afterLoad];
        work.Clear();
        afterLoad.Clear();
        IsLoading = true;
        foreach (var step in steps)
        {
            // Each step has its own try, so the hide animations still run after failed work.
            // Cancellation exceptions are caught and logged like others.
            try { await step(cancellation); } catch (Exception error) { Log.Error("A step of loading failed", error); }
        }
        IsLoading = false;
    }

    static IEnumerable<Func<CancellationToken, Task>> Animations(IEnumerable<TaskAnimationEvent> animations, bool instantly) =>
        animations.Select(Func<CancellationToken, Task> (animation) => cancellation => animation(instantly, cancellation));

    /// <summary>
    /// The action runs when the step is called, so its exception surfaces inside the try in Play.
    /// </summary>
    static Func<CancellationToken, Task> AsStep(Action action) => _ =>
    {
        action();
        return Task.CompletedTask;
    };
}
