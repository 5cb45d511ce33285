using Dravik.Engine.Sound;

namespace Dravik.App.Audio;

/// <summary>Sounds that each get a source of their own.</summary>
public static class AudioContextExtensions
{
    public static AudioEntity Play(this AudioContext context, AudioClip clip, float volume, float pitch)
    {
        var entity = context.CreatePooledAudio(clip);
        entity.AddVolume(volume);
        entity.AddPitch(pitch);
        return entity;
    }

    public static AudioEntity Play(this AudioContext context, SimpleSoundConfiguration sound) => context.Play(sound.AudioClip, sound.Volume, sound.Pitch);

    /// <summary>Of no sounds it gives an entity that plays nothing and goes with the frame.</summary>
    public static AudioEntity PlayRandom(this AudioContext context, IReadOnlyList<SimpleSoundConfiguration> sounds)
    {
        if (sounds.Count > 0) return context.Play(RandomService.View.Element(sounds));
        var silent = context.CreateEntity();
        silent.isDestroyed = true;
        return silent;
    }

    public static AudioEntity PlayWithRandomPitch(this AudioContext context, PitchRangeSoundConfiguration sound) =>
        context.Play(sound.AudioClip, sound.Volume, RandomService.View.Float(sound.MinPitch, sound.MaxPitch));
}
