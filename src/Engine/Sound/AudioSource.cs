using Dravik.Engine.Scene;

namespace Dravik.Engine.Sound;

/// <summary>Plays sounds, several at a time. Pitch, volume and mute act on all it plays. Without a sound device it is silent.</summary>
public sealed class AudioSource : Component
{
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;
    public bool Mute { get; set; }

    /// <summary>True right after a play, and still while the program is paused.</summary>
    public bool IsPlaying => throw new NotImplementedException();

    public void PlayOnce(AudioClip? clip, float volume = 1) => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
}
