/*
 * Lists what is hard to read in a picture: texts that are cut, tiny, faint or crowded, and buttons
 * that overlap or leave the window. The constructor walks the active canvases and notes visible
 * texts and buttons with their places on screen. Faults then tests sizes and overlaps on those
 * notes, and only contrast looks at the pixels. So the scene must still stand as it did when the
 * picture was taken.
 */
using SkiaSharp;

namespace Dravik.Tools.Gallery;

/// <summary>Finds the texts of a picture that a player can't read well. It knows nothing of models, nor of what is meant to move.</summary>
sealed class Proofreader
{
    /// <summary>In canvas units; the smallest type is 8 pixels high in the smallest window.</summary>
    const float SmallestType = 24, Slack = 6;

    /// <summary>
    /// With a darkest light of 0.5, the lightest must reach about 0.75 to pass: 0.7975 / 0.55 =
    /// 1.45.
    /// </summary>
    const float LeastContrast = 1.45f;

    /// <summary>
    /// Both lists are in drawing order and hold only what no later backdrop has covered.
    /// </summary>
    readonly List<Line> lines = [];
    readonly List<(UiButton Button, Rect Place)> buttons = [];

    /// <summary>
    /// Place is the part that can be seen, in screen pixels; IsClipped says that a mask cut off
    /// more than a pixel of its size.
    /// </summary>
    sealed record Line(TextLabel Label, Rect Place, bool IsClipped)
    {
        public override string ToString() => $"\"{Label.Text[..Math.Min(60, Label.Text.Length)].ReplaceLineEndings(" ")}\"";
    }

    Proofreader()
    {
        foreach (var canvas in Canvas.Active) Gather(canvas.Transform, alpha: 1, clip: null);
    }

    /// <summary>
    /// Screen pixels in one canvas unit. It needs an active canvas, which there is whenever
    /// something was noted.
    /// </summary>
    static float Unit => Canvas.Active[0].Scale;

    /// <summary>
    /// The notes are taken at once, but the faults are found only while the result is enumerated,
    /// so the picture must not be disposed before that. Distinct drops equal sentences, as from two
    /// labels with the same text.
    /// </summary>
    public static IEnumerable<string> Read(SKBitmap picture) => new Proofreader().Faults(picture).Distinct();

    IEnumerable<string> Faults(SKBitmap picture)
    {
        foreach (var (index, line) in lines.Index())
        {
            var (label, layout) = (line.Label, line.Label.Layout);
            // Back in canvas units, so that one limit serves windows of any size.
            var size = layout.FontSize * Placement.Of(label.Rect).Scale / Unit;
            if (layout.SplitsWords) yield return $"{line} breaks within a word";
            if (layout.Size.X > label.Rect.LocalRect.Width + Slack) yield return $"{line} is wider than its box";
            // A single line is let through, however low its box.
            if (layout.Lines.Count > 1 && layout.Size.Y > label.Rect.LocalRect.Height + layout.FontSize / 2) yield return $"{line} is higher than its box";
            // The second test finds text that was shrunk to fit: 28 passes the limit of 24, but
            // not for a label that asks for 60.
            if (size < SmallestType || layout.FontSize < label.FontSize * 0.5f) yield return $"{line} is as small as {size:0}";
            // A text cut by a mask may be scrolled half out of view, so its edges and contrast say
            // little.
            if (line.IsClipped) continue;
            if (line.Place.Intersect(Screen.Window).Width < line.Place.Width - 1) yield return $"{line} leaves the window";
            if (Contrast(line, picture) < LeastContrast) yield return $"{line} is faint";
            // Only later lines are compared, so a pair is told once.
            foreach (var other in lines.Skip(index + 1).Where(other => Overlap(line.Place, other.Place))) yield return $"{line} touches {other}";
        }

        foreach (var (index, (button, place)) in buttons.Index())
        {
            // A button may lose up to 6 canvas units at the edge; at a Unit of 0.5 that is 3
            // pixels.
            if (Vector2.Distance(place.Intersect(Screen.Window).Size, place.Size) > Slack * Unit) yield return $"{button.SceneObject.Name} leaves the window";
            foreach (var (other, _) in buttons.Skip(index + 1).Where(other => Overlap(place, other.Place) && AreApart(button, other.Button)))
                yield return $"{button.SceneObject.Name} touches {other.SceneObject.Name}";
            foreach (var line in lines.Where(line => Overlap(place, line.Place) && AreApart(button, line.Label)))
                yield return $"{line} touches {button.SceneObject.Name}";
        }
    }

    /// <summary>In the order of drawing, so that a backdrop strikes out what lies behind it.</summary>
    void Gather(Transform place, float alpha, Rect? clip)
    {
        var part = place.SceneObject;
        // Leaves out the whole branch, children included.
        if (!part.ActiveInHierarchy || part.Get<Tooltip>() != null) return;
        // Alphas multiply on the way down: 0.5 within 0.5 gives 0.25, too faint to note. The walk
        // goes on all the same, as a group further down may ignore its parents and be visible
        // again.
        if (part.Get<CanvasGroup>() is { Enabled: true } group) alpha = group.IgnoreParentGroups ? group.Alpha : alpha * group.Alpha;
        // Masks within masks narrow the clip further; the outermost starts from the window.
        if (part.Get<RectMask>() is { Enabled: true } mask) clip = mask.OnScreen.Intersect(clip ?? Screen.Window);
        if (alpha > 0.3f && place is RectTransform rect && Placement.Of(rect) is { IsUpright: true, IsFlat: false } placement) Note(part, placement, clip);
        foreach (var child in place.ChildList) Gather(child, alpha, clip);
    }

    void Note(SceneObject part, Placement placement, Rect? clip)
    {
        // This comes before the part's own text and button are noted, and before its children, so
        // that those survive the clearing.
        if (part.Get<FillWindow>() != null && part.Get<Image>() is { Enabled: true, Color.A: > 0.3f })
        {
            lines.Clear();
            buttons.Clear();
        }

        if (part.Get<TextLabel>() is { Enabled: true, Text.Length: > 0, Color.A: > 0.3f } label)
        {
            // Letters don't fill their lines.
            var (block, air) = (label.Block, new Vector2(0, label.Layout.FontSize * 0.2f));
            var whole = OnScreen(Rect.FromMinMax(block.Min + air, block.Max - air));
            if (Seen(whole) is { } seen) lines.Add(new(label, seen, Vector2.Distance(seen.Size, whole.Size) > 1));
        }

        if (part.Get<UiButton>() is { Enabled: true } button && Seen(OnScreen(button.Rect.LocalRect)) is { } face) buttons.Add((button, face));

        // Two opposite corners are enough, because Gather lets only upright placements through.
        Rect OnScreen(Rect local) => Rect.FromMinMax(placement.ToScreen(local.X, local.Y), placement.ToScreen(local.Max.X, local.Max.Y));

        // Null means that the mask leaves nothing to see, and then the part isn't noted.
        Rect? Seen(Rect whole) => (clip?.Intersect(whole) ?? whole) is { Width: > 0, Height: > 0 } seen ? seen : null;
    }

    /// <summary>
    /// The shared area must be more than 6 canvas units both wide and high, so neighbours that
    /// merely graze each other pass.
    /// </summary>
    static bool Overlap(Rect one, Rect other) => one.Intersect(other) is var shared && Math.Min(shared.Width, shared.Height) > Slack * Unit;

    /// <summary>
    /// A button's own label lies on top of it by design, so a part and what it holds are never told
    /// as touching.
    /// </summary>
    static bool AreApart(Component one, Component other) => !Holds(one, other) && !Holds(other, one);

    /// <summary>
    /// Climbs from the inner part to the root. Two components on the same part also count as held.
    /// </summary>
    static bool Holds(Component outer, Component inner)
    {
        for (var place = inner.Transform; place != null; place = place.Parent)
            if (place == outer.Transform) return true;
        return false;
    }

    /// <summary>Between the lightest and the darkest pixel where the text stands, as 1 to 21.</summary>
    static float Contrast(Line line, SKBitmap picture)
    {
        var place = line.Place.Intersect(Screen.Window);
        // Each starts at the opposite end, so the first pixel replaces both.
        var (darkest, lightest) = (1f, 0f);
        for (var y = (int)(place.Y - Screen.Window.Y); y < (int)(place.Max.Y - Screen.Window.Y); y++)
            for (var x = (int)(place.X - Screen.Window.X); x < (int)(place.Max.X - Screen.Window.X); x++)
            {
                // Screen places count y from the bottom and the bitmap's rows from the top: in a
                // picture 960 high, y = 0 is row 959.
                var pixel = picture.GetPixel(x, picture.Height - 1 - y);
                var light = MathF.Pow((0.2126f * pixel.Red + 0.7152f * pixel.Green + 0.0722f * pixel.Blue) / 255, 2.2f);
                (darkest, lightest) = (Math.Min(darkest, light), Math.Max(lightest, light));
            }

        // White on black gives 1.05 / 0.05 = 21, an even area 1. The 0.05 also keeps black from
        // dividing by zero.
        return (lightest + 0.05f) / (darkest + 0.05f);
    }
}
