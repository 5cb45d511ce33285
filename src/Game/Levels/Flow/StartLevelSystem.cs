using Dravik.App.Games;
using Dravik.Levels.Kinds;
using Dravik.Ui.Blockers;

namespace Dravik.Levels.Flow;

/// <summary>The game that is switched to begins with this level, counted from 1.</summary>
public sealed record GameSwitcherStartLevelParameter(int Level) : IGameSwitcherParameter;

/// <summary>Takes the running level away and builds the one that was asked for, of whatever kind.</summary>
public sealed class StartLevelSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game), IInitializeSystem, ITearDownSystem
{
    public void Initialize()
    {
        if (GameSwitcherService.Instance.GetParameter<GameSwitcherStartLevelParameter>() is { } first)
            LevelService.StartLevel(first.Level - 1);
        else
            LevelService.StartCurrentLevel();
        // The link with which the program was opened has waited for the game.
        new LevelDynamicLinkProcessor().Process(contexts);
    }

    public void TearDown()
    {
        LevelService.Kind?.Leave();
        contexts.game.levelProvider.Value.CleanUp();
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.StartLevel, GameMatcher.StartLevelKind.NoneOf(GameMatcher.StartAfterFade));

    protected override bool Filter(GameEntity entity) =>
        entity.hasStartLevel || entity is { hasStartLevelKind: true, hasStartAfterFade: false, isDestroyed: false };

    protected override void Execute(List<GameEntity> requests)
    {
        foreach (var request in requests) request.isDestroyed = true;
        if (requests.FindLast(request => request.hasStartLevel) is { } main)
        {
            var level = new MainTrackLevel(Math.Max(0, main.startLevel.Value));
            if (level.Load()) Start(level, requests.FindLast(request => request is { hasStartLevel: true, hasStartLevelLocation: true }));
        }
        // It comes last, since the player may have paid for it.
        if (requests.Find(request => request.hasStartLevelKind) is { } other)
        {
            LevelService.CountCompletedLevel();
            Start(other.startLevelKind.Value, other);
        }
    }

    void Start(LevelKind kind, GameEntity? request)
    {
        var game = contexts.game;
        var isFirstLevel = kind != LevelService.Kind;
        if (isFirstLevel) LevelService.Kind?.Leave();
        kind.InitializeMetaData(isFirstLevel);
        LevelService.CleanUp();

        game.ReplaceLevelKind(kind);
        game.ReplaceLevelType(kind.Type);
        game.ReplaceCurrentLevel(kind.Level);
        game.BlockDefaultGameUi(typeof(LevelKind), !LevelService.IsOnMainTrack);
        if (isFirstLevel) kind.Enter();
        game.levelProvider.Value.CreateLevel(kind);
        kind.TrackStart(request is { hasStartLevelLocation: true } ? request.startLevelLocation.Value : "main_ui");
    }
}
