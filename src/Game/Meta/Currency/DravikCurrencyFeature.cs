/*
 * Sets up the coin systems in the order they depend on. Configs are loaded first, then the wallet,
 * then the view for flying coins is created, and only after these come the systems that pay owed
 * rewards and collect grants.
 */
using Dravik.App.Config;
using Dravik.App.UserData;
using Dravik.Levels.Flow;
using Dravik.Levels.Hints;
using Dravik.Levels.Providers;
using Dravik.Meta.Rewards;
using Dravik.Ui.Views;

namespace Dravik.Meta.Currency;

public sealed class DravikCurrencyFeature : Feature
{
    public DravikCurrencyFeature(Contexts contexts)
    {
        Add(new InitializeCurrencyFeatureSystem(contexts));
        Add(new CurrencyUserDataMigrationSystem());
        Add(new InitializeFlyingCurrencySystem(contexts));
        Add(new PayOwedRewardsSystem(contexts));
        Add(new CollectCurrencySystem(contexts));
        // Runs inside the level feature instead of this one, once the level provider is
        // initialized and before the hints.
        Insert(new LevelCompleteCurrencySystem(contexts),
            typeof(DravikLevelFeature), after: typeof(InitializeLevelProviderSystem), before: typeof(LevelHintFeature));
    }
}

public sealed class InitializeCurrencyFeatureSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        // Two separate files fill two components, though CurrencyConfig inherits the level fields
        // as well.
        contexts.config.ReplaceCurrencyConfig(ConfigFile.Load<CurrencyConfig>("Currency"));
        contexts.config.ReplaceLevelCurrencyConfig(ConfigFile.Load<LevelCurrencyConfig>("LevelCurrency"));
    }
}

/// <summary>The coins of older versions have moved with the app's other migrations by now.</summary>
public sealed class CurrencyUserDataMigrationSystem : IInitializeSystem
{
    public void Initialize()
    {
        // Comes before PayOwedRewardsSystem in the feature, so the wallet is loaded by then.
        BackendService.Instance.GetWallet().LoadWallet();
        BackendService.Instance.GetUserData().MarkImportant("Game.Currency.GC");
        BackendService.Instance.GetUserData().MarkImportant("Game.CurrencySpent.GC");
    }
}

public sealed class InitializeFlyingCurrencySystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.game.CreateUnsafeForegroundCanvasView("FlyingCurrency");
}
