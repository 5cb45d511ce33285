/*
 * Drives ready-made widgets the way a player would: top buttons, a drag surface, alerts, progress
 * bars, popups, confetti and a shine. Kits are built through Place or Build.View, installed
 * directly or through a container, and then clicked, dragged or called while the game clock runs.
 * Several tests check timing, reading a widget halfway through its animation and again after it.
 * Others check lifetime: once a container or installation is disposed, its widgets must stop
 * reacting or disappear. Alerts share their state through StoredBadge, which is kept in
 * PlayerPrefs.
 */
using System.Numerics;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Monetization.Store;
using Dravik.Tests.Monetization;
using Dravik.Ui.Blocks;
using Dravik.Ui.Modals;
using Dravik.Ui.Widgets;
using Dravik.UiKits.Alerts;
using Dravik.UiKits.Buttons;
using Dravik.UiKits.Confetti;
using Dravik.UiKits.DragAndScroll;
using Dravik.UiKits.Facades;
using Dravik.UiKits.Popups;
using Dravik.UiKits.ProgressBars;
using Dravik.UiKits.TopButtons;
using Dravik.Util.Badges;
using Dravik.Util.Injection;
using Dravik.Util.Persistence;
using Xunit;

namespace Dravik.Tests.UiKits;

public class WidgetKitTests : KitTests
{
    [Fact]
    public void A_container_wires_a_bar_a_surface_and_an_alert_until_it_is_disposed()
    {
        var store = new ScriptedStore();
        // The scripted store and its product list are set before the first frame runs, so the
        // purchase below reaches ScriptedStore and can be failed by hand.
        Setup = new() { Options = store.Install, Config = { ["App.ScriptableProducts"] = ScriptedStore.Listed } };
        Game.Frames();
        var (surface, noAds, settings, alert) = Place(box => (box.DragAndScrollKit(),
            box.AnimatedButton("Close").At(0, 1).Named("NoAds"), box.AnimatedButton("Settings").At(1, 1).Named("Gear"), box.AlertKit()));
        List<string> heard = [];
        var badge = StoredBadge();
        var container = new DiContainerBuilder().Bind([surface]).Bind(builder =>
        {
            builder.InstallSharedTopButtonsUi(noAds, settings);
            builder.Bind().FromFunction(_ => { }).LinkAlertUiToNotification(_ => badge, () => alert.Install().Value);
        }).Build();
        var input = container.Resolve<IDragAndScrollInputUiInteractor>();
        input.DragEvent.AddListener(step => heard.Add($"{step.DragType}"));
        input.ScrollEvent.AddListener(amount => heard.Add($"Wheel {amount}"));

        UseAll();
        // One pass gives the store call, a drag with one Update for each of its two steps, and the
        // wheel amount.
        Assert.Equal(["buy", "Start", "Update", "Update", "End", "Wheel 2"], heard);
        Assert.Contains("location=open_world_map", Game.Reports("purchase_start").Single());
        Assert.False(alert.Pivot.SceneObject.ActiveSelf);
        badge.Raise("skin");
        Game.Seconds(3.7);
        Assert.True(alert.Pivot.SceneObject.ActiveSelf);
        Assert.Equal(30, alert.Pivot.AnchoredPosition.Y, 1f);
        Game.Click("Gear");
        Game.Until(() => GameHost.Find<Dravik.App.Settings.SettingsScreenView>() != null);

        container.Dispose();
        heard.Clear();
        // The same input again, now after disposal: nothing may be heard. Consuming the badge must
        // no longer hide the alert, nor disabling ads the button, as those links ended with the
        // container.
        UseAll();
        badge.Consume("skin");
        GameHost.Contexts.app.areAdsDisabled = true;
        Game.Frames(2);
        Assert.Empty(heard);
        Assert.True(alert.Pivot.SceneObject.ActiveSelf && noAds.SceneObject.ActiveSelf);

        // Notes the latest store call, then fails the purchase as cancelled by the user. Open
        // modals are closed and given a second to go, so that they do not catch the drag and wheel
        // that follow.
        void CancelPurchase()
        {
            heard.Add(store.Calls[^1]);
            store.Listener.OnPurchaseFailed(ScriptedStore.NoAds, PurchaseFailureReason.UserCancelled);
            ModalService.CloseAllModals(ModalCategory.ModalPopup);
            Game.Seconds(1);
        }

        void UseAll()
        {
            Game.Click("NoAds");
            // After disposal the click starts no purchase, so this step is skipped and heard stays
            // empty.
            if (GameHost.Contexts.app.isPurchasing) CancelPurchase();
            Drag(new(50, 0), steps: 2);
            Wheel(2);
        }
    }

    [Fact]
    public void An_alert_on_a_stored_badge_plays_again_after_a_restart_and_goes_with_its_container()
    {
        Game.Frames();
        // This badge object is lost in the restart; only its stored state survives, and the one
        // created below must read it back as raised.
        StoredBadge().Raise("skin");
        Game.Restart();
        var alert = Build.View(out UiImage _).AlertKit();
        var installed = alert.Install();
        new DiContainerBuilder().Bind(builder => builder.Bind().FromFunction(_ => { }).LinkAlertUiToNotification(_ => StoredBadge(), () => installed.Value)).Build();
        Game.Seconds(0.7);
        Assert.True(alert.Pivot.SceneObject.ActiveSelf && alert.Pivot.AnchoredPosition.Y > 20);
        // Disposing the installation hides the alert at once, although the badge is still raised.
        installed.Dispose();
        Assert.False(alert.Pivot.SceneObject.ActiveSelf);
    }

    [Fact]
    public void The_button_against_ads_goes_with_the_ads()
    {
        Setup = new() { Config = { ["App.ScriptableProducts"] = ScriptedStore.Listed } };
        Game.Frames();
        var (noAds, settings) = Place(box => (box.AnimatedButton("Close"), box.AnimatedButton("Settings")));
        using var container = new DiContainerBuilder().Bind(builder => builder.InstallSharedTopButtonsUi(noAds, settings)).Build();
        Assert.True(noAds.SceneObject.ActiveSelf);
        // One frame is enough for the button to notice the change and hide.
        GameHost.Contexts.app.areAdsDisabled = true;
        Game.Frames();
        Assert.False(noAds.SceneObject.ActiveSelf);
    }

    /// <summary>
    /// The rows run in order on the same bar, so each depends on the one before. 0.539 is still 53
    /// percent and changes nothing, not even the fill. 0.59 as a float lies slightly below 0.59 and
    /// must still read 59%. After 5/10, a call with 5 of 20 is ignored as well. For 12/10 and -3/10
    /// the text shows the raw numbers while the fill is held between 0 and 1.
    /// </summary>
    [Fact]
    public void A_progress_bar_counts_along_and_ignores_a_target_it_already_has()
    {
        var kit = Place(box => box.ProgressBarKit());
        var bar = kit.Install().Value;
        Assert.False(kit.Pivot.SceneObject.ActiveSelf);
        (Action Call, string Text, float Fill)[] steps =
        [
            (() => bar.SetProgressNormalized(0.53f, true), "53%", 0.53f),
            (() => bar.SetProgressNormalized(0.539f, true), "53%", 0.53f),
            (() => bar.SetProgressNormalized(0.59f, true), "59%", 0.59f),
            (() => bar.SetProgressFromTotal(5, 10, true), "5/10", 0.5f),
            (() => bar.SetProgressFromTotal(5, 20, true), "5/10", 0.5f),
            (() => bar.SetProgressFromTotal(12, 10, true), "12/10", 1),
            (() => bar.SetProgressFromTotal(-3, 10, true), "-3/10", 0),
        ];
        foreach (var (call, text, fill) in steps)
        {
            call();
            Assert.Equal((text, fill), (kit.Text.Text, kit.Bar.Value));
        }

        // The multiplier 2 stretches the animation to about 1.2 s. Halfway, at 0.6 s, it reads 75%
        // and not 50%, because it starts fast and slows towards the end.
        var filling = bar.SetProgressNormalized(1, durationMultiplier: 2, instantly: false);
        Game.Seconds(0.6);
        Assert.Equal("75%", kit.Text.Text);
        Game.Seconds(0.62);
        Assert.True(filling.IsCompleted);
    }

    [Fact]
    public void A_popup_takes_input_only_while_it_stands()
    {
        var kit = Place(box => box.PopupKit(out _));
        var popup = kit.Install().Value;
        // A token that is already cancelled stops even an instant show.
        popup.SetVisible(true, instantly: true, new(canceled: true));
        Assert.False(kit.Pivot.ActiveSelf);

        var showing = popup.SetVisible(true, false, default);
        Game.Seconds(0.2);
        // Mid-animation the popup is visible and slightly larger than its final size, but does not
        // take input yet.
        Assert.True(kit.Pivot.ActiveSelf && !TakesInput(kit.Pivot) && kit.Content.LocalScale.X > 1, "It overshoots like the game's own.");
        Game.Until(() => showing.IsCompleted);
        // Showing a popup that already stands must not take its input away again.
        popup.SetVisible(true, false, default);
        Game.Frames(2);
        Assert.True(TakesInput(kit.Pivot));

        // Hiding ends input immediately, before any frame of the animation has run.
        popup.SetVisible(false, false, default);
        Assert.False(TakesInput(kit.Pivot));
        Game.Seconds(0.2);
        // A show that arrives during the hide wins, and the popup ends up standing and usable.
        popup.SetVisible(true, false, default);
        Game.Seconds(1);
        Assert.True(kit.Pivot.ActiveSelf && TakesInput(kit.Pivot));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void An_animated_button_springs_back_even_if_it_is_switched_off_while_held(bool isDecoupled)
    {
        var button = Place(box => box.AnimatedButton("Settings", isDecoupled: isDecoupled));
        List<float> pitches = [];
        GameHost.Contexts.audio.GetGroup(Dravik.Ecs.AudioMatcher.Pitch).OnEntityAdded += sound => pitches.Add(sound.pitch.Value);
        Game.Click(Screen.Size / 2);
        // The listener is added after the first click, so its 0 appears only in the second one,
        // between the press sound at pitch 1 and the release sound at 1.3.
        button.AddClickListener(_ => pitches.Add(0));
        Game.Click(Screen.Size / 2);
        Assert.Equal([1, 1.3f, 1, 0, 1.3f], pitches);

        Drag(default, steps: 12, release: false);
        // Held down, the face shrinks to 0.9. A decoupled button keeps its outer rectangle at full
        // size and shrinks only the face.
        Assert.Equal((0.9f, isDecoupled ? 1 : 0.9f), (button.Face.LocalScale.X, button.Rect.LocalScale.X));
        // Switched off while pressed, the button must still return to full size after the release
        // and not stay shrunk.
        button.IsInteractable = false;
        Release();
        Game.Seconds(0.2);
        Assert.Equal(Vector3.One, button.Face.LocalScale);
    }

    [Fact]
    public void Confetti_bursts_over_a_point_of_the_world()
    {
        var kit = Place(box => box.ConfettiKit());
        var confetti = new DiContext<IConfetiUiInteractor>(kit).Install(Instance<ICameraFacade>(new EngineCameraFacade(Camera.Main!))).Value;
        Assert.False(kit.Particles.IsPlaying);
        confetti.SetWorldPosition(new(1, 2));
        Near(Camera.Main!.WorldToScreenPoint(new(1, 2, 0)).AsVector2(), kit.Pivot.Position);
        // The pivot leaves the projected world point and returns to the middle of the screen
        // before the particles play.
        confetti.ResetPositionAndPlay();
        Near(Screen.Size / 2, kit.Pivot.Position);
        Assert.True(kit.Particles.IsPlaying);
    }

    [Fact]
    public void A_shine_crosses_its_part_once_and_is_not_seen_before_or_after()
    {
        // With a delay of 0.25 s the stripe is still hidden at 0.2 s, crosses the centre at 0.5 s,
        // and is gone again by 0.8 s. The area is centred, so the middle of the screen is also the
        // middle of the crossing.
        var shine = Place(box => Box.Shine(box.Area(600, 200).Rect, round: 0));
        shine.DoShine(new() { Delay = 0.25f });
        Game.Seconds(0.2);
        Assert.False(shine.Stripe.SceneObject.ActiveSelf);
        Game.Seconds(0.3);
        Assert.True(shine.Stripe.SceneObject.ActiveSelf);
        Near(Screen.Size / 2, shine.Stripe.Position, within: 1);
        Game.Seconds(0.3);
        Assert.False(shine.Stripe.SceneObject.ActiveSelf);
    }

    /// <summary>
    /// Each call creates a new notification over the same stored key, so separate calls see one
    /// another's state only through PlayerPrefs.
    /// </summary>
    static INotification StoredBadge() =>
        NotificationUtils.CreateSerializableNotification(new SerializableData<SerializableNotificationData>(PlayerPrefsStorageMethod.Instance, "Badges"), "Skins");
}
