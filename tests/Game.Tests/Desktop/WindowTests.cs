using System.Diagnostics;
using SkiaSharp;
using Xunit;

namespace Dravik.Game.Tests.Desktop;

/// <summary>The program itself, in a real window on a virtual screen.</summary>
public class WindowTests
{
    static readonly string game = Path.Combine(System.AppContext.BaseDirectory, "Dravik.dll");

    static Process Start(params string[] arguments) => Process.Start(new ProcessStartInfo("xvfb-run",
        ["-a", "-s", "-screen 0 800x1000x24", "dotnet", "exec", game, "--mute", .. arguments])
    {
        RedirectStandardOutput = true,
        RedirectStandardError = true,
    })!;

    [Fact]
    public async Task Leaves_after_some_frames_with_a_picture_of_the_last_one()
    {
        var file = Path.Combine(Directory.CreateTempSubdirectory().FullName, "last.png");
        using var process = Start("--frames", "40", "--size", "360x640", "--shot", file);
        var errors = process.StandardError.ReadToEndAsync();
        await process.StandardOutput.ReadToEndAsync();
        await process.WaitForExitAsync();

        Assert.Equal(0, process.ExitCode);
        // By now every surface was made ready.
        Assert.DoesNotContain("shader", await errors, StringComparison.OrdinalIgnoreCase);
        using var picture = SKBitmap.Decode(file);
        Assert.Equal((360, 640), (picture.Width, picture.Height));
        Assert.True(picture.Pixels.Distinct().Count() > 500, "The picture is almost empty.");
    }

    [Theory]
    [InlineData("--size", "wide")]
    [InlineData("--frames")]
    [InlineData("--level", "0")]
    [InlineData("--fast")]
    public void Says_what_is_wrong_with_an_option(params string[] arguments)
    {
        var error = Assert.Throws<FormatException>(() => Dravik.Desktop.Options.Parse(arguments));
        Assert.Contains(arguments[0], error.Message);
    }
}
