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
        tween.Play();
        if (instantly) tween.Complete();
        if (!tween.IsActive) return;
        using var registration = cancellation.Register(tween.Kill);
        await tween.WaitForEnd();
    }
}
