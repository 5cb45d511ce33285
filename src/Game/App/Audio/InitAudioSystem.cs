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
        contexts.audio.SetAudioSourcePool(new(() => NewSource("PooledAudioSource")));
    }

    static AudioSource NewSource(string name) => new SceneObject(name).Add<AudioSource>();
}
