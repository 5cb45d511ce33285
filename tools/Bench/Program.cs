using System.Diagnostics;
using Dravik.Engine.Assets;
using Dravik.Engine.Hosts;
using Dravik.Engine.Maths;
using Dravik.Tools.Bench;

Content.Open(Path.Combine(AppContext.BaseDirectory, "content"));
var report = new Report();
var program = new BlocksProgram();
var window = new WindowHost(new("Dravik bench") { Size = new Vector2Int(540, 960), IsMute = true, IsHurried = true });
var exitCode = window.Run(program, (loop, renderer) =>
{
    var frames = new Frames(loop, renderer);
    program.Show(1000);
    frames.Median(60);
    var (whole, bare) = frames.Compare();
    report.Add("bare draw of 1,000 blocks", "bare_ms", bare, "ms");
    report.Add("whole frame at rest, 1,000 blocks", "frame_ms", whole.Frame, "ms", bare * 1.3);
    report.Add("  times the bare draw", "frame_to_bare", whole.Frame / bare, "x", 1.3);
    report.Add("  its logic", "logic_ms", whole.Logic, "ms", 0.5);
    report.Add("  memory taken by its logic", "logic_bytes", whole.Bytes, "B", 0);

    program.FlyIn(2);
    report.Add("logic while 1,000 blocks fly in", "fly_in_logic_ms", frames.Median(100).Logic, "ms", 2);

    double first = 0;
    foreach (var count in (int[])[100, 1000, 5000])
    {
        program.Show(count);
        frames.Median(10);
        var cost = frames.Median(40).Frame;
        if (count == 100) first = cost;
        report.Add($"whole frame, {count:N0} blocks", $"frame_{count}_ms", cost, "ms", count == 100 ? null : first * count / 100);
    }
    report.Add("memory", "memory_mb", Process.GetCurrentProcess().WorkingSet64 / 1048576.0, "MB", 300);
});
if (exitCode == 0) report.Print();
return exitCode;
