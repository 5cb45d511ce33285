namespace Dravik.UiKits.Calculators;

/// <summary>Evenly spaced elements of a list: the first is at position 0, the last at 1. A single one is at 0.</summary>
public static class ElementCalculator
{
    /// <summary>The nearest one; halfway, the later.</summary>
    public static int GetElementFromNormalizedPosition(int elementCount, float normalizedPosition) =>
        (int)(Math.Clamp(normalizedPosition, 0, 1) * Math.Max(0, elementCount - 1) + 0.5f);

    public static float GetNormalizedPositionCenterOfElement(int elementCount, int elementIndex) =>
        elementCount > 1 ? (float)elementIndex / (elementCount - 1) : 0;
}
