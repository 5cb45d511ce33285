using System.Diagnostics;

namespace Dravik.Util.Tasks;

/// <summary>Spreads long work over frames: the work awaits <see cref="TryTimeSlice"/> between its small units.</summary>
public interface ITimeSlicingAwaiter
{
    void Start();
    ValueTask TryTimeSlice();
}

/// <summary>Goes on in the next frame once the work has used up its budget.</summary>
public sealed class TimeSlicingAwaiter(TimeSpan budget) : ITimeSlicingAwaiter
{
    readonly Stopwatch stopwatch = new();

    public static TimeSlicingAwaiter FromStarted(TimeSpan budget)
    {
        var awaiter = new TimeSlicingAwaiter(budget);
        awaiter.Start();
        return awaiter;
    }

    public void Start() => stopwatch.Restart();

    public async ValueTask TryTimeSlice()
    {
        if (stopwatch.Elapsed < budget) return;
        await Task.Yield();
        Start();
    }
}

public sealed class NopTimeSlicingAwaiter : ITimeSlicingAwaiter
{
    public static readonly NopTimeSlicingAwaiter Instance = new();

    public void Start() { }
    public ValueTask TryTimeSlice() => ValueTask.CompletedTask;
}

/// <summary>Half a frame at each rate.</summary>
public static class TimeSlicingConstants
{
    public static readonly TimeSpan TargetMsFor10Fps = TimeSpan.FromMilliseconds(50);
    public static readonly TimeSpan TargetMsFor15Fps = TimeSpan.FromMilliseconds(33);
    public static readonly TimeSpan TargetMsFor30Fps = TimeSpan.FromMilliseconds(16);
    public static readonly TimeSpan TargetMsFor60Fps = TimeSpan.FromMilliseconds(8);
    public static readonly TimeSpan TargetMsFor120Fps = TimeSpan.FromMilliseconds(4);
}
