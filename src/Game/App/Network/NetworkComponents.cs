using Dravik.Engine.Hosts;

namespace Dravik.App.Network;

public enum Reachability
{
    /// <summary>No check has ended yet.</summary>
    None = 0,
    Online = 1,
    Offline = 2,
}

/// <summary>What the last periodic check found.</summary>
[App, SingleInstance, AnyEvent]
public sealed class ReachabilityComponent : IComponent { public Reachability Value; }

/// <summary>What the machine says of its network.</summary>
[App, SingleInstance]
public sealed class NetworkStatusComponent : IComponent { public NetworkReachability Value; }
