using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Services.Utilities;
using Dravik.Util.Injection;
using Dravik.Util.Inventory;

namespace Dravik.Meta.InventoryCoins;

/// <summary>Binds <see cref="ICoinsService"/>, and the utility services that the locator has to know for it.</summary>
public sealed class CoinsInstaller : BehaviourInstaller
{
    /// <summary>Holds the display for awards that find no other.</summary>
    public SceneObject RootSceneObject;
    public CoinDisplayView CoinDisplayView;
    public Blueprint CoinAwardViewAsset;

    public override void Install(DiContainerBuilder builder)
    {
        builder.InstallBrindleUtilsServices();
        builder.Bind<ICoinsService, CoinsService>()
            .FromFunction(container => new(container.Resolve<IInventoryService>(), new(RootSceneObject, CoinDisplayView, CoinAwardViewAsset)))
            .WhenInit(coins => coins.Initialize)
            .LinkDisposable();
    }
}
