using Dravik.Ui.Modals;
using Dravik.Ui.Views;

namespace Dravik.Monetization.Store;

/// <summary>A product as the store's service sees it: it hears how its purchase went and tells the player.</summary>
public sealed class IapProduct(ScriptableIapProduct asset)
{
    public ScriptableIapProduct Asset => asset;
    public string ProductName => asset.ProductName;
    public string StoreId => asset.StoreId;
    public ProductType ProductType => asset.ProductType;

    public bool MatchesAnyId(string id) => asset.MatchesAnyId(id);

    /// <summary>Tells whether the player has it now. Only then is there a popup.</summary>
    public bool OnSuccess()
    {
        var contexts = Contexts.sharedInstance;
        try
        {
            if (!asset.GrantProduct(contexts)) return false;
        }
        catch (Exception error)
        {
            Log.Error($"\"{ProductName}\" couldn't be granted", error);
            return false;
        }
        if (asset.SuccessMessageKey is { } key) NoticeView.Open(IapSuccessView.Asset).AddIapSuccessMessage(contexts.app.localization.value[key]);
        return true;
    }

    public void OnFailed()
    {
        if (!ModalService.HasModal<IapFailedView>()) Contexts.sharedInstance.game.CreateModalPopup(IapFailedView.Asset);
    }
}
