/*
 * Decides whether the screen with other games may open, and keeps the date and counts behind that
 * decision. When a session starts, OpenCrossPromoSystem asks ShouldShow and also waits for no
 * loading and no open screen before it calls Open. Open creates the screen, sets the showing flag
 * and records the impression; destroying the screen's entity clears the flag through Close.
 */
using System.Globalization;
using Dravik.App.Config;
using Dravik.Ui.Views;

namespace Dravik.App.CrossPromo;

/// <summary>Shows other games at the start of a session: so often a day, so often in all, and not in the first days.</summary>
public static class CrossPromoService
{
    static readonly Stored<string> lastShown = new("Rovudez.CrossPromo.LastShown", "");
    static readonly Stored<int> daily = new("Rovudez.CrossPromo.DailyImpressions"), total = new("Rovudez.CrossPromo.TotalImpressions");

    public static int DailyImpressions => daily.Value;

    public static int TotalImpressions => total.Value;

    /// <summary>
    /// Parts of a day count: with a setting of 2, 47 hours (1.96 days) are too few and 49 hours
    /// (2.04 days) are enough.
    /// </summary>
    public static bool MinDaysPassed => (TimeService.Instance.UtcNow - Contexts.app.appInstall.Value).TotalDays > Config.DaysToShowCrossPromoAfterInstall;

    public static bool LifetimeLimitReached => TotalImpressions >= Config.MaxLifetimeCrossPromoImpressions;

    static Contexts Contexts => Contexts.sharedInstance;

    static AppConfig Config => Contexts.config.app;

    /// <summary>
    /// The daily check runs only if all the others pass, and it can write: it may set the stored
    /// count back to 0.
    /// </summary>
    public static bool ShouldShow() => Config.CrossPromoCreativesAndroid.Length > 0 && MinDaysPassed && !LifetimeLimitReached && !GetHasReachedDailyLimit();

    /// <summary>On a later day than the last opening's, or if that can't be read, the count begins anew.</summary>
    public static bool GetHasReachedDailyLimit()
    {
        if (Config.MaxDailyCrossPromoImpressions < 1) return true;
        if (!DateOnly.TryParse(lastShown.Value, CultureInfo.InvariantCulture, out var day) || Today.Utc > day) daily.Value = 0;
        return DailyImpressions >= Config.MaxDailyCrossPromoImpressions;
    }

    public static void Open()
    {
        Contexts.game.CreateAppScreen("CrossPromoPopup").OnDestroyEntity += _ => Close();
        Contexts.app.isShowingCrossPromo = true;
        // Written and read in the invariant culture, so a change of the machine's language doesn't
        // make the date unreadable or swap day and month.
        lastShown.Value = Today.Utc.ToString("d", CultureInfo.InvariantCulture);
        daily.Value++;
        total.Value++;
    }

    public static void Close() => Contexts.app.isShowingCrossPromo = false;
}

public sealed class OpenCrossPromoSystem(Contexts contexts) : ReactiveSystem<AppEntity>(contexts.app)
{
    protected override Collector<AppEntity> GetTrigger(Context<AppEntity> context) => context.CreateCollector(AppMatcher.SessionStart);

    protected override bool Filter(AppEntity entity) => CrossPromoService.ShouldShow() && contexts.app is { isAsyncLoading: false, isShowingCrossPromo: false };

    protected override void Execute(List<AppEntity> entities) => CrossPromoService.Open();
}
