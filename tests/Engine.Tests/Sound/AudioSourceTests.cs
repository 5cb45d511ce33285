/*
 * Checks how long an AudioSource counts as playing and which volume reaches the sound device. The
 * constructor writes a generated WAV file into a temporary folder and opens that as Content. Run
 * moves Clock forward by hand and updates World, so no test waits for real time.
 * SoundDevice.Current, World and Clock are static, so Dispose puts them back.
 */
using System.Text;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Timing;
using Xunit;

namespace Dravik.Engine.Tests.Sound;

public sealed class AudioSourceTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly AudioSource source = new SceneObject("Source").Add<AudioSource>();

    public AudioSourceTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "sounds"));
        // 4000 samples at 8000 a second last 0.5 seconds.
        File.WriteAllBytes(Path.Combine(folder, "sounds", "half-second.wav"), Wav(4000, 8000));
        Content.Open(folder);
    }

    public void Dispose()
    {
        SoundDevice.Current = null;
        World.Clear();
        Clock.Start();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void A_sound_plays_for_its_length_also_without_a_device()
    {
        var clip = new AudioClip("half-second");
        Assert.Equal(0.5f, clip.Length);
        source.PlayOnce(clip);
        // A sound that doesn't exist must neither throw nor end the one that is playing.
        source.PlayOnce(new("no-such-sound"));
        Assert.True(source.IsPlaying);
        Run(0.3);
        Assert.True(source.IsPlaying);
        Run(0.3);
        // After 0.3 + 0.3 = 0.6 seconds the sound of 0.5 is over. At double pitch below it lasts
        // 0.25, so a single 0.3 is enough.
        Assert.False(source.IsPlaying);

        source.Pitch = 2;
        source.PlayOnce(clip);
        Run(0.3);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Volume_and_mute_reach_what_is_playing()
    {
        var device = new Device();
        SoundDevice.Current = device;
        source.Volume = 0.5f;
        source.PlayOnce(new("half-second"), 0.5f);
        // The volume of the source times that of the call: 0.5 * 0.5 = 0.25. No frame runs in this
        // test, so each change has to reach the voice at once.
        Assert.Equal(0.25f, device.Volume);
        source.Mute = true;
        Assert.Equal(0, device.Volume);
        source.Mute = false;
        source.Volume = 1;
        // The 0.5 given to PlayOnce still counts after the mute, now times 1.
        Assert.Equal(0.5f, device.Volume);
        source.SceneObject.SetActive(false);
        Assert.True(device.IsStopped);
    }

    static void Run(double seconds)
    {
        // The clock goes first, so that the update sees the new time.
        Clock.Step(seconds);
        World.Update();
    }

    /// <summary>
    /// Makes a WAV file of one channel with 8 bits a sample, so the number of samples is also the
    /// number of data bytes.
    /// </summary>
    static byte[] Wav(int samples, int rate)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file, Encoding.ASCII);
        writer.Write("RIFF"u8);
        // The size leaves out the 8 bytes up to here: 36 bytes of header remain, then the data.
        writer.Write(36 + samples);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(rate);
        // Bytes a second, equal to the sample rate because a sample takes one byte.
        writer.Write(rate);
        writer.Write((short)1);
        writer.Write((short)8);
        writer.Write("data"u8);
        writer.Write(samples);
        writer.Write(new byte[samples]);
        return file.ToArray();
    }

    /// <summary>
    /// Plays nothing and remembers the last volume it got, from Play or from Set on a voice, and
    /// whether a voice was stopped.
    /// </summary>
    sealed class Device : SoundDevice
    {
        public float Volume { get; private set; }
        public bool IsStopped { get; private set; }

        public override Voice Play(AudioClip clip, float volume, float pitch)
        {
            Volume = volume;
            return new Heard(this);
        }

        public override void Pause(bool paused) { }

        sealed class Heard(Device device) : Voice
        {
            public override void Set(float volume, float pitch) => device.Volume = volume;
            public override void Stop() => device.IsStopped = true;
        }
    }
}
