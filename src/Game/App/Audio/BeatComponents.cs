namespace Dravik.App.Audio;

public enum BeatType
{
    OffBeat = 0,
    OnBeat = 1,
    UpBeat = 2,
    DownBeat = 3,
}

/// <summary>The length of a note.</summary>
public enum BeatValue
{
    None = 0,
    SixteenthBeat = 1,
    SixteenthDottedBeat = 2,
    EighthBeat = 3,
    EighthDottedBeat = 4,
    QuarterBeat = 5,
    QuarterDottedBeat = 6,
    HalfBeat = 7,
    HalfDottedBeat = 8,
    WholeBeat = 9,
    WholeDottedBeat = 10,
}

[Audio]
public sealed class BeatCounterComponent : IComponent { public BeatCounter value; }

[Audio]
public sealed class PatternCounterComponent : IComponent { public PatternCounter value; }

[Audio, SingleInstance, AnyEvent, DestroyAfterFrame]
public sealed class OffBeatComponent : IComponent;

[Audio, SingleInstance, AnyEvent, DestroyAfterFrame]
public sealed class OnBeatComponent : IComponent;

[Audio, SingleInstance, AnyEvent, DestroyAfterFrame]
public sealed class UpBeatComponent : IComponent;

[Audio, SingleInstance, AnyEvent, DestroyAfterFrame]
public sealed class DownBeatComponent : IComponent;

[Audio, SingleInstance, AnyEvent, DestroyAfterFrame]
public sealed class BeatPatternComponent : IComponent;
