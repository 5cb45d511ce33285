/*
 * Lets settings be chained by passing each to the tween's internal setter and returning the same
 * tween in its own type. A repeated setting replaces the earlier one, while callbacks add up and
 * run in the order they were added.
 */
namespace Dravik.Engine.Tweening;

/// <summary>Settings in a chain: each returns the tween.</summary>
public static class TweenSettings
{
    /// <summary>
    /// Zero or less means no delay.
    /// </summary>
    public static T Delay<T>(this T tween, float seconds) where T : Tween { tween.SetDelayCore(seconds); return tween; }
    public static T Ease<T>(this T tween, Ease ease) where T : Tween { tween.SetEaseCore(ease); return tween; }
    public static T Ease<T>(this T tween, Curve curve) where T : Tween { tween.SetEaseCore(curve.Evaluate); return tween; }
    /// <summary>
    /// Replaces a named ease. A result within 0.0001 of 1 at the end counts as 1.
    /// </summary>
    public static T Ease<T>(this T tween, Func<float, float> ease) where T : Tween { tween.SetEaseCore(ease); return tween; }

    /// <summary>-1 never ends.</summary>
    public static T Loops<T>(this T tween, int count, LoopType type = Tween.DefaultLoopType) where T : Tween { tween.SetLoopsCore(count, type); return tween; }

    /// <summary>The scene object, component or transform with which the tween dies, and by which it is found.</summary>
    public static T Target<T>(this T tween, object target) where T : Tween { tween.SetTargetCore(target); return tween; }
    /// <summary>
    /// Ids are compared with Equals, targets by reference.
    /// </summary>
    public static T Id<T>(this T tween, object id) where T : Tween { tween.SetIdCore(id); return tween; }

    /// <summary>Real time: goes on while the game's time stands still.</summary>
    public static T Unscaled<T>(this T tween, bool unscaled = true) where T : Tween { tween.SetUnscaledCore(unscaled); return tween; }

    public static T OnStart<T>(this T tween, Action callback) where T : Tween { tween.AddCallbackCore(TweenMoment.Start, callback); return tween; }
    public static T OnUpdate<T>(this T tween, Action callback) where T : Tween { tween.AddCallbackCore(TweenMoment.Update, callback); return tween; }
    /// <summary>
    /// Also runs at the end of the last round, before OnComplete: 3 loops give 3 calls.
    /// </summary>
    public static T OnRound<T>(this T tween, Action callback) where T : Tween { tween.AddCallbackCore(TweenMoment.Round, callback); return tween; }
    public static T OnComplete<T>(this T tween, Action callback) where T : Tween { tween.AddCallbackCore(TweenMoment.Complete, callback); return tween; }
    /// <summary>
    /// Runs only for a kill before the end, not on completion, failure or a lost target.
    /// </summary>
    public static T OnKill<T>(this T tween, Action callback) where T : Tween { tween.AddCallbackCore(TweenMoment.Kill, callback); return tween; }
}
