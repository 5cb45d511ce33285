using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Engine.Sound;

/// <summary>Plays sounds, several at a time. Pitch, volume and mute act on all it plays. Without a sound device it is silent.</summary>
public sealed class AudioSource : Component, IUpdated
{
    sealed class Playing(SoundDevice.Voice? voice, float volume)
    {
        public SoundDevice.Voice? Voice => voice;
        public float Volume => volume;
        public float SecondsLeft { get; set; }

        /// <summary>A slow frame also counts time from before the sound began, so the device may take a second longer.</summary>
        public bool IsOver => SecondsLeft <= (voice is { IsSounding: true } ? -1 : 0);
    }

    readonly List<Playing> playing = [];
    Playing? own;

    /// <summary>What <see cref="Play"/> plays.</summary>
    public AudioClip? Clip { get; set; }

    /// <summary>The clip begins again when it ends.</summary>
    public bool Loop { get; set; }

    public float Volume { get; set => Change(ref field, value); } = 1;
    public float Pitch { get; set => Change(ref field, value); } = 1;

    public bool Mute
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    /// <summary>True right after a play, and still while the program is paused.</summary>
    public bool IsPlaying => playing.Count > 0;

    /// <summary>Begins the source's clip anew.</summary>
    public void Play()
    {
        if (own != null && playing.Remove(own)) own.Voice?.Stop();
        own = Begin(Clip, 1);
    }

    public void PlayOnce(AudioClip? clip, float volume = 1) => Begin(clip, volume);

    public void Stop()
    {
        foreach (var sound in playing) sound.Voice?.Stop();
        playing.Clear();
    }

    protected override void OnDisabled() => Stop();

    void IUpdated.Update()
    {
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            playing[i].SecondsLeft -= Clock.UnscaledDeltaTime * MathF.Max(Pitch, 0.01f);
            if (!playing[i].IsOver) continue;
            var ended = playing[i];
            ended.Voice?.Stop();
            playing.RemoveAt(i);
            if (Loop && ended == own) Play();
        }
    }

    Playing? Begin(AudioClip? clip, float volume)
    {
        if (clip == null || !IsActiveAndEnabled || clip.Length <= 0) return null;
        playing.Add(new(SoundDevice.Current?.Play(clip, Heard(volume), Pitch), volume) { SecondsLeft = clip.Length });
        return playing[^1];
    }

    void Change(ref float field, float value)
    {
        if (field == value) return;
        field = value;
        Apply();
    }

    void Apply()
    {
        foreach (var sound in playing) sound.Voice?.Set(Heard(sound.Volume), Pitch);
    }

    float Heard(float volume) => Mute ? 0 : Volume * volume;
}
