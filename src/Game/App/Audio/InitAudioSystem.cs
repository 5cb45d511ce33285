using Dravik.Engine.Scene;
using Dravik.Engine.Sound;

namespace Dravik.App.Audio;

/// <summary>Makes the sources that live as long as the app.</summary>
public sealed class InitAudioSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.audio.SetAppAudioSource(NewSource("AppAudioSource"));
        contexts.audio.SetGameAudioSource(NewSource("GameAudioSource"));
        contexts.audio.SetAudioSourcePool(new(NewPooledSource));
    }

    AudioSource NewPooledSource()
    {
        var source = NewSource("PooledAudioSource");
        if (contexts.config.hasGameConfig) source.Volume = contexts.config.game.PooledAudioSource.Volume;
        return source;
    }

    static AudioSource NewSource(string name) => new SceneObject(name).Add<AudioSource>();
}
