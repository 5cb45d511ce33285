namespace Dravik.Util.Loading;

/// <summary>Data that loads itself.</summary>
public interface ILoadable
{
    Task Load(CancellationToken cancellationToken = default);
}

/// <summary>One episode of a loading screen: it shows, the work runs, it hides, and then runs what belongs after the load.</summary>
public interface ILoadingContext
{
    ILoadingContext Enqueue(Func<CancellationToken, Task> step);
    ILoadingContext Enqueue(Action step);
    ILoadingContext EnqueueAfterLoad(params Action[] steps);
    ILoadingContext ShowInstantly();
    ILoadingContext DoNotHide();

    /// <summary>Ends with the episode, which can't be cancelled.</summary>
    Task Execute(CancellationToken cancellation);
    void Execute();
}

public sealed class NopLoadingContext : ILoadingContext
{
    public static NopLoadingContext Instance { get; } = new();

    public ILoadingContext Enqueue(Func<CancellationToken, Task> step) => this;
    public ILoadingContext Enqueue(Action step) => this;
    public ILoadingContext EnqueueAfterLoad(params Action[] steps) => this;
    public ILoadingContext ShowInstantly() => this;
    public ILoadingContext DoNotHide() => this;
    public Task Execute(CancellationToken cancellation) => Task.CompletedTask;
    public void Execute() { }
}
