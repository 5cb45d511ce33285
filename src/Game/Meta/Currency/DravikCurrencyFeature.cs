using Dravik.App.Config;
using Dravik.App.UserData;
using Dravik.Meta.Rewards;
using Dravik.Ui.Views;

namespace Dravik.Meta.Currency;

public sealed class DravikCurrencyFeature : Feature
{
    public DravikCurrencyFeature(Contexts contexts)
    {
        Add(new InitializeCurrencyFeatureSystem(contexts));
        Add(new InitializeFlyingCurrencySystem(contexts));
        Add(new PayOwedRewardsSystem(contexts));
        Add(new CollectCurrencySystem(contexts));
    }
}

public sealed class InitializeCurrencyFeatureSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.config.ReplaceCurrencyConfig(ConfigFile.Load<CurrencyConfig>("Currency"));
        contexts.config.ReplaceLevelCurrencyConfig(ConfigFile.Load<LevelCurrencyConfig>("LevelCurrency"));
        BackendService.Instance.GetWallet().LoadWallet();
    }
}

public sealed class InitializeFlyingCurrencySystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.game.CreateUnsafeForegroundCanvasView("FlyingCurrency");
}
