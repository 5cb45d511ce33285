using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Dravik.Tests.Desktop;

/// <summary>A virtual screen for the windows of this process, with a scale as players set it and a real mouse.</summary>
static class VirtualDesktop
{
    const int NormalState = 1, IconicState = 3, EachOf32Bits = 32;

    static nint display;

    /// <summary>It ends with this process, which holds a connection: the window library can't bear to lose its own.</summary>
    /// <param name="dotsPerInch">96 are 100 %.</param>
    public static void Start(int width, int height, int dotsPerInch = 96, string keyboard = "us")
    {
        using var server = Start("Xvfb", $"-displayfd 1 -screen 0 {width}x{height}x24 -nolisten tcp -terminate");
        var name = ":" + server.StandardOutput.ReadLine();
        Environment.SetEnvironmentVariable("DISPLAY", name);
        // Native libraries don't see what .NET sets.
        _ = SetVariable("DISPLAY", name, 1);
        display = XOpenDisplay(0);
        using var settings = Start("xrdb", "-merge");
        settings.StandardInput.WriteLine($"Xft.dpi: {dotsPerInch}");
        settings.StandardInput.Close();
        settings.WaitForExit();
        using var layout = Start("setxkbmap", keyboard);
        layout.WaitForExit();
    }

    public static string? FindWindow(string title) => Do($"search --onlyvisible --name ^{title}$") is { Length: > 0 } found ? found : null;

    public static Vector2 SizeOf(string window)
    {
        var place = Do($"getwindowgeometry --shell {window}").Split('\n').Select(line => line.Split('=')).ToDictionary(pair => pair[0], pair => int.Parse(pair[1]));
        return new(place["WIDTH"], place["HEIGHT"]);
    }

    public static void Resize(string window, int width, int height) => Do($"windowsize {window} {width} {height}");

    /// <summary>As a window manager says it, for here is none.</summary>
    public static void Minimise(string window, bool isMinimised)
    {
        var state = XInternAtom(display, "WM_STATE", 0);
        XChangeProperty(display, nint.Parse(window), state, state, EachOf32Bits, 0, [isMinimised ? IconicState : NormalState, 0], 2);
        XSync(display, 0);
    }

    /// <summary>Clicks a pixel of the window, counted from its upper left corner.</summary>
    public static void Click(string window, int x, int y) => Do($"mousemove --window {window} {x} {y} click 1");

    public static void Move(string window, int x, int y) => Do($"mousemove --window {window} {x} {y}");

    /// <param name="key">Its place, as X counts them.</param>
    public static void HoldKey(int key) => Do($"keydown {key}");

    public static void ReleaseKey(int key) => Do($"keyup {key}");

    static string Do(string action)
    {
        using var tool = Start("xdotool", action);
        var answer = tool.StandardOutput.ReadToEnd().Trim();
        tool.WaitForExit();
        return answer;
    }

    static Process Start(string program, string arguments) => Process.Start(new ProcessStartInfo(program, arguments)
    {
        RedirectStandardInput = true,
        RedirectStandardOutput = true,
        RedirectStandardError = true,
    })!;

    [DllImport("libc", EntryPoint = "setenv")]
    static extern int SetVariable(string name, string value, int overwrites);

    [DllImport("libX11.so.6")]
    static extern nint XOpenDisplay(nint name);

    [DllImport("libX11.so.6")]
    static extern nint XInternAtom(nint display, string name, int onlyIfExists);

    [DllImport("libX11.so.6")]
    static extern int XChangeProperty(nint display, nint window, nint property, nint type, int format, int mode, nint[] values, int count);

    [DllImport("libX11.so.6")]
    static extern int XSync(nint display, int discards);
}
