using Dravik.Engine.Sound;

namespace Dravik.App.Audio;

/// <summary>Counts the beats of a piece of music.</summary>
public sealed class BeatCounter
{
    public required AudioClip AudioClip { get; init; }
    public float Bpm { get; init; } = 120;
    public BeatType BeatType { get; init; } = BeatType.OnBeat;
    public BeatValue BeatValue { get; init; } = BeatValue.QuarterBeat;
    public int BeatScalar { get; init; } = 1;
    public BeatValue BeatOffset { get; init; }
    public bool NegativeBeatOffset { get; init; }
}

/// <summary>Counts along a pattern of notes in a piece of music.</summary>
public sealed class PatternCounter
{
    public required AudioClip AudioClip { get; init; }
    public float Bpm { get; init; } = 120;
    public BeatValue[] BeatValues { get; init; } = [];
    public int BeatScalar { get; init; } = 1;
}
