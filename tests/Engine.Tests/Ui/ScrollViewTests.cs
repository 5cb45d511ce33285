/*
 * Checks how scroll views follow drags, flicks and the wheel, using a vertical list inside a
 * horizontal pager. The constructor builds both, with the pager half way and the list at its top,
 * and the tests then move the pointer through Stage. Positions run from 0 to 1 over the content
 * that doesn't fit: 2000 - 400 = 1600 units for the pager and 3000 - 600 = 2400 for the list.
 */
using Dravik.Engine.Ui;
using Xunit;

namespace Dravik.Engine.Tests.Ui;

public sealed class ScrollViewTests : IDisposable
{
    readonly Stage stage = new();
    readonly ScrollView pager, list;

    public ScrollViewTests()
    {
        pager = Add(null, contentWidth: 2000, contentHeight: 600);
        (pager.Horizontal, pager.Vertical) = (true, false);
        list = Add(pager, contentWidth: 400, contentHeight: 3000);
        (pager.NormalizedPosition, list.NormalizedPosition) = (new(0.5f, 0), new(0, 1));
    }

    public void Dispose() => stage.Dispose();

    ScrollView Add(ScrollView? around, float contentWidth, float contentHeight)
    {
        var area = stage.Add<HitArea>(width: 400, height: 600);
        // Keeping the local place puts the list in the middle of the pager's content, which is
        // what the pager shows at 0.5.
        if (around != null) area.Transform.SetParent(around.Content, keepWorldPose: false);
        var view = area.SceneObject.Add<ScrollView>();
        view.Viewport = area.Rect;
        view.Content = stage.Add<HitArea>(width: contentWidth, height: contentHeight, under: view).Rect;
        return view;
    }

    [Fact]
    public void The_top_is_one_and_drags_move_the_content_with_the_pointer()
    {
        Assert.Equal(600 / 2 - 3000 / 2, list.Content.AnchoredPosition.Y);
        stage.Press(0, 0);
        stage.MoveTo(0, 240);
        // 240 of 2400 units is a tenth, and the whole way from the press counts.
        Assert.Equal(0.9f, list.NormalizedPosition.Y, 0.001f);
        Assert.Equal(0.5f, pager.NormalizedPosition.X, 0.001f);
        // Resting before the release takes the speed out of the drag, so the content must not
        // glide on afterwards.
        stage.Host.Frames(60);
        stage.Release();
        stage.Host.Frames(30);
        Assert.Equal(0.9f, list.NormalizedPosition.Y, 0.001f);
    }

    [Fact]
    public void Drags_across_a_list_move_the_pager_around_it()
    {
        stage.Press(0, 0);
        stage.MoveTo(-160, 20);
        // 160 of 1600 units is a tenth. The 20 units upwards are lost on the list, because the
        // drag runs mainly sideways.
        Assert.Equal(0.6f, pager.NormalizedPosition.X, 0.001f);
        Assert.Equal(1, list.NormalizedPosition.Y, 0.001f);
    }

    [Fact]
    public void A_flick_glides_on_and_comes_to_rest()
    {
        stage.Press(0, -200);
        for (var y = -160; y <= 0; y += 40) stage.MoveTo(0, y);
        // Released straight after the last step, while the content still has its speed. The glide
        // must cover at least another 240 units and stop short of the end.
        stage.Release();
        var released = list.NormalizedPosition.Y;
        stage.Host.Seconds(3);
        Assert.InRange(list.NormalizedPosition.Y, 0.1f, released - 0.1f);
        Assert.Equal(default, list.Velocity);
    }

    [Fact]
    public void Pulled_beyond_the_end_it_comes_back()
    {
        var top = list.Content.AnchoredPosition.Y;
        stage.Press(0, 200);
        stage.MoveTo(0, -200);
        // The pointer pulls by 400 units at the top, but the content gives way by 210 at most.
        Assert.InRange(list.Content.AnchoredPosition.Y, top - 210, top - 50);
        stage.Release();
        stage.Host.Seconds(1);
        Assert.Equal(top, list.Content.AnchoredPosition.Y, 0.1f);
    }

    [Fact]
    public void The_wheel_scrolls_smoothly_to_the_end_and_no_further()
    {
        stage.MoveTo(0, 0);
        stage.Host.Turn(-1);
        stage.Host.Seconds(1);
        Assert.Equal(1 - 140 / 2400f, list.NormalizedPosition.Y, 0.001f);
        // 50 turns of 140 units would be 7000, far more than the 2400 there are.
        for (var i = 0; i < 50; i++) stage.Host.Turn(-1);
        stage.Host.Seconds(1);
        Assert.Equal(0, list.NormalizedPosition.Y, 0.001f);
    }
}
