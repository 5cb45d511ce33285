using System.Diagnostics;
using System.Globalization;
using Dravik.App.Boot;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Hosts;
using Dravik.Engine.Input;
using Dravik.Engine.Logging;
using Dravik.Engine.Maths;
using Dravik.Engine.Scene;
using Dravik.Engine.Storage;
using Dravik.Engine.Ui;
using Dravik.Tools.Bench;

Log.Sink = (level, message, error) =>
{
    if (level != LogLevel.Info) Log.WriteToConsole(level, message, error);
};
Content.Open(Path.Combine(System.AppContext.BaseDirectory, "content"));
if (args is [BareWindow.Option])
{
    Open(new BareWindow(), frames =>
    {
        frames.Run(30);
        Console.WriteLine(BareWindow.Memory.ToString(CultureInfo.InvariantCulture));
    });
    return 0;
}
HeadStart.Begin(System.AppContext.BaseDirectory);
var report = new Report();

var folder = Directory.CreateTempSubdirectory("dravik-bench").FullName;
var progress = new PreferenceStore(Path.Combine(folder, "progress.json"));
StartOptions.PutAtLevel(progress, LargeLevel.Number);
progress.Flush();
Open(new AppController(new() { DataFolder = folder }), frames =>
{
    frames.Run();
    report.Add("start to the first picture", "first_picture_s", SinceStart(), "s", 1);
    frames.Until(() => Contexts.sharedInstance!.app.isGameReady, "the main menu");
    report.Add("start to the main menu", "menu_s", SinceStart(), "s", 1.5);
    frames.Run(90);
    if (Button is { } button)
        report.Add("frames from a press to a changed picture", "press_frames", FramesAfterPress(button, frames), "", 1);
});
Directory.Delete(folder, true);

double first = 0;
foreach (var count in (int[])[100, 1000, 5000])
{
    using var level = new LargeLevel(count);
    Open(new AppController(new() { Level = LargeLevel.Number }), frames =>
    {
        frames.Until(() => Stage.Current.Solid.Sum(batch => batch.Count) >= count, $"{count} blocks");
        var flying = Cost.Median(frames.Run(30));
        frames.Settle();
        if (count != 1000)
        {
            var cost = Cost.Median(frames.Run(30)).Frame;
            if (count == 100) first = cost;
            report.Add($"whole frame at rest, {count:N0} blocks", $"frame_{count}_ms", cost, "ms", count == 100 ? null : first * count / 100);
            return;
        }
        var (whole, bare) = frames.Compare();
        report.Add("bare draw of 1,000 blocks", "bare_ms", bare, "ms");
        report.Add("whole frame at rest, 1,000 blocks", "frame_1000_ms", whole.Frame, "ms", bare * 1.15);
        report.Add("  times the bare draw", "frame_to_bare", whole.Frame / bare, "x", 1.15);
        report.Add("  its logic", "logic_ms", whole.Logic, "ms", 0.5);
        report.Add("  memory taken by its logic", "logic_bytes", whole.Bytes, "B", 0);
        report.Add("logic while 1,000 blocks fly in", "fly_in_logic_ms", flying.Logic, "ms", 2);
        var (memory, bareWindow) = (BareWindow.Memory, BareWindow.Measure());
        report.Add("memory in a level of 1,000 blocks", "memory_mb", memory, "MB", bareWindow + 140);
        report.Add("  a bare window takes", "bare_window_mb", bareWindow, "MB");
    });
}
using (new LargeLevel(2000)) Open(new AppController(new() { Level = LargeLevel.Number }), frames => new LongestFrames(frames, report).Measure(2000));
report.Print();
return report.AllHold ? 0 : 1;

static double SinceStart() => (DateTimeOffset.UtcNow - Process.GetCurrentProcess().StartTime.ToUniversalTime()).TotalSeconds;

static void Open(IProgram program, Action<Frames> measure)
{
    var window = new WindowHost(new("Dravik bench") { Size = new Vector2Int(540, 960), IsMute = true, IsHurried = true });
    var exitCode = window.Run(program, (loop, renderer) => measure(new(loop, renderer)));
    if (exitCode != 0) Environment.Exit(exitCode);
}

static int FramesAfterPress(Component button, Frames frames)
{
    List<Quad> before = [], after = [];
    Interface.Draw(before);
    Span<System.Numerics.Vector3> corners = stackalloc System.Numerics.Vector3[4];
    button.Rect.GetWorldCorners(corners);
    var middle = (corners[0] + corners[2]) / 2;
    InputFeed.Move(new(middle.X, middle.Y));
    InputFeed.Press(PointerButton.Left, true);
    for (var count = 1; count < 60; count++)
    {
        frames.Run();
        Interface.Draw(after);
        if (!before.SequenceEqual(after)) return count;
    }
    return 60;
}

partial class Program
{
    static Component? Button => World.Roots.Select(root => root.SceneObject.GetInChildren<IPointerDown>()).OfType<Component>().FirstOrDefault();
}
