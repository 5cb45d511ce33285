/*
 * Asks a server to predict what the player is worth. SendLtvPredictionRequest builds the address
 * from the config, lets Describe collect the player's figures from the app context and from the
 * functions registered with the service, and starts Send, which retries on failure. The caller
 * doesn't wait: the answer comes through onComplete, and a failed one comes that way too, so the
 * callback has to look at Success.
 */
using System.Text.Json;
using Dravik.App.Config;
using Dravik.Engine.Web;
using Dravik.Services.Consent;
using Dravik.Services.Outside;

namespace Dravik.Services.Privacy;

public sealed partial class PrivacyService
{
    /// <summary>
    /// The length of this list is also the number of attempts, so another entry adds both a try and
    /// a wait.
    /// </summary>
    static readonly int[] retrySeconds = [3, 6, 12];

    /// <summary>Asks three times at most, and hands over the last answer. Without an address nobody is asked and nothing comes.</summary>
    public void SendLtvPredictionRequest(Action<WebResponse> onComplete)
    {
        var contexts = Contexts.sharedInstance;
        // An empty pattern in the config stays empty after the replacement and so switches the
        // request off.
        if (contexts.config.app.BuildLtvPredictionUrl() is var address && string.IsNullOrWhiteSpace(address)) return;
        // The body is made once, so retries repeat the same figures. Describe runs before anything
        // is sent and reads several components unchecked: sessions, session lengths, analytics
        // consent, install date and Ltv must be set by now. Its defaults of 0 make RetrieveValue
        // expect an int, and a registered function that returns another type makes this call
        // throw.
        var request = new WebRequest(address) { Method = HttpMethod.Post, Body = JsonSerializer.Serialize(Describe(contexts.app)), IsConfidential = true };
        Send(request, onComplete).FireAndForget();
    }

    static async Task Send(WebRequest request, Action<WebResponse> onComplete)
    {
        // The null is never handed over, because the list of waits isn't empty and the loop
        // assigns an answer in its first round.
        WebResponse answer = null!;
        foreach (var seconds in retrySeconds)
        {
            if ((answer = await request.Send()).Success) break;
            // Follows each failed attempt, the third included: if all fail, onComplete is called
            // after waits of 3 + 6 + 12 = 21 seconds, besides the time of the requests.
            await UnscaledEngineTimer.Await(TimeSpan.FromSeconds(seconds));
        }
        onComplete(answer);
    }

    /// <summary>The names and their order are the server's.</summary>
    object Describe(AppContext app) => new
    {
        gameBundleId = OutsideServices.Current.AppIdentifier,
        sessions = app.totalSessions.Value,
        idleCollects = RetrieveValue(LtvParam.IdleCollect, 0),
        idleUpgrades = RetrieveValue(LtvParam.IdleUpgrades, 0),
        inters = app.hasTotalInterstitials ? app.totalInterstitials.Value : 0,
        intersFirstSession = app.hasTotalInterstitialsFirstSession ? app.totalInterstitialsFirstSession.Value : 0,
        rewards = app.hasTotalRewardedVideos ? app.totalRewardedVideos.Value : 0,
        rewardsFirstSession = app.hasTotalRewardedVideosFirstSession ? app.totalRewardedVideosFirstSession.Value : 0,
        skinsUnlocked = RetrieveValue(LtvParam.SkinsUnlocked, 0),
        retries = RetrieveValue(LtvParam.Retries, 0),
        duration = app.totalSessionLength.Value,
        durationFirstSession = app.totalSessionLengthFirstSession.Value,
        levelStarts = RetrieveValue(LtvParam.LevelStarts, 0),
        levelStartsFirstSession = RetrieveValue(LtvParam.LevelStartsFirstSession, 0),
        levelCompletes = RetrieveValue(LtvParam.LevelCompletes, 0),
        levelCompletesFirstSession = RetrieveValue(LtvParam.LevelCompletesFirstSession, 0),
        maxLevel = RetrieveValue(LtvParam.MaxLevel, 0),
        platform = "android",
        country = PlayerRegion.Current.Region,
        notificationPermission = app.hasNotificationPermission && app.notificationPermission.Value,
        trackingLimited = app.gdprAnalytics.Value.IsConsent(),
        firstOpenTime = (long)(app.appInstall.Value - DateTime.UnixEpoch).TotalSeconds,
        secondsSinceInstall = (long)(TimeService.Instance.UtcNow - app.appInstall.Value).TotalSeconds,
        userLtv = app.ltv.Value,
    };
}

/// <summary>
/// Segment and modelVersion may be null; TrackConversionValue puts empty text in their place in its
/// event.
/// </summary>
public sealed record LtvPredictionResponse(float predictedLtv = 0, int conversionValue = 0, string? segment = null, string? modelVersion = null);

public static class LtvPredictionAppConfigExtension
{
    /// <summary>
    /// With version "v2" a pattern ending in "/${api_version}/ltv" ends in "/v2/ltv". A pattern
    /// without the placeholder comes back unchanged.
    /// </summary>
    public static string BuildLtvPredictionUrl(this AppConfig config) =>
        config.LtvPredictionUrlPattern.Replace("${api_version}", config.LtvPredictionApiVersion);
}
