/*
 * Poses the pause menu, the settings, the message popups and the overlays of the app. Each getter
 * builds a new Sample, which the gallery finds by its property type and names after the property,
 * so a renamed property gives a renamed picture. Those without a view bring up what they show from
 * Before, over the level.
 */
using Dravik.App.Haptics;
using Dravik.App.Splash;
using Dravik.Util.Profiling;

namespace Dravik.Tools.Gallery;

static class AppSamples
{
    static Sample Menu => new() { Level = 50, Before = visit => visit.Click("PauseButton") };

    static Sample MenuAtFirst => Menu with { Level = 1 };

    static Sample Settings => new("SettingsScreen")
    {
        Before = visit =>
        {
            Vibrator.Device = static _ => { };
            visit.Contexts.app.isUserAffectedByGdpr = true;
        },
    };

    static Sample Message => new("GenericPopup")
    {
        Fill = popup => popup.AddGenericPopupData(new("Good to see you", "Your blocks have waited for you. Shall we go on?", "Let's play", null)),
    };

    /// <summary>
    /// The text is the name of each asset on a line of its own, so the popup is seen with a long
    /// message.
    /// </summary>
    static Sample DebugMessage => new("GenericDebugPopup")
    {
        Fill = popup => popup.AddGenericPopupData(new("Views", string.Join('\n', Assets.All.Select(asset => asset.Name)), "OK", null)),
    };

    static Sample Loading => new() { Before = visit => visit.Contexts.app.isAsyncLoading = true };

    static Sample Splash => new() { Before = _ => SplashScreenView.Show().UpdateProgress(0.6f) };

    static Sample MemoryStats => new() { Before = _ => new SceneObject("Memory").Add<MemoryStatsDisplay>() };
}
