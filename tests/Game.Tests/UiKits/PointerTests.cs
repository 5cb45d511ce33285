/*
 * Tests drag, scroll, press and touch handling on kits placed over the running game. The helpers
 * inherited from KitTests move a simulated pointer frame by frame, while Fingers replaces the set
 * of touches directly. Callbacks write short words into the shared list heard, so one comparison
 * checks which events came, how often and in what order.
 */
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.UiKits.DragAndScroll;
using Dravik.UiKits.InputDetection;
using Dravik.UiKits.Pointers;
using Dravik.UiKits.Scrolling;
using Xunit;

namespace Dravik.Tests.UiKits;

public class PointerTests : KitTests
{
    readonly List<string> heard = [];

    HorizontalScrollRectCenterElementSelector Row(int cards)
    {
        var selector = Place(box =>
        {
            var made = box.SnappingRow(1080, 400, out var row);
            for (var i = 0; i < cards; i++) row.Card(300, 400);
            return made;
        });
        // Subscribed after Place has already run a frame, so a selection made while the row is
        // first laid out isn't heard.
        selector.SelectedElementChanged += index => heard.Add($"{index}");
        return selector;
    }

    /// <summary>
    /// Waits a second for the snap to settle, then requires both the reported index and the card's
    /// real position, within one unit of the screen's middle.
    /// </summary>
    void AssertCentred(HorizontalScrollRectCenterElementSelector row, int index)
    {
        Game.Seconds(1);
        Assert.Equal(index, row.SelectedElementIndex);
        Near(Screen.Size / 2, row.Scroll.Content.Children[index].Position, within: 1);
    }

    /// <summary>
    /// Each touch gets its place in the list as its id, so the first value is the same finger from
    /// call to call. The phase is Moved throughout; a finger comes or goes only by the number of
    /// values.
    /// </summary>
    void Fingers(params float[] places)
    {
        Touches.Set([.. places.Select((x, id) => new Touch(id, new(x, 0), default, TouchPhase.Moved))]);
        Game.Frames();
    }

    [Fact]
    public void A_row_snaps_to_the_nearest_card_after_a_drag_and_after_the_wheel()
    {
        var row = Row(5);
        Assert.Equal(391, row.Layout.Padding.Left);
        // Twenty steps of -30 pull the row 600 units to the left, which brings the third card
        // nearest to the middle.
        Drag(new(-30, 0), steps: 20);
        AssertCentred(row, 2);
        // Three notches within one frame lead only one card further, from 2 to 3.
        Wheel(-3);
        AssertCentred(row, 3);
        row.SetSelectedElement(0);
        Game.Frames(3);
        // Interrupts the scroll to card 0 after three frames. Both targets are reported, but none
        // of the cards in between.
        row.SetSelectedElementInstant(4);
        AssertCentred(row, 4);
        Assert.Equal(["1", "2", "3", "0", "4"], heard);
    }

    [Fact]
    public void Each_single_notch_of_the_wheel_leads_to_the_next_card()
    {
        var row = Row(3);
        // Each pair is a notch and the card expected after it. The first and fourth notches push
        // against an end of the row, so the selection stays and nothing is heard for them.
        foreach (var (notch, next) in new[] { (1, 0), (-1, 1), (-1, 2), (-1, 2), (1, 1) })
        {
            Wheel(notch);
            AssertCentred(row, next);
        }
        Assert.Equal(["1", "2", "1"], heard);
    }

    [Fact]
    public void A_card_that_takes_drags_hands_them_to_its_row()
    {
        var row = Row(5);
        var card = row.Scroll.Content.Children[0].SceneObject;
        // The card now catches the pointer itself, so the row moves only if the drag is passed on
        // to it.
        card.GetOrAdd<HitArea>();
        var forwarding = card.Add<ForwardingDragCallbacks>();
        forwarding.ForwardObject = row.Scroll;
        forwarding.OnEndDrag += _ => heard.Add("end");
        Drag(new(-30, 0), steps: 20);
        Assert.Equal(["end"], heard);
        // No selection change has been heard at this point, so the index is worked out from the
        // scroll position instead.
        Assert.Equal(2, row.GetCurrentSelectedElement(row.Scroll.NormalizedPosition.X));
    }

    [Fact]
    public void A_row_of_one_stands_still()
    {
        var row = Row(1);
        Drag(new(-30, 0), steps: 10);
        AssertCentred(row, 0);
        Assert.Empty(heard);
    }

    [Fact]
    public void A_cancelled_drag_moves_nothing_until_the_next_press()
    {
        var row = Row(5);
        Drag(new(-30, 0), steps: 3, release: false);
        row.SceneObject.Add<CancelableDragScrollRect>().CancelDrag();
        var stopped = row.Scroll.NormalizedPosition;
        // The button is still held down, so without the cancellation this movement would go on
        // dragging the row.
        Game.Host.MovePointer(default);
        Game.Frames(5);
        Assert.Equal(stopped, row.Scroll.NormalizedPosition);
        // Ends the held press without a release, so that the Drag below can start with a new one.
        Game.Host.LoseFocus();
        Game.Seconds(1);
        Drag(new(-30, 0), steps: 10);
        AssertCentred(row, 1);
    }

    /// <summary>
    /// At 60 frames a second, 0.6 seconds become 36 steps and 0.8 become 48, with the long-press
    /// delay lying between them. A long press doesn't replace the click, which still comes last.
    /// </summary>
    [Theory]
    [InlineData(0.6, "Enter Down Up Exit Click")]
    [InlineData(0.8, "Enter Down Long LongUp Up Exit Click")]
    public void A_press_is_long_after_its_delay(double seconds, string expected)
    {
        var (pointer, longPress) = Place(box =>
        {
            var area = box.Add<HitArea>("Area").SceneObject;
            // The left side is evaluated first: the long-press component is added, then the
            // pointer callbacks it is given. The assignment yields the callbacks as the first
            // tuple element, and Get fetches the long-press component as the second.
            return (area.Add<LongPressPointerCallbacks>().PointerCallbacks = area.Add<PointerCallbacks>(), area.Get<LongPressPointerCallbacks>()!);
        });
        pointer.OnEnter += (_, _) => heard.Add("Enter");
        pointer.OnDown += (_, _) => heard.Add("Down");
        pointer.OnUp += (_, _) => heard.Add("Up");
        pointer.OnExit += (_, _) => heard.Add("Exit");
        pointer.OnClick += (_, _) => heard.Add("Click");
        longPress.OnLongPressDown += (_, _) => heard.Add("Long");
        longPress.OnLongPressUp += (_, _) => heard.Add("LongUp");
        Drag(default, steps: (int)(seconds * 60));
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void A_surface_that_was_switched_off_under_the_pointer_drags_again()
    {
        var surface = Place(box => box.DragAndScrollKit());
        surface.Drag.OnBegin += (_, _) => heard.Add("Begin");
        surface.Drag.OnEnd += (_, _) => heard.Add("End");
        Drag(new(50, 0), steps: 2, release: false);
        // The surface vanishes in mid-drag. That drag must get exactly one End, and no stale state
        // may keep the next one from beginning.
        surface.SceneObject.SetActive(false);
        Release();
        surface.SceneObject.SetActive(true);
        Drag(new(50, 0), steps: 2);
        Assert.Equal(["Begin", "End", "Begin", "End"], heard);
    }

    [Fact]
    public void A_second_finger_ends_the_drag_and_pinches()
    {
        var surface = Place(box => box.DragAndScrollKit());
        surface.Drag.OnEnd += (_, _) => heard.Add("End");
        surface.Scroll.OnScrolling += (_, amount) => heard.Add($"{amount}");
        Drag(new(50, 0), steps: 2, release: false);
        Fingers(0, 100);
        // Touches set by Fingers don't press anything by themselves, so the surface is told of the
        // second finger by hand.
        foreach (var part in surface.SceneObject.GetAllInChildren<IPointerDown>()) part.OnPointerDown(new());
        // The fingers spread from 100 apart to 300, which is reported as 2. The repeated call
        // changes nothing and must stay silent.
        Fingers(0, 300);
        Fingers(0, 300);
        Assert.Equal(["End", "2"], heard);
    }

    [Fact]
    public void Fingers_anywhere_on_the_screen_drag_alone_and_zoom_in_pairs()
    {
        var holder = Place(box => box.Add("Holder"));
        var (drag, zoom, both) = (holder.Add<DragInputDetection>(), holder.Add<ZoomInputDetection>(), holder.Add<ZoomDragInputDetection>());
        drag.OnDragBegin += step => heard.Add($"begin {step.Position.X}");
        drag.OnDrag += step => heard.Add($"drag {step.PositionDelta.X}");
        drag.OnDragEnd += step => heard.Add($"end {step.Position.X}");
        zoom.OnZoomBegin += step => heard.Add($"pair {step.CenterPosition.X}");
        zoom.OnZoom += step => heard.Add($"zoom {step.ZoomDelta}");
        both.OnZoom += spread => heard.Add($"spread {spread}");
        both.OnDrag += moved => heard.Add($"moved {moved.X}");
        // One finger begins at 10 and moves by 20. A second one ends the drag at 30 and forms a
        // pair around 40, the middle of 30 and 50. Moving to 20 and 60 widens the gap from 20 to
        // 40 around the same middle, hence zoom 20 without a move. The last call shifts the first
        // two by 5, and the third finger at 300 doesn't count.
        Fingers(10);
        Fingers(30);
        Fingers(30, 50);
        Fingers(20, 60);
        Fingers(25, 65, 300);
        Assert.Equal(["begin 10", "drag 0", "drag 20", "end 30", "pair 40", "zoom 0", "zoom 20", "spread 20", "moved 5"], heard);
    }
}
