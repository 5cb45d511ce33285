/*
 * Checks that HeadlessHost runs a program in a fixed order of steps, goes on after a fault, stands
 * still while minimised and leaves nothing behind for the next host. Program and Recorder note
 * each call they get, and the tests compare the lists. Clock, Pointer, Screen and World are shared
 * by the whole process, so each host is disposed of before the next begins.
 */
using Dravik.Engine.Hosts;
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Xunit;

namespace Dravik.Engine.Tests.Hosts;

public sealed class HeadlessHostTests
{
    sealed class Program : IProgram
    {
        public readonly List<string> Calls = [];
        /// <summary>
        /// Lets a test act, or fail, in the middle of the systems step.
        /// </summary>
        public Action? InFrame;

        public void Start() => Calls.Add("start");

        public void Frame()
        {
            Calls.Add("systems");
            InFrame?.Invoke();
        }

        public void Pause(bool paused) => Calls.Add(paused ? "pause" : "resume");
        public void Quit() => Calls.Add("quit");
    }

    sealed class Recorder : Component, IUpdated, ILateUpdated
    {
        public List<string> Calls = [];
        public void Update() => Calls.Add("update");
        public void LateUpdate() => Calls.Add("late update");
        protected override void OnDestroyed() => Calls.Add("destroyed");
    }

    [Fact]
    public void A_frame_has_one_order()
    {
        var program = new Program();
        using var host = new HeadlessHost(program);
        var part = new SceneObject("part").Add<Recorder>();
        // Both write into one list, so that the calls of the part and those of the program can be
        // put in order.
        part.Calls = program.Calls;
        MainThread.Post(() => program.Calls.Add("posted"));
        Tweens.After(0, () => program.Calls.Add("tween"));
        program.InFrame = () => part.SceneObject.Destroy();
        host.Frames(1);
        // The part has a LateUpdate too, but it was destroyed in the systems step, so "late
        // update" is missing.
        Assert.Equal(["start", "posted", "update", "tween", "systems", "destroyed"], program.Calls);
    }

    [Fact]
    public void No_frame_runs_while_minimised_and_a_fault_does_not_end_the_program()
    {
        var program = new Program { InFrame = () => throw new InvalidOperationException("fault") };
        using (new LogListener())
        using (var host = new HeadlessHost(program))
        {
            host.Press();
            host.Frames(2);
            host.Minimise(true);
            host.Frames(5);
            // The five frames asked for while minimised do not count.
            Assert.Equal(2, Clock.Frame);
            host.Minimise(false);
            host.Frames(1);
            // The press from before was still held when the window was minimised, so it ends as
            // cancelled, not as a release.
            Assert.True(Pointer.WasCancelled());
            host.Quit(3);
            host.Frames(9);
        }
        // "systems" stands there three times although each of these frames threw, and the nine
        // frames after Quit add nothing.
        Assert.Equal(["start", "systems", "systems", "pause", "resume", "systems", "quit"], program.Calls);
    }

    [Fact]
    public void The_next_program_finds_nothing_of_the_last()
    {
        using (var host = new HeadlessHost(new Program(), 300, 900))
        {
            new SceneObject("left over");
            host.MovePointer(new(5, 5));
            host.Seconds(0.5);
            // Half a second is 30 frames, so a frame lasts a sixtieth of a second.
            Assert.Equal(30, Clock.Frame);
            Assert.Equal(0.5, Clock.Time, 6);
        }
        using var next = new HeadlessHost(new Program());
        Assert.Empty(World.Roots);
        // Without a size the host takes 540 by 960, and nothing is left of the 300 by 900 or the
        // moved pointer of the last one.
        Assert.Equal((0, new Vector2(540, 960), Vector2.Zero), (Clock.Frame, Screen.Size, Pointer.Position));
    }
}
