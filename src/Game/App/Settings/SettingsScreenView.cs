/*
 * Shows the player's settings and writes changes to the contexts. A click on sound or vibration
 * changes the flag and leaves the switch alone; the switch follows through the listeners that Link
 * registers, and so also follows changes made elsewhere. Link sets the first state and hides rows
 * that don't apply, Show adds the features' sections and slides the rows in, Hide takes the
 * sections down, and OnDestroyed removes the listeners.
 */
using Dravik.App.Features;
using Dravik.App.Haptics;
using Dravik.App.Rating;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Monetization.Store;
using Dravik.Monetization.Vip;
using Dravik.Services.Analytics;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.App.Settings;

/// <summary>The player's choices. Features add rows of their own while it is open.</summary>
public sealed class SettingsScreenView : ModalUiScreen, IModalDelegate,
    IAnyMutedListener, IAnyMutedRemovedListener, IAnyVibrationEnabledListener, IAnyVibrationEnabledRemovedListener
{
    /// <summary>
    /// Rows start 0.03 apart and move for 0.5 each: the sixth starts at 0.15 and lands at 0.65.
    /// </summary>
    const float RowDelay = 0.03f, RowDuration = 0.5f;

    /// <summary>Sets the privacy row off from the orange ones of a VIP above it.</summary>
    static readonly Color privacyBelowVip = Color.Hex("#9A6ED0");

    public UiButtonBase SoundButton;
    public UiSwitch SoundSwitch;
    public SceneObject VibrationRow;
    public UiButtonBase VibrationButton;
    public UiSwitch VibrationSwitch;
    public SceneObject RateRow;
    public UiButtonBase RateButton;
    public SceneObject PrivacyRow;
    public UiButtonBase PrivacyButton;
    public UiImage PrivacyIconBackground;
    public SceneObject RestorePurchasesRow;
    public UiButtonBase RestorePurchasesButton;
    public VipSettingsRow[] VipRows;

    /// <summary>All rows, from the top down.</summary>
    public VerticalLayout SectionContent;

    /// <summary>
    /// The sections that Show has initialised and Hide still has to deinitialise.
    /// </summary>
    readonly List<IFeatureSettingsView> sections = [];
    AudioEntity audioListener;
    AppEntity appListener;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        audioListener = contexts.audio.CreateListenerEntity(this);
        audioListener.AddAnyMutedListener(this);
        audioListener.AddAnyMutedRemovedListener(this);
        appListener = contexts.app.CreateListenerEntity(this);
        appListener.AddAnyVibrationEnabledListener(this);
        appListener.AddAnyVibrationEnabledRemovedListener(this);

        // This is the starting state and not a change, so nothing animates. The context keeps the
        // reverse of the switch: muted means off.
        SoundSwitch.SetIsToggled(!contexts.audio.isMuted, animated: false);
        VibrationSwitch.SetIsToggled(contexts.app.isVibrationEnabled, animated: false);
        VibrationRow.SetActive(Vibrator.IsPresent);
        RateRow.SetActive(AppRating.HasStore);
        PrivacyRow.SetActive(contexts.app.isUserAffectedByGdpr || contexts.app.isUserAffectedByCcpa);
        RestorePurchasesRow.SetActive(contexts.config is { hasDravikIAPConfig: true, dravikIAP.EnableRestorePurchases: true });
        // Comes before the colour check, which asks whether a VIP row is active.
        foreach (var row in VipRows) row.Refresh();
        if (VipRows.Any(row => row.SceneObject.ActiveSelf)) PrivacyIconBackground.Color = privacyBelowVip;
    }

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show(onComplete);
        foreach (var feature in FeatureService.Instance.GetFeatures())
        {
            // A feature with nothing to set returns null and gets no row.
            if (feature.InstantiateSettingsSection(SectionContent.Transform) is not { } section) continue;
            section.Init(Contexts);
            sections.Add(section);
        }
        // Runs after the sections are in the column, so that they slide in with the other rows.
        MoveRowsIn(UiScreen.Transition!);
    }

    /// <summary>A screen that opens by itself stops the rows on their way in.</summary>
    public override void Suspend(Action<IView>? onComplete = null)
    {
        base.Suspend(onComplete);
        // MoveRowsIn turns the layout on again at the end of the show sequence, an end that may
        // not come if the screen is suspended first. Left off, the layout would no longer place
        // the rows.
        SectionContent.Enabled = true;
    }

    public override void Hide(Action<IView>? onComplete = null)
    {
        base.Hide(onComplete);
        foreach (var section in sections) section.Deinit();
        sections.Clear();
        // Also reaches features that gave no section in Show, so they must cope with the call.
        foreach (var feature in FeatureService.Instance.GetFeatures()) feature.OnDestroySettingsSection();
    }

    public override void OnDestroyed(GameEntity entity)
    {
        base.OnDestroyed(entity);
        audioListener.DestroyListenerEntity(this);
        appListener.DestroyListenerEntity(this);
    }

    public void AddListeners()
    {
        SoundButton.AddClickListener(ToggleSound);
        VibrationButton.AddClickListener(ToggleVibration);
        RateButton.AddClickListener(Rate);
        PrivacyButton.AddClickListener(OpenPrivacy);
        RestorePurchasesButton.AddClickListener(RestorePurchases);
    }

    public void RemoveListeners()
    {
        SoundButton.RemoveClickListener(ToggleSound);
        VibrationButton.RemoveClickListener(ToggleVibration);
        RateButton.RemoveClickListener(Rate);
        PrivacyButton.RemoveClickListener(OpenPrivacy);
        RestorePurchasesButton.RemoveClickListener(RestorePurchases);
    }

    public void OnAnyMuted(AudioEntity entity) => SoundSwitch.SetIsToggled(false, animated: true);
    public void OnAnyMutedRemoved(AudioEntity entity) => SoundSwitch.SetIsToggled(true, animated: true);
    public void OnAnyVibrationEnabled(AppEntity entity) => VibrationSwitch.SetIsToggled(true, animated: true);
    public void OnAnyVibrationEnabledRemoved(AppEntity entity) => VibrationSwitch.SetIsToggled(false, animated: true);

    void ToggleSound(UiButtonBase button)
    {
        // The chained assignment keeps the new value, so the tracking reports the state after the
        // click: from unmuted, isMuted becomes true and "off" is sent.
        var isMuted = Contexts.audio.isMuted = !Contexts.audio.isMuted;
        Tracking.Instance.TrackButtonClicked("sound", isMuted ? "off" : "on");
    }

    void ToggleVibration(UiButtonBase button)
    {
        var isEnabled = Contexts.app.isVibrationEnabled = !Contexts.app.isVibrationEnabled;
        // Turning vibration on asks for one as a sample; turning it off asks for none.
        if (isEnabled) Contexts.app.CreateEntity().AddTapticNotificationFeedback(NotificationFeedback.Success);
        Tracking.Instance.TrackButtonClicked("vibration", isEnabled ? "on" : "off");
    }

    static void Rate(UiButtonBase button) => AppRating.RateUserInitiated("settings");

    void OpenPrivacy(UiButtonBase button) => Contexts.game.CreateGamePopup("GdprOptOutPopup");

    void RestorePurchases(UiButtonBase button) => IapService.Instance.RestoreApplePurchases(Contexts.app.currentPlatformData.Value).FireAndForget();

    /// <summary>The rows spring from the right edge to the middle, one after the other. The layout rests meanwhile.</summary>
    void MoveRowsIn(Sequence show)
    {
        // The rows need their final places before the layout goes off: the tweens move them
        // sideways, and their height in the column stays as the layout left it.
        Layouts.Rebuild((RectTransform)SectionContent.Transform);
        SectionContent.Enabled = false;
        var start = 0f;
        foreach (var child in SectionContent.Transform.Children)
        {
            // A hidden row takes no turn, so it leaves no pause between its neighbours.
            if (!child.SceneObject.ActiveSelf) continue;
            var row = (RectTransform)child;
            // With no offset left, the anchor alone says where the row stands: 1 is the right edge
            // of the column, 0.5 its middle.
            row.AnchoredPosition = row.AnchoredPosition with { X = 0 };
            // Puts the row at the edge at once. Its tween may start later, and until then the row
            // would be seen in the middle.
            Move(1);
            show.Insert(start, Tweens.Run(1, 0.5f, RowDuration, Move).Ease(Ease.OutBack));
            start += RowDelay;

            void Move(float x) => row.AnchorMin = row.AnchorMax = new(x, 1);
        }
        show.AppendCallback(() => SectionContent.Enabled = true);
    }
}
