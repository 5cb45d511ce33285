using Dravik.Levels.Flow;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Puzzle.Blocks;

namespace Dravik.Meta.MiniGames.Golden;

/// <summary>After so many moves a block turns golden. A tap collects its coins, which the multiplier can raise.</summary>
public sealed class GoldenBlockFeature : Feature
{
    public GoldenBlockFeature(Contexts contexts)
    {
        Add(new CollectGoldenBlockSystem(contexts));
        Add(new InteractiveCoinMultiplierUpdateRemovedBlocksSystem(contexts));
        Add(new InteractiveCoinMultiplierResetRemovedBlocksSystem(contexts));
        Add(new UpdateGoldenBlockFrequencySystem(contexts));
        Add(new SpawnGoldenBlockSystem(contexts));
    }
}

public sealed class CollectGoldenBlockSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.RewardTapped);

    protected override void Execute(List<GameEntity> blocks)
    {
        foreach (var block in blocks)
            if (block.IsGoldenBlock() && !block.isMovedOut) GoldenBlockService.HandleGoldenBlockCollect(block);
    }
}

/// <summary>A frame in which blocks leave counts once, however many they are.</summary>
public sealed class InteractiveCoinMultiplierUpdateRemovedBlocksSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    public void Initialize() => contexts.game.ReplaceInteractiveCoinMultiplierRemovedBlocksCounter(0);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.MovedOut);

    protected override bool Filter(GameEntity entity) => entity.isMovedOut && GoldenBlockService.GoldenBlockEnabled;

    protected override void Execute(List<GameEntity> blocks) =>
        contexts.game.ReplaceInteractiveCoinMultiplierRemovedBlocksCounter(contexts.game.interactiveCoinMultiplierRemovedBlocksCounter.Value + 1);
}

/// <summary>A level that is left unfinished carries its count into the next one.</summary>
public sealed class InteractiveCoinMultiplierResetRemovedBlocksSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.LevelComplete, GameMatcher.LevelFailed);

    protected override bool Filter(GameEntity entity) => GoldenBlockService.GoldenBlockEnabled;

    protected override void Execute(List<GameEntity> entities) => contexts.game.ReplaceInteractiveCoinMultiplierRemovedBlocksCounter(0);
}

/// <summary>Of several entries for the player's level the last one holds.</summary>
public sealed class UpdateGoldenBlockFrequencySystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    GoldenBlockSpawnParameters[] table = [];

    InteractiveCoinMultiplierConfig Config => contexts.config.interactiveCoinMultiplier;

    public void Initialize()
    {
        table = InteractiveCoinMultiplierConfig.ParseFrequencies(Config.GoldenBlockExplicitFrequency) ?? [];
        Choose();
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelKind);

    protected override void Execute(List<GameEntity> starts) => Choose();

    /// <summary>The table is for the levels of the main track: in a mode its short counts would repeat without end.</summary>
    void Choose() => contexts.game.ReplaceGoldenBlockCurrentFrequency(
        table.LastOrDefault(entry => LevelService.IsOnMainTrack && entry.Level == LevelService.CompletedLevels + 1)?.NumberOfMoves
        ?? Config.NumberOfMovedBlocksToSpawnGoldenBlock);
}

/// <summary>While no block can turn, the count goes on, and the next move tries again.</summary>
public sealed class SpawnGoldenBlockSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.InteractiveCoinMultiplierRemovedBlocksCounter);

    protected override bool Filter(GameEntity entity) =>
        entity.hasInteractiveCoinMultiplierRemovedBlocksCounter
        && entity.interactiveCoinMultiplierRemovedBlocksCounter.Value >= GoldenBlockService.MovesNeeded;

    protected override void Execute(List<GameEntity> counters)
    {
#pragma warning disable DRV002 // Only this system listens to the count, and this is its own answer.
        if (GoldenBlockService.CanSpawn && GoldenBlockService.TrySpawn()) contexts.game.interactiveCoinMultiplierRemovedBlocksCounter.Value = 0;
#pragma warning restore DRV002
    }
}
