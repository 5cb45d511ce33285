/*
 * Lists short sounds as named recipes, each with a delegate that layers strokes from Instruments
 * onto a new Sound. Reading the list draws nothing; the strokes are computed when a delegate runs.
 * Melodies fold an indexed array of keys into one Sound, so the index sets when and how loudly
 * each note comes.
 */
using static Dravik.Tools.Sounds.Instruments;

namespace Dravik.Tools.Sounds;

/// <summary>The small answers that all features share. They come often, so they are short and soft.</summary>
static class CommonRecipes
{
    /// <summary>
    /// Numbers of piano keys, a semitone apart: Key(A) is 440 * 2^((81 - 69) / 12) = 880. Mallet
    /// and Bell convert keys themselves, but Wood and Bubble take frequencies and need Key around
    /// them.
    /// </summary>
    const int C = 72, D = 74, E = 76, G = 79, A = 81, Octave = 12;

    /// <summary>
    /// In Bonus the five notes start 0.08 seconds apart, from 0 to 0.32, while the volume climbs
    /// from 0.6 to 1. CoinsLanding goes the other way: its six notes fall from 1 to 0.45, and a
    /// tenth note would already reach 0.01.
    /// </summary>
    public static IEnumerable<Recipe> All =>
    [
        new("Refusal", -22, () => new Sound()
            .Add(Mallet(E - Octave, 0.028, 1.6))
            .Add(Wood(160, 0.014), volume: 0.5)
            .Add(Mallet(C - Octave, 0.04, 1.6), at: 0.1)
            .Add(Wood(130, 0.016), at: 0.1, volume: 0.5)),
        new("Purchase", -21, () => new Sound()
            .Add(Wood(1100, 0.005), volume: 0.6)
            .Add(Bell(G + Octave, 0.025), at: 0.02, volume: 0.6)
            .Add(Bell(E + Octave, 0.025), at: 0.07, volume: 0.6)
            .Add(Bell(C + Octave, 0.07), at: 0.12)
            .Echo(0.3, 0.1)),
        new("Bonus", -21, () => new[] { C, D, E, G, C + Octave }.Index()
            .Aggregate(new Sound(), (sound, note) => sound.Add(Mallet(note.Item, 0.03 + 0.012 * note.Index), 0.08 * note.Index, 0.6 + 0.1 * note.Index))
            .Echo(0.4, 0.14)),
        new("Warning", -22, () => new Sound()
            .Add(Wood(Key(A), 0.016))
            .Add(Wood(Key(A + Octave), 0.006), volume: 0.4)),
        new("Landing", -25, () => new Sound()
            .Add(Bubble(330, Key(G), 0.016))
            .Add(Bell(G + Octave, 0.035), at: 0.02, volume: 0.35)),
        new("CoinsLanding", -25, () => new[] { E, G, A, G, C + Octave, A }.Index()
            .Aggregate(new Sound(), (sound, coin) => sound.Add(Bell(coin.Item + Octave, 0.018), 0.06 * coin.Index, 1 - 0.11 * coin.Index))
            .Echo(0.25, 0.1)),
        new("Loss", -24, () => new Sound()
            .Add(Bubble(Key(G), Key(C - Octave), 0.09), volume: 0.6)
            .Add(Air(0.7, 1100, -2, peak: 0.2, seed: 81))),
        new("Step", -23, () => new Sound()
            .Add(Mallet(C, 0.04, 1.4))
            .Add(Bell(C + Octave, 0.025), volume: 0.2)),
        new("Popup", -28, () => new Sound()
            .Add(Air(0.22, 380, 1.5, peak: 0.55, seed: 82))
            .Add(Bubble(200, Key(G - Octave), 0.025), at: 0.1, volume: 0.5)),
        new("Notice", -25, () => new Sound()
            .Add(Bell(G, 0.06))
            .Add(Bell(D + Octave, 0.1), at: 0.11, volume: 0.8)
            .Echo(0.4, 0.14)),
    ];
}
