namespace Dravik.App.Boot;

/// <summary>Seeds the shared sources: anew for every run, unless the start has given the app's source already.</summary>
public sealed class InitRandomSystem : IInitializeSystem
{
    public void Initialize()
    {
        RandomService.App ??= new(System.Random.Shared.Next());
        RandomService.View = new(RandomService.App.Int());
    }
}
