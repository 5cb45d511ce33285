namespace Dravik.Tools.Sounds;

/// <summary>Measures sounds as the ear weighs them.</summary>
static class Meter
{
    const int Window = Sound.Rate / 10;

    public static double Amplitude(double decibels) => Exact.Exp2(decibels / 6.020599913279624);

    public static double Decibels(double amplitude) => 20 * Math.Log10(Math.Max(amplitude, 1e-9));

    /// <summary>The amplitude of the loudest tenth of a second, high tones counting more and low ones less.</summary>
    public static double Loudness(IReadOnlyList<double[]> channels)
    {
        var power = new double[channels[0].Length + Window];
        foreach (var channel in channels)
        {
            // The weights that broadcasters use, for 48000 samples a second.
            var shelf = new Biquad(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
            var floor = new Biquad(1, -2, 1, -1.99004745483398, 0.99007225036621);
            for (var i = 0; i < channel.Length; i++)
            {
                var weighed = floor.Next(shelf.Next(channel[i]));
                power[i] += weighed * weighed / channels.Count;
            }
        }
        var (sum, loudest) = (0.0, 0.0);
        for (var i = 0; i < power.Length; i++)
        {
            sum += power[i] - (i >= Window ? power[i - Window] : 0);
            loudest = Math.Max(loudest, sum);
        }
        return Math.Sqrt(loudest / Window);
    }

    sealed class Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double x1, x2, y1, y2;

        public double Next(double x)
        {
            var y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1) = (x1, x, y1, y);
            return y;
        }
    }
}
