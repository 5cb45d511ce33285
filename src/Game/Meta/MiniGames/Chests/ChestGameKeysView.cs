/*
 * Plays a short scene at the side of a level whenever a key has been collected: the panel fades in
 * while the key flies from its place in the world to a slot, the slot fills, a notice may follow,
 * and the panel fades out. The view listens for the event only while it is enabled. A single
 * sequence holds the whole scene; a new key or a new level completes it at once, so two scenes
 * never run over each other. The layout at the end builds the panel invisible.
 */
using Dravik.App.Audio;
using Dravik.App.Haptics;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Chests;

/// <summary>Shows up for a moment when a key is taken: the key flies to its slot, and a line tells how often keys come.</summary>
public sealed class ChestGameKeysView : Component, IAnyChestGameKeyCollectedEventListener, IAnyStartLevelListener
{
    const float Fade = 0.35f, Flight = 0.75f, Slide = 25, FlyingScale = 2.6f;

    public CanvasGroup Group;
    public KeySlots Slots;
    public UiImage FlyingKey;
    public CanvasGroup NextKeyNotification;
    public UiLabel NextKeyNotificationLabel;

    GameEntity? listener;
    Sequence? collecting;

    static Contexts Contexts => Contexts.sharedInstance;

    public void OnAnyChestGameKeyCollectedEvent(GameEntity entity, Vector3 worldPosition)
    {
        collecting?.Complete();
        var config = Contexts.config.chestGame;
        // The new key is counted already, so its slot is one less than the count: with 2 keys of 3
        // it is index 1. The clamp keeps the index valid if the count is 0 or above the cap.
        var index = Math.Clamp(ChestGameService.Keys, 1, ChestGameService.KeyCap) - 1;
        var slot = Slots.Keys[index].Transform;
        slot.LocalScale = Vector3.Zero;
        // Shows the keys held before this one; Land shows one more when the key arrives.
        Slots.Show(index);
        NextKeyNotificationLabel.Localize(texts =>
            texts.ChestGameNextKeyLevelNotificationLabel(config.ChestGameMilestoneInterval.ToText(), texts[config.MilestoneNameLocalizationKey]));
        NextKeyNotification.Alpha = 0;
        Slots.Rect.AnchoredPosition = new(0, -Slide);

        // Flight, fade and slide start together; the panel is in after 0.35 seconds and the key
        // lands at 0.75. Z is set to 0 to keep the flight in the plane of the interface.
        collecting = Tweens.Sequence().Unscaled().Target(this)
            .Append(Fly(Contexts.game.camera.Value.WorldToScreenPoint(worldPosition) with { Z = 0 }, slot))
            .Join(Group.FadeTo(1, Fade)).Join(Slots.Rect.AnchorYTo(0, Fade))
            .AppendCallback(() => Land(index))
            .Append(slot.Parent!.PunchScale(new(0.2f), 0.2f, vibrato: 0));
        // With a set of one key the notice is left out. The panel stays about as long either way:
        // 0.5 + 0.35 + 2 = 2.85 seconds against 3.
        if (ChestGameService.KeyCap > 1) collecting.AppendInterval(0.5f).Append(NextKeyNotification.FadeTo(1, Fade)).AppendInterval(2);
        else collecting.AppendInterval(3);
        // The panel came up from -25 to 0 and leaves upwards to 25, so the next scene has to set
        // it back first.
        collecting.Append(Group.FadeTo(0, Fade)).Join(Slots.Rect.AnchorYTo(Slide, Fade));
    }

    public void OnAnyStartLevel(GameEntity entity, int value) => collecting?.Complete();

    protected override void OnEnabled()
    {
        listener = Contexts.game.CreateListenerEntity(this);
        listener.AddAnyChestGameKeyCollectedEventListener(this);
        listener.AddAnyStartLevelListener(this);
    }

    protected override void OnDisabled()
    {
        // Undoes OnEnabled; otherwise the disabled view would still be called, and enabling it
        // again would add a second listener.
        listener?.DestroyListenerEntity(this);
        listener = null;
    }

    /// <summary>The slot is asked for its place at each step: its neighbours are still making room.</summary>
    Tween Fly(Vector3 from, Transform slot)
    {
        FlyingKey.SceneObject.SetActive(true);
        // Puts the key at its start at once, so that it is not seen where the last flight ended.
        Place(0);
        return Tweens.Run(0, 1, Flight, Place).Ease(Ease.InQuad);

        void Place(float share)
        {
            FlyingKey.Transform.Position = Vector3.Lerp(from, slot.Position, share);
            // Shrinks from 2.6 to the slot's size of 1 on the way: halfway it is 1.8.
            FlyingKey.Transform.LocalScale = new(float.Lerp(FlyingScale, 1, share));
        }
    }

    void Land(int index)
    {
        // The flying key vanishes in the same step in which the slot shows its own, so they look
        // like one key.
        FlyingKey.SceneObject.SetActive(false);
        Slots.Show(index + 1);
        CommonSounds.Landing();
        Contexts.app.CreateTapticFeedbackEntity(ImpactFeedback.Light);
    }
}

public static class ChestGameKeysLayout
{
    const float Width = 230, Height = 90;

    /// <summary>For the left side of a level's interface. It takes room only while it is seen.</summary>
    public static ChestGameKeysView ChestKeys(this Box box)
    {
        // The height is 90 for the slots, 100 for the notice and 12 between them.
        var whole = box.Area(Width, Height + 112);
        var view = whole.SceneObject.Add<ChestGameKeysView>();
        // Invisible and open to taps from the start, so the level beneath stays playable.
        view.Group = whole.SceneObject.Add<CanvasGroup>();
        (view.Group.Alpha, view.Group.BlocksRaycasts) = (0, false);
        view.Slots = whole.KeySlots(Height).At(0, 1);

        var notice = whole.Card(Width, 100);
        view.NextKeyNotification = notice.SceneObject.Add<CanvasGroup>().At(0, 0);
        view.NextKeyNotificationLabel = notice.Heading(size: 30).Size(Width - 32, 84).At(0.5f, 0.5f);
        view.NextKeyNotificationLabel.Label.AutoSize = true;

        view.FlyingKey = whole.Picture("ChestKey", Height * 0.7f).At(0.5f, 0.5f);
        // The panel is still fading in when the key sets off; without this the key would be faint
        // as well.
        view.FlyingKey.SceneObject.Add<CanvasGroup>().IgnoreParentGroups = true;
        view.FlyingKey.SceneObject.SetActive(false);
        return view.TakingRoomWhileSeen();
    }
}
