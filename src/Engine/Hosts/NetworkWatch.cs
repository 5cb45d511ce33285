using System.Net.NetworkInformation;

namespace Dravik.Engine.Hosts;

public enum NetworkReachability
{
    NotReachable = 0,
    CarrierData = 1,
    LocalNetwork = 2,
}

/// <summary>Knows whether the machine is in a network. Asking the system is slow, so it is done beside the frames.</summary>
sealed class NetworkWatch : IThreadPoolWorkItem
{
    const long PauseInMilliseconds = 5000;

    volatile NetworkReachability status = NetworkReachability.LocalNetwork;
    long nextLook;

    public NetworkReachability Status
    {
        get
        {
            if (Environment.TickCount64 < nextLook) return status;
            nextLook = Environment.TickCount64 + PauseInMilliseconds;
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
            return status;
        }
    }

    void IThreadPoolWorkItem.Execute()
    {
        try
        {
            status = NetworkInterface.GetIsNetworkAvailable() ? NetworkReachability.LocalNetwork : NetworkReachability.NotReachable;
        }
        catch (Exception error) when (error is NetworkInformationException or PlatformNotSupportedException or IOException or UnauthorizedAccessException)
        {
            // Where the system doesn't tell, requests find it out.
            status = NetworkReachability.LocalNetwork;
        }
    }
}
