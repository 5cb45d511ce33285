/*
 * Lets the game stand idle in the menu and then in a level of 1000 blocks, and counts how often
 * the progress is saved and how much memory quiet frames allocate. The headless host steps
 * simulated frames. Watch does the same for both places: it closes popups, lets things calm down,
 * then looks at each frame by itself.
 */
using Dravik.App.Notifications;
using Dravik.Composition;
using Dravik.Engine.Scene;
using Dravik.Engine.Storage;
using Dravik.Engine.Ui;

namespace Dravik.Tools.Bench;

/// <summary>Minutes in which nobody plays, on a clock that doesn't make us wait for them: what is written, and what is allocated.</summary>
sealed class IdleTrial() : Trial("idle", runs: 1)
{
    /// <summary>
    /// A minute is 3600 frames at 60 a second, so each place is watched for 14400 frames.
    /// </summary>
    const int Minutes = 4, Minute = 60 * 60;

    public override void Measure(string subject)
    {
        using var level = new LargeLevel(1000);
        Sitting.WithProgress(folder =>
        {
            using var host = new HeadlessHost(new AppController(new() { DataFolder = folder }), date: new(new(2026, 12, 20, 12, 0, 0)));
            while (!Sitting.Contexts.app.isGameReady) host.Frames(1);
            Watch(host, folder, "menu");
            Sitting.BeginToPlay();
            Watch(host, folder, "level");
        });
    }

    static void Watch(HeadlessHost host, string folder, string place)
    {
        Sitting.ClosePopups(() => host.Frames(1));
        host.Seconds(15);
        var file = Path.Combine(folder, "progress.json");
        // Removes what was saved before, so that only later writes count.
        WasWritten(file);
        var (writes, bytes) = (0, 0L);
        for (var frame = 0; frame < Minutes * Minute; frame++)
        {
            // The labels are read before the measuring starts, and again after it ends, so that
            // the lists made here don't count as the game's memory.
            var texts = Texts();
            var start = Cost.SoFar;
            host.Frames(1);
            var cost = Cost.SoFar - start;
            // A frame that wrote the file counts as a write and its memory is left out. Eight
            // writes in the four minutes make 2 a minute, the most allowed.
            if (WasWritten(file)) writes++;
            else if (!IsBannerUp() && texts.SequenceEqual(Texts())) bytes += cost.Bytes;
        }
        new Figure($"writes of the progress a minute, at rest in the {place}", $"{place}_writes", (double)writes / Minutes, "", 2).Tell();
        new Figure("  allocated by frames that change no label or file", $"{place}_bytes", bytes, "B", 0).Tell();
    }

    /// <summary>A life that comes back says so, and the game doesn't rest while that comes and goes.</summary>
    static bool IsBannerUp() => World.Roots.Any(root => root.SceneObject.GetInChildren<NotificationBannerView>() != null);

    static List<string> Texts() => [.. World.Roots.SelectMany(root => root.SceneObject.GetAllInChildren<TextLabel>()).Select(label => label.Text)];

    /// <summary>
    /// Flushing brings pending changes to the disk first. Deleting the file makes its return the
    /// sign of the next write, so each call answers for the time since the one before.
    /// </summary>
    static bool WasWritten(string file)
    {
        PreferenceStore.Current.Flush();
        if (!File.Exists(file)) return false;
        File.Delete(file);
        return true;
    }
}
