using Dravik.Meta.Modes.Management.Modules;

namespace Dravik.Meta.Modes.Management;

/// <summary>What the modules of configured modes do while one runs.</summary>
public sealed class GameModeManagementFeature : Feature
{
    public GameModeManagementFeature(Contexts contexts)
    {
        Add(new GameModeSaveCurrentLevelMetadataSystem(contexts));
        Add(new GameModeIncrementCurrentLevelSystem(contexts));
        Add(new GameModeSaveLevelStateSystem(contexts));
        Add(new GameModeShowInterstitialOnModeExitSystem(contexts));
    }
}

/// <summary>Comes after all other features: they answer the end of a mode while its settings are still there.</summary>
public sealed class GameModeCleanUpFeature : Feature
{
    public GameModeCleanUpFeature(Contexts contexts) => Add(new GameModeCleanUpSystem(contexts));
}

public sealed class GameModeCleanUpSystem(Contexts contexts) : ReactiveSystem<GameModeEntity>(contexts.gameMode)
{
    protected override Collector<GameModeEntity> GetTrigger(Context<GameModeEntity> context) => context.CreateCollector(GameModeMatcher.GameModeEnd);

    protected override bool Filter(GameModeEntity entity) => entity.hasGameModeEnd;

    protected override void Execute(List<GameModeEntity> entities) => GameModeManagementService.CleanUpGameMode();
}
