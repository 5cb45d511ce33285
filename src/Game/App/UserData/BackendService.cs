using Dravik.Monetization.Store;

namespace Dravik.App.UserData;

/// <summary>Leads to where the player's data and money are kept. Until a backend is registered, that is this machine.</summary>
public sealed class BackendService : Singleton<BackendService>
{
    bool isRegistered;

    LocalBackendFeature Backend { get => field ??= new(); set; }

    public void RegisterBackend(LocalBackendFeature backend)
    {
        if (isRegistered) Log.Warn("Re-registering an existing instance of IBackendFeature in BackendService. Was this on purpose?");
        (Backend, isRegistered) = (backend, true);
    }

    public LocalUserData GetUserData() => Backend.UserData;

    public Wallet GetWallet() => Backend.Wallet;

    public LocalPurchasing? GetPurchasing() => Backend.Purchasing;
}
