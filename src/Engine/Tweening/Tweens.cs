namespace Dravik.Engine.Tweening;

/// <summary>Makes tweens and runs them.</summary>
public static class Tweens
{
    static readonly List<Tween> running = [];

    /// <summary>The same numbers after every start: a shake moves what can be clicked, and a seeded game has to repeat itself.</summary>
    internal static Random Jitter { get; private set; } = new(0);

    public static Sequence Sequence() => new();

    public static Tween To(Func<float> get, Action<float> set, float end, float duration) =>
        new ValueTween<float>(get, set, end, duration, static (a, b, share) => a + (b - a) * share);

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float duration) =>
        new ValueTween<Vector2>(get, set, end, duration, static (a, b, share) => a + (b - a) * share);

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float duration) =>
        new ValueTween<Vector3>(get, set, end, duration, static (a, b, share) => a + (b - a) * share);

    public static Tween To(Func<Color> get, Action<Color> set, Color end, float duration) =>
        new ValueTween<Color>(get, set, end, duration, Color.Lerp);

    /// <summary>Turns the short way.</summary>
    public static Tween To(Func<Quaternion> get, Action<Quaternion> set, Quaternion end, float duration) =>
        new ValueTween<Quaternion>(get, set, end, duration, Turn);

    /// <summary>Runs a number from one value to another.</summary>
    public static Tween Run(float from, float to, float duration, Action<float> set) => To(() => from, set, to, duration);

    /// <summary>One call after a while, in game time unless set to unscaled.</summary>
    public static Tween After(float seconds, Action callback) => Sequence().AppendInterval(seconds).AppendCallback(callback);

    /// <summary>Kills every tween with this target or id. Tweens inside a sequence belong to the sequence.</summary>
    public static int Kill(object targetOrId) => ForAll(targetOrId, static tween => tween.Kill());

    /// <summary>Completes every tween with this target or id. Tweens inside a sequence belong to the sequence.</summary>
    public static int Complete(object targetOrId) => ForAll(targetOrId, static tween => tween.Complete());

    public static bool IsTweening(object targetOrId)
    {
        foreach (var tween in running)
            if (IsFree(tween) && tween.Matches(targetOrId)) return true;
        return false;
    }

    /// <summary>Makes room for so many at the same time. More are allowed.</summary>
    public static void Reserve(int count) => running.EnsureCapacity(count);

    internal static int Count => running.Count;

    internal static void Add(Tween tween) => running.Add(tween);

    /// <summary>Tweens made meanwhile start at the next update.</summary>
    internal static void Update(double delta, double unscaledDelta)
    {
        var count = running.Count;
        for (var i = 0; i < count && i < running.Count; i++)
        {
            var tween = running[i];
            if (IsFree(tween)) tween.Advance(tween.IsUnscaled ? unscaledDelta : delta);
        }
        running.RemoveAll(static tween => !IsFree(tween));
    }

    internal static void Clear()
    {
        running.Clear();
        Jitter = new(0);
    }

    static bool IsFree(Tween tween) => !tween.IsOver && tween.Parent == null;

    static int ForAll(object targetOrId, Action<Tween> action)
    {
        var (found, count) = (0, running.Count);
        for (var i = 0; i < count && i < running.Count; i++)
        {
            var tween = running[i];
            if (!IsFree(tween) || !tween.Matches(targetOrId)) continue;
            found++;
            action(tween);
        }
        return found;
    }

    static Quaternion Turn(Quaternion from, Quaternion to, float share)
    {
        var turn = Quaternion.Inverse(from) * to;
        // Both ways round are the short one for half a turn: then the one asked for is taken.
        if (turn.W < -1e-5f) turn = -turn;
        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        var sine = axis.Length();
        if (sine < 1e-6f) return to;
        return from * Quaternion.CreateFromAxisAngle(axis / sine, 2 * MathF.Atan2(sine, turn.W) * share);
    }
}
