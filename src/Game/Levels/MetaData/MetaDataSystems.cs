using Dravik.Engine.Input;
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

/// <summary>
/// Counts the time in which the player can really play. It is stored every three seconds; but each store rewrites the
/// progress file, so while nobody touches the game only every two minutes. What was held back is stored as soon as
/// the player is back, or the clock stops.
/// </summary>
public sealed class LevelTimerSystem(Contexts contexts) : IExecuteSystem, ITearDownSystem
{
    const int SecondsBetweenSaves = 3, MostSkippedSaves = 120 / SecondsBetweenSaves - 1;

    bool wasTouched = true;
    int skippedSaves;

    bool IsCounting =>
        contexts.game.hasCurrentLevelMetaData && !LevelService.IsOver && !contexts.gameState.isPause
        && !ModalService.HasAnyModalUi && !contexts.app.isAsyncLoading;

    public void Execute()
    {
        if (Pointer.IsHeld() || !IsCounting || contexts.app.isAppPaused) CatchUp();
        wasTouched |= Pointer.IsHeld();
        if (!IsCounting) return;

        var data = contexts.game.currentLevelMetaData.Data;
        var saves = SavesIn(data.Duration);
        data.Duration += TimeService.Instance.DeltaTime;
        if (SavesIn(data.Duration) == saves) return;
        if (wasTouched || skippedSaves == MostSkippedSaves) Save();
        else skippedSaves++;
    }

    public void TearDown() => CatchUp();

    void CatchUp()
    {
        if (skippedSaves == 0 || !contexts.game.hasCurrentLevelMetaData) return;
        Save();
        LevelService.SaveMetaData();
    }

    void Save()
    {
        (wasTouched, skippedSaves) = (false, 0);
        LevelService.ChangeMetaData(_ => { });
    }

    static int SavesIn(float duration) => (int)(duration / SecondsBetweenSaves);
}
