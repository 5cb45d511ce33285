namespace Dravik.Engine.Tweening;

public enum LoopType { Restart, Yoyo, Incremental }

public enum RotateMode
{
    /// <summary>The short way, never beyond 360 degrees.</summary>
    Fast,
    /// <summary>All the angles given, also beyond 360 degrees.</summary>
    FastBeyond360,
    /// <summary>Adds the angles about the world's axes.</summary>
    WorldAxisAdd,
    /// <summary>Adds the angles about the object's own axes.</summary>
    LocalAxisAdd,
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

    /// <summary>Neither completed nor killed.</summary>
    public bool IsActive => throw new NotImplementedException();
    public bool IsPlaying => throw new NotImplementedException();

    /// <summary>Length of all rounds without the delay.</summary>
    public float Duration => throw new NotImplementedException();
    public float Elapsed => throw new NotImplementedException();

    /// <summary>Jumps to the end and runs every callback not yet run, in order, once.</summary>
    public void Complete() => throw new NotImplementedException();

    /// <summary>Stops where it is and runs no callback but the killed one.</summary>
    public void Kill() => throw new NotImplementedException();

    public void Pause() => throw new NotImplementedException();
    public void Play() => throw new NotImplementedException();

    /// <summary>Jumps to a time and stays there, or goes on from there.</summary>
    public void GoTo(float time, bool play = false) => throw new NotImplementedException();

    /// <summary>Ends when the tween has completed, was killed or lost its target. Never fails.</summary>
    public Task WaitForEnd(CancellationToken cancellation = default) => throw new NotImplementedException();

    internal void SetDelayCore(float seconds) => throw new NotImplementedException();
    internal void SetEaseCore(Func<float, float> ease) => throw new NotImplementedException();
    internal void SetLoopsCore(int count, LoopType type) => throw new NotImplementedException();
    internal void SetTargetCore(object target) => throw new NotImplementedException();
    internal void SetIdCore(object id) => throw new NotImplementedException();
    internal void SetUnscaledCore(bool unscaled) => throw new NotImplementedException();
    internal void AddCallbackCore(TweenMoment moment, Action callback) => throw new NotImplementedException();
}

internal enum TweenMoment { Start, Update, Round, Complete, Kill }
