using System.ComponentModel.DataAnnotations;
using Dravik.App.Audio;
using Dravik.Engine.Timing;

namespace Dravik.Puzzle.BlockSounds;

/// <summary>The sounds of the blocks.</summary>
public sealed class DravikSfxConfig
{
    /// <summary>A block knocks against another one.</summary>
    public required DravikSound BumpSfx { get; init; }

    /// <summary>A block sets off and will be stopped.</summary>
    public required DravikSound MovedSfx { get; init; }

    /// <summary>A block leaves the shape, or its key is taken.</summary>
    public required DravikSound MovedOutSfx { get; init; }

    /// <summary>A key goes into a keyhole.</summary>
    public required DravikSound UnlockSfx { get; init; }

    /// <summary>The player is paid.</summary>
    public required DravikSound CoinSfx { get; init; }

    public void Reset()
    {
        foreach (var sound in new[] { BumpSfx, MovedSfx, MovedOutSfx, UnlockSfx, CoinSfx }) sound.Reset();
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

    [MinLength(1)]
    public required DravikAudioClip[] Clips { get; init; }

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

    /// <summary>False when the last play was too short a time ago.</summary>
    public bool Play(AudioContext audio)
    {
        var elapsed = Clock.Time - lastPlayTime;
        if (elapsed > AutoResetOffset && AutoResetOffset > MinDeltaTime) Reset();
        else if (elapsed < MinDeltaTime) return false;

        var clip = RandomizeClips ? RandomService.View.Element(Clips) : Clips[playCounter % Clips.Length];
        var sound = audio.CreateGameAudio(new(clip.Name));
        sound.AddVolume(Volume + clip.VolumeOffset);
        sound.AddPitch(Pitch + clip.PitchOffset + (PitchRandomization > 0 ? RandomService.View.Float(-PitchRandomization, PitchRandomization) : 0));
        playCounter++;
        lastPlayTime = Clock.Time;
        return true;
    }

    public void Reset() => (playCounter, lastPlayTime) = (0, -1);
}
