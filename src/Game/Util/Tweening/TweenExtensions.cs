using Dravik.Engine.Tweening;

namespace Dravik.Util.Tweening;

public static class TweenExtensions
{
    /// <summary>
    /// Plays a tween, or jumps to its end with all its callbacks. The task ends when the tween does. Cancelled, the
    /// tween stops where it is and the task ends normally.
    /// </summary>
    public static async Task PlayAsync(this Tween tween, bool instantly = false, CancellationToken cancellation = default)
    {
        tween.Play(instantly);
        if (!tween.IsActive) return;
        using var registration = cancellation.Register(tween.Kill);
        await tween.WaitForEnd();
    }

    public static Task PlayAsync(this Tween tween, CancellationToken cancellation) => tween.PlayAsync(false, cancellation);

    public static void Play(this Tween tween, bool instantly)
    {
        tween.Play();
        if (instantly) tween.Complete();
    }

    /// <summary>As good as endless, and unlike an endless one also inside a sequence.</summary>
    public static T SetMaxLoops<T>(this T tween, LoopType loopType = Tween.DefaultLoopType) where T : Tween => tween.Loops(int.MaxValue, loopType);

    /// <summary>Puts the tween where it would be, had it started with the timer.</summary>
    public static T SyncPosition<T>(this T tween, ITimer timer) where T : Tween
    {
        tween.GoTo((float)timer.Time.TotalSeconds, tween.IsPlaying);
        return tween;
    }
}
