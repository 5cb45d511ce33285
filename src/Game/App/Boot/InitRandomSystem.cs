namespace Dravik.App.Boot;

public sealed class InitRandomSystem : IInitializeSystem
{
    public void Initialize()
    {
        RandomService.App = new(System.Random.Shared.Next());
        RandomService.View = new(System.Random.Shared.Next());
    }
}
