namespace Dravik.Util.Lifetime;

/// <summary>Tests and tools run many games in one process, one after the other. No run may find anything of the last.</summary>
public static class PerRun
{
    static readonly List<Action> resets = [];

    /// <summary>Forgets every <see cref="PerRun{T}"/> and every singleton.</summary>
    public static void Reset()
    {
        Action[] all;
        lock (resets) all = [.. resets];
        foreach (var reset in all) reset();
    }

    internal static void Register(Action reset)
    {
        lock (resets) resets.Add(reset);
    }
}

/// <summary>State for a static field that lives for one run of the game.</summary>
public sealed class PerRun<T>
{
    readonly Func<T>? make;
    T value = default!;
    bool isSet;

    /// <param name="make">Asked at the first read of a run. Without it the value is the default until it is set.</param>
    public PerRun(Func<T>? make = null)
    {
        this.make = make;
        PerRun.Register(Clear);
    }

    public T Value
    {
        get => isSet || make == null ? value : Value = make();
        set => (this.value, isSet) = (value, true);
    }

    public void Clear() => (value, isSet) = (default!, false);
}
