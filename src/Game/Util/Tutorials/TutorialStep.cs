using Dravik.Util.Delegates;

namespace Dravik.Util.Tutorials;

/// <summary>Something that happened in the game, for the running step to hear.</summary>
public interface ITutorialEvent;

/// <summary>Every play resets its steps, so a step adds its finishing work when it starts.</summary>
public abstract class TutorialStep : IResetable
{
    readonly List<Action> whenFinish = [];
    readonly List<TaskAnimationEvent> whenFinishAnimated = [];

    public virtual bool Completed { get; protected set; }

    /// <summary>Run in order, after the animations.</summary>
    public IReadOnlyList<Action> WhenFinish => whenFinish;

    /// <summary>Started together when the step is completed or stopped.</summary>
    public IReadOnlyList<TaskAnimationEvent> WhenFinishAnimated => whenFinishAnimated;

    public abstract Task Start(CancellationToken cancellation);
    public virtual void Receive(ITutorialEvent tutorialEvent) { }

    public void Complete() => Completed = true;
    public void AddWhenFinish(Action callback) => whenFinish.Add(callback);
    public void AddWhenFinish(TaskAnimationEvent animation) => whenFinishAnimated.Add(animation);

    public virtual void Reset()
    {
        Completed = false;
        whenFinish.Clear();
        whenFinishAnimated.Clear();
    }
}

public sealed class CallbackTutorialStep(Action? callback) : TutorialStep
{
    public override Task Start(CancellationToken cancellation)
    {
        callback?.Invoke();
        Complete();
        return Task.CompletedTask;
    }
}
