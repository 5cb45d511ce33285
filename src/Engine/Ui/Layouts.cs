using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>How long a rectangle wants to be on one axis.</summary>
readonly record struct Wish(float Min, float Preferred, float Flexible);

/// <summary>Runs the layouts: first all widths from the top down, then all heights, which may depend on them.</summary>
public static class Layouts
{
    static readonly List<RectTransform> changed = [];
    static bool isRunning;

    /// <summary>Lays out a subtree now; otherwise it happens once a frame before drawing.</summary>
    public static void Rebuild(RectTransform root)
    {
        var outer = isRunning;
        isRunning = true;
        try
        {
            Arrange(root, 0);
            Arrange(root, 1);
        }
        finally
        {
            isRunning = outer;
        }
    }

    /// <summary>What the rectangle would like to have (0 width, 1 height).</summary>
    public static float PreferredSize(RectTransform rect, int axis) => WishOf(rect, axis, expands: false).Preferred;

    /// <summary>Something changed that a layout looks at.</summary>
    internal static void Mark(Component part)
    {
        if (isRunning || !part.SceneObject.ActiveInHierarchy || part.Transform is not RectTransform rect) return;
        var top = HasLayout(rect) ? rect : null;
        for (var above = rect.Parent as RectTransform; above != null && HasLayout(above); above = above.Parent as RectTransform) top = above;
        if (top != null && !changed.Contains(top)) changed.Add(top);
    }

    internal static void Run()
    {
        // Whoever answers to a new size may change something again, but not for ever.
        for (var round = 0; round < 4 && changed.Count > 0; round++)
        {
            var roots = changed.ToArray();
            changed.Clear();
            foreach (var root in roots)
                if (root.SceneObject.ActiveInHierarchy) Rebuild(root);
        }
    }

    internal static void Clear() => changed.Clear();

    static bool HasLayout(RectTransform rect) => rect.SceneObject.Get<LayoutPart>() is { Enabled: true };

    /// <summary>The child stands in its parent's layout.</summary>
    internal static bool Takes(Transform child) =>
        child is RectTransform
        && child.SceneObject is { ActiveSelf: true, IsAlive: true }
        && child.SceneObject.Get<LayoutElement>() is not { Enabled: true, IgnoresLayout: true };

    static void Arrange(RectTransform rect, int axis)
    {
        var components = rect.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Enabled) continue;
            if (components[i] is FitContent fit && fit.Fits(axis)) rect.SetSize(axis, PreferredSize(rect, axis));
            if (components[i] is FitAspect aspect) aspect.Fit();
            if (components[i] is FillWindow window) window.Fit();
            if (components[i] is Canvas canvas) canvas.Fit();
        }
        for (var i = 0; i < components.Count; i++)
            if (components[i] is LayoutGroup { Enabled: true } group) group.Arrange(axis);
        foreach (var child in rect.ChildList)
            if (child is RectTransform { SceneObject.ActiveSelf: true } inner) Arrange(inner, axis);
    }

    /// <summary>
    /// An object's element decides, then its content: a group or a text. What has neither keeps the size it was given,
    /// unless the layout shares out its room.
    /// </summary>
    internal static Wish WishOf(RectTransform rect, int axis, bool expands)
    {
        var (min, preferred, flexible) = (-1f, -1f, -1f);
        var (content, line) = (-1f, -1f);
        var components = rect.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Enabled) continue;
            if (components[i] is LayoutElement element) (min, preferred, flexible) = (element.Min[axis], element.Preferred[axis], element.Flexible[axis]);
            if (components[i] is LayoutGroup group) content = Math.Max(content, group.Preferred(axis));
            if (axis == 1 && components[i] is GridLayout) line = content;
            if (components[i] is not TextLabel label) continue;
            content = Math.Max(content, axis == 0 ? label.PreferredSize().X : label.PreferredSize(rect.LocalRect.Width).Y);
            // A line that can neither break nor shrink needs its whole length.
            if (axis == 0 && label is { Wraps: false, AutoSize: false }) line = content;
        }
        if (min < 0) min = line;
        flexible = Math.Max(0, flexible);
        if (preferred < 0) preferred = content;
        if (preferred < 0 && min < 0 && !expands && flexible == 0) min = preferred = rect.LocalRect.Size[axis];
        min = Math.Max(0, min);
        return new(min, Math.Max(min, preferred), flexible);
    }

    /// <summary>Puts a child into its layout, from the left or from the top.</summary>
    internal static void Place(RectTransform child, int axis, float start, float length) =>
        child.SetAlong(axis, axis == 0 ? 0 : 1, axis == 0 ? start + length * child.Pivot.X : -start - length * (1 - child.Pivot.Y), length);
}
