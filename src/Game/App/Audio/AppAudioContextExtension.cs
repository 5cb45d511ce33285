using Dravik.Engine.Sound;

namespace Dravik.App.Audio;

public static class AppAudioContextExtension
{
    /// <summary>Plays a sound of the interface in this frame.</summary>
    public static AudioEntity CreateAppAudio(this AudioContext context, AudioClip clip)
    {
        var entity = context.CreateEntity();
        entity.AddAudio(clip, context.appAudioSource.Value);
        return entity;
    }
}
