/*
 * Adds the reports about a player's value and tracking choice to Tracking. Each method passes
 * Track a debug line first and then separate actions for the services that are to hear of it: the
 * attribution service, analytics or both. The methods keep no state and check no conditions, so
 * whether and how often something is reported is up to the callers, as TopUserLtvEventSystem does
 * with its flag.
 */
using Dravik.Services.Analytics;

namespace Dravik.Services.Privacy;

public static class PrivacyTrackingExtension
{
    /// <summary>
    /// Sends one prediction to attribution and analytics. The time since install is expected in
    /// seconds, as its parameter name in both reports says. PreAttUser must be set in the app
    /// context before the call, which PreAttUserDataSystem does in Initialize.
    /// </summary>
    public static void TrackConversionValue(
        this Tracking tracking, LtvPredictionResponse prediction, bool updateConversionValue, int timeSinceInstall, string countryCode, string apiVersion)
    {
        // Attribution parameters and user properties take text, so both numbers are converted once
        // here and read the same in each of them.
        var ltv = prediction.predictedLtv.ToText();
        var value = prediction.conversionValue.ToText();
        var segment = prediction.segment;
        var model = prediction.modelVersion;
        tracking.Track(
            tracker => tracker.Logger.Debug(
                $"TrackConversionValue, updateConversionValue: {updateConversionValue}, seconds_since_install: {timeSinceInstall}, "
                + $"predicted_ltv: {ltv}, conversion_value: {value}, segment: {segment}, model_version: {model}, "
                + $"pre_att_user: {PreAtt()}, country_id: {countryCode}, api_version: {apiVersion}"),
            tracker => tracker.Attribution.TrackEvent(new(tracker.TrackingServiceConfig.AdjustConversionValue)
            {
                CallbackParameters =
                [
                    ("seconds_since_install", timeSinceInstall.ToText()), ("predicted_ltv", ltv), ("conversion_value", value), ("segment", segment ?? ""),
                    ("pre_att_user", PreAtt()), ("country_id", countryCode), ("api_version", apiVersion),
                ],
            }),
            tracker =>
            {
                // The flag governs only this user property. With a conversion value of 5 and the
                // flag false, the property keeps what it had, while the event below and the
                // attribution report still carry 5.
                if (updateConversionValue) tracker.SetFirebaseUserProperty("conversion_value", value);
                tracker.SetFirebaseUserProperty("predicted_ltv", ltv);
                tracker.SetFirebaseUserProperty("segment", segment);
                tracker.SetFirebaseUserProperty("pre_att_user", PreAtt());
                // Takes the numbers themselves, not their text, so that they arrive as numeric
                // parameters. Widening float to double shows the float's rounding: 0.1f becomes
                // about 0.10000000149.
                tracker.LogFirebaseEvent(1, "ltv_prediction",
                    ("seconds_since_install", timeSinceInstall),
                    ("predicted_ltv", (double)prediction.predictedLtv), ("conversion_value", prediction.conversionValue),
                    ("segment", segment ?? ""), ("model_version", model ?? ""),
                    ("pre_att_user", PreAtt()), ("country_id", countryCode), ("api_version", apiVersion));
            });

        // A local function, so the component is read when an action runs and not when the actions
        // are made.
        string PreAtt() => tracking.Contexts.app.preAttUser.Value.ToText();
    }

    public static void TrackLtv(this Tracking tracking, double ltv) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackLtv: {ltv.ToText()}"),
        tracker =>
        {
            // The property holds the latest total as text for describing the user; the event
            // carries the same total, not the increase, as a number with its currency.
            tracker.SetFirebaseUserProperty("user_ltv", ltv.ToText());
            tracker.LogFirebaseEvent(1, "user_ltv", ("value", ltv), ("currency", "USD"));
        });

    /// <summary>
    /// Sends the enum's name, such as "Denied", not its number, so renaming a member changes what
    /// analytics receives.
    /// </summary>
    public static void TrackTrackingAuthorizationStatus(this Tracking tracking, TrackingAuthorizationStatus status) => tracking.Track(
        tracker => tracker.Logger.Debug($"TrackTrackingAuthorizationStatus: {status}"),
        tracker => tracker.SetFirebaseUserProperty("tracking_auth_status", status.ToString()));

    /// <summary>
    /// Does nothing to prevent a second report; the caller sets isTopUserLtvSent after this
    /// returns.
    /// </summary>
    public static void TrackTopUserLtv(this Tracking tracking) => tracking.Track(
        tracker => tracker.Logger.Debug("TrackTopUserLtv tracked"),
        tracker => tracker.Attribution.TrackEvent(new(tracker.TrackingServiceConfig.TopUserLtvDays)),
        tracker => tracker.LogFirebaseEvent(1, "topuser_ltv_days"));
}
