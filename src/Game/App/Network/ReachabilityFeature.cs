/*
 * Keeps two separate facts in the app context: the reachability state, which ReachabilityService
 * works out by sending requests, and the network status, which the host reports.
 * ReachabilitySystem sets the first to None at start and begins the checks when the game is ready.
 * NetworkStatusSystem copies the second on a change, and that write triggers
 * TrackNetworkStatusSystem, which reports it to analytics.
 */
using Dravik.Engine.Hosts;
using Dravik.Services.Analytics;

namespace Dravik.App.Network;

public sealed class ReachabilityFeature : Feature
{
    public ReachabilityFeature(Contexts contexts)
    {
        Add(new ReachabilitySystem(contexts));
        Add(new NetworkStatusSystem(contexts));
        Add(new TrackNetworkStatusSystem(contexts));
    }
}

/// <summary>The checks wait for the first menu: it wouldn't open over a game that is paused already.</summary>
public sealed class ReachabilitySystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app), IInitializeSystem
{
    /// <summary>
    /// ReachabilityService compares each result with this value, so it has to exist before the
    /// first check. None differs from both Online and Offline, so the first result counts as a
    /// change.
    /// </summary>
    public void Initialize() => contexts.app.SetReachability(Reachability.None);

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.GameReady);

    protected override void Execute(List<AppEntity> entities)
    {
        // With the setting off no check starts, and the state stays None.
        if (contexts.config.app.UseReachability) ReachabilityService.Instance.StartCheckingReachability();
    }
}

public sealed class NetworkStatusSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        var status = Host.Current.NetworkStatus;
        // On the first pass there is no component to compare with, so its presence is tested
        // first. Writing only on a change keeps tracking from being triggered in every frame.
        if (!contexts.app.hasNetworkStatus || contexts.app.networkStatus.Value != status) contexts.app.ReplaceNetworkStatus(status);
    }
}

public sealed class TrackNetworkStatusSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    /// <summary>
    /// Either event may come last. A status known before the services are ready is reported once
    /// they are.
    /// </summary>
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.AllServicesInitialized, AppMatcher.NetworkStatus);

    /// <summary>
    /// Looks at the context, not at the collected entity, since both conditions must hold whichever
    /// of them triggered.
    /// </summary>
    protected override bool Filter(AppEntity entity) => contexts.app is { areAllServicesInitialized: true, hasNetworkStatus: true };

    protected override void Execute(List<AppEntity> entities) => Tracking.Instance.TrackNetworkStatus(contexts.app.networkStatus.Value);
}

public static class ReachabilityTrackingExtension
{
    public static void TrackNetworkStatus(this Tracking tracking, NetworkReachability status) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackNetworkStatus Status: {status}"),
        tracker => tracker.SetFirebaseUserProperty("network_status", status switch
        {
            NetworkReachability.NotReachable => "offline",
            NetworkReachability.CarrierData => "data",
            NetworkReachability.LocalNetwork => "wifi",
            _ => "",
        }));
}
