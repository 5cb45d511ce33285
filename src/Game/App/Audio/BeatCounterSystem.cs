using Dravik.Engine.Timing;

namespace Dravik.App.Audio;

/// <summary>
/// Raises a flag for one frame on every beat. It has to run before the events of the frame, and each kind of beat can
/// have one counter. It is in no list: nothing in the game moves to a beat.
/// </summary>
public sealed class BeatCounterSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<AudioEntity> counters = contexts.audio.GetGroup(AudioMatcher.BeatCounter);

    public void Execute()
    {
        foreach (var entity in counters)
            if (entity.beatCounter.value is var counter && counter.CheckBeat(Clock.UnscaledTime))
                Raise(counter.BeatType);
    }

    void Raise(BeatType type)
    {
        switch (type)
        {
            case BeatType.OffBeat: contexts.audio.isOffBeat = true; break;
            case BeatType.OnBeat: contexts.audio.isOnBeat = true; break;
            case BeatType.UpBeat: contexts.audio.isUpBeat = true; break;
            case BeatType.DownBeat: contexts.audio.isDownBeat = true; break;
        }
    }
}

/// <summary>Raises a flag for one frame on every note of a pattern. It is in no list, as the one above.</summary>
public sealed class PatternCounterSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<AudioEntity> patterns = contexts.audio.GetGroup(AudioMatcher.PatternCounter);

    public void Execute()
    {
        foreach (var entity in patterns)
            if (entity.patternCounter.value.CheckBeat(Clock.UnscaledTime))
                contexts.audio.isBeatPattern = true;
    }
}
