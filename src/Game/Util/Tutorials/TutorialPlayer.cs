namespace Dravik.Util.Tutorials;

/// <summary>Starts steps one at a time, waits until each is completed, and finishes it.</summary>
public sealed class TutorialPlayer(params IReadOnlyList<TutorialStep> steps)
{
    IReadOnlyList<TutorialStep> steps = steps;
    TutorialStep? running;
    CancellationTokenSource? stop;
    Task played = Task.CompletedTask;

    public Task Play() => Play(steps);

    /// <summary>Stops a play in progress at once and begins anew. Ends with the last step or a stop; fails with a step that fails.</summary>
    public async Task Play(params IReadOnlyList<TutorialStep> newSteps)
    {
        while (stop != null) await Stop(instantly: true);
        steps = newSteps;
        var ended = new TaskCompletionSource();
        played = ended.Task;
        using var source = stop = new();
        try
        {
            await PlaySteps(source.Token);
        }
        catch (OperationCanceledException) when (source.IsCancellationRequested)
        {
        }
        finally
        {
            (running, stop) = (null, null);
            ended.SetResult();
        }
    }

    /// <summary>Finishes the running step and starts no other. Ends when both the step and the play have.</summary>
    public Task Stop(bool instantly)
    {
        var (step, play) = (running, played);
        running = null;
        stop?.Cancel();
        return step == null ? play : Task.WhenAll(Finish(step, instantly), play);
    }

    /// <summary>Between two steps nobody hears it.</summary>
    public void SendEvent(ITutorialEvent tutorialEvent) => running?.Receive(tutorialEvent);

    async Task PlaySteps(CancellationToken stopped)
    {
        foreach (var step in steps) step.Reset();
        foreach (var step in steps.TakeWhile(_ => !stopped.IsCancellationRequested))
        {
            running = step;
            await step.Start(stopped);
            await AsyncExtensions.AwaitUntil(() => step.Completed, stopped);
            if (stopped.IsCancellationRequested) return;
            running = null;
            await Finish(step, instantly: false);
        }
    }

    static async Task Finish(TutorialStep step, bool instantly)
    {
        await Task.WhenAll(step.WhenFinishAnimated.ToArray().Select(animation => animation(instantly, CancellationToken.None)));
        foreach (var callback in step.WhenFinish.ToArray()) callback();
    }
}
