/*
 * Tests the animation that shows rewards in a row and flies them to their targets, including its
 * timing, cancellation and queueing. A test sets petitions and then asks for a run, which plays
 * the petitions set last before it; further runs wait their turn. Kit, Installed and Rewards are
 * created on first use and kept, so a test works with one interactor throughout. Each petition
 * records its own arrival in received.
 */
using System.Numerics;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.UiKits.ReceiveRewards;
using Dravik.Util.Disposing;
using Dravik.Util.Injection;
using Xunit;

namespace Dravik.Tests.UiKits;

public class ReceiveRewardsTests : KitTests
{
    readonly List<(int Amount, double Time)> received = [];

    ReceiveRewardsUiInstaller Kit => field ??= Place(box => box.ReceiveRewardsKit());
    IDisposable<IReceiveRewardsUiInteractor> Installed =>
        field ??= new DiContext<IReceiveRewardsUiInteractor>(Kit).Install(Instance(ReceiveRewardsLayout.UsualConfiguration));
    IReceiveRewardsUiInteractor Rewards => Installed.Value;

    /// <summary>
    /// The amount also identifies the reward and gives it a target of its own, for example (200,
    /// 800) for 2. The first callback keeps the view that was made; the second, on arrival, checks
    /// that this view has reached the target before noting the time.
    /// </summary>
    ReceiveRewardPetitionData Petition(int amount)
    {
        SceneObject? view = null;
        var target = new Vector2(100 * amount, 800);
        return new(ReceiveRewardsLayout.Reward(amount), target, made => view = made, () =>
        {
            Near(target, view!.Transform.Position);
            received.Add((amount, Clock.Time));
        });
    }

    void AssertNothingIsLeft()
    {
        Assert.False(Kit.Pivot.SceneObject.ActiveSelf);
        Assert.Empty(Kit.ItemsParent.Transform.Children);
    }

    [Fact]
    public void Rewards_pop_up_in_a_row_and_arrive_one_after_the_other()
    {
        Rewards.SetPetitions([Petition(1), Petition(2), Petition(3)]);
        var (run, start) = (Rewards.PlayReceiveRewardsAnimation(), Clock.Time);
        Game.Seconds(1.3);
        // After 1.3 seconds the three views stand 260 apart around the middle, enlarged to 1.2,
        // and haven't set off yet.
        Assert.Equal([(-260, 1.2f), (0, 1.2f), (260, 1.2f)], Kit.ItemsParent.Transform.Children.Select(view => (view.LocalPosition.X, view.LocalScale.X)));
        Game.Until(() => run.IsCompleted);
        Assert.True(run.IsCompletedSuccessfully);
        Assert.Equal(2.75, Clock.Time - start, 0.02);
        Assert.Equal([1, 2, 3], received.Select(arrival => arrival.Amount));
        // Arrivals are 0.1 seconds apart, at 2.15, 2.25 and 2.35, and the run ends 0.4 after the
        // last. The tolerance of 0.02 is a little more than one frame at 60 a second.
        Assert.All(received, arrival => Assert.Equal(2.05 + 0.1 * arrival.Amount, arrival.Time - start, 0.02));
        AssertNothingIsLeft();
    }

    [Fact]
    public void A_reward_without_a_view_does_not_shift_the_others()
    {
        // Without an asset there is no view to fly, so this petition never arrives. The other two
        // still check their own targets in their callbacks.
        Rewards.SetPetitions([Petition(1) with { Asset = null }, Petition(2), Petition(3)]);
        Rewards.PlayReceiveRewardsAnimation();
        Game.Seconds(3);
        Assert.Equal([2, 3], received.Select(arrival => arrival.Amount));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Stopping_leaves_nothing_on_screen_and_cancels_what_waits(bool byDisposal)
    {
        using var cancel = new CancellationTokenSource();
        Rewards.SetPetitions([Petition(1)]);
        // The second run has no token and is still waiting for the first. Cancelling the first, or
        // disposing the interactor, must cancel it too.
        Task[] runs = [Rewards.PlayReceiveRewardsAnimation(cancel.Token), Rewards.PlayReceiveRewardsAnimation()];
        Game.Seconds(1);
        if (byDisposal) Installed.Dispose();
        else cancel.Cancel();
        Game.Frames(2);
        Assert.All(runs, run => Assert.True(run.IsCanceled));
        AssertNothingIsLeft();
        // Long enough for both runs to have finished had they gone on, so a late arrival would be
        // noticed.
        Game.Seconds(6);
        Assert.Empty(received);
    }

    [Fact]
    public void A_run_asked_for_right_after_a_cancelled_one_plays_whole()
    {
        using var cancel = new CancellationTokenSource();
        Rewards.SetPetitions([Petition(1)]);
        Rewards.PlayReceiveRewardsAnimation(cancel.Token);
        Game.Seconds(1);
        Rewards.SetPetitions([Petition(2)]);
        cancel.Cancel();
        // No frame passes between the cancellation and this call, so the old run's tidying up must
        // not hide the pivot or remove the views of the new one.
        Rewards.PlayReceiveRewardsAnimation();
        Game.Seconds(1);
        Assert.True(Kit.Pivot.SceneObject.ActiveSelf);
        Game.Seconds(2);
        Assert.Equal([2], received.Select(arrival => arrival.Amount));
    }

    [Fact]
    public void Runs_take_turns_and_the_token_of_an_ended_one_stops_nothing()
    {
        using var cancel = new CancellationTokenSource();
        Rewards.SetPetitions([Petition(1)]);
        Rewards.PlayReceiveRewardsAnimation(cancel.Token);
        // Replaces the petitions while the first run is still playing. That run keeps the ones it
        // was started with, so 1 arrives before 2.
        Rewards.SetPetitions([Petition(2)]);
        var second = Rewards.PlayReceiveRewardsAnimation();
        Game.Seconds(3);
        // By now the first run is over and the second is playing, so the token must no longer have
        // any effect.
        cancel.Cancel();
        Game.Seconds(3);
        Assert.True(second.IsCompletedSuccessfully);
        Assert.Equal([1, 2], received.Select(arrival => arrival.Amount));
    }
}
