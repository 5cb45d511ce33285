namespace Dravik.Tools.Sounds;

/// <summary>Takes away what lies above a frequency, gently.</summary>
sealed class LowPass(double frequency)
{
    readonly double share = 1 - Exact.Exp2(-2 * Math.PI * frequency / Sound.Rate / 0.6931471805599453);
    double level;

    public double Next(double input) => level += share * (input - level);
}

/// <summary>Lets through what lies around a frequency, which may move from sample to sample.</summary>
sealed class BandPass(double width)
{
    double low, band;

    public double Next(double input, double frequency)
    {
        var step = 2 * Exact.Sin(frequency / Sound.Rate / 2);
        low += step * band;
        band += step * (input - low - width * band);
        return band * width;
    }
}

/// <summary>A soft small room: four echoes that feed each other and grow duller with every round.</summary>
sealed class Room(double seconds, double damping = 4500)
{
    static readonly int[] lengths = [1499, 1877, 2207, 2659];

    readonly double[][] lines = [.. lengths.Select(length => new double[length])];
    readonly double[] gains = [.. lengths.Select(length => Exact.Exp2(-10.0 * length / Sound.Rate / seconds))];
    readonly LowPass[] walls = [.. lengths.Select(_ => new LowPass(damping))];
    int time;

    public (double Left, double Right) Next(double left, double right)
    {
        Span<double> heard = stackalloc double[4];
        var sum = 0.0;
        for (var i = 0; i < 4; i++) sum += heard[i] = walls[i].Next(lines[i][time % lengths[i]]) * gains[i];
        for (var i = 0; i < 4; i++) lines[i][time % lengths[i]] = (i % 2 == 0 ? left : right) + heard[i] - sum / 2;
        time++;
        return (heard[0] + heard[2], heard[1] + heard[3]);
    }
}
