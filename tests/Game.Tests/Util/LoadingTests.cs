/*
 * Checks how loading episodes and the stack of application contexts work together. Hooks and
 * contexts report their steps through Tell into one list, and AssertTold runs frames until all is
 * quiet, then compares and clears it. Since a step ends only after a yield, a caller that didn't
 * wait for it would show up as a wrong order. The stack is registered in the static locator, where
 * episodes can reach it, and has to be removed after each test.
 */
using Dravik.Util.ApplicationContexts;
using Dravik.Util.Loading;
using Dravik.Util.Locator;
using Xunit;

namespace Dravik.Tests.Util;

public sealed class LoadingTests : FrameTests
{
    readonly ApplicationContextService stack = new();
    readonly LoadingService loading = new();
    readonly List<string> told = [];

    public LoadingTests()
    {
        ServiceLocator.Register<IApplicationContextService>(stack);
        loading.AddBeforeLoading((instantly, _) => Tell(instantly ? "pop" : "show"));
        loading.AddAfterLoading((_, _) => Tell("hide"));
    }

    public override void Dispose()
    {
        // The locator is static, so the stack would otherwise outlive this test.
        ServiceLocator.Clear();
        base.Dispose();
    }

    async Task Tell(string step)
    {
        // The step is told only when a later frame runs the continuation, which reveals callers
        // that don't await it.
        await Task.Yield();
        told.Add(step);
        // The step is noted before it throws, so a failed one appears in the list too.
        if (step == "PreEnter broken") throw new InvalidOperationException();
    }

    void AssertTold(string steps)
    {
        // Twenty frames leave room for all steps and also show that nothing unexpected follows.
        for (var i = 0; i < 20; i++) Frame();
        Assert.Equal(steps, string.Join(", ", told));
        Assert.False(loading.IsLoading);
        told.Clear();
    }

    record Mode(string Name, Func<string, Task> Tell) : IApplicationContext
    {
        public Task PreEnter() => Tell($"PreEnter {Name}");
        public Task Enter() => Tell($"Enter {Name}");
        public Task Exit() => Tell($"Exit {Name}");
        public Task Suspend() => Tell($"Suspend {Name}");
        public Task PreResume() => Tell($"PreResume {Name}");
        public Task Resume() => Tell($"Resume {Name}");
    }

    /// <summary>
    /// A type of its own gives PopUntilThenPush a goal to look for.
    /// </summary>
    sealed record Home(Func<string, Task> Tell) : Mode("home", Tell);

    [Fact]
    public void A_context_prepares_under_the_screen_and_enters_when_that_has_gone()
    {
        loading.New().EnqueueApplicationContextPushAndComplete(new Home(Tell)).Execute();
        AssertTold("show, PreEnter home, hide, Enter home");
        loading.New().ShowInstantly().DoNotHide().EnqueueApplicationContextChange(_ => stack.Pop()).EnqueueAfterLoad(() => told.Add("after")).Execute();
        // Shown instantly, the screen reports "pop", and with DoNotHide there is no "hide". The
        // action after the load comes once the context has left.
        AssertTold("pop, Exit home, after");
    }

    [Fact]
    public void The_screen_goes_before_the_episode_ends_whatever_fails()
    {
        // Both steps fail: the first doesn't keep the push from starting, and the failed PreEnter
        // keeps Enter from following.
        var episode = loading.New().Enqueue(() => throw new IOException()).EnqueueApplicationContextPushAndComplete(new Mode("broken", Tell)).Execute(default);
        // The loop stops as soon as the episode has ended, so "hide" must have been told by then
        // and not in some later frame.
        for (var i = 0; i < 20 && !episode.IsCompleted; i++) Frame();
        Assert.Contains("hide", told);
        AssertTold("show, PreEnter broken, hide");
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void Episodes_started_together_take_turns()
    {
        foreach (var name in (string[])["a", "b", "c"]) loading.New().Enqueue(_ => Tell(name)).Execute();
        // Without turns, the three would all show the screen before the first had loaded.
        AssertTold("show, a, hide, show, b, hide, show, c, hide");
    }

    [Fact]
    public void A_change_waits_before_its_last_step_and_one_without_a_goal_pops_nothing()
    {
        var change = stack.Push(new Home(Tell), new Mode("a", Tell));
        // The contexts below the top are entered and suspended in full; the last is only prepared
        // and waits for AllowComplete.
        AssertTold("PreEnter home, Enter home, Suspend home, PreEnter a");
        Assert.True(change.HasFinishedPreStep && !change.IsComplete);
        change.AllowComplete();
        AssertTold("Enter a");

        // Permission is given before the change gets that far, so it runs through without
        // stopping.
        stack.PopUntilThenPush<Home>(new Mode("b", Tell)).AllowComplete();
        AssertTold("Exit a, PreResume home, Resume home, Suspend home, PreEnter b, Enter b");

        // No context is a string, so there is no goal. The task fails at once, and b stays on top
        // of the stack.
        Assert.True(stack.PopUntil<string>().WaitFinishPreStepAsync().IsFaulted);
        AssertTold("");
        Assert.Equal("b", stack.GetNearest<Mode>().Name);
    }
}
