using System.Buffers.Binary;

namespace Dravik.Tools.Sounds;

/// <summary>What can be said of a finished sound without hearing it.</summary>
/// <param name="Peak">Decibels below full.</param>
/// <param name="Loudness">Decibels below full.</param>
/// <param name="Offset">How far the samples' middle is from silence, as a share of full.</param>
/// <param name="Edge">The loudest of the first and last samples, as a share of full.</param>
/// <param name="Brightness">Where half of the energy lies above, in hertz.</param>
sealed record Report(double Seconds, double Peak, double Loudness, double Offset, double Edge, double Brightness)
{
    public static Report Of(byte[] wav)
    {
        var channels = BinaryPrimitives.ReadInt16LittleEndian(wav.AsSpan(22));
        var length = (wav.Length - 44) / 2 / channels;
        var samples = Enumerable.Range(0, channels).Select(channel => Enumerable.Range(0, length)
            .Select(i => BinaryPrimitives.ReadInt16LittleEndian(wav.AsSpan(44 + (i * channels + channel) * 2)) / 32768.0).ToArray()).ToArray();
        return new(
            (double)length / Sound.Rate,
            Meter.Decibels(samples.Max(channel => channel.Max(Math.Abs))),
            Meter.Decibels(Meter.Loudness(samples)),
            samples.Max(channel => Math.Abs(channel.Average())),
            samples.Max(channel => Math.Max(Math.Abs(channel[0]), Math.Abs(channel[^1]))),
            MiddleOf(samples[0]));
    }

    /// <summary>Energy below a frequency, for ever higher ones, until it is half of the whole.</summary>
    static double MiddleOf(double[] samples)
    {
        var whole = samples.Sum(sample => sample * sample);
        for (var frequency = 50.0; frequency < 12000; frequency *= 1.1)
        {
            var (first, second) = (new LowPass(frequency), new LowPass(frequency));
            if (samples.Sum(sample => second.Next(first.Next(sample)) is var low ? low * low : 0) * 2 > whole) return frequency;
        }
        return 12000;
    }
}
