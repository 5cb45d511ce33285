using System.Diagnostics;
using System.Globalization;
using Dravik.Engine.Hosts;

namespace Dravik.Tools.Bench;

/// <summary>
/// A window that shows nothing, in a process of its own: what it holds is the runtime's and the graphics driver's. A
/// driver that draws without a graphics card takes more than the game.
/// </summary>
sealed class BareWindow : IProgram
{
    public const string Option = "--bare-window";

    public static double Memory => Process.GetCurrentProcess().WorkingSet64 / 1048576.0;

    public static double Measure()
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [typeof(BareWindow).Assembly.Location, Option])
        {
            RedirectStandardOutput = true,
        })!;
        return double.Parse(process.StandardOutput.ReadToEnd(), CultureInfo.InvariantCulture);
    }

    public void Start() { }
    public void Frame() { }
    public void Pause(bool paused) { }
    public void Quit() { }
}
