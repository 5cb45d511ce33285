/*
 * Checks that TutorialPlayer takes its steps in order, passes events to the current one, and can
 * be stopped or started again at any point. AwaitTap is the probe: it writes its name when it
 * starts, completes on an event, and registers two finishers that write how it ended. All steps of
 * a test write into one story list, so its order shows which steps ran and when they were cleaned
 * up.
 */
using Dravik.Util.Tutorials;
using Xunit;

namespace Dravik.Tests.Util;

public sealed class TutorialPlayerTests : FrameTests
{
    sealed class Tap : ITutorialEvent;

    sealed class AwaitTap(string name, List<string> story) : TutorialStep
    {
        public override Task Start(CancellationToken cancellation)
        {
            story.Add(name);
            AddWhenFinish(() => story.Add("done"));
            // Finishers run in reverse order, each awaited before the next: this one, registered
            // last, writes "faded" or "jumped" before "done" appears.
            AddWhenFinish(async (instantly, _) =>
            {
                if (!instantly) await Task.Yield();
                story.Add(instantly ? "jumped" : "faded");
            });
            // The returned task covers only the start. The step itself lasts until Complete is
            // called.
            return Task.CompletedTask;
        }

        public override void Receive(ITutorialEvent tutorialEvent) => Complete();
    }

    readonly List<string> story = [];

    AwaitTap Step(string name) => new(name, story);

    static void Pass()
    {
        for (var i = 0; i < 5; i++) Frame();
    }

    [Fact]
    public void Steps_follow_each_other_through_conditions_and_delays()
    {
        var player = new TutorialPlayer(
            Step("a"), new ConditionalTutorialStep(() => false, Step("never")), new DelayedTutorialStep(TimeSpan.FromSeconds(0.5), Step("b")));
        var play = player.Play();
        // Play starts the first step within the call, so the tap already finds it.
        player.SendEvent(new Tap());
        Pass();
        Assert.Equal(["a", "faded", "done"], story);
        // The second tap has to wait until the delay of 0.5 s is over and b has started. The step
        // under the false condition is passed over without a trace.
        Pass();
        player.SendEvent(new Tap());
        Pass();
        Assert.Equal(["a", "faded", "done", "b", "faded", "done"], story);
        Assert.True(play.IsCompletedSuccessfully);
    }

    [Theory]
    [InlineData(true, "jumped")]
    [InlineData(false, "faded")]
    public void A_stop_reaches_the_step_inside(bool instantly, string end)
    {
        // Stop must end the step that runs inside the conditional one, and then neither its
        // sibling nor the step after it may start.
        var player = new TutorialPlayer(new ConditionalTutorialStep(() => true, Step("inner"), Step("never")), Step("never"));
        var both = Task.WhenAll(player.Play(), player.Stop(instantly));
        Pass();
        Assert.Equal(["inner", end, "done"], story);
        Assert.True(both.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_player_plays_again_after_a_failure_and_in_the_middle_of_a_play()
    {
        var player = new TutorialPlayer(new CallbackTutorialStep(() => throw new IOException()));
        // The callback throws inside Play, so the task has failed on return, and a stop afterwards
        // finds nothing to wait for.
        Assert.True(player.Play().IsFaulted);
        Assert.True(player.Stop(instantly: true).IsCompletedSuccessfully);
        player.Play(Step("a"));
        // Without arguments the player takes the steps it was last given. The running one is ended
        // instantly first, hence "jumped" and "done" before the second "a".
        player.Play();
        Pass();
        Assert.Equal(["a", "jumped", "done", "a"], story);
        // Ends the play that is still waiting for a tap, so that nothing is left running after the
        // test.
        player.Stop(instantly: true);
        Pass();
    }
}
