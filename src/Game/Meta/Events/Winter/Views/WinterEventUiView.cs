/*
 * Keeps the date label of the calendar's level current and answers taps on boxes that can't be
 * opened now. LateUpdate rewrites the label when the service's date differs from the one last
 * written. Link subscribes the view to tap events, and the handler takes the tooltip's place and
 * text from the tapped box.
 */
using Dravik.Engine.Scene;
using Dravik.Ui.Blockers;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.Winter.Views;

/// <summary>Today's date over the tree. A box that is tapped too early tells its own.</summary>
public sealed class WinterEventUiView : GameUiView, ILateUpdated, IAnyWinterGiftBoxTappedListener
{
    const float ShowDuration = 1.6f;

    static readonly Vector3 aboveBox = new(0, 0.4f, 0);

    public Tag TodayLabel;
    public Tooltip Tooltip;

    DateOnly written;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        entity.AddAnyWinterGiftBoxTappedListener(this);
    }

    public void LateUpdate()
    {
        // The field starts at the default date, so the first frame writes the label.
        if (written == WinterEventService.Date) return;
        written = WinterEventService.Date;
        TodayLabel.Label.Localize(texts => WinterEventService.GetWinterEventDate(texts, written.Day));
    }

    public void OnAnyWinterGiftBoxTapped(GameEntity box)
    {
        if (box is not { isTapToCollect: false, hasAssignedWinterDay: true, hasPosition3: true } || !Contexts.game.hasCamera) return;
        var day = box.assignedWinterDay.Value;
        // On 5 December a tap on box 3 ends here, claimed or not, and one on an unclaimed 7 goes
        // on to "7.12.". After the event claimed boxes get the closing text too.
        if (WinterEventService.IsClaimable(day) || WinterEventService.IsOpen && WinterEventService.IsClaimed(day)) return;
        var point = Contexts.game.camera.Value.WorldToScreenPoint(box.position3.Value + aboveBox).AsVector2();
        var texts = Contexts.app.localization.value;
        var text = WinterEventService.IsOpen
            ? texts.WinterEventTooltipCanBeOpenedOn(FormattableString.Invariant($"{day}.12."))
            : texts.WinterEventTooltipWinterEventEnded;
        Tooltip.Show(point, text, ShowDuration);
    }
}
