namespace Dravik.Ui.Blockers;

/// <summary>Hides the game's interface while something more important is on screen.</summary>
public sealed class GameUiFeature : Feature
{
    public GameUiFeature(Contexts contexts)
    {
        Add(new InitBlockersSystem(contexts));
        Add(new GameUiModalStackBlockerSystem(contexts));
    }
}

public sealed class InitBlockersSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.app.SetSplashScreenBlockers([]);
        contexts.game.SetGameUiBlockers([]);
        contexts.game.SetDefaultGameUiBlockers([]);
    }
}

/// <summary>Any open screen or popup hides the game's interface, unless it asks not to.</summary>
public sealed class GameUiModalStackBlockerSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    readonly Group<GameEntity> hiding = contexts.game.GetGroup(GameMatcher.ModalCategory.NoneOf(GameMatcher.GameUiIgnoreModal, GameMatcher.Destroyed));

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.Modal.AddedOrRemoved(), GameMatcher.GameUiIgnoreModal.AddedOrRemoved());

    protected override void Execute(List<GameEntity> entities) => contexts.game.BlockGameUi(this, hiding.Count > 0);
}
