/*
 * Lets one step of a tutorial play a whole list of steps through a player of its own, either on a
 * condition or after a delay. The outer step completes once the inner play ends, or at once when
 * the condition is false.
 */
namespace Dravik.Util.Tutorials;

/// <summary>A step that is a tutorial of its own. Events and stops reach the step that runs inside.</summary>
public abstract class NestedTutorialStep(TutorialStep[] steps) : TutorialStep
{
    readonly TutorialPlayer player = new(steps);

    public override void Receive(ITutorialEvent tutorialEvent) => player.SendEvent(tutorialEvent);
    public Task Stop(bool instantly, CancellationToken cancellation) => player.Stop(instantly);

    protected async Task PlaySteps(CancellationToken cancellation)
    {
        // A cancelled delay ends normally, so without this check the inner steps would start after
        // the outer play was stopped.
        if (cancellation.IsCancellationRequested) return;
        // The outer player cancels before it gathers the finishing work, so the inner stop added
        // here is still awaited with it.
        using var stopped = cancellation.Register(() => AddWhenFinish(Stop));
        await player.Play();
        Complete();
    }
}

public sealed class ConditionalTutorialStep(Func<bool> condition, params TutorialStep[] steps) : NestedTutorialStep(steps)
{
    public override async Task Start(CancellationToken cancellation)
    {
        if (condition()) await PlaySteps(cancellation);
        else Complete();
    }
}

/// <summary>Waits in game time.</summary>
public sealed class DelayedTutorialStep(TimeSpan delay, params TutorialStep[] steps) : NestedTutorialStep(steps)
{
    public override async Task Start(CancellationToken cancellation)
    {
        await ScaledEngineTimer.Await(delay, cancellation);
        await PlaySteps(cancellation);
    }
}
