using Dravik.Engine.Timing;
using Dravik.Engine.Tweening;

namespace Dravik.Ui.Popups;

public static class Hurrying
{
    const float Factor = 4;

    /// <summary>Lets a motion run faster in this frame, for a player who has seen enough.</summary>
    public static void Hurry(this Tween? motion)
    {
        if (motion is { IsPlaying: true }) motion.GoTo(motion.Elapsed + (Factor - 1) * Clock.UnscaledDeltaTime, play: true);
    }
}
