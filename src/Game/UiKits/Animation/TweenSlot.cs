using Dravik.Engine.Tweening;
using Dravik.Util.Tweening;

namespace Dravik.UiKits.Animation;

/// <summary>Plays one tween at a time: the newest takes over from where the last one stands.</summary>
sealed class TweenSlot
{
    Tween? running;

    public Task Play(Tween tween, bool instantly = false, CancellationToken cancellation = default)
    {
        // Whoever waits for the old one goes on within Kill and may play again, which is then the newest.
        (var old, running) = (running, tween);
        old?.Kill();
        return tween.PlayAsync(instantly, cancellation);
    }
}
