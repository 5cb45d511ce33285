using Dravik.Services.Outside;

namespace Dravik.Monetization.Store;

/// <summary>Makes the store's service, and lets it deliver early in a frame, so that the same frame stores what was granted.</summary>
public sealed class InitIapServiceSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    public void Initialize() => contexts.app.ReplaceIapService(IapService.CreateInstance(OutsideServices.Current));

    public void Execute()
    {
        if (contexts.app is { isGameReady: true, isAppPaused: false }) contexts.app.iapService.Value.DeliverPurchases();
    }
}
