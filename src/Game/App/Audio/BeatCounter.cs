namespace Dravik.App.Audio;

/// <summary>Counts one kind of note in a piece of music. A frame that took long is made up for, a beat a frame.</summary>
public sealed class BeatCounter
{
    public float Bpm { get; init; } = 120;
    public BeatType BeatType { get; init; } = BeatType.OnBeat;
    public BeatValue BeatValue { get; init; } = BeatValue.QuarterBeat;
    public int BeatScalar { get; init; } = 1;

    /// <summary>Every beat comes later by this note.</summary>
    public BeatValue BeatOffset { get; init; }

    /// <summary>The offset counts back from the next beat.</summary>
    public bool NegativeBeatOffset { get; init; }

    double period, next;

    /// <summary>Begins with a beat now.</summary>
    public void Initialize(double time)
    {
        period = BeatValue.Seconds(Bpm) * BeatScalar;
        var offset = BeatOffset == BeatValue.None ? 0 : BeatOffset.Seconds(Bpm) * BeatScalar;
        next = time + (NegativeBeatOffset && offset > 0 ? period - offset : offset);
    }

    public bool CheckBeat(double time)
    {
        if (time < next) return false;
        next += period;
        return true;
    }
}

/// <summary>Counts along a pattern of notes, over and over.</summary>
public sealed class PatternCounter
{
    public float Bpm { get; init; } = 120;
    public required BeatValue[] BeatValues { get; init; }
    public int BeatScalar { get; init; } = 1;

    double[] periods = [];
    double next;
    int index;

    public void Initialize(double time)
    {
        periods = [.. BeatValues.Select(value => value.Seconds(Bpm) * BeatScalar)];
        if (periods.Length == 0) throw new ArgumentException("A pattern needs a note.");
        (next, index) = (time, 0);
    }

    public bool CheckBeat(double time)
    {
        if (time < next) return false;
        next += periods[index];
        index = (index + 1) % periods.Length;
        return true;
    }
}

public static class BeatValueExtensions
{
    const double Dotted = 1.5;

    /// <summary>How long the note is at so many quarter notes a minute.</summary>
    public static double Seconds(this BeatValue value, float bpm)
    {
        if (!(bpm > 0)) throw new ArgumentOutOfRangeException(nameof(bpm), bpm, "Music needs a tempo.");
        return 60 / bpm * value switch
        {
            BeatValue.SixteenthBeat => 0.25,
            BeatValue.SixteenthDottedBeat => 0.25 * Dotted,
            BeatValue.EighthBeat => 0.5,
            BeatValue.EighthDottedBeat => 0.5 * Dotted,
            BeatValue.QuarterBeat => 1,
            BeatValue.QuarterDottedBeat => Dotted,
            BeatValue.HalfBeat => 2,
            BeatValue.HalfDottedBeat => 2 * Dotted,
            BeatValue.WholeBeat => 4,
            BeatValue.WholeDottedBeat => 4 * Dotted,
            _ => throw new ArgumentOutOfRangeException(nameof(value), value, "There is no such note."),
        };
    }
}
