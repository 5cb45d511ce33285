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
        GameHost.Contexts.app.ReplaceSafeArea(inset, 0, 0, 0);
        game.Frames();
        Assert.Equal(1920 * 9 / 8 / 8, SafeAreaUtil.CalculatePhysicalHeight(inset));
        Assert.Equal(1920 * 9 / 8 * 7 / 8, content.Size.Y);

        game.Host.Resize(900, 1200);
        game.Frames();
        Assert.Equal((1080, 1920), (content.Size.X, content.Size.Y));
    }
}
