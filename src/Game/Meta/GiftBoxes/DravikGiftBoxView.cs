/*
 * Shows a gift box and turns changes of its entity into motion, light and sound. Link subscribes
 * the view to four events: offered, bounced, opened and lost. A tap can set isGiftBoxToCollect,
 * and the event of that flag brings the box to the middle.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Levels.Objects;

namespace Dravik.Meta.GiftBoxes;

/// <summary>A gift in its cell. When it is collected it comes to the middle, and the light goes down around it.</summary>
public sealed class DravikGiftBoxView : LevelObjectView, IGiftBoxToCollectListener, ILostListener, IBoxBounceListener, IOpenedListener
{
    const float ScaleFactor = 0.4f, ScaleDuration = 1, LeaveDuration = 1;
    static readonly Vector3 tilt = new(-20, 0, 0);

    public GiftBoxView Gift;
    public GiftSpotlight Spotlight;

    /// <summary>Says that the gift takes a video. One that is free has none.</summary>
    public SceneObject? AdIcon;

    /// <summary>Every tap that hits the box, also one that changes nothing.</summary>
    public event Action? Tapped;

    /// <summary>
    /// With several boxes about, as in the calendar's level, the middle counts as taken; a lone box
    /// leaves the answer to the base class.
    /// </summary>
    protected override bool IsMiddleTaken => base.IsMiddleTaken || GiftBoxService.GetGiftBoxes(Contexts.game).Count > 1;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddGiftBoxToCollectListener(this);
        entity.AddLostListener(this);
        entity.AddBoxBounceListener(this);
        entity.AddOpenedListener(this);
        AdIcon?.SetActive(false);
    }

    public override void Update()
    {
        base.Update();
        if (HasLeftItsCell && !IsClosed) AdIcon?.SetActive(LinkedEntity is { isGiftBoxToCollect: true, isOpenable: false });
    }

    public void OnGiftBoxToCollect(GameEntity entity)
    {
        // Only a box that was tapped out of its place moves the camera by the configured offset;
        // for others the offset is zero.
        Present(ScaleFactor, ScaleDuration, tilt, entity.isTapToCollect ? Contexts.config.dravikGiftBox.TapToCollectCameraOffset : default);
        CommonSounds.Stage();
        Spotlight.FadeTo(1, ScaleDuration);
        Gift.IsRotate = true;
    }

    public void OnBoxBounce(GameEntity entity)
    {
        // Reset at once, for only a change of the flag raises the event: left true, the next
        // bounce would go unnoticed.
        entity.isBoxBounce = false;
        if (entity.isOpenable)
        {
            Gift.UnwrapGift();
            Rumble();
        }
        Gift.BoxBounce();
    }

    public void OnOpened(GameEntity entity) => Gift.OpenGift();

    public void OnLost(GameEntity entity)
    {
        Gift.IsRotate = false;
        // The light is out after a third of the second that the fall takes.
        Spotlight.FadeTo(0, LeaveDuration / 3);
        DropAway(LeaveDuration);
        if (!entity.isOpened) CommonSounds.Loss();
    }

    protected override void OnTapped()
    {
        if (!IsArriving) Answer();
        Tapped?.Invoke();
    }

    void Answer()
    {
        // While any box is on offer a tap only wiggles, so a second can't be offered beside it.
        if (!LinkedEntity.isTapToCollect || Contexts.game.isGiftBoxToCollect)
        {
            Wiggle();
            return;
        }
        LinkedEntity.isGiftBoxToCollect = true;
        Rumble();
    }
}
