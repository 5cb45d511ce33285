using Dravik.Engine.Hosts;

namespace Dravik.Util.Logging;

public static class BrindleUtilsApplication
{
    /// <summary>The game was started for a developer.</summary>
    public static bool IsDebug => Host.Current is { IsDebug: true };

    /// <summary>The log is read in a dark editor. The game never runs in one.</summary>
    public static bool IsUsingEditorProSkin => false;

    public static void Quit() => Host.Current.Quit();
}

public static class BrindleUtilsApplicationConstants
{
    /// <summary>Kept for tools that pose as a player's run. The game doesn't read it.</summary>
    public const string FakeIsNotDebugPlayerPrefsKey = "BrindleUtilsApplicationFakeNotDebug";
}
