/*
 * Sends a conversion value on two occasions. In a first session Initialize derives it from the
 * install date, so isFirstSession and appInstall must be set before. Later a new LastInterstitial
 * makes Execute request a prediction, which Read parses in the callback. Both paths end in Update,
 * which tracks the value even when it is too late to pass it on.
 */
using System.Text.Json;
using Dravik.Services.Analytics;
using Dravik.Services.Outside;

namespace Dravik.Services.Privacy;

/// <summary>
/// Tells the attribution service what the install is worth: at first a number made from its date, then a prediction after
/// every other interstitial.
/// </summary>
public sealed class UpdateConversionValueSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app), IInitializeSystem
{
    /// <summary>
    /// Whole days since 1 January 1970, modulo 4: day 7 gives 3, day 8 gives 0 again.
    /// </summary>
    public static int GetConversionValueFromInstallDate(DateTime install) => (install - DateTime.UnixEpoch).Days % 4;

    public void Initialize()
    {
        if (contexts.app.isFirstSession) Update(new(conversionValue: GetConversionValueFromInstallDate(contexts.app.appInstall.Value)));
    }

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.LastInterstitial);

    protected override bool Filter(AppEntity entity) => contexts.app.hasTotalInterstitials && contexts.app.totalInterstitials.Value % 2 == 1;

    protected override void Execute(List<AppEntity> entities) => PrivacyService.Instance.SendLtvPredictionRequest(answer =>
    {
        if (answer.Success && Read(answer.Body) is { } prediction) Update(prediction);
    });

    static LtvPredictionResponse? Read(string text)
    {
        try
        {
            var prediction = JsonSerializer.Deserialize<LtvPredictionResponse>(text);
            // Null passes and is dropped by Execute. A number like 1e39 becomes infinity as a
            // float and joins the unreadable answers below.
            return prediction == null || float.IsFinite(prediction.predictedLtv) ? prediction : throw new JsonException("The value is too large.");
        }
        catch (JsonException error)
        {
            Log.Warn($"The predicted value can't be read: {error.Message}");
            return null;
        }
    }

    void Update(LtvPredictionResponse prediction)
    {
        var config = contexts.config.app;
        var sinceInstall = TimeService.Instance.UtcNow - contexts.app.appInstall.Value;
        // The limit itself is too late: with a window of 24, 23.9 hours count and 24.0 don't.
        var isInTime = sinceInstall.TotalHours < config.ConversionValueTimeWindow;
        if (isInTime) PrivacyService.Instance.UpdateConversionValue(prediction.conversionValue);
        Tracking.Instance.TrackConversionValue(
            prediction, isInTime, (int)sinceInstall.TotalSeconds, PlayerRegion.Current.Region, config.LtvPredictionApiVersion);
    }
}
