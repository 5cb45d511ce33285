using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Meta.Powerups.Bombs;
using Dravik.Meta.Powerups.Drills;
using Dravik.Meta.Powerups.Shuffles;

namespace Dravik.Meta.Powerups;

/// <summary>Bomb, shuffle and drill, with their stock. A request is stamped before its own feature takes it.</summary>
public sealed class PowerUpFeatures : Feature
{
    public PowerUpFeatures(Contexts contexts)
    {
        Add(new PowerupAmountUserDataSystem(contexts));
        Add(new LastUseFeature(contexts));
        Add(new BlockBombFeature(contexts));
        Add(new BlockShuffleFeature(contexts));
        Add(new BlockDrillFeature(contexts));
        Add(new PowerUpsAvailableSystem(contexts));
        Insert(new ReturnUnspentPowerUpsSystem(contexts), typeof(UpdateLevelStateSaveFeature), after: typeof(SaveLevelStateSystem));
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

    public void TearDown()
    {
        stocks.OnEntityAdded -= Write;
        stocks.OnEntityUpdated -= Write;
    }

    static Stored<int> StockOf(PowerupType type) => new(PowerupService.GetPowerupPrefKey(type), 0, amount => amount >= 0);

    static void Write(GameEntity stock) => StockOf(stock.powerupAmount.Type).Value = stock.powerupAmount.Value;
}

/// <summary>A level that is quit comes back as it was before the power-up that is still out. This runs while that level still stands.</summary>
public sealed class ReturnUnspentPowerUpsSystem(Contexts contexts) : ITearDownSystem
{
    public void TearDown()
    {
        foreach (var unspent in contexts.game.GetGroup(GameMatcher.UnspentPowerUp.NoneOf(GameMatcher.Destroyed)))
            PowerupService.AddAmount(unspent.unspentPowerUp.Type, 1);
    }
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
