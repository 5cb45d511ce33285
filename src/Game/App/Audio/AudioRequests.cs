using Dravik.Engine.Sound;

namespace Dravik.App.Audio;

/// <summary>
/// Asks for sounds. They begin in this frame; a clip that is asked for twice is heard once, as it was asked for first.
/// Volume and pitch can be added to the entity.
/// </summary>
public static class AudioRequests
{
    /// <summary>A sound of the interface.</summary>
    public static AudioEntity CreateAppAudio(this AudioContext context, AudioClip clip) =>
        context.Request(clip, context.appAudioSource.Value);

    /// <summary>A sound of the game. The last pitch of a frame holds for all that these sounds play.</summary>
    public static AudioEntity CreateGameAudio(this AudioContext context, AudioClip clip) =>
        context.Request(clip, context.gameAudioSource.Value);

    /// <summary>A sound with a source of its own, so its pitch touches no other.</summary>
    public static AudioEntity CreatePooledAudio(this AudioContext context, AudioClip clip) => context.CreatePooledAudio(clip, out _);

    public static AudioEntity CreatePooledAudio(this AudioContext context, AudioClip clip, out AudioSource source)
    {
        source = context.audioSourcePool.Value.Get();
        source.SceneObject.SetActive(true);
        source.Mute = context.isMuted;
        var holder = context.CreateEntity();
        holder.OutliveGame();
        holder.AddPooledAudioSource(source);
        return context.Request(clip, source);
    }

    /// <summary>The end of the running game leaves the entity alone.</summary>
    internal static void OutliveGame(this AudioEntity entity)
    {
        if (entity.hasGameTag) entity.RemoveGameTag();
    }

    static AudioEntity Request(this AudioContext context, AudioClip clip, AudioSource source)
    {
        var entity = context.CreateEntity();
        entity.AddAudio(clip, source);
        return entity;
    }
}
