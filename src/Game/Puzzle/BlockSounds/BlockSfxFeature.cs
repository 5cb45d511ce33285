using Dravik.App.Config;
using Dravik.Engine.Assets;
using Dravik.Puzzle.Blocks;

namespace Dravik.Puzzle.BlockSounds;

public sealed class BlockSfxFeature : Feature
{
    public BlockSfxFeature(Contexts contexts)
    {
        Add(new InitializeBlockSfxSystem(contexts));
        Add(new PlayBumpSfxSystem(contexts));
        Add(new PlayMovedSfx(contexts));
        Add(new PlayUnlockSfxSystem(contexts));
        Add(new PlayCoinSfxSystem(contexts));
        Add(new ResetSfxSystem(contexts));
    }
}

/// <summary>Loads the sounds that the main configuration names by their number. Without them blocks are silent.</summary>
public sealed class InitializeBlockSfxSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var name = $"Dravik SfxConfig {contexts.config.dravikConfig.value.BlockSfx}";
        if (Content.Exists($"configs/{name}")) contexts.config.ReplaceDravikSfxConfig(ConfigFile.Load<DravikSfxConfig>(name));
    }
}

/// <summary>One sound a frame, however many blocks are bumped.</summary>
public sealed class PlayBumpSfxSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.Bump);

    protected override bool Filter(GameEntity entity) => entity.hasBump;

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.config.hasDravikSfxConfig) contexts.config.dravikSfxConfig.value.BumpSfx.Play(contexts.audio);
    }
}

/// <summary>A block that the player lets go, and that sets off.</summary>
public sealed class PlayMovedSfx(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.BlockPressed.Removed());

    protected override bool Filter(GameEntity entity) => entity.hasMove || entity.isMovedOut && entity.IsKeyBlock();

    protected override void Execute(List<GameEntity> entities)
    {
        if (!contexts.config.hasDravikSfxConfig) return;
        var sounds = contexts.config.dravikSfxConfig.value;
        (entities[0].isMovedOut ? sounds.MovedOutSfx : sounds.MovedSfx).Play(contexts.audio);
    }
}

public sealed class PlayUnlockSfxSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LockedBlockUnlock);

    protected override bool Filter(GameEntity entity) => entity.hasLockedBlockUnlock;

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.config.hasDravikSfxConfig) contexts.config.dravikSfxConfig.value.UnlockSfx.Play(contexts.audio);
    }
}

public sealed class PlayCoinSfxSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrencyCollected);

    protected override bool Filter(GameEntity entity) => entity.isCurrencyCollected;

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.config.hasDravikSfxConfig) contexts.config.dravikSfxConfig.value.CoinSfx.Play(contexts.audio);
    }
}

/// <summary>Every level begins with the first clips.</summary>
public sealed class ResetSfxSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrentLevel);

    protected override bool Filter(GameEntity entity) => entity.hasCurrentLevel;

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.config.hasDravikSfxConfig) contexts.config.dravikSfxConfig.value.Reset();
    }
}
