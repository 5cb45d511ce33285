using Dravik.Monetization.Store;

namespace Dravik.Meta.Challenges.Lives;

/// <summary>Fills the lives. List it with <see cref="Name"/> both as its name and as its store id.</summary>
public sealed class LifeScriptableIapProduct : ScriptableIapProduct
{
    public const string Name = "life";

    public override string TitleKey => "Life.Store.Product.Title";
    public override string SuccessMessageKey => "Life.Store.Product.Success";
    public override string Icon => "HeartFull";

    /// <summary>Before the game has read the lives there is nothing to fill.</summary>
    public override bool GrantProduct(Contexts contexts)
    {
        if (contexts.game.hasLife) LifeService.Fill();
        return contexts.game.hasLife;
    }
}
