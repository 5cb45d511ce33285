using Dravik.App.Config;
using Dravik.Puzzle.Blocks;

namespace Dravik.Meta.Powerups.Drills;

/// <summary>
/// A drill waits until a block's face is clicked, and bores through the shape from there. In this order a click finds
/// its first layer, and a finished layer the next one, within the frame.
/// </summary>
public sealed class BlockDrillFeature : Feature
{
    public BlockDrillFeature(Contexts contexts)
    {
        Add(new InitializeDrillFeatureSystem(contexts));
        Add(new SpawnBlockDrillSystem(contexts));
        Add(new DrillInputSystem(contexts));
        Add(new DiscardBlockInputWhenDrillActiveSystem(contexts));
        Add(new DrillBlockSystem(contexts));
        Add(new DrillNextTargetSystem(contexts));
        Add(new TrackDrillUsageSystem(contexts));
    }
}

public sealed class InitializeDrillFeatureSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.config.ReplaceDravikDrillConfig(ConfigFile.Load<DravikDrillConfig>("Dravik DrillConfig"));
}

public sealed class SpawnBlockDrillSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        var game = contexts.game;
        if (!game.isBlockDrillRequested) return;
        DrillService.SpawnDrill();
        game.isBlockDrillRequested = false;
        game.ReplaceLastDrillTime(TimeService.Instance.UtcNow);
        PowerupService.CountUse();
    }
}

public sealed class DiscardBlockInputWhenDrillActiveSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        if (contexts.game.blockPressedEntity is { } pressed && DrillService.IsDrillReady(contexts)) pressed.isBlockPressed = false;
    }
}

/// <summary>A layer gives way the sooner the more blocks it has, and at once when one of them has left by itself.</summary>
public sealed class DrillBlockSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> drills = contexts.game.GetGroup(
        GameMatcher.BlockDrill.AllOf(GameMatcher.BlockDrillDrilling, GameMatcher.BlockDrillTarget).NoneOf(GameMatcher.Destroyed));

    readonly Group<GameEntity> blocks = contexts.game.GetGroup(BlockService.BlockMatcher);

    public void Execute()
    {
        if (drills.Count == 0) return;
        foreach (var drill in drills.ToArray())
        {
            var targets = drill.blockDrillTarget.Targets;
            var left = drill.blockDrillDrilling.Duration - targets.Count * TimeService.Instance.DeltaTime;
            if (left > 0 && targets.TrueForAll(blocks.Contains)) drill.ReplaceBlockDrillDrilling(left);
            else Break(drill, targets);
        }
    }

    void Break(GameEntity drill, List<GameEntity> layer)
    {
        foreach (var block in layer.Where(blocks.Contains))
        {
            block.ReplaceMove(-Vector3.UnitX);
            block.isMovedOut = block.isDrilled = true;
            if (block.IsKeyholeBlock()) BlockService.CountDrilledKeyholes(contexts, 1);
        }
        drill.isBlockDrillTargetDestroyed = true;
        drill.RemoveBlockDrillDrilling();
    }
}

/// <summary>Steps on to the next layer that holds a block, or out of the level.</summary>
public sealed class DrillNextTargetSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.BlockDrillTargetDestroyed);

    protected override bool Filter(GameEntity entity) => entity is { isBlockDrillTargetDestroyed: true, isBlockDrill: true, isDestroyed: false };

    protected override void ExecuteForEach(GameEntity drill)
    {
        var ahead = DrillService.FindLayersAhead(contexts, drill);
        if (drill.isBlockDrillFlyingIn) Claim(drill, ahead);
        if (ahead is [var (cell, blocks), ..])
        {
            drill.ReplaceBlockDrillTarget(blocks, drill.blockDrillTarget.Direction);
            drill.ReplacePosition3Int(cell);
            return;
        }
        drill.isBlockDrillComplete = true;
        drill.isActivePowerUp = false;
    }

    /// <summary>Aimed is spent: from here on the level is stored with the whole tunnel in it.</summary>
    static void Claim(GameEntity drill, List<DrillLayer> tunnel)
    {
        foreach (var block in tunnel.SelectMany(layer => layer.Blocks)) block.isInTunnel = true;
        PowerupService.Spend(drill);
    }
}

/// <summary>A drill is used with the click that aims it, and unused if it goes while it still waits.</summary>
public sealed class TrackDrillUsageSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.BlockDrillFlyingIn, GameMatcher.BlockDrillIdle.AllOf(GameMatcher.Destroyed));

    protected override bool Filter(GameEntity entity) => entity.isBlockDrill;

    protected override void ExecuteForEach(GameEntity drill) => DrillService.TrackDrill(drill, isUsed: !drill.isBlockDrillIdle);
}
