/*
 * Times a cold start and the first press. Run makes a fresh progress folder and hands its path to
 * a child process as the subject; the child measures from its own birth. The popups are settled
 * only after the menu's time is taken, and the press comes last, on a quiet screen.
 */
using System.Numerics;
using Dravik.Engine.Drawing;
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Tools.Bench;

/// <summary>From the birth of the process to the menu, with nothing that an earlier start could have left, and the first press.</summary>
sealed class StartTrial() : Trial("start", runs: 5)
{
    static double SinceStart => (DateTimeOffset.UtcNow - Process.GetCurrentProcess().StartTime.ToUniversalTime()).TotalSeconds;

    /// <summary>
    /// WithProgress deletes the folder on return, which is after the child has ended. It returns
    /// nothing itself, so the figures leave through the captured list.
    /// </summary>
    public override IEnumerable<Figure> Run(int count) => Median(count, () =>
    {
        List<Figure> figures = [];
        Sitting.WithProgress(folder => figures = MeasureApart(folder));
        return figures;
    });

    public override void Measure(string folder) => Sitting.Start(folder, sitting =>
    {
        sitting.Frame();
        // Read at once but told after the menu, so that writing it out doesn't add to the menu's
        // time.
        var firstPicture = SinceStart;
        sitting.Until(() => Sitting.Contexts.app.isGameReady, "the main menu");
        var menu = SinceStart;
        new Figure("start to the first picture", "first_picture_s", firstPicture, "s", 1).Tell();
        new Figure("start to the main menu", "menu_s", menu, "s", 1.5).Tell();
        sitting.Settle();
        new Figure("frames from a press to a changed picture", "press_frames", FramesAfterPress(sitting), "", 1).Tell();
    });

    /// <summary>
    /// Gives 1 when the first frame after the press already differs. If 59 frames bring no change
    /// it gives 60, far over the budget of 1.
    /// </summary>
    static int FramesAfterPress(Sitting sitting)
    {
        var button = World.Roots.Select(root => root.SceneObject.GetInChildren<IPointerDown>()).OfType<Component>().First();
        List<Quad> before = [], after = [];
        Interface.Draw(before);
        Span<Vector3> corners = stackalloc Vector3[4];
        button.Rect.GetWorldCorners(corners);
        // Corners 0 and 2 lie opposite, so their mean is the middle: (100, 200) and (300, 260)
        // give (200, 230).
        InputFeed.Move(((corners[0] + corners[2]) / 2).AsVector2());
        InputFeed.Press(PointerButton.Left, true);
        for (var count = 1; count < 60; count++)
        {
            sitting.Frame();
            Interface.Draw(after);
            if (!before.SequenceEqual(after)) return count;
        }
        return 60;
    }
}
