namespace Dravik.Engine.Sound;

/// <summary>What makes sounds heard. Without one the game plays on in silence.</summary>
abstract class SoundDevice
{
    public static SoundDevice? Current { get; set; }

    /// <summary>Begins a sound; none if it can't be played.</summary>
    public abstract Voice? Play(AudioClip clip, float volume, float pitch);

    /// <summary>Holds all sounds where they are.</summary>
    public abstract void Pause(bool paused);

    /// <summary>Lets go of the samples that nothing plays.</summary>
    public virtual void ForgetSilent()
    {
    }

    /// <summary>One sound that is heard. It lets go of itself when it is stopped.</summary>
    public abstract class Voice
    {
        /// <summary>The device has not come to its end yet.</summary>
        public virtual bool IsSounding => false;

        public abstract void Set(float volume, float pitch);
        public abstract void Stop();
    }
}
