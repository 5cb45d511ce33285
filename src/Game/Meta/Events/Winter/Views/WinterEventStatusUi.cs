/*
 * Shows the calendar's state in the menu and reminds the player of waiting gifts. LateUpdate
 * writes the title and buttons once per date, and when the event is open it queues a reminder
 * after a short delay. The queue's callback checks again whether the reminder is still due before
 * the popup is created. The date of the last reminder is static and so shared between instances,
 * while the written date is reset on every enabling.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Levels.Flow;
using Dravik.Services.DravikConfiguration;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.Winter.Views;

/// <summary>The menu's word about the calendar: it is near, open or over. Once a day it reminds of gifts that wait.</summary>
public sealed class WinterEventStatusUi : Component, ILateUpdated
{
    const int November = 11;

    /// <summary>What else comes with the menu, as the daily reward, is first in the queue.</summary>
    const float ReminderDelay = 0.3f;

    /// <summary>
    /// The default is the first day of year 1, which matches no date on which the event runs.
    /// </summary>
    static readonly PerRun<DateOnly> reminded = new(() => default);

    public UiLabel Title;
    public UiButtonBase PlayButton;
    public UiButtonBase PopupButton;
    public UiAnimation[] ActiveAnimations;

    DateOnly? written;

    public bool EnableActivePopup { get; set; } = true;

    /// <summary>
    /// Days after the end count from 1 and must stay below the configured number: with 3, the first
    /// two days after the last one still have news.
    /// </summary>
    public static bool HasNews => WinterEventService.IsWinterEventAvailable && WinterEventService.AreGiftsLeft && WinterEventService.Date switch
    {
        { Month: November } => DaysUntilStart <= Config.WinterEventPreTooltipDays,
        { Month: WinterEventService.December, Day: var day } => day <= WinterEventService.LastDay || DaysSinceEnded < Config.WinterEventPostTooltipDays,
        _ => false,
    };

    /// <summary>
    /// Counts to the first of December and holds only in November, which has 30 days: the 28th
    /// gives 3, the 30th gives 1.
    /// </summary>
    static int DaysUntilStart => 31 - WinterEventService.Date.Day;
    static int DaysSinceEnded => WinterEventService.Date.Day - WinterEventService.LastDay;

    static DravikConfig Config => Contexts.sharedInstance.config.dravik;

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>
    /// Asked inside the queue's callback, not when queueing, because the menu may have been
    /// covered, closed or left for a level in the meantime.
    /// </summary>
    bool IsReminderDue =>
        EnableActivePopup && IsActiveAndEnabled && SceneObject.GetInParents<EngineView>() is { IsClosed: false, LinkedEntity.isTopModal: true }
        && !Game.isWinterEvent && !LevelService.IsStarting
        && WinterEventService.IsOpen && reminded.Value != WinterEventService.Date && WinterEventService.ClaimableGifts > 0;

    public void LateUpdate()
    {
        // Without news the date isn't marked as written, so the check is repeated on later frames
        // until there is some.
        if (written == WinterEventService.Date || !HasNews) return;
        written = WinterEventService.Date;
        var isOpen = WinterEventService.IsOpen;
        Title.Localize(Describe);
        PlayButton.SceneObject.SetActive(isOpen);
        PopupButton.SceneObject.SetActive(isOpen);
        ActiveAnimations.Toggle(isOpen);
        // Enabling the menu again on the same day comes through here again. IsReminderDue then
        // stops a second popup, as the date is already noted.
        if (isOpen) Tweens.After(ReminderDelay, QueueReminder).Unscaled().Target(this);
    }

    protected override void OnCreated()
    {
        PlayButton.AddClickListener(_ => WinterEventService.Start("welcome_screen"));
        PopupButton.AddClickListener(_ =>
        {
            // A tap closes an open popup or opens one directly, without the queue and its
            // conditions.
            if (ModalService.GetPopupEntity<WinterEventActivePopupView>() is { } open) open.Close();
            else Remind();
        });
    }

    protected override void OnEnabled()
    {
        // Makes the next LateUpdate write everything anew, even on the same date.
        written = null;
        // Logs only when the date is what hides the message, not when the event is unavailable or
        // no gifts are left.
        if (HasNews || !WinterEventService.IsWinterEventAvailable || !WinterEventService.AreGiftsLeft) return;
        var month = WinterEventService.Date.Month;
        if (month == November) Log.Info($"Winter event hasn't started. tooltip disabled. DaysUntilStart={DaysUntilStart}");
        else if (month == WinterEventService.December) Log.Info($"Winter event ended. disabled tooltip. DaysSinceEnded={DaysSinceEnded}");
    }

    void QueueReminder() => PopupQueue.Add(WinterEventActivePopupView.Asset, () => IsReminderDue ? Remind() : null, overScreens: true);

    static GameEntity Remind()
    {
        // Noted for popups opened by hand as well, so they also use up the day's reminder.
        reminded.Value = WinterEventService.Date;
        return Game.CreateGamePopup(WinterEventActivePopupView.Asset);
    }

    /// <summary>
    /// The order matters: once open is ruled out, a month other than November means that the event
    /// is over, and only then is DaysUntilStart meaningful. November 30 reads as tomorrow, November
    /// 27 as in 4 days.
    /// </summary>
    static string Describe(Localization texts) =>
        WinterEventService.IsOpen ? texts.WinterEventStatusActive
        : WinterEventService.Date.Month != November ? texts.WinterEventTooltipWinterEventEnded
        : DaysUntilStart == 1 ? texts.WinterEventTooltipStartingTomorrow
        : texts.WinterEventTooltipStartingInDays(DaysUntilStart.ToText());
}
