namespace Dravik.UiKits.ViewStack;

/// <summary>One transition as a chain of steps. Each waits for the one before; all look at the stack when their turn comes.</summary>
public sealed class UiViewStackSequenceBuilder
{
    readonly UiViewStackService? service;
    readonly List<Func<UiViewStackService, CancellationToken, Task>> steps = [];

    internal UiViewStackSequenceBuilder(UiViewStackService? service) => this.service = service;

    /// <summary>Records nothing and runs nothing.</summary>
    public static UiViewStackSequenceBuilder Nop { get; } = new(null);

    /// <summary>On top of all. A main view becomes the current one, but doesn't hide the one before.</summary>
    public UiViewStackSequenceBuilder Show<T>(bool instantly = false) => Add((stack, token) => stack.Show(typeof(T), instantly, token));

    /// <summary>Before a main view the current popups go, all at once.</summary>
    public UiViewStackSequenceBuilder Hide<T>(bool instantly = false) => Add((stack, token) => stack.Hide(typeof(T), push: false, instantly, token));

    /// <summary>Hides a main view and remembers it for <see cref="ShowLast"/>.</summary>
    public UiViewStackSequenceBuilder HideAndPush<T>(bool instantly = false) => Add((stack, token) => stack.Hide(typeof(T), push: true, instantly, token));

    /// <summary>Brings back the view that was pushed earliest, behind all others.</summary>
    public UiViewStackSequenceBuilder ShowLast(bool instantly = false) => Add((stack, token) => stack.ShowLast(behindForeground: false, instantly, token));

    public UiViewStackSequenceBuilder ShowLastBehindForeground(bool instantly = false) =>
        Add((stack, token) => stack.ShowLast(behindForeground: true, instantly, token));

    public UiViewStackSequenceBuilder MoveToBackground<T>() => Add(stack => stack.MoveToBackground(typeof(T)));
    public UiViewStackSequenceBuilder MoveToForeground<T>() => Add(stack => stack.MoveToForeground(typeof(T)));
    public UiViewStackSequenceBuilder MoveCurrentToForeground() => Add(stack => stack.MoveCurrentToForeground());
    public UiViewStackSequenceBuilder SetInteractable<T>(bool set) => Add(stack => stack.SetInteractable(typeof(T), set));

    /// <summary>The current main view and its popups.</summary>
    public UiViewStackSequenceBuilder CurrentSetInteractable(bool set) => Add(stack => stack.CurrentSetInteractable(set));
    public UiViewStackSequenceBuilder Callback(Action? action) => Add(_ => action?.Invoke());

    public void Execute() => Execute(CancellationToken.None).FireAndForget();

    /// <summary>
    /// Ends when the stack has no steps left. Cancelling before its own steps are through drops the rest, with those of
    /// all sequences behind it; the task ends normally.
    /// </summary>
    public async Task Execute(CancellationToken cancellation)
    {
        if (service == null) return;
        var isThrough = false;
        foreach (var step in steps.ToArray()) service.Sequencer.Play(token => step(service, token));
        service.Sequencer.Play(() => { isThrough = true; });
        var completion = service.Sequencer.WaitCompletion();
        using var registration = cancellation.Register(() =>
        {
            if (!isThrough) service.Sequencer.Kill();
        });
        await completion;
    }

    UiViewStackSequenceBuilder Add(Func<UiViewStackService, CancellationToken, Task> step)
    {
        if (service != null) steps.Add(step);
        return this;
    }

    UiViewStackSequenceBuilder Add(Action<UiViewStackService> step) => Add((stack, _) =>
    {
        step(stack);
        return Task.CompletedTask;
    });
}
