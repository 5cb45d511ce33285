/*
 * Checks how lives are spent on retries and regained through videos, the clock and a store
 * product. The tests drive the challenge list or LifeService in a running game and end or restart
 * it to see what was stored. Starting, restarting and moving the clock happen in a fixed order,
 * since the lives depend on the time gone by.
 */
using Dravik.App.Notifications;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Challenges.Lives;
using Dravik.Monetization.Practice;
using Xunit;
using static Dravik.Tests.Meta.Challenges.ChallengeSteps;

namespace Dravik.Tests.Meta.Challenges;

public sealed class LifeTests
{
    [Fact]
    public void A_retry_costs_one_life_and_without_one_a_video_gives_it()
    {
        using var game = GameHost.Start(With(ChallengeState.Failed));
        game.OpenList();
        game.PressAtRest("RetryButton");
        game.Watch("GetButton");
        game.Watch("GetButton");
        // Two videos give two lives, but neither begins a try by itself.
        Assert.Equal((2, true), (LifeService.Lives, LevelService.IsOnMainTrack));

        game.Escape();
        game.PressAtRest("RetryButton");
        game.Click("RetryButton");
        game.AwaitChallenge();
        // Two presses lead to the try, yet it costs one life: 2 becomes 1.
        Assert.Equal(1, LifeService.Lives);
    }

    [Fact]
    public void A_window_closed_before_the_try_begins_costs_no_life()
    {
        using var game = GameHost.Start(With(ChallengeState.Failed));
        LifeService.Add(1);
        var lives = LifeService.Lives;
        game.OpenList();
        game.PressAtRest("RetryButton");
        Assert.True(LevelService.IsStarting && LevelService.IsOnMainTrack);
        // Ends the game while the try is still starting. The life is taken when the try begins,
        // not when the button is pressed.
        game.Kill();
        Assert.Equal(lives, LifeService.Lives);
    }

    [Fact]
    public void Without_lives_a_retry_takes_a_whole_video()
    {
        using var game = GameHost.Start(With(ChallengeState.Failed) with { Config = new() { ["Challenge.LivesEnabled"] = false } });
        game.OpenList();
        game.PressAtRest("RetryButton");
        // Giving up here must not start the try. The video watched to its end below does, with no
        // life involved.
        game.PressAtRest("GiveUpButton");
        game.Seconds(1);
        Assert.True(LevelService.IsOnMainTrack);
        game.Watch("RetryButton");
        Assert.True(LevelService.IsChallenge);
        Assert.DoesNotContain(NotificationService.Instance.Manager.Scheduled, note => note.Id is 140 or 145);
    }

    [Fact]
    public void Lives_come_back_by_the_clock_and_by_nothing_else()
    {
        using var game = GameHost.Start(With());
        game.Kill(after: TimeSpan.FromMinutes(11));
        Assert.Equal(2, LifeService.Lives);
        for (var i = 0; i < 3; i++) game.Restart();
        Assert.Equal(2, LifeService.Lives);
        // Eleven minutes are 660 seconds: two lives of 300 each and 60 towards the third, which
        // leaves 240 at most. The restarts use up a little more and must not reset the timer.
        Assert.InRange(Game.lifeTimer.Value, 200, 240);
        Assert.Equal([145, 140], NotificationService.Instance.Manager.Scheduled.Select(note => note.Id).Where(id => id is 140 or 145).OrderDescending());

        // A clock set back by two days neither takes nor gives lives.
        game.Restart(after: TimeSpan.FromDays(-2));
        Assert.Equal(2, LifeService.Lives);
        // Still a day behind the first date, but a full day after the clock was set back, so the
        // lives fill up.
        game.ShiftClock(TimeSpan.FromDays(1));
        game.Frames(2);
        // Five is the limit, so one more life on top changes nothing.
        LifeService.Add(1);
        Assert.Equal((5, false), (LifeService.Lives, Game.hasLifeTimer));
        Assert.DoesNotContain(NotificationService.Instance.Manager.Scheduled, note => note.Id is 140 or 145);

        // Time that passes with full lives must not be saved up, or the life taken next would come
        // straight back.
        game.ShiftClock(TimeSpan.FromHours(1));
        game.Frames();
        LifeService.Add(-1);
        game.Kill();
        Assert.Equal(4, LifeService.Lives);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_product_fills_the_lives_where_the_store_lists_it(bool isListed)
    {
        using var game = GameHost.Start(new()
        {
            Config = { ["App.ScriptableProducts"] = isListed ? [new { Kind = "Life", ProductName = "life", StoreId = "life", ProductType = "Consumable" }] : Array.Empty<object>() },
        });
        LifeService.OpenStore();
        game.Await(LifeService.StorePopup);
        // Without the product in the config the popup still opens, but offers no button to fill
        // the lives.
        Assert.Equal(isListed, GameHost.Find("FillButton") != null);
        if (!isListed) return;
        game.PressAtRest("FillButton");
        game.Until(() => GameHost.Find<PracticeStoreView>() != null);
        game.Seconds(1);
        GameHost.Find<PracticeStoreView>()!.GetButton.InvokeButtonClick();
        game.Until(() => LifeService.AreFull);
    }
}
