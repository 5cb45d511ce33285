namespace Dravik.App.Rounds;

/// <summary>The first round begins with no points. It is in no list: the block puzzle has levels in place of rounds.</summary>
public sealed class StartRoundSystem(Contexts contexts) : ReactiveSystem<GameStateEntity>(contexts.gameState)
{
    protected override Collector<GameStateEntity> GetTrigger(Context<GameStateEntity> context) =>
        context.CreateCollector(GameStateMatcher.StartRound);

    protected override bool Filter(GameStateEntity entity) => entity.isStartRound && !contexts.gameState.isRoundStarted;

    protected override void Execute(List<GameStateEntity> entities)
    {
        contexts.gameState.ReplaceScore(0);
        contexts.gameState.isRoundStarted = true;
    }
}

/// <summary>Needs the high score of <see cref="HighScoreUserDataSystem"/>. It is in no list: the block puzzle keeps no score.</summary>
public sealed class HighScoreSystem(Contexts contexts) : ReactiveSystem<GameStateEntity>(contexts.gameState)
{
    protected override Collector<GameStateEntity> GetTrigger(Context<GameStateEntity> context) =>
        context.CreateCollector(GameStateMatcher.Score);

    protected override bool Filter(GameStateEntity entity) => entity.hasScore;

    protected override void Execute(List<GameStateEntity> entities)
    {
        var score = contexts.gameState.score.Value;
        if (contexts.gameState.highScore.Value < score) contexts.gameState.ReplaceHighScore(score);
    }
}

/// <summary>Each game keeps a high score of its own. It is in no list: the block puzzle keeps no score.</summary>
public sealed class HighScoreUserDataSystem(Contexts contexts) : ReactiveSystem<GameStateEntity>(contexts.gameState), IInitializeSystem
{
    string Key => contexts.app.activeGameEntity!.game.GameName + ".HighScore";

    public void Initialize() => contexts.gameState.SetHighScore(PlayerPrefs.GetInt(Key, 0));

    protected override Collector<GameStateEntity> GetTrigger(Context<GameStateEntity> context) =>
        context.CreateCollector(GameStateMatcher.HighScore);

    protected override bool Filter(GameStateEntity entity) => entity.hasHighScore;

    protected override void Execute(List<GameStateEntity> entities) => PlayerPrefs.SetInt(Key, contexts.gameState.highScore.Value);
}
