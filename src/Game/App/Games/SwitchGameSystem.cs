/*
 * Switches games on request and keeps track of what belongs to which game. Initialize hooks into
 * entity creation in four contexts, so that new entities are tagged with the active game. A
 * request leads through Execute to Switch, which ends the old game, begins the next and clears the
 * parameters. End finds what to destroy by the tags, so the active flag has to be right whenever
 * entities are made.
 */
using Dravik.Engine.Hosts;
using Dravik.Engine.Scene;
using Dravik.Ui.Views;

namespace Dravik.App.Games;

/// <summary>
/// Ends the running game with everything that it made, and starts the one that was asked for. Whatever is made in
/// the meantime carries the game's name.
/// </summary>
public sealed class SwitchGameSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app), IInitializeSystem
{
    readonly Group<GameEntity> pools = contexts.game.GetGroup(GameMatcher.ObjectPool);
    bool isSwitching;

    public void Initialize()
    {
        contexts.game.OnEntityCreated += (_, entity) => Tag(entity);
        contexts.gameState.OnEntityCreated += (_, entity) => Tag(entity);
        contexts.config.OnEntityCreated += (_, entity) => Tag(entity);
        contexts.audio.OnEntityCreated += (_, entity) => Tag(entity);
    }

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.RequestGameSwitch);

    protected override bool Filter(AppEntity entity) => entity.hasRequestGameSwitch;

    protected override void Execute(List<AppEntity> entities)
    {
        // The old game's last frame runs inside the switch. A wish that comes up in it waits for the next frame.
        if (isSwitching) return;
        isSwitching = true;
        try
        {
            var wanted = contexts.app.requestGameSwitch.Value;
            // Taken off before the switch, so that a request found afterwards must have been
            // raised during it.
            contexts.app.RemoveRequestGameSwitch();
            Switch(wanted);
        }
        finally
        {
            // Reset even when a game throws, or each later request would be ignored.
            isSwitching = false;
        }
        // The nested run returned early and used up its trigger. Setting the same value again
        // makes the collector report it once more.
        if (contexts.app.hasRequestGameSwitch)
            contexts.app.ReplaceRequestGameSwitch(contexts.app.requestGameSwitch.Value);
    }

    void Switch(string wanted)
    {
        if (contexts.app.activeGameEntity is { } old)
        {
            End(old.game.Game);
            // Cleared only after End, so that entities made in the old game's last frame still get
            // its tag.
            old.isActiveGame = false;
        }
        if (contexts.app.GetEntityWithGame(wanted) is { } next)
        {
            // Set before Begin, so that what the new systems create in Initialize and their first
            // Execute is tagged. A name without a game skips this block and leaves no game active.
            next.isActiveGame = true;
            Begin(next.game.Game.ViewBarrierSystems, contexts.app.appSystemsViewBarrier.Value);
            Begin(next.game.Game.AfterEventsBarrierSystems, contexts.app.appSystemsAfterEventsBarrier.Value);
            contexts.app.appSystems.value.CommitChanges();
        }
        GameSwitcherService.Instance.ClearParameters();
    }

    /// <summary>
    /// Runs the new systems' first frame by hand and only then adds them to the barrier. A game
    /// without systems for this barrier is passed over.
    /// </summary>
    static void Begin(Feature? systems, Systems barrier)
    {
        if (systems == null) return;
        systems.CommitChanges();
        systems.ActivateReactiveSystems();
        systems.Initialize();
        systems.Execute();
        barrier.Add(systems);
    }

    void End(IGame game)
    {
        var (before, after) = (game.ViewBarrierSystems, game.AfterEventsBarrierSystems);
        before?.TearDown();
        after?.TearDown();

        // Noted before the last frame and joined with the pools found after it: a pool whose
        // entity goes in that frame would otherwise be missed, as would one that appears in it.
        // Union yields a stack found both times once.
        var oldPools = Pools();
        foreach (var entity in contexts.game.GetEntitiesWithGameTag(game.Name))
        {
            entity.isPooled = false;
            entity.isDestroyed = true;
        }
        // Entities of game and gameState are only marked and get one more Execute and Cleanup,
        // while those of input, config and audio are destroyed directly, after that frame.
        foreach (var entity in contexts.gameState.GetEntitiesWithGameTag(game.Name)) entity.isDestroyed = true;
        contexts.app.appSystems.value.Execute();
        contexts.app.appSystems.value.Cleanup();

        // A view that is still on its way out would look for the configurations that go now.
        foreach (var view in World.Roots.SelectMany(root => root.SceneObject.GetAllInChildren<EngineView>(includeInactive: true)))
            if (view.IsClosed) view.SceneObject.Destroy();
        Destroy(contexts.input.GetEntitiesWithGameTag(game.Name));
        Destroy(contexts.config.GetEntitiesWithGameTag(game.Name));
        Destroy(contexts.audio.GetEntitiesWithGameTag(game.Name));

        // Waits until the last frame is over, so that the game's reactive systems stay active
        // during it.
        before?.DeactivateReactiveSystems();
        after?.DeactivateReactiveSystems();
        foreach (var pool in oldPools.Union(Pools()))
            while (pool.TryPop(out var view)) view.sceneObject.Destroy();

        contexts.app.appSystemsViewBarrier.Value.Remove(before);
        contexts.app.appSystemsAfterEventsBarrier.Value.Remove(after);
        contexts.app.appSystems.value.CommitChanges();
        // Comes after the removal, which needs the same instances that Begin added.
        game.Reset();
        Host.UnloadUnusedAssets();
    }

    Stack<IView>[] Pools() => [.. pools.Select(entity => entity.objectPool.Value)];

    /// <summary>
    /// While no game is active the entity stays untagged, so End won't find it and it outlives
    /// later switches.
    /// </summary>
    void Tag(IGameTagEntity entity)
    {
        if (contexts.app.activeGameEntity is { } active) entity.AddGameTag(active.game.GameName);
    }

    static void Destroy<TEntity>(OrderedSet<TEntity> entities) where TEntity : Entity
    {
        foreach (var entity in entities) entity.Destroy();
    }
}
