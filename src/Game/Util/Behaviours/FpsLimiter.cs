using Dravik.Engine.Hosts;
using Dravik.Engine.Scene;

namespace Dravik.Util.Behaviours;

/// <summary>Holds the game to a frame rate, whatever the monitor or anyone else wants.</summary>
public sealed class FpsLimiter : Component, IUpdated
{
    public int MaxFps { get; set; } = 60;

    void IUpdated.Update() => (Host.Current.FollowsMonitor, Host.Current.TargetFrameRate) = (false, MaxFps);
}
