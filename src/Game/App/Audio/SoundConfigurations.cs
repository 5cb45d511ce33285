using Dravik.Engine.Sound;

namespace Dravik.App.Audio;

public sealed record SimpleSoundConfiguration(AudioClip AudioClip, float Volume = 0.5f, float Pitch = 1);

public sealed record PitchRangeSoundConfiguration(AudioClip AudioClip, float Volume = 0.5f, float MinPitch = 1, float MaxPitch = 1.5f);
