using Dravik.App.Features;
using Dravik.Engine.Scene;
using Dravik.Monetization.Store;

namespace Dravik.App.UserData;

/// <summary>Keeps the player's data and money on this machine.</summary>
public sealed class LocalBackendFeature : IFeature
{
    public LocalBackendFeature(LocalUserData? userData = null)
    {
        UserData = userData ?? new();
        Wallet = new(UserData);
        Wallet.Initialize();
    }

    public LocalUserData UserData { get; }
    public Wallet Wallet { get; }

    /// <summary>None before it is loaded.</summary>
    public LocalPurchasing? Purchasing { get; private set; }

    /// <summary>Nothing has to be fetched, so it is there before the first system asks.</summary>
    public void AddSystems(Contexts contexts, Feature appSystems) => BackendService.Instance.RegisterBackend(this);

    public Task? Load(Contexts contexts)
    {
        Wallet.LoadWallet();
        Purchasing = new(contexts.config.app.ScriptableProducts);
        return Purchasing.InitStoreItemsAsync(IapService.Instance);
    }

    public IFeatureSettingsView? InstantiateSettingsSection(Transform parent) => null;

    public void OnDestroySettingsSection()
    {
    }
}
