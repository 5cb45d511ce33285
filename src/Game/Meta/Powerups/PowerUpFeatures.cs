using Dravik.Levels.Flow;

namespace Dravik.Meta.Powerups;

/// <summary>Bomb, shuffle and drill, with their stock. A request is stamped before its own feature takes it.</summary>
public sealed class PowerUpFeatures : Feature
{
    public PowerUpFeatures(Contexts contexts)
    {
        Add(new PowerupAmountUserDataSystem(contexts));
        Add(new PowerUpsAvailableSystem(contexts));
    }
}

/// <summary>Reads the stock, and writes it in the moment of each change: together with whatever paid for that.</summary>
public sealed class PowerupAmountUserDataSystem(Contexts contexts) : IInitializeSystem, ITearDownSystem
{
    readonly Group<GameEntity> stocks = contexts.game.GetGroup(GameMatcher.PowerupAmount);

    public void Initialize()
    {
        stocks.OnEntityAdded += Write;
        stocks.OnEntityUpdated += Write;
        foreach (var type in Enum.GetValues<PowerupType>()) contexts.game.CreateEntity().AddPowerupAmount(type, StockOf(type).Value);
    }

    /// <summary>The level will come back as it was before the power-up that is still out.</summary>
    public void TearDown()
    {
        foreach (var unspent in contexts.game.GetGroup(GameMatcher.UnspentPowerUp.NoneOf(GameMatcher.Destroyed)))
            PowerupService.AddAmount(unspent.unspentPowerUp.Type, 1);
        stocks.OnEntityAdded -= Write;
        stocks.OnEntityUpdated -= Write;
    }

    static Stored<int> StockOf(PowerupType type) => new(PowerupService.GetPowerupPrefKey(type), 0, amount => amount >= 0);

    static void Write(GameEntity stock) => StockOf(stock.powerupAmount.Type).Value = stock.powerupAmount.Value;
}

/// <summary>Power-ups need blocks that stand, in a level that can still be played.</summary>
public sealed class PowerUpsAvailableSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> fadingIn = contexts.game.GetGroup(GameMatcher.FadingIn);

    public void Execute() => contexts.game.isPowerUpsAvailable =
        contexts.game is { hasCurrentLevel: true, isLevelCompleteRequested: false, isCameraReset: false }
        && !LevelService.IsOver
        && fadingIn.Count == 0;
}
