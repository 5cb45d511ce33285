namespace Dravik.App.Boot;

/// <summary>Stored names and products belong to this platform, wherever the game runs.</summary>
public sealed class InitCurrentPlatformSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.app.ReplaceCurrentPlatformData(new(isEngineEditor: false, isAndroid: true, isIos: false));
}
