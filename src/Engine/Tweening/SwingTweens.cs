/*
 * Swings a transform away from its start value and back by adding an offset that is zero at both
 * ends. Punch and Shake work out the number of swings and hand Around a function from the share of
 * time to an offset. Around runs a linear tween from 0 to 1 and writes start plus offset at each
 * step. A finished swing therefore leaves the start value, while a killed one stays where it is.
 */
using Dravik.Engine.Scene;

namespace Dravik.Engine.Tweening;

/// <summary>Punches and shakes: they leave a transform, and end exactly where they began.</summary>
public static class SwingTweens
{
    /// <summary>
    /// Bounds the array in Shake and the search in PunchAt, which counts up from the first swing on
    /// each call.
    /// </summary>
    const int MostSwings = 1000;

    /// <summary>Swings out along a vector and back. Elasticity 0 to 1 is how far it swings to the other side.</summary>
    public static Tween PunchPosition(this Transform transform, Vector3 punch, float duration, int vibrato = 10, float elasticity = 1) =>
        Punch(() => transform.LocalPosition, value => transform.LocalPosition = value, punch, duration, vibrato, elasticity).Target(transform);

    public static Tween PunchRotation(this Transform transform, Vector3 punch, float duration, int vibrato = 10, float elasticity = 1) =>
        Punch(() => transform.LocalAngles, value => transform.LocalAngles = value, punch, duration, vibrato, elasticity).Target(transform);

    public static Tween PunchScale(this Transform transform, Vector3 punch, float duration, int vibrato = 10, float elasticity = 1) =>
        Punch(() => transform.LocalScale, value => transform.LocalScale = value, punch, duration, vibrato, elasticity).Target(transform);

    /// <summary>Randomness is how many degrees a swing may miss the way straight back.</summary>
    public static Tween ShakePosition(
        this Transform transform, float duration, Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        Shake(() => transform.LocalPosition, value => transform.LocalPosition = value, duration, strength, vibrato, randomness, fadeOut).Target(transform);

    public static Tween ShakeRotation(
        this Transform transform, float duration, Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        Shake(() => transform.LocalAngles, value => transform.LocalAngles = value, duration, strength, vibrato, randomness, fadeOut).Target(transform);

    public static Tween ShakeScale(this Transform transform, float duration, Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        Shake(() => transform.LocalScale, value => transform.LocalScale = value, duration, strength, vibrato, randomness, fadeOut).Target(transform);

    /// <summary>Goes softly to its end and back, until it is killed.</summary>
    public static Tween Swaying(this Tween tween) => tween.Ease(Ease.InOutSine).Loops(-1, LoopType.Yoyo);

    static Tween Punch(Func<Vector3> get, Action<Vector3> set, Vector3 punch, float duration, int vibrato, float elasticity)
    {
        var count = Swings(vibrato, duration);
        return Around(get, set, duration, share => punch * PunchAt(share, count, elasticity));
    }

    /// <summary>The first swing is the shortest and the widest.</summary>
    internal static float PunchAt(float share, int count, float elasticity)
    {
        if (share is <= 0 or >= 1) return 0;
        // Swing n, counted from 1, takes 2n / all of the time. With 10 swings all is 110: the
        // first takes 2/110, the last 20/110. The float keeps the divisions below from being
        // whole-number ones.
        var all = count * (count + 1f);
        var swing = 0;
        while (swing < count - 1 && share >= (swing + 1) * (swing + 2) / all) swing++;
        var begin = swing * (swing + 1) / all;
        var part = (share - begin) / ((swing + 1) * 2 / all);
        // Odd turning points lie along the punch, even ones against it. With 10 swings and
        // elasticity 1 they run 0, 1, -0.9, 0.8 and so on to 0.
        var (from, to) = (Turn(swing), Turn(swing + 1));
        return from + (to - from) * (swing == 0 ? Ease.OutQuad : Ease.InOutSine).Evaluate(part);

        float Turn(int index) =>
            index == 0 || index == count ? 0 : (index % 2 == 1 ? 1 : -elasticity) * (1 - (index - 1f) / count);
    }

    static Tween Shake(Func<Vector3> get, Action<Vector3> set, float duration, Vector3 strength, int vibrato, float randomness, bool fadeOut)
    {
        var count = Swings(vibrato, duration);
        // The first and last entry stay zero. The rest is drawn when the tween is made, so the
        // order of making shakes decides which numbers of Jitter each one gets.
        var offsets = new Vector3[count + 1];
        var angle = Tweens.Jitter.NextSingle() * 360;
        for (var i = 1; i < count; i++)
        {
            // With randomness 90 the next direction lies 90 to 270 degrees on from the last.
            angle += 180 + (Tweens.Jitter.NextSingle() * 2 - 1) * randomness;
            var (y, x) = MathF.SinCos(angle * Rotations.Radians);
            var z = Tweens.Jitter.NextSingle() * 2 - 1;
            offsets[i] = strength * new Vector3(x, y, z) * (fadeOut ? 1 - (float)i / count : 1);
        }
        return Around(get, set, duration, share =>
        {
            var place = Math.Clamp(share, 0, 1) * count;
            // At share 1 place equals count; the limit keeps index + 1 inside the array.
            var index = Math.Min((int)place, count - 1);
            return Vector3.Lerp(offsets[index], offsets[index + 1], place - index);
        });
    }

    /// <summary>
    /// 10 per second for 0.5 seconds gives 5. Fewer than 2 would leave no turning point between the
    /// zero ends, so nothing would move.
    /// </summary>
    static int Swings(int vibrato, float duration) => Math.Clamp((int)(vibrato * duration), 2, MostSwings);

    static Tween Around(Func<Vector3> get, Action<Vector3> set, float duration, Func<float, Vector3> offset)
    {
        var start = Vector3.Zero;
        return Tweens.To(
            () =>
            {
                // Read when the tween starts, so a delayed swing begins from the value of that
                // moment.
                start = get();
                return 0;
            },
            share => set(start + offset(share)), 1, duration).Ease(Ease.Linear);
    }
}
