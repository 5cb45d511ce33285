/*
 * Checks which objects hear of the pointer, in what order, and when a press, click or drag is held
 * back. Small listener components write what they hear into the shared list heard, while Stage
 * moves and presses the pointer and runs the frames in which the events are sent. Places are
 * canvas units from the middle of the canvas, two to a pixel, whereas the movement told by a drag
 * is in pixels. The list is static and outlives a test, so the constructor clears it.
 */
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Xunit;

namespace Dravik.Engine.Tests.Ui;

public sealed class PointerEventTests : IDisposable
{
    readonly Stage stage = new();
    /// <summary>
    /// Static because the engine creates the listeners itself and they get no reference to the
    /// test. xUnit runs the tests of one class one after another, so they don't mix their entries.
    /// </summary>
    static readonly List<string> heard = [];

    public PointerEventTests() => heard.Clear();
    public void Dispose() => stage.Dispose();

    sealed class Button : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
    {
        public string Name = "";
        public void OnPointerDown(PointerEvent e) => heard.Add("down" + Name);
        public void OnPointerUp(PointerEvent e) => heard.Add("up" + Name);
        public void OnPointerClick(PointerEvent e) => heard.Add("click" + Name);
        public void OnPointerEnter(PointerEvent e) => heard.Add("enter" + Name);
        public void OnPointerExit(PointerEvent e) => heard.Add("exit" + Name);
    }

    sealed class Handle : Component, IDragBegin, IDrag, IDragEnd
    {
        public void OnDragBegin(PointerEvent e) => heard.Add("begin");
        public void OnDrag(PointerEvent e) => heard.Add($"drag {e.Delta.X}");
        public void OnDragEnd(PointerEvent e) => heard.Add($"end {e.Delta.X}");
    }

    sealed class Broken : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent e) => throw new InvalidOperationException("broken");
    }

    /// <summary>
    /// The image gives the button an area that can be hit, 100 by 100 units around x. Objects added
    /// later lie on top of earlier ones under the same parent.
    /// </summary>
    Button AddButton(string name = "", float x = 0, Component? under = null)
    {
        var button = stage.Add<Image>(x, under: under).SceneObject.Add<Button>();
        button.Name = name;
        return button;
    }

    [Fact]
    public void A_click_is_a_press_and_release_over_the_same_object()
    {
        AddButton();
        stage.Press(0, 0);
        stage.Release();
        Assert.Equal(["enter", "down", "up", "click"], heard);
        heard.Clear();
        stage.Press(0, 0);
        // 300 is far outside the button, which ends at 50. The press still belongs to the
        // interface until it is released, so a scene behind must not take it for its own.
        stage.MoveTo(300, 0);
        Assert.True(Pointer.IsOverInterface);
        stage.Release();
        Assert.Equal(["down", "exit", "up"], heard);
        stage.MoveTo(300, 1);
        Assert.False(Pointer.IsOverInterface);
    }

    /// <summary>
    /// The pause counts from the release, not from the press. In the last case 20 + 15 frames pass
    /// after the first press, more than the 30 that are enough in the case before, and the second
    /// press is still swallowed. An away of 40 units stays on the button but is too far for a
    /// double click.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 0, false)]
    [InlineData(0, 5, 4, false)]
    [InlineData(0, 5, 40, true)]
    [InlineData(0, 30, 0, true)]
    [InlineData(20, 15, 0, false)]
    public void The_second_press_of_a_double_click_goes_to_no_other_control(int hold, int pause, float away, bool isHeard)
    {
        AddButton("next");
        var first = AddButton("first");
        stage.Press(0, 0);
        stage.Host.Frames(hold);
        stage.Release();
        // Uncovers the button next, which lies at the same place and could now take the second
        // press by mistake.
        first.SceneObject.Destroy();
        stage.Host.Frames(pause);
        stage.Press(away, 0);
        stage.Release();
        Assert.Equal(isHeard, heard.Contains("downnext") && heard.Contains("clicknext"));
    }

    [Fact]
    public void A_double_click_reaches_its_own_control_twice_and_never_the_scene_behind()
    {
        var button = AddButton();
        for (var i = 0; i < 2; i++)
        {
            stage.Press(0, 0);
            stage.Release();
        }
        Assert.Equal(2, heard.Count(item => item == "click"));
        button.SceneObject.Destroy();
        stage.Press(0, 0);
        // Nothing lies below the pointer any more, yet a press this soon at the same place still
        // counts as the interface's. The press 60 units away is free to reach the scene.
        Assert.True(Pointer.IsOverInterface);
        stage.Release();
        stage.Press(60, 0);
        Assert.False(Pointer.IsOverInterface);
    }

    [Fact]
    public void A_drag_over_a_list_on_its_way_in_takes_hold_once_the_list_takes_input()
    {
        var group = stage.Add<CanvasGroup>();
        group.Interactable = false;
        stage.Add<Image>(0, under: group).SceneObject.Add<Handle>();
        stage.Press(0, 0);
        stage.MoveTo(40, 0);
        Assert.Empty(heard);
        group.Interactable = true;
        // The distance that starts a drag is measured from the press. This step is 10 units, or 5
        // pixels, and would be too short by itself, but the pointer is by now 25 pixels from where
        // it went down. The drag tells just this last step.
        stage.MoveTo(50, 0);
        stage.Release();
        Assert.Equal(["begin", "drag 5", "end 5"], heard);
    }

    [Fact]
    public void A_control_that_is_switched_on_below_the_pointer_hears_of_it()
    {
        var group = stage.Add<CanvasGroup>();
        group.Interactable = false;
        AddButton(under: group);
        stage.MoveTo(0, 0);
        Assert.Empty(heard);
        group.Interactable = true;
        // The pointer rests during these frames, so the enter has to come from the change of the
        // group and not from a movement.
        stage.Host.Frames(2);
        Assert.Equal(["enter"], heard);
    }

    [Fact]
    public void Only_the_topmost_is_hit_and_events_rise_to_the_nearest_listener()
    {
        AddButton("below");
        var above = AddButton("above");
        // The label is hit first but listens to nothing, so the events rise to the button it
        // belongs to. The button named below is covered and hears nothing.
        stage.Add<TextLabel>(under: above).Text = "OK";
        stage.Press(0, 0);
        stage.Release();
        Assert.Equal(["enterabove", "downabove", "upabove", "clickabove"], heard);
    }

    [Fact]
    public void Groups_and_masks_decide_what_is_hit()
    {
        AddButton("below");
        var group = stage.Add<CanvasGroup>();
        var above = AddButton("above", under: group);
        group.Alpha = 0;
        group.Interactable = false;
        // Neither invisibility nor a group that takes no input lets the pointer through. The
        // button above is still hit and keeps the press from the one below, though it hears
        // nothing itself. BlocksRaycasts is what opens the way.
        Assert.Same(above.SceneObject, Interface.HitTest(Stage.Pixel(0, 0))!.SceneObject);
        stage.Press(0, 0);
        stage.Release();
        Assert.Empty(heard);
        group.BlocksRaycasts = false;
        stage.Press(0, 0);
        stage.Release();
        Assert.Contains("clickbelow", heard);

        var mask = stage.Add<RectMask>(x: 300, width: 40);
        AddButton(under: mask);
        Assert.NotNull(Interface.HitTest(Stage.Pixel(300, 0)));
        // The button reaches from 250 to 350, but the mask cuts it to 280 to 320. So 330 is on the
        // button and still hits nothing.
        Assert.Null(Interface.HitTest(Stage.Pixel(330, 0)));
        mask.Transform.LocalScale = Vector3.Zero;
        Assert.Null(Interface.HitTest(Stage.Pixel(300, 0)));
    }

    [Fact]
    public void A_drag_takes_the_click_and_tells_its_last_movement_at_the_end()
    {
        var handle = stage.Add<HitArea>(width: 800).SceneObject.Add<Handle>();
        AddButton(under: handle);
        stage.Press(0, 0);
        stage.MoveTo(10, 0);
        // 10 units are 5 pixels, too little to begin a drag.
        Assert.DoesNotContain("begin", heard);
        stage.MoveTo(40, 0);
        stage.Release();
        // The button gets its up as the drag begins, and no click follows. The drag rises to the
        // handle around it. The last step of 30 units is 15 pixels, and the end repeats it
        // although the release itself doesn't move.
        Assert.Equal(["enter", "down", "up", "begin", "drag 15", "end 15"], heard);
    }

    [Theory]
    [InlineData("focus")]
    [InlineData("closed")]
    [InlineData("destroyed")]
    [InlineData("minimised")]
    public void Every_drag_ends(string reason)
    {
        // 800 wide, so that the pointer is still over the handle after moving by 100. The pointer
        // isn't released in any of the cases, so the end has to come from the given reason alone.
        var handle = stage.Add<HitArea>(width: 800).SceneObject.Add<Handle>();
        stage.Press(0, 0);
        stage.MoveTo(100, 0);
        if (reason == "focus") stage.Host.LoseFocus();
        if (reason == "closed") handle.SceneObject.SetActive(false);
        if (reason == "destroyed") handle.SceneObject.Destroy();
        if (reason == "minimised")
        {
            stage.Host.Minimise(true);
            stage.Host.Minimise(false);
        }
        stage.Host.Frames(2);
        Assert.Single(heard, "begin");
        Assert.Single(heard, item => item.StartsWith("end", StringComparison.Ordinal));
    }

    [Fact]
    public void An_error_in_one_listener_is_logged_and_the_others_still_hear()
    {
        using var log = new LogListener();
        // Both listeners sit on the same object, with the one that throws added first, so its
        // error comes before the button's turn.
        stage.Add<Image>().SceneObject.Add<Broken>().SceneObject.Add<Button>();
        stage.Press(0, 0);
        stage.Release();
        Assert.Contains("click", heard);
        Assert.Single(log.Heard);
    }
}
