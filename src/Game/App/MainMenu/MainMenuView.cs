/*
 * Shows the main menu and turns its buttons into state changes or further screens. Link subscribes
 * to round, pause, consent and ads events and starts the play button's motion; Show may register
 * the back key and marks the app as ready; OnDestroyed undoes the subscriptions and tweens. Play
 * doesn't close the menu itself: it changes the game state, and the event that follows closes the
 * modal. Show, Resume and consent updates all restart the privacy reminder through UpdateReminder.
 */
using Dravik.App.Rating;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Engine.Web;
using Dravik.Services.Analytics;
using Dravik.Services.Consent;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.App.MainMenu;

/// <summary>Stands over the paused game and leaves as soon as the game goes on.</summary>
public sealed class MainMenuView : ModalUiScreen, IModalDelegate, IAnyStartRoundListener, IAnyPauseRemovedListener,
    IAnyGdprConsentUpdatedListener, IAnyAdsDisabledListener
{
    public const float TitleSize = 164;

    const float Breath = 0.95f, BreathTime = 0.6f, ReminderDelay = 2, ReminderDuration = 2;

    static readonly Vector2 reminderOffset = new(0, 150);

    public UiLabel Title;
    public ModelImage Logo;
    public UiButtonBase PlayButton;
    public UiButtonBase SettingsButton;
    public UiButtonBase InstagramButton;
    public UiButtonBase RateButton;

    /// <summary>For players who have refused something they may want after all.</summary>
    public UiButtonBase PrivacyReminder;
    public CanvasGroup PrivacyReminderGroup;

    GameStateEntity stateListener;
    AppEntity appListener;
    Tween breathing;
    /// <summary>
    /// Null until UpdateReminder first runs, unlike breathing, which Link sets; a menu destroyed
    /// before Show has no reminder to kill.
    /// </summary>
    Sequence? reminding;
    Vector2 reminderPlace;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        stateListener = contexts.gameState.CreateListenerEntity(this);
        stateListener.AddAnyStartRoundListener(this);
        stateListener.AddAnyPauseRemovedListener(this);
        appListener = contexts.app.CreateListenerEntity(this);
        appListener.AddAnyGdprConsentUpdatedListener(this);
        appListener.AddAnyAdsDisabledListener(this);
        RateButton.SceneObject.SetActive(AppRating.HasStore);
        InstagramButton.SceneObject.SetActive(contexts.config.app.EnableInstagramButton);
        // The tween below runs from the current scale, so this makes the button sway between 0.95
        // and 1.
        PlayButton.Transform.LocalScale = new(Breath);
        breathing = PlayButton.Transform.ScaleTo(1, BreathTime).Swaying();
    }

    /// <summary>A returning player finds the first menu standing there; every other one moves in.</summary>
    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        // While anything is still fading in, GoBack isn't registered, and the back key can't start
        // the round through Play.
        var areBlocksWaiting = Contexts.game.GetGroup(GameMatcher.FadingIn).Count > 0;
        // The back key leads back to a level, but doesn't begin one. A screen that opens over the menu in the meantime comes first.
        if (!areBlocksWaiting) Contexts.app.goBackActions.Value.Add(GoBack);
        UpdateReminder();
        // Has to be tested before the next line sets isGameReady; the other way round, the
        // transition would never be completed early.
        if (Contexts.app is { isGameReady: false, isFirstSession: false }) UiScreen.Transition!.Complete();
        Contexts.app.isGameReady = true;
    }

    public override void Resume(Action<IView>? onComplete = null)
    {
        base.Resume(onComplete);
        UpdateReminder();
    }

    /// <summary>
    /// Uses named methods, not lambdas, because RemoveListeners has to pass equal delegates to take
    /// them off. Keep the two methods in step.
    /// </summary>
    public void AddListeners()
    {
        PlayButton.AddClickListener(Play);
        SettingsButton.AddClickListener(OpenSettings);
        RateButton.AddClickListener(Rate);
        InstagramButton.AddClickListener(OpenInstagram);
        PrivacyReminder.AddClickListener(OpenPrivacy);
    }

    public void RemoveListeners()
    {
        PlayButton.RemoveClickListener(Play);
        SettingsButton.RemoveClickListener(OpenSettings);
        RateButton.RemoveClickListener(Rate);
        InstagramButton.RemoveClickListener(OpenInstagram);
        PrivacyReminder.RemoveClickListener(OpenPrivacy);
    }

    public void OnAnyStartRound(GameStateEntity entity) => LinkedEntity.Close();

    /// <summary>The pause of a game that ended may be reported to the menu of the next one.</summary>
    public void OnAnyPauseRemoved(GameStateEntity entity)
    {
        if (!Contexts.gameState.isPause) LinkedEntity.Close();
    }

    public void OnAnyGdprConsentUpdated(AppEntity entity) => UpdateReminder();
    /// <summary>
    /// Only hides the button. The reminder's sequence runs on, and UpdateReminder keeps the button
    /// hidden later through areAdsDisabled.
    /// </summary>
    public void OnAnyAdsDisabled(AppEntity entity) => PrivacyReminder.SceneObject.SetActive(false);

    /// <summary>
    /// Ends what Link and Show began. Otherwise the listeners could still be called for a menu that
    /// is gone, and the tweens would go on changing its parts.
    /// </summary>
    public override void OnDestroyed(GameEntity entity)
    {
        base.OnDestroyed(entity);
        Contexts.app.goBackActions.Value.Remove(GoBack);
        stateListener.DestroyListenerEntity(this);
        appListener.DestroyListenerEntity(this);
        breathing.Kill();
        reminding?.Kill();
    }

    /// <summary>
    /// Kept once, before UpdateReminder moves the button. Reading the position anew each time could
    /// take the shifted place for the resting one and push the reminder 150 further with each run.
    /// </summary>
    protected override void OnCreated() => reminderPlace = PrivacyReminder.Rect.AnchoredPosition;

    void Play(UiButtonBase button) => Play();

    void GoBack()
    {
        if (LinkedEntity.isTopModal) Play();
    }

    /// <summary>
    /// Over a paused level, ending the pause leads to OnAnyPauseRemoved; without a pause, starting
    /// the round leads to OnAnyStartRound. Either way the listener closes the menu.
    /// </summary>
    void Play()
    {
        if (Contexts.gameState.isPause) Contexts.gameState.isPause = false;
        else Contexts.gameState.isStartRound = true;
    }

    void OpenSettings(UiButtonBase button) => Contexts.game.CreateGameScreen("SettingsScreen");

    void OpenPrivacy(UiButtonBase button) => Contexts.game.CreateGamePopup("GdprOptOutPopup");

    static void Rate(UiButtonBase button) => AppRating.RateUserInitiated("main_menu");

    void OpenInstagram(UiButtonBase button)
    {
        Tracking.Instance.TrackButtonClicked("instagram");
        WebAddress.Open(Contexts.app.localization.value.LinksInstagram);
    }

    /// <summary>Comes down a while after the menu, each time anew, and can't be clicked before.</summary>
    void UpdateReminder()
    {
        var app = Contexts.app;
        // Only a stored OptOut counts, and one is enough: with no answer on advertising and OptOut
        // for analytics this is true. A missing answer is no refusal.
        var hasRefused = app is { hasGdprAdvertising: true, gdprAdvertising.Value: GdprStatus.OptOut }
            or { hasGdprAnalytics: true, gdprAnalytics.Value: GdprStatus.OptOut };
        PrivacyReminder.SceneObject.SetActive(hasRefused && !app.areAdsDisabled);
        // Two sequences would otherwise move the same button. If consent changed 1 after Show, the
        // older one would make it clickable 1 after this restart instead of 2.
        reminding?.Kill();
        PrivacyReminder.Rect.AnchoredPosition = reminderPlace + reminderOffset;
        PrivacyReminderGroup.Alpha = 0;
        PrivacyReminder.IsInteractable = false;
        // All three start at 2, so the button takes clicks from the moment it begins to move, and
        // stands in place at full alpha at 4.
        reminding = Tweens.Sequence()
            .Insert(ReminderDelay, PrivacyReminderGroup.FadeTo(1, ReminderDuration))
            .Insert(ReminderDelay, PrivacyReminder.Rect.AnchorTo(reminderPlace, ReminderDuration))
            .InsertCallback(ReminderDelay, () => PrivacyReminder.IsInteractable = true);
    }
}
