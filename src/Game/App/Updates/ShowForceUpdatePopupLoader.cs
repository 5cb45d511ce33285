using Dravik.App.Platform;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.App.Updates;

/// <summary>Offers a newer version at the start. One that is required holds the start for good.</summary>
public static class ShowForceUpdatePopupLoader
{
    public static async Task Start(Contexts contexts)
    {
        var config = contexts.config.app;
        if (!IsOlderThan(config.LatestAppVersion)) return;
        var canSkip = contexts.app.isCanSkipUpdate = !IsOlderThan(config.MinimumAppVersion);
        do await contexts.game.CreateModalPopup("ForceUpdatePopup").WaitForAnswer();
        while (!canSkip);
    }

    /// <summary>A mistyped version locks nobody out.</summary>
    static bool IsOlderThan(string text)
    {
        if (Version.TryParse(text, out var version)) return AppInfo.Version < version;
        Log.Warn($"\"{text}\" is no version");
        return false;
    }
}
