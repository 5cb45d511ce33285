/*
 * Starts the built program as a process of its own and judges it by its exit code and by what it
 * writes to standard error. The shorter Run puts --mute in front of the arguments; the longer one
 * takes environment variables, passes the arguments as they are and adds a virtual screen on
 * Linux. Tests that need files work in a temporary folder and delete it when they have passed. The
 * options are checked without a new process, by calling the parser directly.
 */
using System.Diagnostics;
using Dravik.Engine.Storage;
using SkiaSharp;
using Xunit;

namespace Dravik.Tests.Desktop;

/// <summary>The program itself, in a real window; on Linux on a virtual screen.</summary>
public class WindowTests
{
    static readonly string game = Path.Combine(System.AppContext.BaseDirectory, "Dravik.dll");

    static Task<(int ExitCode, string Errors)> Run(params string[] arguments) => Run([], ["--mute", .. arguments]);

    static async Task<(int ExitCode, string Errors)> Run(Dictionary<string, string> environment, string[] arguments)
    {
        string[] screen = OperatingSystem.IsLinux() ? ["xvfb-run", "-a", "-s", "-screen 0 800x1000x24"] : [];
        string[] command = [.. screen, "dotnet", "exec", game, .. arguments];
        // Up to five tries: only the message about the virtual screen leads to another, and the
        // last one returns whatever came out.
        for (var tries = 5; ; tries--)
        {
            var start = new ProcessStartInfo(command[0], command[1..]) { RedirectStandardOutput = true, RedirectStandardError = true };
            foreach (var (name, value) in environment) start.Environment[name] = value;
            using var process = Process.Start(start)!;
            // Both outputs are read at the same time, since the program would stall on a full pipe
            // that nobody reads.
            var errors = process.StandardError.ReadToEndAsync();
            await process.StandardOutput.ReadToEndAsync();
            await process.WaitForExitAsync();
            // Two virtual screens that start at the same moment can want the same number.
            if (tries == 1 || !(await errors).Contains("Xvfb failed to start")) return (process.ExitCode, await errors);
        }
    }

    [Fact]
    public async Task Leaves_after_some_frames_with_a_picture_of_the_last_one()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        // The folder "new" doesn't exist yet, so the program has to create it.
        var file = Path.Combine(folder, "new", "last.png");
        var (exitCode, errors) = await Run("--debug", "--frames", "45", "--size", "360x640", "--shot", file, "--data", folder);

        Assert.True(exitCode == 0, errors);
        // By now every surface was made ready.
        Assert.DoesNotContain("shader", errors, StringComparison.OrdinalIgnoreCase);
        using var picture = SKBitmap.Decode(file);
        Assert.Equal((360, 640), (picture.Width, picture.Height));
        // Counts different colours among 360 x 640 = 230400 pixels; a blank window would have one
        // or a few.
        Assert.True(picture.Pixels.Distinct().Count() > 500, "The picture is almost empty.");
        Directory.Delete(folder, true);
    }

    [Fact]
    public async Task A_second_start_on_a_folder_in_use_leaves_unless_it_plays_on_a_copy()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        // The test holds the lock itself, in the place of a running game.
        using (FolderLock.TryTake(folder))
        {
            var (exitCode, errors) = await Run("--frames", "1", "--data", folder);
            Assert.Equal((1, true), (exitCode, errors.Contains("already running")));
            // The refused start must not have written any progress into the folder.
            Assert.False(File.Exists(Path.Combine(folder, "progress.json")));
            // With --level the program starts although the folder is still locked.
            Assert.Equal(0, (await Run("--frames", "1", "--size", "360x640", "--data", folder, "--level", "2")).ExitCode);
        }
        using (var again = FolderLock.TryTake(folder)) Assert.NotNull(again);
        Directory.Delete(folder, true);
    }

    [LinuxFact]
    public async Task Says_that_the_driver_is_too_old()
    {
        // Mesa then reports OpenGL 2.1, which is below the 3.3 that the message asks for.
        var (exitCode, errors) = await Run(new() { ["MESA_GL_VERSION_OVERRIDE"] = "2.1" }, ["--mute", "--frames", "1", "--level", "1"]);
        Assert.Equal((1, true), (exitCode, errors.Contains("OpenGL 3.3")));
    }

    /// <summary>
    /// 180,000 ms are three minutes: a game that hangs on its sound fails here instead of holding
    /// up the run.
    /// </summary>
    [LinuxFact(Timeout = 180_000)]
    public async Task Leaves_with_its_exit_code_though_the_sound_output_has_stalled()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var sound = Path.Combine(folder, "asound.conf");
        // The samples go to a program that reads none, and lives as long as the game.
        File.WriteAllText(sound, """
            pcm.!default { type file slave.pcm "null" format "raw" file "|while kill -0 $PPID; do sleep 1; done >/dev/null 2>&1" }
            pcm.null { type null }
            """);
        // Calls the longer Run, because --mute must not be added when the sound output is what is
        // tested.
        var (exitCode, errors) = await Run(new() { ["PULSE_SERVER"] = "none", ["ALSA_CONFIG_PATH"] = sound },
            ["--frames", "60", "--size", "360x640", "--data", folder, "--shot", folder]);
        // The path for the picture is the folder itself, so saving fails. The resulting code 1 has
        // to come through despite the stalled sound.
        Assert.Equal((1, true), (exitCode, errors.Contains("can't be saved")));
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// The first argument of each row is the option at fault, which the message has to name. The
    /// rows cover missing, empty, malformed and out-of-range values and an unknown option.
    /// </summary>
    [Theory]
    [InlineData("--size", "wide")]
    [InlineData("--frames")]
    [InlineData("--level", "0")]
    [InlineData("--data", "")]
    [InlineData("--shot", "")]
    [InlineData("--link", "foo")]
    [InlineData("--fast")]
    public void Says_what_is_wrong_with_an_option(params string[] arguments)
    {
        var error = Assert.Throws<FormatException>(() => Dravik.Desktop.Options.Parse(arguments));
        Assert.Contains(arguments[0], error.Message);
    }
}
