/*
 * Carries the player's consent from the app context into PlayerPrefs. A migration first spreads
 * the single old answer over the three newer keys, then a reactive system writes the current
 * answers whenever one changes, and once more at teardown. GdprLoader reads the same keys at
 * start-up, so the migration must have run before it does.
 */
using Dravik.Util.Logging;

namespace Dravik.Services.Consent;

/// <summary>Stores what the player has agreed to. The start-up loads it, once the region and the policy's dates are known.</summary>
public sealed class GdprFeature : Feature
{
    public GdprFeature(Contexts contexts)
    {
        Add(new GdprMigration0390System());
        Add(new ConsentUserDataSystem(contexts));
    }
}

public static class ConsentKeys
{
    /// <summary>
    /// A changed key loses what players have stored under it, and they count as not having
    /// answered.
    /// </summary>
    public const string Advertising = "Rovudez.Gdpr.Consent.Advertising", Analytics = "Rovudez.Gdpr.Consent.Analytics", Age = "Rovudez.Gdpr.Consent.Age";
    public const string PolicyAccepted = "Rovudez.PrivacyPolicy.Accepted", TimeOfAcceptance = "Rovudez.PrivacyPolicy.TimeOfAcceptance";
    public const string ForceGdprPopup = "Cheats.Gdpr.ForceGdprPopup";
}

/// <summary>Earlier versions kept one consent for everything.</summary>
public sealed class GdprMigration0390System : IInitializeSystem
{
    const string OldKey = "Rovudez.Gdpr.Consent";
    /// <summary>
    /// A number of the old key only. In GdprStatus 2 is OptOut, so the old value must not be copied
    /// over as it is.
    /// </summary>
    const int Agreed = 2;

    static readonly NamedLoggerAdapter logger = new(typeof(GdprMigration0390System).FullName!);

    public void Initialize()
    {
        if (!PlayerPrefs.HasKey(OldKey))
        {
            logger.Info("Gdpr migration 0.39.0: not necessary");
            return;
        }
        var hasAgreed = PlayerPrefs.GetInt(OldKey) == Agreed;
        foreach (var key in new[] { ConsentKeys.Advertising, ConsentKeys.Analytics, ConsentKeys.Age })
        {
            // Any other old value leaves the three keys as they are.
            if (hasAgreed) PlayerPrefs.SetEnum(key, GdprStatus.OptIn);
            logger.Info(hasAgreed ? $"Gdpr migration 0.39.0: opt in consent for {key}" : $"Gdpr migration 0.39.0 - not necessary: {key}");
        }
        // Without this the migration would run at every start and turn a later refusal back into
        // OptIn.
        PlayerPrefs.DeleteKey(OldKey);
    }
}

/// <summary>An answer given in the last frame is kept as well.</summary>
public sealed class ConsentUserDataSystem(Contexts contexts) : DefaultReactiveSystem<AppEntity>(contexts.app), ITearDownSystem
{
    public void TearDown() => Store();

    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) =>
        context.CreateCollector(AppMatcher.GdprAdvertising, AppMatcher.GdprAnalytics, AppMatcher.GdprAge, AppMatcher.PrivacyPolicyAccepted);

    protected override void Execute(List<AppEntity> entities) => Store();

    void Store()
    {
        var app = contexts.app;
        // A component that isn't set leaves its stored value alone, so a teardown before
        // GdprLoader has run overwrites nothing.
        if (app.hasGdprAdvertising) PlayerPrefs.SetEnum(ConsentKeys.Advertising, app.gdprAdvertising.Value);
        if (app.hasGdprAnalytics) PlayerPrefs.SetEnum(ConsentKeys.Analytics, app.gdprAnalytics.Value);
        if (app.hasGdprAge) PlayerPrefs.SetEnum(ConsentKeys.Age, app.gdprAge.Value);
        if (app.hasPrivacyPolicyAccepted) PlayerPrefs.SetBool(ConsentKeys.PolicyAccepted, app.privacyPolicyAccepted.Value);
    }
}
