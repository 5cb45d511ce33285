using Dravik.App.Config;
using Dravik.Ui.Views;

namespace Dravik.Meta.Currency;

public sealed class DravikCurrencyFeature : Feature
{
    public DravikCurrencyFeature(Contexts contexts)
    {
        Add(new InitializeCurrencyFeatureSystem(contexts));
        Add(new CollectCurrencySystem(contexts));
    }
}

public sealed class InitializeCurrencyFeatureSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.config.ReplaceCurrencyConfig(ConfigFile.Load<CurrencyConfig>("Currency"));
        contexts.config.ReplaceLevelCurrencyConfig(ConfigFile.Load<LevelCurrencyConfig>("LevelCurrency"));
        contexts.game.CreateUnsafeForegroundCanvasView("FlyingCurrency");
    }
}
