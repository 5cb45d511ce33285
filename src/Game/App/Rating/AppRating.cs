using Dravik.Engine.Web;
using Dravik.Services.Analytics;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.App.Rating;

/// <summary>Leads to the game's page in its store. A game without one asks for nothing.</summary>
public static class AppRating
{
    static readonly PerRun<bool> isAsking = new();

    public static Stored<bool> IsAppRated { get; } = new("Rovudez.AppRating.IsAppRated",
        format: new((key, _) => PlayerPrefs.GetInt(key) == 1, PlayerPrefs.SetBool));

    public static bool HasStore => !string.IsNullOrWhiteSpace(Contexts.config.app.StoreUrl);

    static Contexts Contexts => Contexts.sharedInstance;

    public static void RateUserInitiated(string trigger)
    {
        Tracking.Instance.TrackRate(trigger);
        OpenStore();
    }

    /// <summary>Asks once in the player's life, whatever the answer is. A call while the question stands does nothing.</summary>
    /// <param name="doStoreFallback">Opens the store page if the question can't be shown.</param>
    public static void RateOrganically(string trigger, bool doStoreFallback, Action? onComplete)
    {
        if (isAsking.Value) return;
        Tracking.Instance.TrackRate(trigger);
        Rate(doStoreFallback, onComplete).FireAndForget();
    }

    public static void UpdateApp() => OpenStore();

    static void OpenStore() => WebAddress.Open(Contexts.config.app.StoreUrl);

    static async Task Rate(bool doStoreFallback, Action? onComplete)
    {
        isAsking.Value = true;
        if (HasStore) await Ask(doStoreFallback);
        else await AsyncExtensions.AwaitNextFrame();
        isAsking.Value = false;
        Contexts.app.isAppRated = true;
        onComplete?.Invoke();
    }

    static async Task Ask(bool doStoreFallback)
    {
        var popup = Contexts.game.CreateModalPopup("RatingPopup");
        var answer = popup.WaitForAnswer();
        await AsyncExtensions.AwaitUntil(() => popup.hasView || answer.IsCompleted);
        if (popup.hasView ? await answer : doStoreFallback) OpenStore();
    }

    static void TrackRate(this Tracking tracking, string trigger) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackRate: {trigger}"),
        tracker => tracker.LogFirebaseEvent(1, "rate", ("trigger", trigger)));
}

public static class AppStoreService
{
    /// <summary>Opens the store page of any app.</summary>
    public static void OpenPlayStore(string appId) =>
        WebAddress.Open(Contexts.sharedInstance.config.service.StorePageUrl + Uri.EscapeDataString(appId));
}
