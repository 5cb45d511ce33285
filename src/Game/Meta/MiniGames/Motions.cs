using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;

namespace Dravik.Meta.MiniGames;

static class Motions
{
    /// <summary>For a part that does one thing at a time: an empty sequence takes the place of what is running.</summary>
    public static Sequence Restart(this Component part, ref Tween? motion)
    {
        motion?.Kill();
        var sequence = Tweens.Sequence().Target(part);
        motion = sequence;
        return sequence;
    }
}
