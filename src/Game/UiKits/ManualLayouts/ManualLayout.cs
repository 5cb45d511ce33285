/*
 * Spreads child rectangles along one axis. Refresh gathers the children that count and asks the
 * subclass's PlaceOf for each position; the subclasses get it from ManualLayoutCalculator and
 * leave the other axis at zero. Changed settings or children show only after the next Refresh.
 */
using Dravik.Engine.Scene;
using Dravik.Util.Showing;

namespace Dravik.UiKits.ManualLayouts;

/// <summary>Lines its children up, but only when it is told to: in between they are free to be animated.</summary>
public abstract class ManualLayout : Component, IRefreshable
{
    /// <summary>From one child's place to the next one's.</summary>
    public float DistanceBetweenElements { get; set; } = 100;
    /// <summary>
    /// Skipped children stay where they are and leave no gap in the line.
    /// </summary>
    public bool IgnoreDisabledChildren { get; set; }

    public void Refresh()
    {
        // Made into a list first, because centring needs the full count before the first child is
        // placed.
        var elements = Transform.Children.OfType<RectTransform>()
            .Where(child => child.SceneObject.IsAlive && (child.SceneObject.ActiveSelf || !IgnoreDisabledChildren)).ToList();
        foreach (var (index, element) in elements.Index()) element.AnchoredPosition = PlaceOf(elements.Count, index);
    }

    public void AddAndRefresh(RectTransform? element)
    {
        if (element == null) return;
        element.SetParent(Transform, keepWorldPose: false);
        Refresh();
    }

    private protected abstract Vector2 PlaceOf(int count, int index);
}

public sealed class ManualHorizontalLayout : ManualLayout
{
    public ManualLayoutHorizontalAlignment Alignment { get; set; }

    private protected override Vector2 PlaceOf(int count, int index) =>
        new(ManualLayoutCalculator.Calculate(0, count, index, DistanceBetweenElements, Alignment), 0);
}

public sealed class ManualVerticalLayout : ManualLayout
{
    public ManualLayoutVerticalAlignment Alignment { get; set; }

    /// <summary>
    /// With Up and a distance of 100, three children stand at 0, -100 and -200; with Center, at
    /// -100, 0 and 100.
    /// </summary>
    private protected override Vector2 PlaceOf(int count, int index) =>
        new(0, ManualLayoutCalculator.Calculate(0, count, index, DistanceBetweenElements, Alignment));
}
