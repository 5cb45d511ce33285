using Dravik.Engine.Sound;

namespace Dravik.App.Audio;

/// <summary>Asks a source to play a sound in this frame.</summary>
[Audio, DestroyAfterFrame]
public sealed class AudioComponent : IComponent
{
    public AudioClip AudioClip;
    public AudioSource AudioSource;
}

[Audio]
public sealed class VolumeComponent : IComponent { public float Value; }

[Audio]
public sealed class PitchComponent : IComponent { public float Value; }

/// <summary>Plays the sounds of the interface.</summary>
[Audio, SingleInstance]
public sealed class AppAudioSourceComponent : IComponent { public AudioSource Value; }

/// <summary>Plays the sounds of the game.</summary>
[Audio, SingleInstance]
public sealed class GameAudioSourceComponent : IComponent { public AudioSource Value; }

[Audio, SingleInstance]
public sealed class AudioSourcePoolComponent : IComponent { public ObjectPool<AudioSource> Value; }

/// <summary>A source of the pool that goes back when its sound has ended.</summary>
[Audio]
public sealed class PooledAudioSourceComponent : IComponent { public AudioSource Value; }

[Audio, SingleInstance]
public sealed class MusicComponent : IComponent
{
    public AudioClip? AudioClip;
    public AudioSource AudioSource;
}

[Audio, SingleInstance, AnyEvent, AnyEvent(Change.Removed)]
public sealed class MutedComponent : IComponent;
