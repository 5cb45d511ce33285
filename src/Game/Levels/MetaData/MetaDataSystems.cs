using Dravik.Levels.Flow;
using Dravik.Ui.Modals;

namespace Dravik.Levels.MetaData;

/// <summary>Keeps the record of the main track's running level over restarts of the game.</summary>
public sealed class CurrentLevelMetaDataUserDataSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    public void Initialize() => LevelService.LoadMetaData();

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrentLevelMetaData);

    protected override void Execute(List<GameEntity> entities) => LevelService.SaveMetaData();
}

/// <summary>Counts the time in which the player can really play. It is stored every three seconds.</summary>
public sealed class LevelTimerSystem(Contexts contexts) : IExecuteSystem
{
    const int SecondsBetweenSaves = 3;

    public void Execute()
    {
        var game = contexts.game;
        if (!game.hasCurrentLevelMetaData || LevelService.IsOver || contexts.gameState.isPause
            || ModalService.HasAnyModalUi || contexts.app.isAsyncLoading) return;

        var data = game.currentLevelMetaData.Data;
        var saves = SavesIn(data.Duration);
        data.Duration += TimeService.Instance.DeltaTime;
        if (SavesIn(data.Duration) != saves) LevelService.ChangeMetaData(_ => { });
    }

    static int SavesIn(float duration) => (int)(duration / SecondsBetweenSaves);
}
