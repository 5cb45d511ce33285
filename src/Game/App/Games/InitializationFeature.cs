using Dravik.App.Config;
using Dravik.Services.DravikConfiguration;
using Dravik.Ui.Views;

namespace Dravik.App.Games;

public sealed class InitializationFeature : Feature
{
    public InitializationFeature(Contexts contexts) => Add(new InitializeGameSystem(contexts));
}

/// <summary>The game begins paused behind its main menu.</summary>
public sealed class InitializeGameSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.config.ReplaceDravikConfig(ConfigFile.Load<DravikConfig>("Dravik"));
        RandomService.Game = new(RandomService.App.Int());
        contexts.gameState.isPause = true;

        var config = contexts.config.dravikConfig.value;
        var levelView = config.MainMovesEnabled ? "Dravik GameUi WithMoveCount" : "Dravik GameUi";
        var menu = config.MainMenuButtonsEnabled ? "Dravik MainMenuWithButtons" : "Dravik MainMenu";
        if (Assets.Find(levelView) != null) contexts.game.CreateGameCanvasView(levelView, isPooled: true);
        if (Assets.Find(menu) != null) contexts.game.CreateGameScreen(menu, isPooled: true);
        else contexts.app.isGameReady = true;
    }
}
