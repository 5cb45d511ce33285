/*
 * Sets up a game at each start by loading its configurations, renewing its random numbers, and
 * creating its canvas and main menu.
 */
using Dravik.App.Config;
using Dravik.App.MainMenu;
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
        // Must come before the canvas and the menu: MainMovesEnabled is read from this
        // configuration below, and MainMenuService reads it to pick the menu.
        contexts.config.ReplaceDravikConfig(ConfigFile.Load<DravikConfig>("Dravik"));
        contexts.config.ReplaceGameConfig(ConfigFile.Load<GameConfig>("Game"));
        // Each start gets a new generator, made from a number drawn from the app's own.
        RandomService.Game = new(RandomService.App.Int());
        var withMoves = contexts.config.dravik.MainMovesEnabled;
        contexts.game.CreateGameCanvasView(withMoves ? "Dravik GameUi WithMoveCount" : "Dravik GameUi", isPooled: true);
        MainMenuService.Open(contexts);
    }
}
