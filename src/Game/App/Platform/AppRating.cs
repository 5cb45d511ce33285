using Dravik.Engine.Timing;

namespace Dravik.App.Platform;

/// <summary>Asks the player to rate the game. A desktop has no store to ask, so the game just goes on.</summary>
public static class AppRating
{
    public static void RateOrganically(string trigger, bool doStoreFallback, Action? onComplete) => MainThread.Post(() =>
    {
        Contexts.sharedInstance.app.isAppRated = true;
        onComplete?.Invoke();
    });
}
