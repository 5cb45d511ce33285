namespace Dravik.UiKits.SafeAreas;

/// <param name="Multiplier">Of the side's inset: 0 removes it, 2 doubles it.</param>
public sealed record SafeAreaSideData(bool Enabled = true, float Multiplier = 1)
{
    internal float Scale(float inset) => Enabled ? inset * Multiplier : 0;
}

/// <summary>How much of each side's inset counts.</summary>
public sealed record SafeAreaData
{
    public const int UpIndex = 0, RightIndex = 1, DownIndex = 2, LeftIndex = 3;

    public SafeAreaSideData Up { get; init; } = new();
    public SafeAreaSideData Down { get; init; } = new();
    public SafeAreaSideData Left { get; init; } = new();
    public SafeAreaSideData Right { get; init; } = new();

    public IReadOnlyList<SafeAreaSideData> GetSidesData() => [Up, Right, Down, Left];

    /// <summary>The part of a screen that is left, in shares of it.</summary>
    /// <param name="steps">Quarter turns of the screen away from the orientation that the sides are given for.</param>
    public Rect GetAnchors(Vector2 screen, Rect safeArea, int steps)
    {
        if (screen.X <= 0 || screen.Y <= 0) return default;
        ReadOnlySpan<SafeAreaSideData> sides = [Up, Right, Down, Left];
        var far = screen - safeArea.Max;
        var min = new Vector2(sides[(LeftIndex + steps) % 4].Scale(safeArea.X), sides[(DownIndex + steps) % 4].Scale(safeArea.Y));
        var max = screen - new Vector2(sides[(RightIndex + steps) % 4].Scale(far.X), sides[(UpIndex + steps) % 4].Scale(far.Y));
        return Rect.FromMinMax(min / screen, max / screen);
    }
}
