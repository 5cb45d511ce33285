using System.Runtime.InteropServices;
using Dravik.Engine.Sound;
using Dravik.Engine.Timing;

namespace Dravik.Tests.App;

/// <summary>Stands in for the sound device until it is disposed, and remembers what was played.</summary>
sealed class Ears : SoundDevice, IDisposable
{
    const int Rate = 48000, Header = 44;

    /// <summary>What the window's mixer gives each side of a sound that stands in the middle.</summary>
    const float Centre = 0.6875f;

    public Ears() => Current = this;

    public List<Sound> Heard { get; } = [];

    public override Voice Play(AudioClip clip, float volume, float pitch)
    {
        Heard.Add(new(clip.Name, Clock.UnscaledTime) { Volume = volume, Pitch = pitch });
        return Heard[^1];
    }

    public override void Pause(bool paused) { }

    public void Dispose() => Current = null;

    /// <summary>The names of the sounds that begin while something is done.</summary>
    public string[] During(Action act)
    {
        var before = Heard.Count;
        act();
        return [.. Heard.Skip(before).Select(sound => sound.Name)];
    }

    /// <summary>The highest sample of all that was heard together, as a share of full, and when it came.</summary>
    public (float Peak, double Time) Loudest()
    {
        var start = Heard[0].Time;
        var mix = new float[2 * (int)((Heard[^1].Time - start + Heard.Max(sound => new AudioClip(sound.Name).Length / sound.Pitch) + 1) * Rate)];
        foreach (var same in Heard.GroupBy(sound => sound.Name))
        {
            var file = SoundFiles.Read(same.Key)!;
            var channels = file[22];
            var samples = MemoryMarshal.Cast<byte, short>(file.AsSpan(Header));
            foreach (var sound in same)
                for (int i = 0, at = 2 * (int)((sound.Time - start) * Rate); (int)(i / 2 * sound.Pitch) < samples.Length / channels; i++)
                    mix[at + i] += Centre * sound.Volume * samples[(int)(i / 2 * sound.Pitch) * channels + i % channels] / 32768;
        }
        var peak = Math.Max(mix.Max(), -mix.Min());
        return (peak, start + Array.FindIndex(mix, sample => Math.Abs(sample) == peak) / 2.0 / Rate);
    }

    public sealed class Sound(string name, double time) : Voice
    {
        public string Name => name;
        public double Time => time;
        public float Volume { get; set; }
        public float Pitch { get; set; }
        public bool IsStopped { get; private set; }

        public override void Set(float volume, float pitch) => (Volume, Pitch) = (volume, pitch);

        public override void Stop() => IsStopped = true;
    }
}
