using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Text;
using Dravik.Engine.Timing;
using SkiaSharp;

namespace Dravik.Engine.Ui;

/// <summary>The interface as a whole: hits, events and what is to be drawn.</summary>
public static class Interface
{
    static readonly Painter painter = new();
    static bool needsDrawing = true;
    static int changes, drawnChanges;
    static (Vector2 Point, int Moves, int Changes, Graphic? Hit) lastTest;
    static (Vector2 Size, double? ChangedAt) screen;

    public static PointerDispatcher Dispatcher { get; } = new();

    /// <summary>Something looks different than in the last picture, though nothing moved.</summary>
    internal static bool NeedsDrawing
    {
        get => needsDrawing;
        set
        {
            needsDrawing = value;
            if (value) changes++;
        }
    }

    /// <summary>The interface catches the pointer where it is now, or caught the press that is held.</summary>
    public static bool IsPointerOver => Dispatcher.IsOver;

    /// <summary>Loads what the first text and the first picture would wait for. Any thread may call it.</summary>
    public static void Prepare()
    {
        using var font = InterFont.File("Bold");
        new FontFace(SKTypeface.FromData(font)).Shape("A", 0, 1, 0, []);
        PathPicture.Parse("", """<svg viewBox="0 0 1 1"><g transform="scale(1)"><path d="M0 0L1 1"/><circle r="1" fill="#000000"/></g></svg>""");
    }

    /// <summary>The topmost graphic that catches the pointer there.</summary>
    public static Graphic? HitTest(Vector2 screenPoint)
    {
        if (lastTest.Point != screenPoint || lastTest.Moves != RectTransform.Changes || lastTest.Changes != changes
            || lastTest.Hit is { IsAlive: false })
            lastTest = (screenPoint, RectTransform.Changes, changes, Search(screenPoint));
        return lastTest.Hit;
    }

    static Graphic? Search(Vector2 screenPoint)
    {
        for (var i = Canvas.Active.Count - 1; i >= 0; i--)
            if (Hit(Canvas.Active[i].Transform, screenPoint, catches: true) is { } hit)
                return hit;
        return null;
    }

    /// <summary>Sends this frame's pointer states as events.</summary>
    internal static void DispatchPointer() => Dispatcher.Dispatch();

    /// <summary>Lays out what has changed.</summary>
    internal static void Layout() => Layouts.Run();

    /// <summary>Fills the list with all visible interface, from back to front. It costs nothing while nothing changed.</summary>
    public static void Draw(List<Quad> quads)
    {
        Layout();
        FollowScreen();
        if (NeedsDrawing || drawnChanges != RectTransform.Changes) Gather();
        quads.Clear();
        quads.AddRange(painter.Quads);
    }

    internal static void Clear()
    {
        Dispatcher.Clear();
        Layouts.Clear();
        TextureCache.Clear();
        Picture.Forget();
        painter.Quads.Clear();
        (lastTest, screen) = (default, default);
        NeedsDrawing = true;
    }

    /// <summary>
    /// What never stops moving would keep its texture, however large the window has become. Not every size that a dragged
    /// edge goes through is worth new ones.
    /// </summary>
    static void FollowScreen()
    {
        if (screen.Size != Screen.Size) screen = (Screen.Size, screen.Size == default ? null : Clock.UnscaledTime);
        if (Clock.UnscaledTime - screen.ChangedAt > 0.2)
        {
            screen.ChangedAt = null;
            TextureCache.Clear();
            NeedsDrawing = true;
        }
    }

    static void Gather()
    {
        painter.Quads.Clear();
        painter.IsUnsettled = false;
        TextureCache.BeginPicture();
        foreach (var canvas in Canvas.Active)
        {
            (painter.Alpha, painter.Clip, painter.CanvasScale) = (1, null, canvas.Scale);
            Gather(canvas.Transform);
        }
        TextureCache.EndPicture();
        NeedsDrawing = painter.IsUnsettled;
        drawnChanges = RectTransform.Changes;
    }

    static void Gather(Transform place)
    {
        if (!place.SceneObject.ActiveInHierarchy) return;
        var (alpha, clip) = (painter.Alpha, painter.Clip);
        var components = place.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].IsActiveAndEnabled) continue;
            if (components[i] is CanvasGroup group) painter.Alpha = group.IgnoreParentGroups ? group.Alpha : alpha * group.Alpha;
            if (components[i] is RectMask mask) painter.Clip = clip is { } outer ? mask.OnScreen.Intersect(outer) : mask.OnScreen;
        }
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].IsActiveAndEnabled) continue;
            if (components[i] is Graphic graphic && graphic.Color.A * painter.Alpha > 0) graphic.Draw(painter);
            if (components[i] is ParticleEmitter emitter) emitter.Draw(painter.Quads, painter.Alpha, painter.Clip);
        }
        foreach (var child in place.ChildList) Gather(child);
        (painter.Alpha, painter.Clip) = (alpha, clip);
    }

    static Graphic? Hit(Transform place, Vector2 point, bool catches)
    {
        if (!place.SceneObject.ActiveInHierarchy) return null;
        Graphic? own = null;
        var components = place.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].IsActiveAndEnabled) continue;
            if (components[i] is RectMask mask && !mask.OnScreen.Contains(point)) return null;
            if (components[i] is CanvasGroup group) catches = group.BlocksRaycasts && (catches || group.IgnoreParentGroups);
            if (components[i] is Graphic { CatchesPointer: true } graphic) own = graphic;
        }
        for (var i = place.ChildList.Length - 1; i >= 0; i--)
            if (Hit(place.ChildList[i], point, catches) is { } hit)
                return hit;
        if (own == null || !catches || Placement.Of(own.Rect).IsFlat) return null;
        var local = place.ToLocal(new(point, 0));
        return own.Rect.LocalRect.Grow(own.PointerMargin).Contains(new(local.X, local.Y)) ? own : null;
    }
}
