namespace Dravik.UiKits.Timelines;

/// <summary>A value that only counts while it is switched on. A plain value converts to one that is.</summary>
public readonly record struct ActivableValue<T>(T Value, bool Active = true)
{
    public static implicit operator ActivableValue<T>(T value) => new(value);
}

public readonly record struct StartEndFloat(float Start, float End)
{
    public static StartEndFloat One => new(1, 1);

    /// <summary>A share beyond 0 to 1 overshoots.</summary>
    public float At(float share) => Start + share * (End - Start);
}

public readonly record struct StartEndVector3(Vector3 Start, Vector3 End)
{
    /// <inheritdoc cref="StartEndFloat.At"/>
    public Vector3 At(float share) => Start + share * (End - Start);
}
