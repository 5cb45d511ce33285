/*
 * Checks how the canvas and the camera make room for what covers the edges of the screen: the
 * insets of a device and an ad banner. Sizes of content are in layout units, 1080 by 1920 without
 * insets, while insets are given in pixels.
 */
using Dravik.Engine.Scene;
using Dravik.Ui.Canvases;
using Xunit;

namespace Dravik.Tests.Ui;

public sealed class CanvasTests
{
    [Fact]
    public void The_content_keeps_its_size_between_insets_and_fills_a_window_without()
    {
        using var game = new GameHost();
        game.Until(() => GameHost.Contexts.game.appCanvasEntity != null);
        var content = (RectTransform)GameHost.Contexts.game.appCanvasEntity!.view.Value.sceneObject.Transform;
        Assert.Equal((1080, 1920), (content.Size.X, content.Size.Y));

        // An eighth of the screen.
        var inset = Screen.Height / 8;
        // The canvas grows by an eighth to 2160 units. The inset takes 270 of them and 1890 remain
        // for the content.
        GameHost.Contexts.app.ReplaceSafeArea(inset, 0, 0, 0);
        game.Frames();
        Assert.Equal(1920 * 9 / 8 / 8, SafeAreaUtil.CalculatePhysicalHeight(inset));
        Assert.Equal(1920 * 9 / 8 * 7 / 8, content.Size.Y);

        // A new window size must leave the inset as it was set.
        game.Host.Resize(900, 1200);
        game.Frames();
        Assert.Equal(inset, GameHost.Contexts.app.safeArea.Top);

        GameHost.Contexts.app.ReplaceSafeArea(0, 0, 0, 0);
        game.Frames();
        Assert.Equal((1080, 1920), (content.Size.X, content.Size.Y));
    }

    [Theory]
    [InlineData(300, 300)]
    [InlineData(301, 0)]
    public void The_insets_are_the_hosts_but_for_an_unlikely_top_and_the_sides(int covered, int top)
    {
        using var game = new GameHost();
        // Left, bottom, width and height: 40 pixels are covered below, and what remains above is
        // the covered number of the case. A top of 300 is believed, 301 is taken as none.
        game.Host.SafeArea = new(20, 40, 500, Screen.Height - 40 - covered);
        game.Until(() => GameHost.Contexts.app.hasAppCamera);
        var area = GameHost.Contexts.app.safeArea;
        Assert.Equal((top, 40, 0, 0), (area.Top, area.Bottom, area.Left, area.Right));
        // The camera's half height of 5 grows as the free part of the screen shrinks.
        Assert.Equal(5f * Screen.Height / (Screen.Height - top - 40), GameHost.Contexts.app.appCamera.Value.OrthographicSize, 3);
    }

    [Fact]
    public void Views_make_room_only_while_a_banner_is_shown()
    {
        using var game = GameHost.Start(new()).Play();
        var content = GameHost.Contexts.game.gameCanvasEntity!.view.Value.sceneObject.Rect;
        Assert.Equal(1920, content.Size.Y);

        UiBanner.Current!.HasBanner = true;
        game.Frames();
        Assert.Equal(1920 - 150, content.Size.Y);

        // Turning ads off removes the banner itself, though it still had an ad to show.
        GameHost.Contexts.app.areAdsDisabled = true;
        game.Frames(2);
        Assert.Equal((1920, null), (content.Size.Y, GameHost.Find<UiBanner>()));
    }
}
