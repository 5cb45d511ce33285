using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Meta.Powerups.Bombs;
using Dravik.Meta.Powerups.Drills;
using Dravik.Meta.Powerups.Shuffles;
using Dravik.Puzzle.Blocks;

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
        Insert(new StoreSpentPowerUpsSystem(contexts), typeof(UpdateLevelStateSaveFeature), after: typeof(SaveLevelStateSystem));
    }
}

/// <summary>
/// Reads the stock, and writes it in the moment of each change: together with whatever paid for that. The stored number includes
/// the one that is out and unspent, for a level that is quit or killed comes back as it was before that one.
/// </summary>
public sealed class PowerupAmountUserDataSystem(Contexts contexts) : IInitializeSystem, ITearDownSystem
{
    readonly Group<GameEntity> stocks = contexts.game.GetGroup(GameMatcher.PowerupAmount), unspent = contexts.game.GetGroup(GameMatcher.UnspentPowerUp);

    public void Initialize()
    {
        foreach (var type in Enum.GetValues<PowerupType>()) contexts.game.CreateEntity().AddPowerupAmount(type, StockOf(type).Value);
        Write(contexts.game);
        stocks.OnEntityUpdated += Write;
        unspent.OnEntityAdded += Write;
    }

    public void TearDown()
    {
        stocks.OnEntityUpdated -= Write;
        unspent.OnEntityAdded -= Write;
    }

    internal static void Write(GameContext game)
    {
        var unspent = game.GetGroup(GameMatcher.UnspentPowerUp);
        foreach (var stock in game.GetGroup(GameMatcher.PowerupAmount).Select(entity => entity.powerupAmount))
            StockOf(stock.Type).Value = int.CreateSaturating((long)stock.Value + unspent.Count(powerUp => powerUp.unspentPowerUp.Type == stock.Type));
    }

    static Stored<int> StockOf(PowerupType type) => new(PowerupService.GetPowerupPrefKey(type), 0, amount => amount >= 0);

    void Write(GameEntity changed) => Write(contexts.game);
}

/// <summary>A power-up leaves the stored stock in the frame in which the level is stored with what it has done.</summary>
public sealed class StoreSpentPowerUpsSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), ITearDownSystem
{
    public void TearDown() => Execute();

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.UnspentPowerUp.Removed());

    protected override void Execute(List<GameEntity> entities) => PowerupAmountUserDataSystem.Write(contexts.game);
}

/// <summary>Power-ups need blocks that stand, in a level that can still be played.</summary>
public sealed class PowerUpsAvailableSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> fadingIn = contexts.game.GetGroup(GameMatcher.FadingIn);

    /// <summary>A keyhole that opens is as good as gone.</summary>
    readonly Group<GameEntity> standing = contexts.game.GetGroup(BlockService.BlockMatcher.NoneOf(GameMatcher.LockedBlockUnlock));

    public void Execute() => contexts.game.isPowerUpsAvailable =
        contexts.game is { hasCurrentLevel: true, isLevelCompleteRequested: false, isCameraReset: false }
        && !LevelService.IsOver
        && fadingIn.Count == 0
        && standing.Count > 0;
}
