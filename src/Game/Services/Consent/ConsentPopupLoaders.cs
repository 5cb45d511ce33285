using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.Services.Consent;

/// <summary>The first of the start-up's three questions about privacy. Each is over at once when there is nothing to ask.</summary>
public static class ShowPrivacyPolicyAndTosPopupLoader
{
    /// <summary>True when the player has just accepted the policy.</summary>
    public static Task<bool> Start(Contexts contexts, bool requiresConsent)
    {
        var isToCome = TimeService.Instance.UtcNow < PolicyDate.Parse(contexts.config.app.MigrationPeriodStart);
        return requiresConsent && !isToCome ? contexts.game.CreateAppPopup("NewPolicyAgreementPopup").WaitForAnswer() : Task.FromResult(false);
    }
}

/// <summary>Asks at every start until the player has told their age.</summary>
public static class ShowGdprPopupLoader
{
    public static Task Start(Contexts contexts, bool isUserAffectedByGdpr, GdprStatus age) =>
        isUserAffectedByGdpr && age != GdprStatus.OptIn ? contexts.game.CreateAppPopup("GdprPopup").WaitForAnswer() : Task.CompletedTask;
}

/// <summary>Tells of a changed policy once, between two dates.</summary>
public static class ShowPrivacyMigrationPopupLoader
{
    const string Key = "Migration_Notification_Displayed";

    public static Task Start(Contexts contexts)
    {
        var (config, now) = (contexts.config.app, TimeService.Instance.UtcNow);
        var isOutside = PolicyDate.Parse(config.PrivacyPolicyMigrationPopupStartTime) is { } start
            && PolicyDate.Parse(config.PrivacyPolicyMigrationPopupEndTime) is { } end && (now < start || now > end);
        if (isOutside || PlayerPrefs.HasKey(Key)) return Task.CompletedTask;
        PlayerPrefs.SetInt(Key, 1);
        return contexts.game.CreateAppPopup("PrivacyPolicyMigrationPopup").WaitForAnswer();
    }
}
