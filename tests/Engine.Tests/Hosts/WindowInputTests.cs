using Dravik.Engine.Hosts;
using Dravik.Engine.Scene;
using Xunit;

namespace Dravik.Engine.Tests.Hosts;

public class WindowInputTests
{
    [Theory]
    [InlineData(675, 1200, 675, 1200)]
    // A screen of macOS with two pixels a point.
    [InlineData(675, 1200, 1350, 2400)]
    [InlineData(1440, 900, 2880, 1800)]
    public void The_pointer_is_where_the_picture_shows_it_whatever_the_window_counts_in(int width, int height, int pixelsWide, int pixelsHigh)
    {
        Screen.Resize(pixelsWide, pixelsHigh);
        try
        {
            // A quarter of the window from its left, a tenth from its top.
            var place = WindowInput.PlaceOf(new(width / 4f, height / 10f), new(width, height));
            Assert.Equal(new Vector2(pixelsWide / 4f, pixelsHigh * 0.9f), place - new Vector2(Screen.Window.X, Screen.Window.Y));
        }
        finally
        {
            Screen.Reset();
        }
    }
}
