namespace Dravik.Util.Time;

/// <summary>A stopwatch that can be paused. Its waits end normally when they are cancelled.</summary>
public interface ITimer
{
    bool Started { get; }
    bool Paused { get; }
    TimeSpan Time { get; }

    /// <summary>Does nothing to a timer that is started or paused.</summary>
    void Start();
    void Pause();
    void Resume();
    void Reset();

    /// <summary>Only once it is started and past that time.</summary>
    bool HasReached(TimeSpan time);
}

public static class TimerExtensions
{
    extension(ITimer timer)
    {
        public bool StartedAndNotPaused => timer is { Started: true, Paused: false };

        public void Restart()
        {
            timer.Reset();
            timer.Start();
        }

        public Task AwaitReach(TimeSpan time, CancellationToken cancellation = default) =>
            AsyncExtensions.AwaitUntil(() => timer.HasReached(time), cancellation);

        /// <summary>So much more from now on.</summary>
        public Task AwaitSpan(TimeSpan time, CancellationToken cancellation = default) => timer.AwaitReach(timer.Time + time, cancellation);

        public Task StartAndAwaitReach(TimeSpan time, CancellationToken cancellation = default)
        {
            timer.Start();
            return timer.AwaitReach(time, cancellation);
        }

        public Task StartAndAwaitSpan(TimeSpan time, CancellationToken cancellation = default)
        {
            timer.Start();
            return timer.AwaitSpan(time, cancellation);
        }
    }
}

/// <summary>Has reached every time, so nobody waits for it.</summary>
public sealed class NopTimer : ITimer
{
    public static readonly NopTimer Instance = new();

    public bool Started => false;
    public bool Paused => false;
    public TimeSpan Time => TimeSpan.Zero;

    public void Start() { }
    public void Pause() { }
    public void Resume() { }
    public void Reset() { }
    public bool HasReached(TimeSpan time) => true;
}
