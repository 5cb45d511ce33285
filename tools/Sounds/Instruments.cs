namespace Dravik.Tools.Sounds;

/// <summary>The voices of the game: wood, mallets, bells, bubbles and air. Each gives the samples of one stroke.</summary>
static class Instruments
{
    /// <summary>The frequency of a key of the piano; 60 is the middle C, one step a semitone.</summary>
    public static double Key(double key) => 440 * Exact.Exp2((key - 69) / 12);

    /// <summary>A soft beater on a bar of wood.</summary>
    /// <param name="halfLife">Seconds in which it fades to half.</param>
    public static double[] Mallet(double key, double halfLife = 0.09, double hardness = 1) => Struck(Key(key), halfLife, 0.003,
        (1, 1, 1), (2, 0.1 * hardness, 0.5), (3.93, 0.2 * hardness, 0.3), (9.2, 0.04 * hardness, 0.12));

    /// <summary>A small bell, high and clear.</summary>
    public static double[] Bell(double key, double halfLife = 0.16) => Struck(Key(key), halfLife, 0.002,
        (1, 1, 1), (2.002, 0.25, 0.6), (3.01, 0.12, 0.35), (4.2, 0.05, 0.2));

    /// <summary>A knock on something hollow.</summary>
    public static double[] Wood(double frequency, double halfLife = 0.012) => Struck(frequency, halfLife, 0.0012,
        (1, 1, 1), (2.31, 0.4, 0.6), (4.07, 0.12, 0.35));

    /// <summary>A chord tone that swells and goes.</summary>
    public static double[] Pad(double key, double seconds) => Sound.Draw(seconds, () =>
    {
        var frequency = Key(key);
        return t =>
        {
            var tone = Exact.Sin(frequency * 0.998 * t) + Exact.Sin(frequency * 1.002 * t) + 0.2 * Exact.Sin(2 * frequency * t) + 0.08 * Exact.Sin(3 * frequency * t);
            return tone / 2 * Exact.Smooth(t / seconds * 4) * Exact.Smooth((seconds - t) / seconds * 1.4);
        };
    });

    /// <summary>A bubble that bursts: a tone that leaps up and is gone.</summary>
    public static double[] Bubble(double from, double to, double halfLife = 0.018) => Sound.Draw(halfLife * 12, () =>
    {
        var turns = 0.0;
        return t =>
        {
            turns += (to + (from - to) * Exact.Exp2(-t / halfLife)) / Sound.Rate;
            return Exact.Sin(turns) * Exact.Smooth(t / 0.003) * Exact.Exp2(-t / halfLife);
        };
    });

    /// <summary>A breath of air that rises or falls.</summary>
    /// <param name="peak">When it is loudest, as a share of its length.</param>
    public static double[] Air(double seconds, double from, double octaves, double peak = 0.35, uint seed = 1) => Sound.Draw(seconds, () =>
    {
        var (noise, first, second) = (new Noise(seed), new BandPass(0.9), new BandPass(0.9));
        return t =>
        {
            var place = t / seconds;
            var frequency = from * Exact.Exp2(place * octaves);
            var swell = place < peak ? Exact.Smooth(place / peak) : Exact.Smooth((1 - place) / (1 - peak));
            return 3 * second.Next(first.Next(noise.Next(), frequency), frequency) * swell * swell;
        };
    });

    static double[] Struck(double frequency, double halfLife, double attack, params (double Ratio, double Volume, double Life)[] tones) =>
        Sound.Draw(halfLife * 12, () => t =>
        {
            var sum = 0.0;
            foreach (var (ratio, volume, life) in tones)
                if (frequency * ratio < 12000)
                    sum += volume * Exact.Sin(frequency * ratio * t) * Exact.Exp2(-t / halfLife / life);
            return sum * Exact.Smooth(t / attack);
        });
}
