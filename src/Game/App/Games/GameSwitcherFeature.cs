/*
 * Registers each game as an app entity at start-up and, once the app is initialized, either
 * requests the only game or lets one be chosen; SwitchGameSystem carries out the requests.
 */
using Dravik.App.Features;

namespace Dravik.App.Games;

public sealed class GameSwitcherFeature : Feature
{
    public GameSwitcherFeature(Contexts contexts)
    {
        Add(new InitializeGameSwitcherSystem(contexts));
        Add(new SwitchGameSystem(contexts));
    }
}

/// <summary>Registers the games and starts the only one as soon as the app is ready.</summary>
public sealed class InitializeGameSwitcherSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app), IInitializeSystem
{
    IReadOnlyList<IGame> games = [];

    public void Initialize()
    {
        // Has to exist before the first switch, because SwitchGameSystem ends each one by clearing
        // the parameters on this instance.
        GameSwitcherService.Instance = new(contexts);
        games = FeatureService.Instance.GetGames();
        foreach (var game in games) contexts.app.CreateEntity().AddGame(game.Name, game);
    }

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.AppInitialized);

    protected override bool Filter(AppEntity entity) => entity.isAppInitialized;

    protected override void Execute(List<AppEntity> entities)
    {
        // The pattern matches a list of exactly one. With none or with several, no game is
        // requested and the app only reports that it is ready.
        if (games is [var only]) contexts.app.ReplaceRequestGameSwitch(only.Name);
        else contexts.app.isGameReady = true;
    }
}
