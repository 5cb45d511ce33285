/*
 * Plays audio clips through Raylib, keeping one loaded sound for each clip name and giving each
 * playback its own alias of it. Play fills the cache on first use, then hands out a voice that
 * stands in the set of heard voices from its start until its Stop. That set decides which sounds
 * ForgetSilent may unload, since an alias reads the samples of the sound it came from. Open has to
 * succeed before anything else here is used, and Dispose takes it all down in reverse order.
 */
using System.Runtime.InteropServices;
using Dravik.Engine.Logging;
using Dravik.Engine.Sound;
using Raylib_cs;

namespace Dravik.Engine.Hosts;

/// <summary>The machine's sound output. Each sound is read once; what plays at the same time shares its samples.</summary>
sealed class WindowSound : SoundDevice, IDisposable
{
    /// <summary>
    /// By clip name. A null value records that loading failed, so that later plays return at once
    /// without reading or logging again.
    /// </summary>
    readonly Dictionary<string, Raylib_cs.Sound?> sounds = [];
    readonly HashSet<Heard> heard = [];

    /// <summary>None when the machine has no sound device.</summary>
    public static unsafe WindowSound? Open()
    {
        // The handler has to be in place before the audio device starts, because the search for
        // outputs happens there. Where the library or its export isn't found, the step is skipped.
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&SayNothing);
        Raylib.InitAudioDevice();
        if (Raylib.IsAudioDeviceReady()) return new();
        Log.Info("No sound device: the game is silent.");
        return null;
    }

    public override Voice? Play(AudioClip clip, float volume, float pitch)
    {
        if (!sounds.TryGetValue(clip.Name, out var sound)) sounds[clip.Name] = sound = Load(clip.Name);
        if (sound == null) return null;
        // The alias has its own volume, pitch and playing state, so one clip can sound several
        // times at once.
        var voice = new Heard(this, clip.Name, Raylib.LoadSoundAlias(sound.Value));
        voice.Set(volume, pitch);
        voice.Start();
        return voice;
    }

    public override void Pause(bool paused)
    {
        foreach (var voice in heard) voice.Pause(paused);
    }

    public override void ForgetSilent()
    {
        // Names without a heard voice are copied to an array first, as the loop changes the
        // dictionary. Failed entries go too, so their next play tries to load again.
        foreach (var name in sounds.Keys.Except(heard.Select(voice => voice.Name)).ToArray())
            if (sounds.Remove(name, out var sound) && sound != null) Raylib.UnloadSound(sound.Value);
    }

    public void Dispose()
    {
        // Stop takes the voice out of the set, hence the copy. With the set empty, ForgetSilent
        // then unloads every sound, and this must come before the device closes.
        foreach (var voice in heard.ToArray()) voice.Stop();
        ForgetSilent();
        Raylib.CloseAudioDevice();
    }

    // The system's sound library reports each output it doesn't find; one line of our own is enough.
    [UnmanagedCallersOnly]
    static void SayNothing() { }

    static Raylib_cs.Sound? Load(string name)
    {
        if (SoundFiles.Read(name) is not { } data) return null;
        var wave = Raylib.LoadWaveFromMemory(SoundFiles.IsOgg(data) ? ".ogg" : ".wav", data);
        if (!Raylib.IsWaveValid(wave))
        {
            Log.Error($"The sound \"{name}\" can't be read.");
            return null;
        }
        // The sound gets its own copy of the samples, so the wave can be released right after.
        var sound = Raylib.LoadSoundFromWave(wave);
        Raylib.UnloadWave(wave);
        return sound;
    }

    sealed class Heard(WindowSound device, string name, Raylib_cs.Sound sound) : Voice
    {
        public string Name => name;

        public override bool IsSounding => Raylib.IsSoundPlaying(sound);

        public void Start()
        {
            device.heard.Add(this);
            Raylib.PlaySound(sound);
        }

        public void Pause(bool paused)
        {
            if (paused) Raylib.PauseSound(sound);
            else Raylib.ResumeSound(sound);
        }

        public override void Set(float volume, float pitch)
        {
            Raylib.SetSoundVolume(sound, volume);
            Raylib.SetSoundPitch(sound, pitch);
        }

        public override void Stop()
        {
            // Only the first Stop gets past this line, so the alias is unloaded once.
            if (!device.heard.Remove(this)) return;
            Raylib.StopSound(sound);
            Raylib.UnloadSoundAlias(sound);
        }
    }
}
