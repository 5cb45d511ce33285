/*
 * Runs code written as an iterator piece by piece. Step looks at what the iterator last yielded: a
 * Wait that isn't over holds it back, while null or a finished Wait lets it run on to its next
 * yield. An owner that is dead or inactive in the hierarchy ends the routine for good; switching
 * it on again doesn't resume it.
 */
using Dravik.Engine.Timing;

namespace Dravik.Engine.Scene;

/// <summary>What a routine yields; none waits for the next frame.</summary>
public abstract class Wait
{
    /// <summary>Asked once in each frame.</summary>
    public abstract bool IsOver { get; }

    public static Wait Seconds(float seconds) => new ForTime(Clock.Time + seconds, () => Clock.Time);
    public static Wait RealSeconds(float seconds) => new ForTime(Clock.UnscaledTime + seconds, () => Clock.UnscaledTime);
    public static Wait Until(Func<bool> condition) => new ForCondition(condition);
    public static Wait For(IEnumerator<Wait?> routine) => new ForRoutine(routine);

    sealed class ForTime(double end, Func<double> now) : Wait
    {
        /// <summary>
        /// A time short of the end by up to 1e-6 counts as reached, so that rounding doesn't cost
        /// another frame.
        /// </summary>
        public override bool IsOver => now() >= end - 1e-6;
    }

    sealed class ForCondition(Func<bool> condition) : Wait
    {
        public override bool IsOver => condition();
    }

    sealed class ForRoutine(IEnumerator<Wait?> steps) : Wait
    {
        /// <summary>
        /// Runs the inner routine up to its first yield as soon as the wait is made. A reading of
        /// IsOver can then advance it by one step, hence one reading a frame.
        /// </summary>
        bool goesOn = steps.MoveNext();

        public override bool IsOver
        {
            get
            {
                if (goesOn && steps.Current is not { IsOver: false }) goesOn = steps.MoveNext();
                return !goesOn;
            }
        }
    }
}

/// <summary>A running sequence of steps, one a frame.</summary>
public sealed class Routine
{
    readonly Component owner;
    readonly IEnumerator<Wait?> steps;

    internal Routine(Component owner, IEnumerator<Wait?> steps)
    {
        this.owner = owner;
        this.steps = steps;
        IsRunning = true;
    }

    public bool IsRunning { get; private set; }

    public void Stop() => IsRunning = false;

    internal void Step()
    {
        if (!owner.IsAlive || !owner.SceneObject.ActiveInHierarchy)
        {
            Stop();
            return;
        }
        try
        {
            if (steps.Current is { IsOver: false }) return;
            if (!steps.MoveNext()) Stop();
        }
        catch (Exception error)
        {
            Stop();
            owner.Report("routine", error);
        }
    }
}
