/*
 * Shows three process memory figures in a small overlay and rewrites them on each update.
 * OnEnabled gets the process object and builds the canvas, panel and label; Update writes to that
 * label, so it needs OnEnabled to have run. OnDisabled releases the process and destroys the
 * overlay, and the next enabling builds new ones.
 */
using System.Diagnostics;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Util.Profiling;

/// <summary>While it is enabled, shows in the corner of the screen how many bytes the program holds.</summary>
public sealed class MemoryStatsDisplay : Component, IUpdated
{
    Process process = null!;
    SceneObject overlay = null!;
    TextLabel label = null!;

    /// <summary>
    /// Gives an empty text before the first enabling, when label is still null.
    /// </summary>
    public string StatsText => label?.Text ?? "";

    protected override void OnEnabled()
    {
        process = Process.GetCurrentProcess();
        overlay = new(nameof(MemoryStatsDisplay), ui: true);
        var canvas = overlay.Add<Canvas>();
        (canvas.ReferenceResolution, canvas.Order) = (new(540, 960), int.MaxValue);

        var panel = new SceneObject("Panel", overlay.Transform).Add<Image>();
        (panel.Color, panel.CatchesPointer) = (Color.Black.WithAlpha(0.7f), false);
        panel.Rect.AnchorMin = panel.Rect.AnchorMax = panel.Rect.Pivot = new(0, 1);
        (panel.Rect.AnchoredPosition, panel.Rect.SizeDelta) = (new(10, -30), new(250, 50));

        label = new SceneObject("Text", panel.Transform).Add<TextLabel>();
        label.FontSize = 12;
        label.Align = TextAlign.Left;
        label.Color = Color.White;
        label.CatchesPointer = false;
        label.Rect.Stretch();
        label.Rect.SetLeft(6);
    }

    protected override void OnDisabled()
    {
        process.Dispose();
        overlay.Destroy();
    }

    void IUpdated.Update()
    {
        // A Process keeps the figures it read first, so without this the private memory would
        // stand still. The GC's committed bytes date from its last collection, which is why the
        // larger of them and the current total is shown.
        process.Refresh();
        (string Name, long Bytes)[] counters =
        [
            ("Total Reserved Memory", process.PrivateMemorySize64),
            ("GC Reserved Memory", Math.Max(GC.GetGCMemoryInfo().TotalCommittedBytes, GC.GetTotalMemory(forceFullCollection: false))),
            ("System Used Memory", Environment.WorkingSet),
        ];
        // A system that doesn't keep a counter says 0.
        label.Text = string.Join('\n', counters.Where(counter => counter.Bytes > 0).Select(counter => $"{counter.Name}: {counter.Bytes}"));
    }
}
