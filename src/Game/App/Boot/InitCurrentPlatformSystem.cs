using Dravik.Services.Outside;

namespace Dravik.App.Boot;

public sealed class InitCurrentPlatformSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.app.ReplaceCurrentPlatformData(OutsideServices.Current.Platform);
}
