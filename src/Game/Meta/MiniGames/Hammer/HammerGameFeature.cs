using Dravik.Engine.Input;
using Dravik.Levels.Flow;
using Dravik.Levels.Objects;
using Dravik.Meta.Modes;
using Dravik.Util.Logging;

namespace Dravik.Meta.MiniGames.Hammer;

/// <summary>Some endless layers hide a hammer. Who takes it may strike for prizes before the next rank.</summary>
public sealed class HammerGameFeature : Feature
{
    public HammerGameFeature(Contexts contexts)
    {
        Add(new Stored<int>(LevelService.GetUserDataKey("MiniGame.Hammer.LastLayer"), -1).In<LastHammerGameLayerComponent>(contexts));
        Add(new SpawnEndlessHammerGameBlockSystem(contexts));
        if (BrindleUtilsApplication.IsDebug) Add(new DebugHammerGameEditorSystem(contexts));
        Add(new CreateHammerGameSystem(contexts));
        Add(new PostponeHammerGameSystem(contexts));
        Add(new KeepWaitingHammerGameSystem(contexts));
    }
}

/// <summary>One hammer at a time waits in the next layer that is due for one, as soon as that layer exists.</summary>
public sealed class SpawnEndlessHammerGameBlockSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.EndlessLayerCreated);

    protected override void Execute(List<GameEntity> entities)
    {
        var (game, config) = (contexts.game, contexts.config.miniGames);
        if (!EndlessService.IsPlayed || game.isHammerGameRequested) return;
        if (game.hammerGameEntity is { isDestroyed: false } || game.hammerGameBlockEntity is { isDestroyed: false }) return;
        var last = game.lastHammerGameLayer.Value;
        if (EndlessService.FindDueLayer(game, config.HammerGameLayerStart, config.HammerGameLayerInterval, last) is not { } due) return;

        var layer = due - game.endlessClearedLayers.Value;
        if (ObjectCells.TakeInLayer(game, layer, "hammer game") is not { } cell) return;
        if (game.hammerGameBlockEntity is { } leaving) leaving.isHammerGameBlock = false;
        game.CreateLevelObject(cell, HammerGameBlockView.Asset, layer: layer).isHammerGameBlock = true;
        Log.Info($"Spawned Hammer Game Block in Position {cell} (AbsoluteLayer={due} relativeLayer={layer})");
    }
}

/// <summary>The game outlives its level: if the player leaves before the next rank, it comes at the end of another one.</summary>
public sealed class CreateHammerGameSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.HammerGameRequested);

    protected override bool Filter(GameEntity entity) => entity.isHammerGameRequested;

    protected override void ExecuteForEach(GameEntity request)
    {
        if (!contexts.game.isHammerGame)
        {
            var hammer = MiniGamesService.CreateLevelMiniGameEntity(contexts.game, setPosition: false, HammerGameView.Asset);
            (hammer.isHammerGame, hammer.isCleanUpWithLevel) = (true, false);
            HammerGameService.ReplaceHammerGameRewards(contexts, hammer);
            if (request.hasPosition3) hammer.AddPosition3(request.position3.Value);
        }

        contexts.game.isHammerGameRequested = false;
    }
}

/// <summary>A turn that was due when the player left doesn't come at the start of the next level.</summary>
public sealed class PostponeHammerGameSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelKind);

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game.hammerGameEntity is { isTurnStarted: false } waiting) waiting.isBlockingLevelComplete = false;
    }
}

/// <summary>A strike that was earned, by a hammer or a video, is the player's until it is made, also over the end of the program.</summary>
public sealed class KeepWaitingHammerGameSystem(Contexts contexts) : IInitializeSystem, ICleanupSystem
{
    readonly Stored<bool> stored = new(LevelService.GetUserDataKey("MiniGame.Hammer.Waiting"));
    bool isWaiting;

    public void Initialize() => contexts.game.isHammerGameRequested = isWaiting = stored.Value;

    /// <summary>After the listeners, for the strike's prizes are owed by its view.</summary>
    public void Cleanup()
    {
        var waits = contexts.game.isHammerGameRequested || contexts.game.hammerGameEntity is { isDestroyed: false, hasHammerGameRewardIndex: false };
        if (waits != isWaiting) stored.Value = isWaiting = waits;
    }
}

/// <summary>H brings a game.</summary>
public sealed class DebugHammerGameEditorSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        if (Keyboard.WentDown(Key.H)) contexts.game.isHammerGameRequested = true;
    }
}
