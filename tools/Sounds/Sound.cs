/*
 * Mixes strokes into two buffers of samples and turns the mix into a 16-bit WAV file. Add and Echo
 * change the buffers in place and return the same Sound, so their order counts. Finish comes last:
 * it filters, scales to the wanted loudness, trims and fades, and ToWav packs its result.
 */
using System.Buffers.Binary;

namespace Dravik.Tools.Sounds;

/// <summary>Strokes laid over each other, on two channels.</summary>
sealed class Sound
{
    public const int Rate = 48000;

    /// <summary>
    /// Both have the same length at all times, which Grow keeps; loops over left rely on it for
    /// right.
    /// </summary>
    double[] left = [], right = [];

    /// <summary>Samples of a function of the time in seconds.</summary>
    public static double[] Draw(double seconds, Func<Func<double, double>> begin)
    {
        // Called once per stroke, so that whatever state the function keeps starts afresh.
        var function = begin();
        var samples = new double[(int)(seconds * Rate)];
        for (var i = 0; i < samples.Length; i++) samples[i] = function((double)i / Rate);
        return samples;
    }

    /// <param name="at">Seconds from the beginning.</param>
    /// <param name="side">From -1, left, to 1, right.</param>
    public Sound Add(double[] stroke, double at = 0, double volume = 1, double side = 0)
    {
        var start = (int)(at * Rate);
        Grow(start + stroke.Length);
        for (var i = 0; i < stroke.Length; i++)
        {
            // The side only takes away from the opposite channel: 0.5 leaves the left half and the
            // right whole.
            left[start + i] += stroke[i] * volume * (1 - Math.Max(0, side));
            right[start + i] += stroke[i] * volume * (1 + Math.Min(0, side));
        }
        return this;
    }

    /// <summary>Puts all that was added so far into a room.</summary>
    public Sound Echo(double seconds, double share)
    {
        var room = new Room(seconds);
        // Room for the echo to fade after the last stroke; the added samples are silent input.
        Grow(left.Length + (int)(seconds * Rate));
        for (var i = 0; i < left.Length; i++)
        {
            var (echoLeft, echoRight) = room.Next(left[i], right[i]);
            left[i] += echoLeft * share;
            right[i] += echoRight * share;
        }
        return this;
    }

    /// <summary>The finished sound: warm, without a hum, silent at both ends and no longer than it is heard.</summary>
    /// <param name="loudness">Decibels below full.</param>
    public short[][] Finish(double loudness, bool stereo)
    {
        // Mono averages into a new array, while stereo hands on the Sound's own buffers, which
        // Clean then changes.
        var channels = stereo ? new[] { left, right } : [[.. left.Zip(right, (a, b) => (a + b) / 2)]];
        foreach (var channel in channels) Clean(channel);
        // Measured after cleaning, since the filters change the loudness.
        var gain = Meter.Amplitude(loudness) / Meter.Loudness(channels);
        // The longest channel decides for all, as ToWav takes the length of the first. The 1 turns
        // the last audible index into a count.
        var length = 1 + channels.Max(channel => Array.FindLastIndex(channel, sample => Math.Abs(sample * gain) > 0.0015));
        return [.. channels.Select(channel => Cut(channel, gain, length))];
    }

    public static byte[] ToWav(short[][] channels)
    {
        // Width is the bytes of one moment over all channels, 2 or 4. Report reads samples from
        // byte 44, so the header has to keep that size.
        var (width, length) = (channels.Length * 2, channels[0].Length);
        var file = new byte[44 + length * width];
        "RIFF"u8.CopyTo(file);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(4), file.Length - 8);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(16), 16);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(20), 1);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(22), (short)channels.Length);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(24), Rate);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(28), Rate * width);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(32), (short)width);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(34), 16);
        "data"u8.CopyTo(file.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), length * width);
        for (var i = 0; i < length; i++)
            for (var channel = 0; channel < channels.Length; channel++)
                BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(44 + i * width + channel * 2), channels[channel][i]);
        return file;
    }

    void Grow(int length)
    {
        if (length <= left.Length) return;
        Array.Resize(ref left, length);
        Array.Resize(ref right, length);
    }

    static void Clean(double[] channel)
    {
        // Taking the low part away removes the hum. Each channel needs its own filters, as they
        // carry state from sample to sample.
        var (hum, top) = (new LowPass(45), new LowPass(9000));
        for (var i = 0; i < channel.Length; i++) channel[i] = top.Next(channel[i] - hum.Next(channel[i]));
    }

    static short[] Cut(double[] channel, double gain, int length)
    {
        // 960 samples, or 20 milliseconds: the value given to Smooth falls from 1 to 0 over them,
        // reaching 0 at the last sample.
        const int fade = Rate / 50;
        var cut = new short[length];
        for (var i = 0; i < length; i++)
            cut[i] = (short)Math.Round(32767 * channel[i] * gain * Exact.Smooth((length - 1.0 - i) / fade));
        return cut;
    }
}
