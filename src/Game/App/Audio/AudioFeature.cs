/*
 * Carries the state of the audio entities over to the sources that sound. Three of the systems
 * react to changes of the muted flag or of the music, a fourth to requests for sounds, and the
 * last looks in every run for pooled sources that have fallen silent. The muted flag of the audio
 * context links them: it is loaded at the start, saved on each change, and read wherever something
 * is about to play.
 */
using Dravik.Engine.Sound;

namespace Dravik.App.Audio;

public sealed class AudioFeature : Feature
{
    public AudioFeature(Contexts contexts)
    {
        Add(new MutedUserDataSystem(contexts));
        Add(new MuteAudioSystem(contexts));
        Add(new MusicSystem(contexts));
        Add(new PlayAudioSystem(contexts));
        // Has to follow PlayAudioSystem: a source that hasn't begun yet isn't playing, and would
        // be taken back before its sound.
        Add(new PushPooledAudioSourceToPoolSystem(contexts));
    }
}

/// <summary>Remembers whether the player wants to hear anything.</summary>
public sealed class MutedUserDataSystem(Contexts contexts) : ReactiveSystem<AudioEntity>(contexts.audio), IInitializeSystem
{
    const string Key = "Rovudez.Audio.Muted";

    /// <summary>
    /// Anything but a stored 1 means that sound is on.
    /// </summary>
    public void Initialize() => contexts.audio.isMuted = PlayerPrefs.GetInt(Key) == 1;

    /// <summary>
    /// Unmuting removes the component, so additions alone would miss half of the changes.
    /// </summary>
    protected override Collector<AudioEntity> GetTrigger(Context<AudioEntity> context) =>
        context.CreateCollector(AudioMatcher.Muted.AddedOrRemoved());

    /// <summary>
    /// After unmuting the entity no longer has the component; a check for it would keep the change
    /// from being saved.
    /// </summary>
    protected override bool Filter(AudioEntity entity) => true;

    protected override void Execute(List<AudioEntity> entities)
    {
        // There is no such entity once the sound is on again.
        contexts.audio.mutedEntity?.OutliveGame();
        PlayerPrefs.SetInt(Key, contexts.audio.isMuted ? 1 : 0);
    }
}

/// <summary>Silences what is playing. It runs on unheard.</summary>
public sealed class MuteAudioSystem(Contexts contexts) : ReactiveSystem<AudioEntity>(contexts.audio)
{
    protected override Collector<AudioEntity> GetTrigger(Context<AudioEntity> context) =>
        context.CreateCollector(AudioMatcher.Muted.AddedOrRemoved());

    /// <summary>
    /// Lets unmuting through as well, when the component is already gone.
    /// </summary>
    protected override bool Filter(AudioEntity entity) => true;

    protected override void Execute(List<AudioEntity> entities)
    {
        var audio = contexts.audio;
        audio.appAudioSource.Value.Mute = audio.gameAudioSource.Value.Mute = audio.isMuted;
        if (audio.hasMusic) audio.music.AudioSource.Mute = audio.isMuted;
        // Pooled sources are reached through the entities that hold them, so this covers those in
        // use.
        foreach (var holder in audio.GetGroup(AudioMatcher.PooledAudioSource)) holder.pooledAudioSource.Value.Mute = audio.isMuted;
    }
}

/// <summary>New music takes the place of the old; none is silence.</summary>
public sealed class MusicSystem(Contexts contexts) : ReactiveSystem<AudioEntity>(contexts.audio)
{
    protected override Collector<AudioEntity> GetTrigger(Context<AudioEntity> context) => context.CreateCollector(AudioMatcher.Music);

    /// <summary>
    /// The music may have been removed between the change and this run.
    /// </summary>
    protected override bool Filter(AudioEntity entity) => entity.hasMusic;

    protected override void Execute(List<AudioEntity> entities)
    {
        contexts.audio.musicEntity!.OutliveGame();
        // The flag is copied to the source here because MuteAudioSystem acts only when it changes,
        // and this source may have come later.
        var music = contexts.audio.music;
        music.AudioSource.Stop();
        (music.AudioSource.Clip, music.AudioSource.Mute) = (music.AudioClip, contexts.audio.isMuted);
        music.AudioSource.Play();
    }
}

public sealed class PlayAudioSystem(Contexts contexts) : ReactiveSystem<AudioEntity>(contexts.audio)
{
    protected override Collector<AudioEntity> GetTrigger(Context<AudioEntity> context) => context.CreateCollector(AudioMatcher.Audio);

    /// <summary>
    /// Requests made while muted are dropped, not kept for later. Their pooled sources never start
    /// and so go back to the pool.
    /// </summary>
    protected override bool Filter(AudioEntity entity) => entity.hasAudio && !contexts.audio.isMuted;

    protected override void Execute(List<AudioEntity> entities)
    {
        // A clip sounds once in a run, however many ask for it: of three requests for the same
        // clip the first is played, with its own volume and pitch.
        var heard = new HashSet<AudioClip>();
        foreach (var entity in entities)
        {
            var (clip, source) = (entity.audio.AudioClip, entity.audio.AudioSource);
            if (!heard.Add(clip)) continue;
            source.PlayOnce(clip, entity.hasVolume ? entity.volume.Value : 1);
            // Pitch belongs to the source and would stay for its next sound, so it is set back to
            // 1 when the entity names none.
            source.Pitch = entity.hasPitch ? entity.pitch.Value : 1;
        }
    }
}

/// <summary>Takes back the sources whose sound has ended, or never began.</summary>
public sealed class PushPooledAudioSourceToPoolSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<AudioEntity> inUse = contexts.audio.GetGroup(AudioMatcher.PooledAudioSource);

    public void Execute()
    {
        if (inUse.Count == 0) return;
        // Works on a copy, since destroying an entity takes it out of the group during the loop.
        foreach (var entity in inUse.ToArray())
        {
            // Fetched first, because the entity that holds it is destroyed below.
            var source = entity.pooledAudioSource.Value;
            if (source.IsPlaying) continue;
            // Sources lie in the pool inactive.
            source.SceneObject.SetActive(false);
            contexts.audio.audioSourcePool.Value.Push(source);
            entity.Destroy();
        }
    }
}
