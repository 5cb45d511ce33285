/*
 * Passes the configured frame limit to the host, so configuration must load first.
 */
using Dravik.Engine.Hosts;

namespace Dravik.App.Boot;

public sealed class TargetFrameRateSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => Host.Current.TargetFrameRate = contexts.config.app.TargetFrameRate;
}
