/*
 * Works out from the region which privacy rules apply, and fills the app context with the answers
 * kept in PlayerPrefs. Initialize sets the rule flags first, because an unanswered question is
 * read differently under GDPR. PrivacyPolicyAcceptanceLoader then judges whether an earlier
 * acceptance still holds, comparing dates that PolicyDate has brought to UTC.
 */
using System.Globalization;
using Dravik.Services.Outside;

namespace Dravik.Services.Consent;

/// <summary>Finds out whose rules apply to the player, and what the player has answered so far.</summary>
public static class GdprLoader
{
    static readonly string[] gdprRegions =
    [
        "AT", "BE", "BG", "HR", "CY", "CZ", "DK", "EE", "FI", "FR", "DE", "GR", "HU", "IE", "IT", "LV",
        "LT", "LU", "MT", "NL", "PL", "PT", "RO", "SK", "SI", "ES", "SE", "GB", "IS", "NO", "LI",
    ];

    /// <summary>
    /// Compared with SubRegion, not Region: USCA and a plain US match, USNY doesn't.
    /// </summary>
    static readonly string[] ccpaSubRegions = ["US", "USCA"];

    public static bool NeedsGdprConsent(this PlayerRegion region) => gdprRegions.Contains(region.Region);

    public static bool NeedsCcpaConsent(this PlayerRegion region) => ccpaSubRegions.Contains(region.SubRegion);

    /// <summary>Who needn't be asked counts as having agreed.</summary>
    public static bool IsConsent(this GdprStatus status) => status != GdprStatus.OptOut;

    public static void Initialize(Contexts contexts, PlayerRegion region)
    {
        var app = contexts.app;
        // GDPRCheats writes the 1. It puts the player under both sets of rules.
        var isForced = PlayerPrefs.GetInt(ConsentKeys.ForceGdprPopup) == 1;
        app.isUserAffectedByGdpr = isForced || region.NeedsGdprConsent();
        app.isUserAffectedByCcpa = isForced || region.NeedsCcpaConsent();
        PrivacyPolicyAcceptanceLoader.Initialize(contexts, region);

        // Under GDPR silence is a refusal. Elsewhere it becomes NotAffected, which IsConsent takes
        // as a yes.
        var unanswered = app.isUserAffectedByGdpr ? GdprStatus.OptOut : GdprStatus.NotAffected;
        app.ReplaceGdprAge(Answer(ConsentKeys.Age));
        app.ReplaceGdprAnalytics(Answer(ConsentKeys.Analytics));
        app.ReplaceGdprAdvertising(Answer(ConsentKeys.Advertising));

        // A stored number that the enum doesn't know, such as 7, counts as unanswered too.
        GdprStatus Answer(string key) => PlayerPrefs.GetEnum(key, unanswered) is var answer && Enum.IsDefined(answer) ? answer : unanswered;
    }
}

/// <summary>An acceptance holds until a newer policy comes into force, everywhere or in the player's region.</summary>
public static class PrivacyPolicyAcceptanceLoader
{
    public static void Initialize(Contexts contexts, PlayerRegion region)
    {
        var config = contexts.config.app;
        var acceptedAt = PolicyDate.Parse(PlayerPrefs.GetString(ConsentKeys.TimeOfAcceptance));
        // A missing time of acceptance is treated in two ways. Null is never before the general
        // start, so that date voids nothing; for a regional policy it becomes the earliest date
        // there is, and the acceptance is void once the policy has started.
        var isVoid = Voids(config.MigrationPeriodStart, acceptedAt) || config.RegionalPrivacyMigrations.regionalPrivacyMigrations
            .Any(migration => migration.Regions.Contains(region.Region) && Voids(migration.MigrationPeriodStartUtc, acceptedAt ?? DateTime.MinValue));
        contexts.app.ReplacePrivacyPolicyAccepted(PlayerPrefs.GetInt(ConsentKeys.PolicyAccepted) > 0 && !isVoid);
    }

    /// <summary>
    /// Accepted on day 10 with a start on day 20, it holds until the start and is void from then
    /// on. A start that is no date voids nothing.
    /// </summary>
    static bool Voids(string date, DateTime? acceptedAt) => PolicyDate.Parse(date) is { } start && acceptedAt < start && start <= TimeService.Instance.UtcNow;
}

public static class PolicyDate
{
    /// <summary>In UTC, unless the text names a zone. None for a text that is no date.</summary>
    public static DateTime? Parse(string text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var date) ? date : null;

    /// <summary>
    /// The text names no zone and Parse will read it as UTC, so the date must be in UTC already.
    /// </summary>
    public static string Write(DateTime date) => date.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);
}
