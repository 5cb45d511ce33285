namespace Dravik.Engine.Tweening;

/// <summary>Mixes two values; a share outside 0 to 1 goes beyond them.</summary>
delegate T Mix<T>(T from, T to, float share);

/// <summary>Takes one value to another. The first and the last update deliver exactly these two.</summary>
sealed class ValueTween<T>(Func<T> get, Action<T> set, T end, float duration, Mix<T> mix) : Tween
{
    readonly double length = duration >= 1e-6f ? duration : 0;
    T start = default!;

    private protected override double RoundLength => length;

    private protected override void Begin() => start = get();

    private protected override void Show(double time, double length)
    {
        var way = time < 0 ? 0 : length > 0 ? time / length : 1;
        var share = Eased(IsBackward(Round) ? 1 - way : way);
        if (IsIncremental) share += (float)Round;
        set(share switch { 0 => start, 1 => end, _ => mix(start, end, share) });
    }
}
