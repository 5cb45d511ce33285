/*
 * Tests how the game decides whether it is online and what it does when it is not. Start points
 * the reachability check at a local server and chooses whether the game also checks by itself. The
 * first tests ask the service once and await its answer, while the later ones let the game's own
 * checks open and close the popup. Server traffic needs real time, whereas timeouts and screens
 * follow the game's clock.
 */
using Dravik.App.MainMenu;
using Dravik.App.Network;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Engine.Timing;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.App;

public class NetworkTests
{
    static Contexts Contexts => GameHost.Contexts;

    /// <summary>
    /// An empty host means that there is no address to ask. Both intervals are 0, so the
    /// configuration adds no pause between checks.
    /// </summary>
    static GameHost Start(string host, bool checks = false) => GameHost.Start(new()
    {
        Level = 4,
        Config = { ["App.ReachabilityHost"] = host, ["App.UseReachability"] = checks, ["App.ReachabilityOnlineInterval"] = 0, ["App.ReachabilityOfflineInterval"] = 0 },
    });

    /// <summary>
    /// A 429 is an error status but still counts as online, unlike 404 and 500.
    /// </summary>
    [Theory]
    [InlineData(200, true)]
    [InlineData(429, true)]
    [InlineData(404, false)]
    [InlineData(500, false)]
    public void The_status_of_the_answer_says_whether_the_game_is_online(int status, bool isOnline)
    {
        using var server = new TestServer(status);
        using var game = Start(server.Address);
        // With checks turned off no request is sent until the service is asked. The answer goes to
        // the caller only, and the stored reachability stays None.
        Assert.Empty(server.Requests);
        Assert.Equal(isOnline, game.Await(ReachabilityService.Instance.IsOnline()));
        Assert.Equal(Reachability.None, Contexts.app.reachability.Value);
    }

    [Fact]
    public void Without_an_address_the_game_is_online_a_frame_later()
    {
        using var game = Start("");
        var answer = ReachabilityService.Instance.IsOnline();
        // Even with nothing to ask, the task is not finished when it is returned, so callers have
        // to be ready to wait a frame.
        Assert.False(answer.IsCompleted);
        game.Frames();
        Assert.True(answer.IsCompleted && game.Await(answer));
    }

    [Fact]
    public void A_silent_server_counts_as_offline_after_fifteen_seconds()
    {
        // A null reply keeps the server silent. The two waits lie on either side of the limit, at
        // 14.5 and 15.5 seconds.
        using var server = new TestServer(_ => null);
        using var game = Start(server.Address);
        var answer = ReachabilityService.Instance.IsOnline();
        game.Seconds(14.5);
        Assert.False(answer.IsCompleted);
        game.Seconds(1);
        Assert.True(answer.IsCompleted && !game.Await(answer));
    }

    [Fact]
    public void A_server_that_fails_in_a_level_holds_the_game_with_one_popup_until_it_recovers()
    {
        using var server = new TestServer();
        using var game = Start(server.Address, checks: true).Play();
        // The server fails only after play has begun, because the checks have to succeed for the
        // level to start.
        server.Answer = _ => TestServer.Reply(500);
        game.UntilInRealTime(() => ModalService.HasModal<ReachabilityPopupView>());
        var asked = server.Requests.Count;
        // Waits for one more check while the popup is up. Neither that check nor Escape nor the
        // retry may close it or add a second popup.
        game.UntilInRealTime(() => server.Requests.Count > asked);
        game.Type("", Key.Escape);
        game.Click("RetryButton");
        Assert.Equal((true, true), (Contexts.gameState.isPause, Contexts.app.isAsyncLoading));
        Assert.Single(Contexts.game.GetGroup(GameMatcher.Modal));
        // The upper bound allows about one request per second of play, for example four after
        // three seconds, so the zero intervals must not flood the server.
        Assert.InRange(server.Requests.Count, 2, Clock.UnscaledTime + 1);

        server.Answer = _ => TestServer.Reply(200);
        game.UntilInRealTime(() => !ModalService.HasAnyModalUi);
        game.Seconds(0.7);
        Assert.False(Contexts.gameState.isPause || Contexts.app.isAsyncLoading);
        // The predicate taps the blocks in turn and stops at the first one that moves, which
        // proves that the level accepts input again.
        Assert.Contains(GameHost.Blocks, block =>
        {
            game.Tap(block);
            return GameHost.Blocks.Any(other => other.hasMove) || block.isMovedOut;
        });
    }

    [Fact]
    public void Offline_from_the_start_the_menu_opens_all_the_same_and_keeps_its_pause()
    {
        using var game = new GameHost(new() { ConfigChanges = new Dictionary<string, object?> { ["App.UseReachability"] = true } });
        game.Host.HasNetwork = false;
        game.Await("ReachabilityPopup");
        game.Host.HasNetwork = true;
        game.Until(() => !ModalService.HasModal<ReachabilityPopupView>());
        // Recovery closes the popup, but the menu has a pause of its own, and that one must stay.
        game.Seconds(1);
        Assert.True(Contexts.gameState.isPause && ModalService.HasScreen<MainMenuView>());
    }

    [Fact]
    public void The_network_is_reported_once_after_the_start_and_at_each_change()
    {
        using var game = Start("");
        game.Host.HasNetwork = false;
        // The offline state lasts for five frames and is still reported only once.
        game.Frames(5);
        Assert.Equal(["user network_status=wifi", "user network_status=offline"], game.Reports("user network_status"));
    }
}
