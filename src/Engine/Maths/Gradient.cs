namespace Dravik.Engine.Maths;

public readonly record struct GradientKey(float Time, Color Color);

/// <summary>Colours along a line from 0 to 1. Outside its first and last key it keeps their colours.</summary>
public sealed class Gradient(params GradientKey[] keys)
{
    public IReadOnlyList<GradientKey> Keys { get; } = keys;

    public static Gradient Between(Color from, Color to) => new(new(0, from), new(1, to));

    public Color Evaluate(float time)
    {
        if (Keys.Count == 0) return Color.White;
        if (time <= Keys[0].Time) return Keys[0].Color;
        for (var i = 1; i < Keys.Count; i++)
        {
            var (a, b) = (Keys[i - 1], Keys[i]);
            if (time <= b.Time) return Color.Lerp(a.Color, b.Color, (time - a.Time) / (b.Time - a.Time));
        }
        return Keys[^1].Color;
    }
}
