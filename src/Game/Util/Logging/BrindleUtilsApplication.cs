using Dravik.Engine.Hosts;

namespace Dravik.Util.Logging;

public static class BrindleUtilsApplication
{
    /// <summary>The game was started for a developer.</summary>
    public static bool IsDebug => Host.Current is { IsDebug: true };

    public static void Quit() => Host.Current.Quit();
}
