namespace Dravik.Engine.Playback;

/// <summary>How far a clip has played, in seconds from its own start.</summary>
public readonly record struct ClipTime(double Time, double Duration)
{
    /// <summary>From 0 to 1; a clip without length stays at 0.</summary>
    public float GetNormalizedProgress() => (float)Duration == 0 ? 0 : (float)Time / (float)Duration;
}

/// <summary>A stretch of a track that writes to the track's object in every frame. It keeps no state, so directors can share it.</summary>
public abstract class TimelineClip<TBound> where TBound : class
{
    public double Start { get; init; }
    public double Duration { get; init; }

    public abstract void Process(ClipTime time, TBound bound);
}

/// <summary>The clips of one object. Which object that is, the director knows.</summary>
public abstract class Track
{
    public abstract double End { get; }

    internal abstract void Process(double from, double to, object? bound);
}

public class Track<TBound>(params TimelineClip<TBound>[] clips) : Track where TBound : class
{
    readonly TimelineClip<TBound>[] clips = [.. clips.OrderBy(clip => clip.Start)];

    public override double End => clips.Length == 0 ? 0 : clips.Max(clip => clip.Start + clip.Duration);

    /// <summary>A clip that ends within the step is shown at its end, so a long frame leaves nothing half done.</summary>
    internal override void Process(double from, double to, object? bound)
    {
        if (bound is not TBound target) return;
        foreach (var clip in clips)
            if (clip.Start <= to && clip.Start + clip.Duration > from)
                clip.Process(new(Math.Min(to - clip.Start, clip.Duration), clip.Duration), target);
    }
}

/// <summary>Tracks that play side by side.</summary>
public sealed class Timeline(params Track[] tracks)
{
    public IReadOnlyList<Track> Tracks => tracks;
    public double Duration { get; } = tracks.Length == 0 ? 0 : tracks.Max(track => track.End);
}
