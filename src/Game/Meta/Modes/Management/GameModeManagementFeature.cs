using Dravik.Meta.Modes.Management.Modules;

namespace Dravik.Meta.Modes.Management;

/// <summary>What the modules of configured modes do while one runs. The clean-up comes last: an end is answered first.</summary>
public sealed class GameModeManagementFeature : Feature
{
    public GameModeManagementFeature(Contexts contexts)
    {
        Add(new GameModeSaveCurrentLevelMetadataSystem(contexts));
        Add(new GameModeIncrementCurrentLevelSystem(contexts));
        Add(new GameModeSaveLevelStateSystem(contexts));
        Add(new GameModeShowInterstitialOnModeExitSystem(contexts));
        Add(new GameModeCleanUpSystem(contexts));
    }
}

public sealed class GameModeCleanUpSystem(Contexts contexts) : ReactiveSystem<GameModeEntity>(contexts.gameMode)
{
    protected override Collector<GameModeEntity> GetTrigger(Context<GameModeEntity> context) => context.CreateCollector(GameModeMatcher.GameModeEnd);

    protected override bool Filter(GameModeEntity entity) => entity.hasGameModeEnd;

    protected override void Execute(List<GameModeEntity> entities) => GameModeManagementService.CleanUpGameMode();
}
