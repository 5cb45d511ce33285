/*
 * Opens the desktop window, drives one program through its frames and gives back an exit code. Run
 * calls Open, starts the frame loop and the renderer while the window is still hidden, and then
 * hands over to RunFrames, which goes on until the window is closed, a signal arrives or something
 * quits. Whatever ends it, the finally block of Run quits the loop first and closes the window
 * last. Signal handlers run on another thread and only share two fields with the frames: signal
 * asks them to end, hasSaved answers that the loop has quit.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Dravik.Engine.Drawing;
using Dravik.Engine.Logging;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Storage;
using Dravik.Engine.Timing;
using Raylib_cs;
using SkiaSharp;

namespace Dravik.Engine.Hosts;

/// <summary>Runs a program in a window of the desktop.</summary>
public sealed class WindowHost : Host
{
    const float ShareOfMonitor = 0.85f;
    const int SmallestHeight = 480;
    static readonly TimeSpan longestSilence = TimeSpan.FromSeconds(5);

    readonly WindowOptions options;
    readonly WindowInput input = new();
    readonly NetworkWatch network = new();
    readonly ManualResetEventSlim hasSaved = new();
    (int Rate, bool FollowsMonitor)? pace;
    /// <summary>
    /// Zero until a signal arrives; RunFrames looks at it once a frame.
    /// </summary>
    int signal;

    public WindowHost(WindowOptions options)
    {
        this.options = options;
        Current = this;
    }

    public override string Clipboard
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }

    public override NetworkReachability NetworkStatus => network.Status;

    internal override void OpenAddress(Uri address)
    {
        try
        {
            // The shell picks the browser. Start can give null when no new process was needed, and
            // disposing only lets go of the handle.
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception error)
        {
            Log.Error("The browser can't be opened", error);
        }
    }

    /// <summary>Shows the window until something ends the program, and gives its exit code.</summary>
    public int Run(IProgram program) => Run(program, RunFrames);

    /// <summary>
    /// Takes the frames as a parameter, so that a caller can run others between the same start and
    /// end.
    /// </summary>
    internal int Run(IProgram program, Action<FrameLoop, WindowRenderer> runFrames)
    {
        if (!Open()) return 1;
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var sound = options.IsMute ? null : WindowSound.Open();
        SoundDevice.Current = sound;
        var loop = new FrameLoop(program);
        try
        {
            loop.Start();
            // A developer hears at once of a surface that doesn't compile.
            var renderer = new WindowRenderer(IsDebug ? WindowShader.AllSurfaces : options.ReadySurfaces);
            Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
            // The size that the window was given arrives as an event, and the first picture needs it.
            Raylib.PollInputEvents();
            runFrames(loop, renderer);
        }
        catch (Exception error)
        {
            // Set before the finally block runs, because EndWatch gets the exit code there.
            ExitCode = 1;
            Log.Error("The program ends with an error", error);
            throw;
        }
        finally
        {
            // The loop quits before hasSaved lets a waiting signal handler return. Meshes and
            // textures go before CloseWindow, which takes the graphics context with it. The sound
            // is disposed only when the method is left, so SoundDevice must have dropped it by
            // then.
            loop.Quit();
            hasSaved.Set();
            if (options.EndsProcess) EndWatch.Begin(ExitCode);
            SoundDevice.Current = null;
            WorldPictures.Clear();
            WindowMesh.Forget();
            WindowTexture.Forget();
            Raylib.CloseWindow();
        }
        return ExitCode;

        void End(PosixSignalContext context)
        {
            // Without this the system's default would end the process at once, and the loop could
            // not quit in order.
            context.Cancel = true;
            // RunFrames adds 128, as shells do: an interrupt ends with 130, a termination with
            // 143.
            signal = context.Signal switch { PosixSignal.SIGHUP => 1, PosixSignal.SIGINT => 2, _ => 15 };
            // A closed console takes the process with it as soon as this returns.
            if (OperatingSystem.IsWindows()) hasSaved.Wait(longestSilence);
        }
    }

    internal static void Present(Action draw)
    {
        Raylib.BeginDrawing();
        draw();
        Raylib.EndDrawing();
    }

    void RunFrames(FrameLoop loop, WindowRenderer renderer)
    {
        var watch = Stopwatch.StartNew();
        var isPaused = false;
        var memory = new MemoryWatch();
        // Not the game's, which stands still without frames.
        var clock = TimeProvider.System;
        var date = clock.GetUtcNow();
        var frame = 0;
        // Clicks made while the program was loading are dropped.
        input.SkipClicks();
        while (true)
        {
            if (Raylib.WindowShouldClose()) Quit();
            if (signal != 0) Quit(128 + signal);
            // Tested only here, so a frame in which the program quits is still drawn to its end.
            if (IsQuitting) return;

            var isMinimised = (bool)Raylib.IsWindowMinimized();
            // Only a change is passed on, so the loop and the sound hear of each pause and each
            // return once.
            if (isMinimised != isPaused)
            {
                isPaused = isMinimised;
                loop.Pause(isPaused);
                SoundDevice.Current?.Pause(isPaused);
                if (!isPaused) input.SkipClicks();
            }
            if (isPaused)
            {
#pragma warning disable RS0030 // Nothing else runs, and Raylib's own wait spins for a part of it.
                Thread.Sleep(50);
#pragma warning restore RS0030
                // EndDrawing polls events in a normal frame. None is reached here, so without this
                // call the window would never be seen to come back.
                Raylib.PollInputEvents();
                // Neither the next step nor the check for a long silence may count the time spent
                // minimised.
                watch.Restart();
                date = clock.GetUtcNow();
                continue;
            }

            // While the machine sleeps no frame says so: the calendar does.
            if (clock.GetUtcNow() - date > longestSilence)
            {
                // The pair tells the loop of a break it had no frame in. The date is renewed right
                // after, so one gap counts once.
                loop.Pause(true);
                loop.Pause(false);
            }
            date = clock.GetUtcNow();

            var seconds = watch.Elapsed.TotalSeconds;
            watch.Restart();
            // The size comes before the input, because the pointer is placed by means of
            // Screen.Window.
            Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
            input.Read();
            loop.Step(options.Frames == null ? seconds : 1 / 60.0);

            KeepPace();
            // Quitting before the drawing marks this frame as the last: with Frames at 3 the third
            // is still drawn and saved, and the next pass returns. Without Frames the comparison
            // is never true.
            if (++frame == options.Frames) Quit();
            Raylib.BeginDrawing();
            renderer.Draw(isFine: IsQuitting && options.Picture != null);
            // Must come before EndDrawing, which swaps the buffer that the pixels are read from.
            if (IsQuitting && options.Picture != null) SavePicture(options.Picture);
            Raylib.EndDrawing();
            if (memory.HasRunLow()) UnloadUnusedAssets();
        }
    }

    void KeepPace()
    {
        // The null that pace begins with makes the first call set everything; later ones act only
        // on a change.
        if (options.IsHurried || pace == (TargetFrameRate, FollowsMonitor)) return;
        pace = (TargetFrameRate, FollowsMonitor);
        // The limit below is twice the monitor's rate when no target is set: 144 Hz gives 288, and
        // a rate under 60 gives 120.
        if (FollowsMonitor) Raylib.SetWindowState(ConfigFlags.VSyncHint);
        else Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        // Only a driver that ignores the monitor's rhythm ever meets the last limit. Counted frames take no less than
        // the time they stand for, so that files and other threads keep up.
        Raylib.SetTargetFPS(options.Frames != null ? 60
            : TargetFrameRate > 0 ? TargetFrameRate
            : Math.Max(60, Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor())) * 2);
    }

    bool Open()
    {
        // Has to come before the first call into Raylib, which needs the library that is looked
        // for here.
        if (WindowNeeds.FindMissing() is { } missing)
        {
            WindowNeeds.Tell(missing, options);
            return false;
        }
        NativeMemory.GiveBackWhatIsFree();
        // Elsewhere a window counts in the monitor's own pixels, and Raylib must not scale it.
        // Raylib would also wait for a minimised window to come back, and hear of nothing before.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.Msaa4xHint | ConfigFlags.HiddenWindow | ConfigFlags.AlwaysRunWindow
            | (OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0) | (options.IsHurried ? 0 : ConfigFlags.VSyncHint));
        // Provisional when no size was asked for: the monitor is known only once there is a
        // window, and the size is then worked out below.
        var size = options.Size ?? new(540, 960);
        DriverWatch.OpenWindow(size, options);
        if (options.Icon is { } icon && Picture.Find(icon) is { } picture) ShowIcon(picture);
        // Raylib would keep the scale that the window began with.
        Raylib.SetMouseScale(1, 1);
        // Escape is a key of the game.
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize((int)(SmallestHeight * Screen.Aspect), SmallestHeight);
        var monitor = Raylib.GetCurrentMonitor();
        if (options.Size == null)
        {
            // A monitor 1080 pixels high gives 918. One of 500 would give 425, which is raised to
            // SmallestHeight.
            var height = Math.Max(SmallestHeight, (int)(Raylib.GetMonitorHeight(monitor) * ShareOfMonitor));
            size = new((int)(height * Screen.Aspect), height);
            Raylib.SetWindowSize(size.X, size.Y);
        }
        var free = new Vector2(Raylib.GetMonitorWidth(monitor) - size.X, Raylib.GetMonitorHeight(monitor) - size.Y);
        // Centres the window on its own monitor. One larger than the monitor would have negative
        // space left, and starts at the monitor's corner instead.
        var corner = Raylib.GetMonitorPosition(monitor) + Vector2.Max(Vector2.Zero, free / 2);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        // The program's start comes before the first frame and already needs a size.
        Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        return true;
    }

    static unsafe void ShowIcon(Picture picture)
    {
        const int Edge = 128;
        using var pixels = picture.ToIcon(Edge);
        Raylib.SetWindowIcon(new()
        {
            Data = (void*)pixels.GetPixels(),
            Width = Edge,
            Height = Edge,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        });
    }

    void SavePicture(string file)
    {
        // Only a refusal by the file system is logged and turned into exit code 1; other errors go
        // on to Run.
        using var picture = TakePicture();
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        try
        {
            SafeFile.Write(file, data.Span);
        }
        catch (Exception error) when (error.IsRefusal())
        {
            Log.Error($"The picture can't be saved: {error.Message}");
            ExitCode = 1;
        }
    }

    /// <summary>Of what was drawn last, before it is shown.</summary>
    internal static unsafe SKBitmap TakePicture()
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        // Raylib allocates these pixels, so they are copied into the bitmap and freed here. The
        // bitmap belongs to the caller.
        var pixels = Rlgl.ReadScreenPixels(width, height);
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        new ReadOnlySpan<byte>(pixels, width * height * 4).CopyTo(picture.GetPixelSpan());
        Raylib.MemFree(pixels);
        return picture;
    }
}
