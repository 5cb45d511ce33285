using System.ComponentModel.DataAnnotations;
using System.Diagnostics.CodeAnalysis;
using System.Text.Json.Serialization;
using Dravik.App.Audio;
using Dravik.Engine.Timing;

namespace Dravik.Puzzle.BlockSounds;

/// <summary>The sounds of the blocks.</summary>
public sealed class DravikSfxConfig
{
    [JsonIgnore]
    public string Name { get; set; } = "";

    /// <summary>A block knocks against another one.</summary>
    public required DravikSound BumpSfx { get; init; }

    /// <summary>A block sets off and will be stopped.</summary>
    public required DravikSound MovedSfx { get; init; }

    /// <summary>A block leaves the shape. Without a sound of its own it is any move's.</summary>
    public DravikSound? MovedOutSfx { get; init; }

    /// <summary>A block only shakes: it is boxed in, locked, or wants a swipe.</summary>
    public DravikSound? StuckSfx { get; init; }

    /// <summary>A turning block turns.</summary>
    public DravikSound? TurnSfx { get; init; }

    /// <summary>The blocks of a level fly in.</summary>
    public DravikSound? ArriveSfx { get; init; }

    /// <summary>A key is taken. Without a sound of its own it is that of a block that leaves.</summary>
    public DravikSound? KeySfx { get; init; }

    /// <summary>A key goes into a keyhole.</summary>
    public DravikSound? UnlockSfx { get; init; }

    /// <summary>The player is paid.</summary>
    public DravikSound? CoinSfx { get; init; }

    public void Reset()
    {
        foreach (var sound in new[] { BumpSfx, MovedSfx, MovedOutSfx, StuckSfx, TurnSfx, ArriveSfx, KeySfx, UnlockSfx, CoinSfx }) sound?.Reset();
    }
}

/// <param name="Name">Of a file in content/sounds.</param>
public sealed record DravikAudioClip(string Name, float VolumeOffset = 0, float PitchOffset = 0);

/// <summary>
/// Clips that are played one after the other, so that quick repeats climb a scale. After a pause it begins anew.
/// </summary>
public sealed class DravikSound
{
    int playCounter;
    double lastPlayTime;

    public DravikAudioClip[] Clips { get; init; } = [];

    public bool RandomizeClips { get; init; }

    /// <summary>A longer pause, in seconds, begins with the first clip again. It only counts above <see cref="MinDeltaTime"/>.</summary>
    public float AutoResetOffset { get; init; }

    /// <summary>Seconds between two plays. What comes sooner is dropped.</summary>
    [Range(0, 10)]
    public float MinDeltaTime { get; init; } = 0.04f;

    [Range(0, 1)]
    public float Volume { get; init; } = 0.5f;

    [Range(0.1, 4)]
    public float Pitch { get; init; } = 1;

    /// <summary>How far the pitch may stray to either side.</summary>
    public float PitchRandomization { get; init; }

    /// <summary>False without clips, and when the last play was too short a time ago.</summary>
    public bool Play(AudioContext audio) => Play(audio, out _);

    /// <param name="force">However short a time ago the last play was.</param>
    public bool Play(AudioContext audio, [NotNullWhen(true)] out AudioEntity? audioEntity, bool force = false)
    {
        audioEntity = null;
        var elapsed = Clock.Time - lastPlayTime;
        if (elapsed > AutoResetOffset && AutoResetOffset > MinDeltaTime) Reset();
        if (Clips.Length == 0 || elapsed < MinDeltaTime && !force) return false;

        audioEntity = Play(audio, RandomizeClips ? RandomService.View.Element(Clips) : Clips[playCounter % Clips.Length]);
        playCounter++;
        lastPlayTime = Clock.Time;
        return true;
    }

    /// <summary>One clip, out of turn.</summary>
    public AudioEntity Play(AudioContext audio, DravikAudioClip clip)
    {
        var sound = audio.CreateGameAudio(new(clip.Name));
        sound.AddVolume(Volume + clip.VolumeOffset);
        sound.AddPitch(Pitch + clip.PitchOffset + (PitchRandomization > 0 ? RandomService.View.Float(-PitchRandomization, PitchRandomization) : 0));
        return sound;
    }

    public void Reset() => (playCounter, lastPlayTime) = (0, -1);
}
