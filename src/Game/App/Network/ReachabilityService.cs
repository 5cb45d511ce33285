using Dravik.App.Config;
using Dravik.Engine.Hosts;
using Dravik.Engine.Tweening;
using Dravik.Engine.Web;
using Dravik.Ui.Views;

namespace Dravik.App.Network;

/// <summary>Knows whether the internet answers. Where the game is set to need it, it holds the game while it doesn't.</summary>
public sealed class ReachabilityService : Singleton<ReachabilityService>
{
    const int TooManyRequests = 429;
    const float ShortestInterval = 1;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(15);

    readonly Contexts contexts = Contexts.sharedInstance;
    GameEntity? popup;
    GameStateEntity? ownPause;
    bool isChecking;

    AppConfig Config => contexts.config.app;

    /// <summary>Asks once and answers in a later frame. Without an address to ask, the answer is yes.</summary>
    public async Task<bool> IsOnline()
    {
        await AsyncExtensions.AwaitNextFrame();
        if (string.IsNullOrWhiteSpace(Config.ReachabilityHost)) return true;
        using var end = new CancellationTokenSource();
        var request = new WebRequest(Config.ReachabilityHost).Send(end.Token);
        await Task.WhenAny(request, UnscaledEngineTimer.Await(patience, end.Token));
        end.Cancel();
        return request.IsCompleted && await request is { Result: WebResult.Success or WebResult.BadAnswer } or { Status: TooManyRequests };
    }

    /// <summary>From now on, for as long as the app runs.</summary>
    public void StartCheckingReachability()
    {
        if (!isChecking) CheckReachability().FireAndForget();
        isChecking = true;
    }

    public void SetOffline()
    {
        if (!Become(Reachability.Offline)) return;
        var wasPaused = contexts.gameState.isPause;
        contexts.gameState.isPause = true;
        ownPause = wasPaused ? null : contexts.gameState.pauseEntity;
        popup = contexts.game.CreateModalPopup("ReachabilityPopup");
    }

    /// <summary>A pause that the main menu has set is the menu's to end.</summary>
    public void SetOnline()
    {
        if (!Become(Reachability.Online)) return;
        if (ownPause != null && ownPause == contexts.gameState.pauseEntity) contexts.gameState.isPause = false;
        popup.Close();
        (popup, ownPause) = (null, null);
    }

    bool Become(Reachability state)
    {
        if (contexts.app.reachability.Value == state) return false;
        Log.Info(state.ToString());
        contexts.app.ReplaceReachability(state);
        return true;
    }

    async Task CheckReachability()
    {
        while (true)
        {
            var isOnline = Host.Current.NetworkStatus != NetworkReachability.NotReachable && await IsOnline();
            if (isOnline) SetOnline();
            else SetOffline();
            var interval = isOnline ? Config.ReachabilityOnlineInterval : Config.ReachabilityOfflineInterval;
            await Tweens.Sequence().AppendInterval(Math.Max(ShortestInterval, interval)).Unscaled().WaitForEnd();
        }
    }
}
