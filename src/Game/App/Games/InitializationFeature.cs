using Dravik.App.Config;
using Dravik.Services.DravikConfiguration;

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
        contexts.app.isGameReady = true;
    }
}
