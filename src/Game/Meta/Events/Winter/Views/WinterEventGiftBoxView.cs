/*
 * Gives a gift box the look of its calendar day. Update waits until the box's view is linked to an
 * enabled entity and then subscribes to it once. From there on the entity's events set colours,
 * day number, glow, check and lid, and a tap is passed back as a flag on the entity. Update also
 * drives the sway, which depends on whether the Claimable object is active.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;
using Dravik.Meta.GiftBoxes;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.Winter.Views;

/// <summary>Dresses a gift box as a day of the calendar: frosted before its time, lit and swaying when due, open afterwards.</summary>
public sealed class WinterEventGiftBoxView : Component, IUpdated, IAssignedWinterDayListener, IAssignedWinterDayRemovedListener, IOpenedListener
{
    const float LabelFadeTime = 0.5f, SwayDegrees = 7, SwaySpeed = 3.2f;

    static readonly Color frost = Color.Hex("#B9CDEB");

    public DravikGiftBoxView GiftBox;
    public WorldLabel DayLabel;
    public MeshRenderer[] ColoredMeshes;

    /// <summary>Holds the model.</summary>
    public Transform Hanger;

    /// <summary>What is seen only while the box can be opened.</summary>
    public SceneObject Claimable;

    public SceneObject Claimed;

    /// <summary>
    /// Null until Listen has run and not reset afterwards, so listeners and tap handler are
    /// attached only once.
    /// </summary>
    GameEntity? box;

    public void Update()
    {
        if (box == null && GiftBox.LinkedEntity is { isEnabled: true } linked) Listen(linked);
        if (box == null) return;
        // Hiding the glow also ends the sway, because the angle below is taken from the same
        // object's state.
        if (GiftBox.HasLeftItsCell) Claimable.SetActive(false);
        // The remainder keeps the number small, so the sine stays smooth however long the game
        // runs. Adding the position puts neighbours out of step: boxes one unit apart differ by
        // one radian.
        var phase = (float)(Clock.UnscaledTime * SwaySpeed % MathF.Tau) + Transform.Position.X;
        Hanger.LocalAngles = new(0, 0, Claimable.ActiveSelf ? SwayDegrees * MathF.Sin(phase) : 0);
    }

    public void OnAssignedWinterDay(GameEntity entity, int value)
    {
        var contexts = Contexts.sharedInstance;
        var (isDue, isClaimed) = (WinterEventService.CanBeOpened(value), WinterEventService.IsClaimed(value));
        // Colours repeat when there are fewer than days: with three of them, day 4 takes index 1.
        // A missing or empty list gives red.
        var paper = contexts.config.dravik.WinterEventColors is { Length: > 0 } colors ? colors.GetAtIndexWrapped(value) : Palette.Red;
        // Only a day that is neither due nor claimed is frosted, by moving its colour 0.4 of the
        // way to frost.
        foreach (var mesh in ColoredMeshes) mesh.Color = isDue || isClaimed ? paper : Color.Lerp(paper, frost, 0.4f);
        DayLabel.Text = value.ToText();
        DayLabel.Color = isDue ? Palette.Ink : Palette.SoftInk;
        Claimable.SetActive(isDue);
        Claimed.SetActive(isClaimed);
        // A claimed box stands open, so its lid is hidden. Models without a lid are skipped.
        GiftBox.Gift.OptionalGiftTop?.SceneObject.SetActive(!isClaimed);
    }

    public void OnAssignedWinterDayRemoved(GameEntity entity) => DayLabel.Text = "";

    public void OnOpened(GameEntity entity) => DayLabel.Label.FadeTo(0, LabelFadeTime);

    void Listen(GameEntity entity)
    {
        box = entity;
        entity.AddAssignedWinterDayListener(this);
        entity.AddAssignedWinterDayRemovedListener(this);
        entity.AddOpenedListener(this);
        GiftBox.Tapped += () => entity.isWinterGiftBoxTapped = true;
        // The day may have been assigned before this view subscribed, so it is applied by hand
        // here.
        if (entity.hasAssignedWinterDay) OnAssignedWinterDay(entity, entity.assignedWinterDay.Value);
    }
}
