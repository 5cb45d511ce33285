/*
 * Tests the view stack service, which runs chained steps such as show, hide, push and reorder.
 * Stack is built on first use and registers four views, A and B as plain views, P and Q as popups.
 * Their refreshers write to told, which records the order of the hide and show phases, while Shown
 * reads the active children of Frame from back to front. A test chains steps from Stack.New(),
 * starts them with Execute, and compares these two records or the input state.
 */
using Dravik.UiKits.Popups;
using Dravik.UiKits.ViewStack;
using Dravik.Util.Injection;
using Dravik.Util.Showing;
using Xunit;

namespace Dravik.Tests.UiKits;

public class ViewStackTests : KitTests
{
    /// <summary>
    /// Filled while Stack is being built, so a test has to touch Stack before it looks up a view
    /// here.
    /// </summary>
    readonly Dictionary<string, ViewStackEntry> views = [];
    readonly List<string> told = [];

    /// <summary>
    /// Empty marker types: their Type identifies a view and their name labels it in Shown and told.
    /// </summary>
    sealed class A;
    sealed class B;
    sealed class P;
    sealed class Q;

    sealed class Telling(Action tell) : IRefreshable
    {
        public void Refresh() => tell();
    }

    UiFrameService Frame => field ??= Place(box => box.Sheet("Frame").SceneObject.Add<UiFrameService>());
    UiViewStackService Stack => field ??= StackOfFour();

    UiViewStackService StackOfFour()
    {
        var stack = new UiViewStackService(Frame);
        foreach (var id in (Type[])[typeof(A), typeof(B), typeof(P), typeof(Q)]) stack.Register(views[id.Name] = Entry(id));
        return stack;
    }

    /// <summary>
    /// Sibling order is drawing order, so "APQ" means A at the back and Q in front.
    /// </summary>
    string Shown => string.Concat(Frame.Transform.Children.Select(view => view.SceneObject).Where(view => view.ActiveSelf).Select(view => view.Name));

    ViewStackEntry Entry(Type id)
    {
        var kit = Place(box => box.PopupKit(out _));
        kit.Pivot.Name = id.Name;
        // One refresher per RefreshType, so each phase leaves an entry such as "BeforeHide P".
        return new(id, kit.Transform, kit.Install().Value, IsPopup: id.Name is "P" or "Q",
            [.. Enum.GetValues<RefreshType>().Select(type => new ViewStackEntryRefresh(type, new Telling(() => told.Add($"{type} {id.Name}"))))]);
    }

    bool TakesInput(string view) => TakesInput(views[view].Transform.SceneObject);

    [Fact]
    public void Popups_go_together_before_their_view_which_comes_back_and_takes_input_once_it_stands()
    {
        Stack.New().Show<A>(true).Show<P>(true).Show<Q>(true).Execute();
        Assert.Equal("APQ", Shown);
        told.Clear();
        // Hiding A first takes down both popups side by side, which is why their Before entries
        // come ahead of either After; only then does A go and B come.
        var change = Stack.New().HideAndPush<A>().Show<B>().Execute(default);
        Game.Until(() => change.IsCompleted);
        Assert.Equal(["BeforeHide P", "BeforeHide Q", "AfterHide P", "AfterHide Q", "BeforeHide A", "AfterHide A", "BeforeShow B", "AfterShow B"], told);
        Assert.Equal("B", Shown);

        change = Stack.New().Hide<B>().ShowLast().Execute(default);
        // A is active from the start of its show animation, yet must refuse input until the step
        // has completed.
        Game.Until(() => Shown == "A");
        Game.Frames(5);
        Assert.False(TakesInput("A"));
        Game.Until(() => change.IsCompleted);
        Assert.True(TakesInput("A"));
    }

    [Fact]
    public void Views_are_ordered_and_deafened_as_told_and_the_earliest_pushed_comes_back_first()
    {
        // A is pushed before B, and ShowLast brings back A, so the earliest pushed view returns
        // first.
        Stack.New().Show<A>(true).HideAndPush<A>(true).Show<B>(true).HideAndPush<B>(true).ShowLast(true).Show<P>(true).Execute();
        Assert.Equal("AP", Shown);
        // A goes to the front and is deafened, then B, the one still pushed, returns directly
        // behind it: P, B, A.
        Stack.New().MoveCurrentToForeground().CurrentSetInteractable(false).SetInteractable<P>(true).ShowLastBehindForeground(true).Execute();
        Assert.Equal(("PBA", false, true), (Shown, TakesInput("A"), TakesInput("P")));
        Stack.New().MoveToBackground<A>().MoveToForeground<P>().Execute();
        Assert.Equal("ABP", Shown);
    }

    [Fact]
    public void Steps_that_cannot_be_done_are_logged_and_the_sequence_goes_on()
    {
        Game.ExpectsErrors = true;
        // The first four steps log one error each: a popup without a view beneath it, a view that
        // is not shown, nothing pushed to return to, and an unregistered type. Show<B> must still
        // run.
        Stack.New().Show<P>().Hide<A>().ShowLast().Show<string>().Show<B>(true).Execute();
        Assert.Equal((4, "B"), (Game.Errors.Count, Shown));
        Assert.Equal("Tried to Show IViewStackEntry of type System.String, but it was not registered, at ShowInstruction", Game.Errors[3]);
    }

    /// <summary>
    /// At 0.1 s the first sequence is still running, and cancelling its token also drops the queued
    /// B and P. At 0.5 s it has finished, so the token no longer affects anything. In both cases
    /// the first task ends successfully.
    /// </summary>
    [Theory, InlineData(0.1, "A"), InlineData(0.5, "ABP")]
    public void A_token_drops_what_waits_only_while_its_own_steps_run(double after, string shown)
    {
        using var cancel = new CancellationTokenSource();
        var first = Stack.New().Show<A>().Execute(cancel.Token);
        Stack.New().Show<B>().Show<P>().Execute();
        Game.Seconds(after);
        cancel.Cancel();
        Game.Seconds(2);
        Assert.True(first.IsCompletedSuccessfully);
        Assert.Equal(shown, Shown);
    }

    [Fact]
    public void A_refused_second_view_of_a_kind_does_not_take_the_first_with_it()
    {
        Game.ExpectsErrors = true;
        Stack.New().Show<A>(true).Execute();
        // The container's entry for A is refused as a duplicate, and disposing the container must
        // not unregister the A that was there before.
        new DiContainerBuilder().Bind([Instance<IUiViewStackService>(Stack)])
            .Bind<ViewStackEntry>(entry => entry.FromInstance(Entry(typeof(A))).LinkToUiViewStackService()).Build().Dispose();
        Assert.Contains("already registered", Assert.Single(Game.Errors));
        Assert.Equal("A", Shown);
    }

    [Fact]
    public void An_unregistered_view_hides_its_popups_and_returns_to_its_parent_or_dies_with_it()
    {
        Stack.New().Show<A>(true).Show<P>(true).Execute();
        // The first canvas child belongs to Frame, which is placed before the views. The rest
        // follow in registration order, so homes[0] is A's and homes[1] is B's.
        var homes = Canvas.Transform.Children.Skip(1).ToArray();
        Stack.Unregister(views["A"]);
        Assert.Equal(("", homes[0]), (Shown, views["A"].Transform.Parent));
        // With its former parent destroyed, B has nowhere to return to, and unregistering destroys
        // it.
        homes[1].SceneObject.Destroy();
        Stack.Unregister(views["B"]);
        Assert.False(views["B"].Transform.SceneObject.IsAlive);
    }
}
