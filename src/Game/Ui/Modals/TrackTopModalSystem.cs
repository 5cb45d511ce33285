/*
 * Reports the current screen each time the modal history is replaced or an ad begins or ends. A
 * running ad comes first, then the asset name of the latest modal in the history; with neither,
 * the name starts as "game". TrackScreen writes the result to the debug log and sends it to
 * Firebase.
 */
using Dravik.Services.Analytics;

namespace Dravik.Ui.Modals;

/// <summary>Reports which screen the player sees.</summary>
public sealed class TrackTopModalSystem(Contexts contexts) : MultiReactiveSystem(
    contexts.game.CreateCollector(GameMatcher.ModalHistory),
    contexts.app.CreateCollector(AppMatcher.ShowingAd.AddedOrRemoved()))
{
    protected override void Execute(List<Entity> entities)
    {
        var game = contexts.app.activeGameEntity?.game.GameName;
        Tracking.Instance.TrackScreen(game, ScreenName(game));
    }

    string ScreenName(string? game)
    {
        var screen = "game";
        if (contexts.app.isShowingAd) screen = "ad";
        else if (contexts.game.modalHistory.Value is [.., { hasAsset: true } last]) screen = last.asset.Value.ToLowerInvariant();
        // In a game named "Chess", the asset "Chess Settings Popup" becomes "chesssettingspopup",
        // then "settingspopup" and at last "settings".
        screen = screen.Replace(" ", "");
        // Replace throws on an empty search text, so without a game name this step is left out.
        if (!string.IsNullOrEmpty(game)) screen = screen.Replace(game.ToLowerInvariant(), "");
        return screen.Replace("popup", "").Replace("menu", "").Replace("screen", "");
    }
}

public static class ModalTrackingExtension
{
    public static void TrackScreen(this Tracking tracking, string? game, string screen) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackScreen Game: {game} Screen: {screen}"),
        tracker => tracker.LogFirebaseEvent(1, "screen_view", ("screen_name", screen), ("screen_class", game)));
}
