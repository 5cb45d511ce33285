/*
 * Finds the largest size at which an element fits in a box with its proportions kept, or takes the
 * box's own size when they need not be.
 */
namespace Dravik.UiKits.Calculators;

public static class ScaleCalculator
{
    /// <summary>
    /// The smaller ratio wins, so neither side sticks out: 100 x 50 in 200 x 200 gives min(2, 4) =
    /// 2.
    /// </summary>
    public static float GetScaleToFitInParent(Vector2 boundingSize, Vector2 elementSize) =>
        Math.Min(boundingSize.X / elementSize.X, boundingSize.Y / elementSize.Y);

    public static Vector2 GetPreservedAspectRatioSize(Vector2 boundingSize, Vector2 elementSize) =>
        elementSize * GetScaleToFitInParent(boundingSize, elementSize);

    public static Vector2 GetConditionallyPreservedAspectRatioSize(Vector2 boundingSize, Vector2 elementSize, bool shouldPreserveAspect) =>
        shouldPreserveAspect ? GetPreservedAspectRatioSize(boundingSize, elementSize) : boundingSize;
}
