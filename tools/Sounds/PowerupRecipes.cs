/*
 * Builds the bomb, drill, shuffle and combo sounds from the shared Instruments and two helpers of
 * its own, Motor for gliding engine tones and Crackle for scattered knocks. Each recipe holds a
 * delegate, so samples are computed when it runs, from newly made phase and noise state. Fixed
 * seeds make the scattered parts repeat exactly. Series such as the drill bites and combo rises
 * are spread into the list from a Select, which also numbers their names from 1.
 */
using static Dravik.Tools.Sounds.Instruments;

namespace Dravik.Tools.Sounds;

/// <summary>Bomb, drill, shuffle and combo.</summary>
static class PowerupRecipes
{
    const int C = 72, D = 74, E = 76, G = 79, A = 81, Octave = 12;

    /// <summary>
    /// Shared by two users: Shuffle plays all eleven keys, and the combo rises take the last six,
    /// 72 to 84. Adding or removing a key therefore shifts Shuffle's timing against its closing
    /// bells and can change which notes the rises get.
    /// </summary>
    static readonly int[] ladder = [C - Octave, D - Octave, E - Octave, G - Octave, A - Octave, C, D, E, G, A, C + Octave];

    /// <summary>
    /// Shuffle's ladder starts at 0.85 and its eleventh note at 0.85 + 0.115 * 10 = 2 seconds, just
    /// before the two bells at 2.1. The drill bites offset their seeds by the index, so the three
    /// differ in their knocks and air as well as in pitch.
    /// </summary>
    public static IEnumerable<Recipe> All =>
    [
        new("powerups/BombFuse", -23, () => Crackle(new Sound(), 14, 0.55, 2600, seed: 3)
            .Add(Bubble(150, 390, 0.03), volume: 1.4)
            .Add(Air(0.65, 3400, 0.4, peak: 0.2), at: 0.04, volume: 0.4)),
        new("powerups/BombThrow", -21, () => new Sound()
            .Add(Air(0.45, 320, 2, peak: 0.3))
            .Add(Motor(0.45, 1250, 800, roughness: 0), at: 0.05, volume: 0.06)),
        new("powerups/BombTouch", -22, () => new Sound()
            .Add(Wood(150, 0.02))
            .Add(Air(0.14, 600, 2, peak: 0.9), volume: 0.4)),
        new("powerups/BombBlast", -15, () => Crackle(new Sound(), 22, 0.9, 420, seed: 7, from: 0.1)
            .Add(Bubble(190, 52, 0.11), volume: 2.2)
            .Add(Air(1, 700, -2.6, peak: 0.015, seed: 4), volume: 4)
            .Add(Air(0.3, 2600, -1.8, peak: 0.02, seed: 5), volume: 1.1)
            .Echo(0.9, 0.2), Stereo: true),

        new("powerups/DrillReady", -23, () => new Sound()
            .Add(Wood(900, 0.006), volume: 0.6)
            .Add(Motor(0.35, 130, 262), at: 0.03, volume: 0.5)),
        new("powerups/DrillStart", -21, () => new Sound()
            .Add(Motor(0.85, 130, 392))
            .Add(Air(0.7, 400, 1.6, peak: 0.7), volume: 0.8)),
        .. new[] { 262, 247, 280 }.Select((pitch, index) => new Recipe($"powerups/DrillBite{index + 1}", -19, () => Crackle(new Sound(), 9, 0.16, 700, seed: (uint)index + 11)
            .Add(Motor(0.24, pitch, pitch * 0.8), volume: 0.55)
            .Add(Air(0.2, 1500, -0.8, peak: 0.2, seed: (uint)index + 3), volume: 0.7)
            .Add(Wood(140, 0.02), at: 0.07))),
        new("powerups/DrillExit", -23, () => new Sound()
            .Add(Motor(0.7, 392, 150), volume: 0.6)
            .Add(Air(0.6, 1200, -1.2, peak: 0.15))),

        new("powerups/Shuffle", -19, () => ladder.Index()
            .Aggregate(new Sound(), (sound, note) => sound.Add(Mallet(note.Item, 0.06), 0.85 + 0.115 * note.Index, 0.6, note.Index % 2 * 0.6 - 0.3))
            .Add(Bubble(130, 390, 0.04))
            .Add(Air(0.55, 350, 2.2, peak: 0.25), volume: 1.2)
            .Add(Air(1.5, 1500, -1.2, peak: 0.5, seed: 6), at: 0.5, volume: 0.25)
            .Add(Bell(E + Octave, 0.08), at: 2.1, volume: 0.3)
            .Add(Bell(G + Octave, 0.08), at: 2.1, volume: 0.2)
            .Echo(0.7, 0.18), Stereo: true),

        .. ladder[^6..].Select((key, step) => new Recipe($"combo/Rise{step + 1}", -21, () => new Sound()
            .Add(Bell(key, 0.05), volume: 0.7)
            .Add(Bell(key + Octave, 0.09), at: 0.07)
            .Add(Air(0.25, 900, 1.6, peak: 0.3), volume: 0.25)
            .Echo(0.5, 0.16))),
        new("combo/Result", -20, () => new Sound()
            .Add(Air(0.35, 400, 1.6, peak: 0.3), volume: 0.6)
            .Add(Mallet(G - Octave), at: 0.05)
            .Add(Mallet(C, 0.14), at: 0.15)
            .Echo(0.6, 0.16)),
        new("combo/Record", -18, () => new Sound()
            .Add(Mallet(G), volume: 0.7)
            .Add(Mallet(G), at: 0.1, volume: 0.7)
            .Add(Bubble(150, 480, 0.03), at: 0.2, side: -0.6)
            .Add(Bubble(170, 520, 0.03), at: 0.22, side: 0.6)
            .Add(Bell(C + Octave, 0.2), at: 0.2)
            .Add(Bell(E + Octave, 0.2), at: 0.2, volume: 0.5)
            .Add(Pad(C, 0.9), at: 0.2, volume: 0.16)
            .Echo(0.8, 0.2), Stereo: true),
    ];

    /// <summary>A small engine that speeds up or runs down.</summary>
    static double[] Motor(double seconds, double from, double to, double roughness = 1) => Sound.Draw(seconds, () =>
    {
        // Made inside the outer function, so that every drawing starts at phase zero.
        var turns = 0.0;
        return t =>
        {
            // The pitch glides, so the phase is summed sample by sample; multiplying the current
            // pitch by t would bend the tone wrongly. This needs one call per sample, in order.
            // From 130 to 392 the pitch is 261 halfway.
            turns += (from + (to - from) * Exact.Smooth(t / seconds)) / Sound.Rate;
            var buzz = 0.5 * Exact.Sin(2 * turns) + 0.35 * Exact.Sin(3 * turns) + 0.2 * Exact.Sin(5 * turns);
            // A roughness of 0 removes both the buzz and the tremor and leaves a plain sine, as in
            // BombThrow. At 1 the tremor swings the volume between 0.6 and 1.4 once in six turns.
            // The last factors fade in over 0.04 seconds and out over the final third.
            return (Exact.Sin(turns) + roughness * buzz) * (1 + 0.4 * roughness * Exact.Sin(turns / 6)) * Exact.Smooth(t / 0.04) * Exact.Smooth((seconds - t) / seconds * 3);
        };
    });

    /// <summary>Small knocks around a pitch, fewer and softer as time goes.</summary>
    static Sound Crackle(Sound sound, int count, double seconds, double frequency, uint seed, double from = 0)
    {
        // Each knock draws three numbers in the order of the arguments: pitch, time, side.
        // Swapping them or adding a draw changes all that follows for the same seed.
        var chance = new Noise(seed);
        for (var i = 0; i < count; i++)
        {
            var place = (double)i / count;
            // The first knock falls exactly at from, since its place is 0. With 9 knocks in 0.16
            // seconds the last has place 8/9, so it comes at 0.142 at the latest, with volume
            // 0.056.
            sound.Add(Wood(frequency * chance.Between(0.6, 1.6), 0.007), from + seconds * place * chance.Between(0.7, 1), 0.5 * (1 - place), chance.Next() * 0.8);
        }
        // Hands back the sound it was given, so a recipe can go on chaining; the loop relies on
        // Add changing that sound in place.
        return sound;
    }
}
