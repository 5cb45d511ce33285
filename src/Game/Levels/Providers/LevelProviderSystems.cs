/*
 * Keeps the game context's level provider in step with the active game. At startup the switch
 * system stores the provider, and it has to run before the other system, which reads that
 * component to load the level set. When the active game changes, the first stores the new provider
 * and raises an input flag that triggers the second.
 */
using Dravik.App.Games;

namespace Dravik.Levels.Providers;

/// <summary>A game that is played in levels.</summary>
public interface ILevelBasedGame : IGame
{
    CustomLevelProvider LevelProvider { get; }
}

/// <summary>The levels come from the game that is being played.</summary>
public sealed class SwitchLevelProviderSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app), IInitializeSystem
{
    public void Initialize() => contexts.game.ReplaceLevelProvider(((ILevelBasedGame)contexts.app.activeGameEntity!.game.Game).LevelProvider);

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.ActiveGame);

    protected override bool Filter(AppEntity entity) => entity.isActiveGame;

    protected override void Execute(List<AppEntity> entities)
    {
        Initialize();
        // Replacing the provider alone would leave the level count of the previous game's set in
        // place.
        contexts.input.CreateEntity().isInitializeLevelProvider = true;
    }
}

public sealed class InitializeLevelProviderSystem(Contexts contexts) : DefaultReactiveSystem<InputEntity>(contexts.input), IInitializeSystem
{
    public void Initialize() => contexts.game.levelProvider.Value.Initialize();

    protected override Collector<InputEntity> GetTrigger(Context<InputEntity> context) => context.CreateCollector(InputMatcher.InitializeLevelProvider);

    protected override void Execute(List<InputEntity> entities) => Initialize();
}
