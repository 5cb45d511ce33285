/*
 * Checks when and in which order World calls the hooks of components, from creation to removal.
 * Witness writes each call with the name of its object into the static list calls. Frame runs one
 * frame of World, and Expect compares the list and empties it, so the next Expect sees only what
 * came since. The list is cleared before each test and World after it, because both outlive a
 * test.
 */
using Dravik.Engine.Scene;
using Xunit;

namespace Dravik.Engine.Tests.Scene;

public sealed class ObjectLifeTests : IDisposable
{
    static readonly List<string> calls = [];

    public ObjectLifeTests() => calls.Clear();

    public void Dispose() => World.Clear();

    class Witness : Component, IUpdated, ILateUpdated
    {
        protected override void OnCreated() => Note("created");
        protected override void OnEnabled() => Note("enabled");
        protected override void OnStarted() => Note("started");
        /// <summary>
        /// IsActiveAndEnabled must already be false when this hook runs; the other text makes the
        /// comparison in Expect fail.
        /// </summary>
        protected override void OnDisabled() => Note(IsActiveAndEnabled ? "disabled too late" : "disabled");
        protected override void OnDestroyed() => Note("destroyed");
        public void Update() => Note("update");
        public void LateUpdate() => Note("late");
        void Note(string call) => calls.Add($"{SceneObject.Name}.{call}");
    }

    /// <summary>
    /// Fails once when it is created and once in each update, so a single frame leaves two entries
    /// in the log.
    /// </summary>
    sealed class Thrower : Component, IUpdated
    {
        protected override void OnCreated() => throw new InvalidOperationException("created");
        public void Update() => throw new InvalidOperationException("update");
    }

    /// <summary>
    /// What the systems make comes too late for Update but in time for LateUpdate. RemoveDestroyed
    /// is last, so what was destroyed earlier gets its last hooks only there.
    /// </summary>
    static void Frame(Action? systems = null)
    {
        World.Update();
        systems?.Invoke();
        World.LateUpdate();
        World.RemoveDestroyed();
    }

    static void Expect(params string[] expected)
    {
        Assert.Equal(expected, calls);
        calls.Clear();
    }

    [Fact]
    public void Hooks_run_once_and_in_order()
    {
        var parent = new SceneObject("parent", active: false);
        var child = new SceneObject("child", parent.Transform);
        parent.Add<Witness>();
        child.Add<Witness>();
        Frame();
        // An inactive parent holds back even OnCreated, for its child too.
        Expect();

        parent.SetActive(true);
        // The whole tree is created before the first OnEnabled, so that hook can count on its
        // children being created. OnStarted waits for the next frame.
        Expect("parent.created", "child.created", "parent.enabled", "child.enabled");
        Frame();
        Expect("parent.started", "child.started", "parent.update", "child.update", "parent.late", "child.late");

        parent.SetActive(false);
        parent.SetActive(true);
        // Switching off and on again repeats neither OnCreated nor OnStarted.
        Expect("parent.disabled", "child.disabled", "parent.enabled", "child.enabled");

        parent.Destroy();
        // Destroy marks the whole tree dead at once, but names stay readable and the hooks wait
        // for RemoveDestroyed. The frame between gives the dead no update.
        Assert.False(child.IsAlive);
        Assert.Equal("child", child.Name);
        Expect();
        Frame();
        Expect("parent.disabled", "child.disabled", "parent.destroyed", "child.destroyed");
        Assert.Empty(World.Roots);
    }

    [Fact]
    public void An_object_made_by_the_systems_starts_before_its_first_picture()
    {
        Frame(() => new SceneObject("late").Add<Witness>());
        Expect("late.created", "late.enabled", "late.started", "late.late");
        Frame();
        Expect("late.update", "late.late");
    }

    [Fact]
    public void What_never_was_active_is_not_destroyed_either()
    {
        var hidden = new SceneObject("hidden", active: false);
        hidden.Add<Witness>();
        hidden.DestroyNow();
        // OnDestroyed is the counterpart of OnCreated, which never ran here.
        Expect();
    }

    [Fact]
    public void Components_switch_and_go_alone()
    {
        var holder = new SceneObject("holder");
        var witness = holder.Add<Witness>();
        witness.Enabled = false;
        calls.Clear();
        Frame();
        Expect();
        witness.Enabled = true;
        witness.Destroy();
        // A destroyed component is gone for Get at once, although its own last hooks are still to
        // come, so GetOrAdd makes a second one.
        Assert.Null(holder.Get<Witness>());
        Assert.NotSame(witness, holder.GetOrAdd<Witness>());
        Expect("holder.enabled", "holder.created", "holder.enabled");
        Frame();
        // The first three calls are those of the new witness. The last two belong to the old one,
        // which leaves at the end of the frame without ever having started.
        Assert.Equal(["holder.started", "holder.update", "holder.late", "holder.disabled", "holder.destroyed"], calls);
        Assert.True(holder.IsAlive);
    }

    [Fact]
    public void A_faulty_hook_stops_nobody_else()
    {
        using var log = new LogListener();
        var holder = new SceneObject("holder", active: false);
        holder.Add<Thrower>();
        holder.Add<Witness>();
        holder.SetActive(true);
        Frame();
        // The exceptions of Thrower, which comes first, must keep no call from Witness.
        Expect("holder.created", "holder.enabled", "holder.started", "holder.update", "holder.late");
        Assert.Equal(2, log.Heard.Count);
    }

    [Fact]
    public void Who_joins_the_dead_dies_with_them()
    {
        var view = new SceneObject("view");
        view.Destroy();
        // Whatever is made under a dead parent or moved there is dead from then on, so the witness
        // isn't even created.
        var row = new SceneObject("row", view.Transform);
        row.Add<Witness>();
        var moved = new SceneObject("moved");
        moved.Transform.SetParent(view.Transform);
        Assert.False(row.IsAlive || moved.IsAlive);
        Frame();
        Expect();
        Assert.Empty(World.Roots);
    }

    [Fact]
    public void A_routine_takes_one_step_a_frame_and_ends_with_its_object()
    {
        var holder = new SceneObject("holder");
        var gate = false;
        var routine = holder.Add<Witness>().StartRoutine(Steps());
        // StartRoutine has already run the first step, up to the first yield, so this also drops
        // the "a".
        calls.Clear();
        IEnumerator<Wait?> Steps()
        {
            calls.Add("a");
            yield return null;
            calls.Add("b");
            yield return Wait.For(Inner());
            calls.Add("d");
            yield return Wait.Until(() => gate);
            calls.Add("e");
            yield return null;
            calls.Add("never");
        }
        IEnumerator<Wait?> Inner()
        {
            yield return null;
            calls.Add("c");
        }
        // A disabled component keeps its routine; only the inactive object further down ends it.
        holder.Get<Witness>()!.Enabled = false;
        calls.Clear();
        Frame();
        Expect("b");
        Frame();
        // The end of Inner lets the outer routine go on in the same frame, so "c" and "d" come
        // together. The closed gate then holds it until a frame finds it open.
        Expect("c", "d");
        Frame();
        Expect();
        gate = true;
        Frame();
        Expect("e");
        holder.SetActive(false);
        holder.SetActive(true);
        // Switching the object off ends the routine for good, and switching it on doesn't take it
        // up again.
        Assert.False(routine.IsRunning);
        Frame();
        Expect();
    }
}
