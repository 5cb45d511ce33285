using Dravik.Engine.Sound;

namespace Dravik.App.Audio;

public static class GameAudioContextExtension
{
    /// <summary>Plays a sound of the game in this frame.</summary>
    public static AudioEntity CreateGameAudio(this AudioContext context, AudioClip clip)
    {
        var entity = context.CreateEntity();
        entity.AddAudio(clip, context.gameAudioSource.Value);
        return entity;
    }
}
