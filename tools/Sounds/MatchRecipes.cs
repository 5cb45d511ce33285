/*
 * Builds the sounds for slots, rows and the booster as recipes whose delegates layer strokes on a
 * fresh Sound when run. The two longer ones fold a list of keys into the sound first, then add a
 * pad or air and the echo.
 */
using static Dravik.Tools.Sounds.Instruments;

namespace Dravik.Tools.Sounds;

/// <summary>Emojis, their rows and the booster.</summary>
static class MatchRecipes
{
    const int C = 72, E = 76, G = 79, Octave = 12;

    /// <summary>
    /// Booster's side term alternates between -0.4 and 0.4 with the index, so its five bells,
    /// starting from 0.15 to 0.55 seconds, switch sides note by note.
    /// </summary>
    public static IEnumerable<Recipe> All =>
    [
        new("match/Slot", -22, () => new Sound()
            .Add(Bubble(320, 720, 0.03))
            .Add(Mallet(G, 0.05), at: 0.02, volume: 0.5)),

        new("match/MixedRow", -21, () => new Sound()
            .Add(Mallet(C))
            .Add(Mallet(G, 0.14), at: 0.09)
            .Echo(0.5, 0.14)),

        new("match/SameRow", -18, () => new[] { C, E, G, C + Octave }.Index()
            .Aggregate(new Sound(), (sound, note) => sound.Add(Bell(note.Item, 0.08 + 0.03 * note.Index), 0.07 * note.Index))
            .Add(Pad(C, 0.7), at: 0.2, volume: 0.14)
            .Echo(0.7, 0.2), Stereo: true),

        new("match/Booster", -20, () => new[] { G + Octave, E + Octave, C + Octave, G, E + Octave }.Index()
            .Aggregate(new Sound(), (sound, note) => sound.Add(Bell(note.Item, 0.05), 0.15 + 0.1 * note.Index, 0.6, note.Index % 2 * 0.8 - 0.4))
            .Add(Air(0.5, 700, 2, peak: 0.4), volume: 0.7)
            .Echo(0.6, 0.18), Stereo: true),
    ];
}
