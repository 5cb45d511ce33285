using Dravik.Engine.Logging;
using Dravik.Engine.Scene;

namespace Dravik.Engine.Tweening;

public enum LoopType
{
    /// <summary>Every round begins anew.</summary>
    Restart,
    /// <summary>There and back in turns.</summary>
    Yoyo,
    /// <summary>Every round goes on from where the last one ended. A sequence restarts instead.</summary>
    Incremental,
}

/// <summary>
/// A change over time. It starts by itself at the next update, reads its start value when it starts, and dies
/// silently with its target. Handles are never used again for another tween.
/// </summary>
public abstract class Tween
{
    /// <summary>Used wherever no ease is named.</summary>
    public const Ease DefaultEase = Ease.OutQuad;
    public const LoopType DefaultLoopType = LoopType.Restart;

    const double LongestFirstStep = 1 / 30d;

    /// <summary>A longer jump skips the rounds in between.</summary>
    const int MostRoundsInStep = 100;

    /// <summary>A time for <see cref="MoveTo"/> that no rounding keeps from reaching the end.</summary>
    internal const double ToTheEnd = double.PositiveInfinity;

    double time, delay, round;
    int loops = 1, step;
    LoopType loopType = DefaultLoopType;
    Ease ease = DefaultEase;
    Func<float, float>? curve;
    object? target, id;
    bool isNew = true, isStarted, isPaused, isRewound, hasReachedEnd;
    Action? onStart, onUpdate, onRound, onComplete, onKill, waiters;

    private protected Tween() => Tweens.Add(this);

    /// <summary>Neither completed nor killed.</summary>
    public bool IsActive => !IsOver && (Parent == null || Parent.IsActive && !hasReachedEnd);
    public bool IsPlaying => IsActive && !isPaused && Parent is not { IsPlaying: false };

    /// <summary>Length of all rounds without the delay.</summary>
    public float Duration => (float)Total;
    public float Elapsed => (float)Math.Clamp(time - delay, 0, Total);

    /// <summary>The sequence that drives this tween alone.</summary>
    internal Sequence? Parent { get; private set; }
    internal bool IsOver { get; private set; }
    internal bool IsUnscaled { get; private set; }

    /// <summary>Over because its target is gone.</summary>
    internal bool IsLost { get; private protected set; }
    internal bool HasWorkLeft => !IsOver && !hasReachedEnd;
    private protected bool IsInLastRound => round >= Rounds - 1;

    /// <summary>With the delay.</summary>
    internal double Length => delay + Total;

    private protected abstract double RoundLength { get; }
    private protected double Round => round;

    // Endless inside a sequence would leave the sequence without an end.
    double Rounds => loops >= 0 ? Math.Max(1, loops) : Parent == null ? double.PositiveInfinity : 1;
    double Total => RoundLength is > 0 and var length ? length * Rounds : 0;

    /// <summary>Jumps to the end and runs every callback not yet run, in order, once. An endless tween ends with its present round.</summary>
    public void Complete()
    {
        if (IsOver || Parent != null) return;
        if (loops < 0) loops = (int)Math.Min(int.MaxValue, round + (IsBackward(round) || loopType != LoopType.Yoyo ? 1 : 2));
        MoveTo(ToTheEnd);
        FinishAtEnd();
    }

    /// <summary>Stops where it is and runs no callback but the killed one.</summary>
    public void Kill() => End(killed: true);

    public void Pause() => isPaused = true;
    public void Play() => isPaused = false;

    /// <summary>Jumps to a time and stays there, or goes on from there. A tween that stays at its end is not complete.</summary>
    public void GoTo(float time, bool play = false)
    {
        if (IsOver || Parent != null) return;
        isPaused = !play;
        MoveTo(time >= Duration ? ToTheEnd : delay + Math.Max(0, time));
    }

    /// <summary>Ends when the tween has completed, was killed or lost its target. Never fails; cancelling ends only the wait.</summary>
    public Task WaitForEnd(CancellationToken cancellation = default)
    {
        if (!IsActive || cancellation.IsCancellationRequested) return Task.CompletedTask;
        var wait = new TaskCompletionSource();
        var registration = cancellation.Register(() => wait.TrySetResult());
        waiters += () =>
        {
            registration.Unregister();
            wait.TrySetResult();
        };
        return wait.Task;
    }

    internal void SetDelayCore(float seconds) => delay = seconds > 0 ? seconds : 0;
    internal void SetEaseCore(Ease ease) => (this.ease, curve) = (ease, null);
    internal void SetEaseCore(Func<float, float> ease) => curve = ease;
    internal void SetLoopsCore(int count, LoopType type) => (loops, loopType) = (count, type);
    internal void SetTargetCore(object target) => this.target = target;
    internal void SetIdCore(object id) => this.id = id;
    internal void SetUnscaledCore(bool unscaled) => IsUnscaled = unscaled;

    internal void AddCallbackCore(TweenMoment moment, Action callback)
    {
        switch (moment)
        {
            case TweenMoment.Start: onStart += callback; break;
            case TweenMoment.Update: onUpdate += callback; break;
            case TweenMoment.Round: onRound += callback; break;
            case TweenMoment.Complete: onComplete += callback; break;
            case TweenMoment.Kill: onKill += callback; break;
        }
    }

    internal bool Matches(object targetOrId) => ReferenceEquals(target, targetOrId) || targetOrId.Equals(id);

    internal void JoinSequence(Sequence parent)
    {
        if (Parent != null) throw new InvalidOperationException("The tween is already part of a sequence.");
        Parent = parent;
        time = 0;
        round = 0;
        isStarted = false;
        isRewound = false;
    }

    /// <summary>Called once in a frame for a tween that no sequence drives.</summary>
    internal void Advance(double delta)
    {
        if (isPaused)
        {
            if (HasLostTarget()) Lose();
            return;
        }
        // The frame that made the tween may have taken long to build a view. The picture still shows the beginning.
        if (isNew) delta = Math.Min(delta, LongestFirstStep);
        isNew = false;
        MoveTo(time + delta);
        FinishAtEnd();
    }

    /// <summary>Brings the tween to a time counted from the start of its delay. Before 0 it stands at its start value.</summary>
    internal void MoveTo(double time)
    {
        if (IsOver) return;
        if (HasLostTarget())
        {
            Lose();
            return;
        }
        try
        {
            Step(time);
        }
        catch (Exception error)
        {
            Log.Error("A tween failed and was stopped.", error);
            End();
        }
    }

    /// <summary>Ends the tween for good without its completion callback.</summary>
    internal void End(bool killed = false)
    {
        if (IsOver) return;
        IsOver = true;
        if (killed && !hasReachedEnd) Run(onKill);
        Release(killed);
    }

    private protected abstract void Begin();

    /// <summary>Shows a time of the present round; a time below 0 is the state before the start.</summary>
    private protected abstract void Show(double time, double length);

    private protected virtual void EndRound(double length) { }
    private protected virtual void BeginRound() { }
    private protected virtual void EndParts(bool killed) { }

    private protected bool IsBackward(double round) => loopType == LoopType.Yoyo && round % 2 == 1;
    private protected bool IsIncremental => loopType == LoopType.Incremental;

    private protected bool IsLinear => curve == null && ease == Ease.Linear;

    private protected float Eased(double time)
    {
        var share = (float)time;
        if (curve == null) return ease.Evaluate(share);
        var value = curve(share);
        return share >= 1 && MathF.Abs(value - 1) < 1e-4f ? 1 : value;
    }

    private protected void Lose()
    {
        IsLost = true;
        End();
    }

    void Step(double newTime)
    {
        // Any callback may move, complete or kill this tween: the step it interrupts then stops.
        var current = ++step;
        bool Interrupted() => IsOver || step != current;

        var isFirst = !isStarted;
        time = newTime;
        var position = time - delay;
        if (position < 0 && (isFirst || isRewound)) return;
        isRewound = position < 0;
        if (isFirst)
        {
            isStarted = true;
            Begin();
            onStart?.Invoke();
            if (Interrupted()) return;
        }

        var (length, rounds) = (RoundLength, Rounds);
        var isAtEnd = position >= 0 && (length > 0 ? position >= length * rounds : double.IsFinite(rounds));
        var newRound = isAtEnd ? rounds - 1
            : position < 0 ? 0
            : length > 0 ? Math.Min(Math.Floor(position / length), rounds - 1)
            : isFirst ? 0 : round + 1;
        for (var left = MostRoundsInStep; round < newRound; left--)
        {
            EndRound(length);
            if (Interrupted()) return;
            round = left > 0 ? round + 1 : newRound;
            BeginRound();
            onRound?.Invoke();
            if (Interrupted()) return;
        }
        round = newRound;

        Show(isAtEnd ? length : position < 0 ? -1 : Math.Clamp(position - round * length, 0, length), length);
        if (Interrupted()) return;
        onUpdate?.Invoke();
        if (Interrupted()) return;

        var hadReachedEnd = hasReachedEnd;
        hasReachedEnd = isAtEnd;
        if (!isAtEnd || hadReachedEnd) return;
        onRound?.Invoke();
        if (Parent == null || Interrupted()) return;
        onComplete?.Invoke();
        EndWaits();
    }

    void FinishAtEnd()
    {
        if (IsOver || !hasReachedEnd) return;
        IsOver = true;
        Run(onComplete);
        Release(killed: false);
    }

    void Release(bool killed)
    {
        EndParts(killed);
        EndWaits();
    }

    void EndWaits()
    {
        var waiters = this.waiters;
        this.waiters = null;
        waiters?.Invoke();
    }

    bool HasLostTarget() => target switch
    {
        null => false,
        SceneObject sceneObject => !sceneObject.IsAlive,
        Transform transform => !transform.SceneObject.IsAlive,
        Component component => !component.IsAlive,
        _ => false,
    };

    static void Run(Action? callback)
    {
        try
        {
            callback?.Invoke();
        }
        catch (Exception error)
        {
            Log.Error("A callback of a tween failed.", error);
        }
    }
}

enum TweenMoment { Start, Update, Round, Complete, Kill }
