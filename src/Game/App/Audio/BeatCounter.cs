using Dravik.Engine.Sound;

namespace Dravik.App.Audio;

/// <summary>Counts one kind of note in a piece of music. A frame that took long is made up for, a beat a frame.</summary>
public sealed class BeatCounter
{
    /// <summary>The music that it counts in.</summary>
    public AudioClip? AudioClip { get; init; }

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
    /// <summary>The music that it counts in.</summary>
    public AudioClip? AudioClip { get; init; }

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

public static class BeatDecimalValues
{
    public const float DottedBeatModifier = 1.5f;

    /// <summary>How many notes of each <see cref="BeatValue"/> fit into a quarter note.</summary>
    public static IReadOnlyList<float> Values { get; } =
        [0, .. new[] { 4, 2, 1, 0.5f, 0.25f }.SelectMany(plain => new[] { plain, plain / DottedBeatModifier })];

    /// <summary>How long the note is at so many quarter notes a minute.</summary>
    public static double Seconds(this BeatValue value, float bpm)
    {
        if (!(bpm > 0)) throw new ArgumentOutOfRangeException(nameof(bpm), bpm, "Music needs a tempo.");
        if (value == BeatValue.None || !Enum.IsDefined(value)) throw new ArgumentOutOfRangeException(nameof(value), value, "There is no such note.");
        return 60.0 / bpm / Values[(int)value];
    }
}
