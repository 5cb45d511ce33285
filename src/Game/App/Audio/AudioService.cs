using Dravik.Engine.Sound;

namespace Dravik.App.Audio;

public interface IAudioService
{
    void Play(AudioClip clip, float volume, float pitch);
    void Play(SimpleSoundConfiguration sound);
    void PlayRandom(IReadOnlyList<SimpleSoundConfiguration> sounds);
    void PlayWithRandomPitch(PitchRangeSoundConfiguration sound);
}

public sealed class AudioService(AudioContext context) : IAudioService
{
    public void Play(AudioClip clip, float volume, float pitch) => context.Play(clip, volume, pitch);
    public void Play(SimpleSoundConfiguration sound) => context.Play(sound);
    public void PlayRandom(IReadOnlyList<SimpleSoundConfiguration> sounds) => context.PlayRandom(sounds);
    public void PlayWithRandomPitch(PitchRangeSoundConfiguration sound) => context.PlayWithRandomPitch(sound);
}

public sealed class NopAudioService : IAudioService
{
    public static readonly NopAudioService Instance = new();

    public void Play(AudioClip clip, float volume, float pitch) { }
    public void Play(SimpleSoundConfiguration sound) { }
    public void PlayRandom(IReadOnlyList<SimpleSoundConfiguration> sounds) { }
    public void PlayWithRandomPitch(PitchRangeSoundConfiguration sound) { }
}
