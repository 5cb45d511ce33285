using Dravik.Engine.Scene;
using Dravik.Engine.Sound;

namespace Dravik.App.Audio;

public sealed class InitAudioSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.audio.SetAppAudioSource(new SceneObject("AppAudioSource").Add<AudioSource>());
        contexts.audio.SetGameAudioSource(new SceneObject("GameAudioSource").Add<AudioSource>());
    }
}
