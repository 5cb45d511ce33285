/*
 * Holds the game's sounds as recipes: a name, a loudness and a function that builds the sound.
 * Recipes.All only lists them; the strokes are drawn when Make calls Play, brings the result to
 * its loudness and packs it as WAV bytes. A Play function lays strokes from Instruments into a new
 * Sound, at seconds counted from its beginning and not from the stroke before. Arpeggio, Glitter,
 * Rockets and Bubbles add whole groups to the Sound they are handed and return it, so that calls
 * chain. Echo acts only on what was added before it, so it belongs at the end of a chain.
 */
using static Dravik.Tools.Sounds.Instruments;

namespace Dravik.Tools.Sounds;

/// <param name="Loudness">Decibels below full. What is heard most is the softest.</param>
sealed record Recipe(string Name, double Loudness, Func<Sound> Play, bool Stereo = false)
{
    /// <summary>
    /// Play has to build a new Sound on each call: for a stereo recipe Finish filters the Sound's
    /// own buffers, so one that was kept and made again would be filtered twice. Finish scales the
    /// whole mix to Loudness, so the volumes inside a recipe count only against each other;
    /// doubling them all leaves the file as loud as before.
    /// </summary>
    public byte[] Make() => Sound.ToWav(Play().Finish(Loudness, Stereo));
}

/// <summary>
/// The sounds of the game. All of them live in C major without its half steps, so whatever sounds together fits.
/// </summary>
static class Recipes
{
    /// <summary>
    /// Keys count half steps, so G - Octave is 67 and C + Octave is 84. F and B are missing because
    /// they are the notes of C major that lie a half step from a neighbour. A shifted key has to
    /// land on one of these five again: the coins add 5, which takes E to A, G to C + Octave and A
    /// to D + Octave, while C would land on F. ObjectiveMet writes its keys as bare numbers: G, C +
    /// Octave and G + Octave.
    /// </summary>
    const int C = 72, D = 74, E = 76, G = 79, A = 81, Octave = 12;

    /// <summary>
    /// Glitter and Bubbles pick from this by an index from 0 to 7, so their limits have to change
    /// along with its length. The rising order counts too: block/leave and block/glass take their
    /// keys from the front, one step higher for each variant, and win/Stars runs through it all and
    /// goes on from 88 to 91 and 93.
    /// </summary>
    static readonly int[] scale = [C, D, E, G, A, C + Octave, D + Octave, E + Octave];

    /// <summary>Eight steps up to a C.</summary>
    static readonly int[] climb = [G - Octave, A - Octave, C, D, E, G, A, C + Octave];

    /// <summary>
    /// Each read builds the list anew, with the common, powerup and match recipes at its end.
    /// Families of variants come from Select, whose index plus one ends the name: climb gives
    /// block/bump1 with key 67 up to block/bump8 with key 84. Names have to differ, since a later
    /// recipe of the same name would overwrite the earlier file. A side is heard as a direction
    /// only with Stereo: true. Otherwise both channels are averaged and it merely softens the
    /// stroke: at side 0.5 the left gets half and the right all, which makes 0.75 of the volume.
    /// </summary>
    public static IEnumerable<Recipe> All =>
    [
        new("ButtonPress", -22, () => new Sound()
            .Add(Wood(Key(G - Octave)), volume: 0.8)
            .Add(Bubble(260, Key(C)))),
        new("ButtonSoft", -25, () => new Sound()
            .Add(Wood(Key(E - Octave), 0.009), volume: 0.7)
            .Add(Bubble(220, Key(G - Octave), 0.014))),
        new("ButtonReward", -21, () => new Sound()
            .Add(Wood(Key(G - Octave)), volume: 0.5)
            .Add(Mallet(G, 0.035))
            .Add(Bell(G + Octave, 0.03), volume: 0.25)),

        .. climb.Select((key, step) => new Recipe($"block/bump{step + 1}", -18, () => new Sound()
            .Add(Wood(190, 0.016), volume: 0.9)
            .Add(Mallet(key, 0.065))
            .Echo(0.35, 0.12))),
        .. new[] { 1.0, 0.94, 1.07 }.Select((size, index) => new Recipe($"block/move{index + 1}", -21, () => new Sound()
            .Add(Wood(240 * size, 0.01), volume: 0.6)
            .Add(Air(0.17, 420 * size, 0.9, peak: 0.25, seed: (uint)index + 20)))),
        .. scale.Take(6).Select((key, step) => new Recipe($"block/leave{step + 1}", -20, () => new Sound()
            .Add(Bubble(Key(key) * 0.4, Key(key), 0.024))
            .Add(Mallet(key, 0.055, hardness: 0.6), at: 0.01, volume: 0.5)
            .Add(Air(0.32, 500, 1.6, peak: 0.35), volume: 0.7)
            .Echo(0.35, 0.14))),
        .. scale.Take(5).Select((key, step) => new Recipe($"block/glass{step + 1}", -20, () => new Sound()
            .Add(Wood(900, 0.004), volume: 0.35)
            .Add(Bell(key, 0.07))
            .Echo(0.45, 0.16))),
        new("block/glide", -22, () => new Sound()
            .Add(Air(0.28, 900, 1.3, peak: 0.3, seed: 31), volume: 0.8)
            .Add(Bell(C + Octave, 0.04), at: 0.02, volume: 0.25)),
        .. climb.Take(5).Select((key, step) => new Recipe($"block/blub{step + 1}", -19, () => new Sound()
            .Add(Bubble(Key(key) * 0.35, Key(key) * 0.75, 0.03))
            .Echo(0.25, 0.1))),
        new("block/pop", -19, () => new Sound()
            .Add(Bubble(190, Key(G), 0.022))
            .Add(Air(0.14, 700, 1, peak: 0.15, seed: 32), volume: 0.3)),
        new("block/stuck", -22, () => Enumerable.Range(0, 4)
            .Aggregate(new Sound(), (sound, knock) => sound.Add(Wood(knock % 2 == 0 ? 310 : 260, 0.01), at: 0.055 * knock, volume: 1 - 0.2 * knock))),
        new("block/turn", -21, () => Enumerable.Range(0, 3)
            .Aggregate(new Sound(), (sound, tooth) => sound.Add(Wood(620 + 110 * tooth, 0.005), at: 0.045 * tooth, volume: 0.6))
            .Add(Air(0.2, 500, 1.2, peak: 0.5, seed: 33), volume: 0.5)
            .Add(Mallet(G - Octave, 0.04), at: 0.17)),
        new("block/arrive", -27, () => Enumerable.Range(0, 7)
            .Aggregate(new Sound(), (sound, knock) => sound.Add(Wood(Key(climb[knock] - Octave), 0.009), at: 0.4 + 0.065 * knock, volume: 0.5 - 0.04 * knock))
            .Add(Air(0.75, 1300, -1.7, peak: 0.4, seed: 34))),
        new("block/unlock", -18, () => new Sound()
            .Add(Wood(1250, 0.006), volume: 0.4)
            .Add(Wood(820, 0.009), at: 0.07, volume: 0.6)
            .Add(Mallet(G), at: 0.15, volume: 0.8)
            .Add(Mallet(C + Octave, 0.12), at: 0.23)
            .Add(Bell(G + Octave, 0.12), at: 0.23, volume: 0.15)
            .Echo(0.6, 0.16)),
        .. new[] { E, G, A }.Select((key, index) => new Recipe($"block/coin{index + 1}", -18, () => new Sound()
            .Add(Bell(key + Octave, 0.03), volume: 0.7)
            .Add(Bell(key + Octave + 5, 0.06), at: 0.055)
            .Echo(0.3, 0.1))),

        new("LevelComplete", -18, () => Arpeggio(new Sound(), 0.11, C, E, G, C + Octave, E + Octave)
            .Add(Pad(C - Octave, 1.9), at: 0.4, volume: 0.16, side: -0.4)
            .Add(Pad(G - Octave, 1.9), at: 0.4, volume: 0.14, side: 0.4)
            .Add(Pad(E, 1.9), at: 0.44, volume: 0.1)
            .Add(Bell(G + Octave, 0.3), at: 0.56, volume: 0.16, side: 0.5)
            .Add(Bell(C + 2 * Octave, 0.35), at: 0.68, volume: 0.1, side: -0.5)
            .Echo(1.1, 0.22), Stereo: true),
        new("LevelFailed", -21, () => new Sound()
            .Add(Mallet(A - Octave, 0.13, 0.5))
            .Add(Mallet(E - Octave, 0.14, 0.5), at: 0.19)
            .Add(Mallet(C - Octave, 0.2, 0.4), at: 0.4)
            .Add(Pad(A - 2 * Octave, 1), at: 0.36, volume: 0.22)
            .Echo(0.8, 0.2)),
        new("GiftBounce", -20, () => new Sound()
            .Add(Wood(150, 0.02), volume: 0.9)
            .Add(Bubble(170, Key(G - Octave), 0.035), volume: 0.8)
            .Add(Wood(420, 0.008), at: 0.3, volume: 0.3)),
        new("GiftOpen", -19, () => new Sound()
            .Add(Air(0.5, 300, 2.2, peak: 0.85, seed: 61), volume: 0.6)
            .Add(Bubble(150, Key(C), 0.035), at: 0.5)
            .Add(Wood(260, 0.015), at: 0.5, volume: 0.7)
            .Add(Bell(G + Octave, 0.1), at: 0.56, volume: 0.25)
            .Echo(0.5, 0.15)),
        new("PieceCollected", -19, () => Arpeggio(new Sound(), 0.06, [E, A, E + Octave], Bell)
            .Add(Bubble(260, Key(E), 0.02), volume: 0.6)
            .Echo(0.5, 0.15)),
        new("PieceFits", -18, () => new Sound()
            .Add(Wood(700, 0.006), volume: 0.6)
            .Add(Wood(230, 0.018), at: 0.035)
            .Add(Mallet(C + Octave, 0.1), at: 0.05, volume: 0.6)
            .Add(Bell(G + Octave, 0.16), at: 0.13, volume: 0.25)
            .Echo(0.6, 0.16)),
        new("GoalComplete", -19, () => Glitter(new Sound()
            .Add(Mallet(G, 0.07))
            .Add(Mallet(C + Octave, 0.08), at: 0.1)
            .Add(Bell(E + Octave, 0.2), at: 0.3, volume: 0.6)
            .Add(Bell(G + Octave, 0.24), at: 0.3, volume: 0.4), 6, 0.4, seed: 31, from: 0.36)
            .Echo(0.6, 0.16)),
        new("SkinFull", -18, () => Arpeggio(new Sound(), 0.07, [G - Octave, C, E, G, C + Octave], Bell)
            .Add(Pad(C, 1.2), at: 0.28, volume: 0.14)
            .Add(Bell(E + Octave, 0.3), at: 0.42, volume: 0.25, side: 0.4)
            .Echo(0.9, 0.22), Stereo: true),

        new("LayerShift", -21, () => Arpeggio(new Sound(), 0.09, C - Octave, G - Octave, C, E)
            .Add(Air(0.9, 260, 1.6, peak: 0.5), volume: 0.45)
            .Echo(0.7, 0.2)),
        new("ObjectiveMet", -22, () => new Sound()
            .Add(Mallet(79, 0.06), volume: 0.7)
            .Add(Mallet(84, 0.06), at: 0.07, volume: 0.8)
            .Add(Bell(91), at: 0.14, volume: 0.6)),
        new("LayerClear", -19, () => Glitter(new Sound()
            .Add(Bubble(120, 420, 0.04))
            .Add(Air(0.8, 420, 2.2, peak: 0.3), volume: 0.7), 16, 0.7, seed: 17)
            .Echo(0.6, 0.18)),

        new("RewardRattle", -22, () => Enumerable.Range(0, 9)
            .Aggregate(new Sound(), (sound, knock) => sound.Add(Wood(300 + 34 * knock, 0.01), at: 0.66 * Math.Sqrt(knock / 9.0), volume: 0.4 + 0.07 * knock))
            .Add(Air(0.7, 500, 1.6, peak: 0.9), volume: 0.35)),
        new("ChestOpen", -21, () => new Sound()
            .Add(Wood(1100, 0.006), volume: 0.5)
            .Add(Wood(700, 0.009), at: 0.09, volume: 0.7)
            .Add(Air(0.3, 380, 1.4, peak: 0.6), at: 0.18, volume: 0.5)
            .Add(Wood(170, 0.02), at: 0.42)),
        new("MiniGameReveal", -21, () => Arpeggio(new Sound(), 0.09, [G - Octave, C, E, G], Bell)
            .Add(Air(0.9, 300, 2, peak: 0.6), volume: 0.6)
            .Echo(0.6, 0.18)),
        new("WheelTick", -26, () => new Sound()
            .Add(Wood(1350, 0.004))
            .Add(Wood(520, 0.009), volume: 0.5)),
        new("SlotLever", -22, () => Enumerable.Range(0, 6)
            .Aggregate(new Sound(), (sound, tooth) => sound.Add(Wood(900 - 60 * tooth, 0.005), at: 0.36 * Math.Sqrt(tooth / 6.0), volume: 0.5))
            .Add(Wood(170, 0.022), at: 0.4)),
        new("ReelTick", -31, () => new Sound().Add(Wood(760, 0.004)).Add(Wood(380, 0.011), volume: 0.3)),
        .. new[] { C, E, G }.Select((key, reel) => new Recipe($"ReelStop{reel + 1}", -19, () => new Sound()
            .Add(Wood(180, 0.018))
            .Add(Mallet(key, 0.08), at: 0.01, volume: 0.8)
            .Echo(0.35, 0.12))),
        new("DiceKnock", -22, () => new Sound()
            .Add(Wood(620, 0.008))
            .Add(Wood(1480, 0.004), at: 0.012, volume: 0.5)
            .Add(Wood(210, 0.014), volume: 0.6)),
        new("HammerFound", -20, () => Arpeggio(new Sound(), 0.07, G - Octave, C, G)
            .Add(Bubble(180, 520, 0.03), volume: 0.7)
            .Echo(0.45, 0.15)),
        new("HammerSwing", -24, () => new Sound()
            .Add(Wood(820, 0.008), volume: 0.4)
            .Add(Air(0.55, 260, 2.2, peak: 0.85, seed: 71))),
        new("HammerHit", -17, () => new Sound()
            .Add(Wood(175, 0.03))
            .Add(Bubble(300, 110, 0.04), volume: 0.7)
            .Add(Wood(640, 0.008), volume: 0.6)
            .Add(Air(0.7, 500, 2, peak: 0.3, seed: 72), at: 0.04, volume: 0.3)
            .Echo(0.5, 0.15)),
        new("HammerMiss", -20, () => new Sound()
            .Add(Wood(170, 0.02))
            .Add(Wood(210, 0.012), at: 0.13, volume: 0.45)
            .Add(Bubble(330, 140, 0.05), at: 0.05, volume: 0.5)),
        .. new[] { C, E, G, C + Octave }.Select((key, slot) => new Recipe($"HammerSlot{slot + 1}", -20, () => new Sound()
            .Add(Mallet(key, 0.08))
            .Add(Bell(key + Octave, 0.05), volume: 0.3)
            .Echo(0.35, 0.12))),
        new("HammerBell", -19, () => new Sound()
            .Add(Bell(G + Octave, 0.12))
            .Add(Bell(G + Octave, 0.22), at: 0.16, volume: 0.8)
            .Add(Bell(C + Octave, 0.22), at: 0.16, volume: 0.4)
            .Echo(0.8, 0.2)),
        new("MultiplierStop", -21, () => new Sound()
            .Add(Wood(820, 0.01), volume: 0.8)
            .Add(Bell(G + Octave, 0.08), at: 0.03, volume: 0.5)),
        new("GoldenBlock", -22, () => Glitter(Arpeggio(new Sound(), 0.05, [G, C + Octave, E + Octave], Bell), 10, 0.6, seed: 21, from: 0.1)
            .Echo(0.6, 0.2)),
        new("Treasure", -19, () => Glitter(Arpeggio(new Sound(), 0.06, [G, C + Octave, E + Octave, G + Octave], Bell)
            .Add(Bubble(150, 480, 0.03))
            .Add(Pad(C, 0.8), at: 0.1, volume: 0.14), 12, 0.6, seed: 23, from: 0.2)
            .Echo(0.6, 0.18)),
        new("ChestKey", -20, () => new Sound()
            .Add(Bubble(260, 640, 0.025), volume: 0.7)
            .Add(Bell(E + Octave, 0.06), at: 0.05, volume: 0.6)
            .Add(Bell(A + Octave, 0.12), at: 0.13, volume: 0.7)
            .Echo(0.4, 0.15)),
        new("RewardReveal", -17, () => Glitter(Arpeggio(new Sound(), 0.06, [C, E, G, C + Octave, E + Octave, G + Octave], Bell)
            .Add(Bubble(130, 460, 0.04))
            .Add(Pad(C - Octave, 1.3), at: 0.1, volume: 0.16, side: -0.4)
            .Add(Pad(G - Octave, 1.3), at: 0.1, volume: 0.14, side: 0.4), 18, 0.9, seed: 11, from: 0.3)
            .Echo(0.9, 0.2), Stereo: true),

        // It is played at a third of its volume.
        new("Confetti", -12, () => Glitter(new Sound()
            .Add(Bubble(140, 420, 0.03))
            .Add(Bubble(170, 520, 0.025), at: 0.07, volume: 0.7, side: 0.6)
            .Add(Air(0.7, 1500, -0.7, peak: 0.08), volume: 0.2), 34, 1.2, seed: 5)
            .Echo(0.6, 0.15), Stereo: true),
        new("win/Fireworks", -19, () => Glitter(Rockets(new Sound()), 40, 1.9, seed: 9, from: 0.5)
            .Echo(1, 0.2)),
        new("win/Bubbles", -20, () => Bubbles(new Sound(), seed: 3)
            .Echo(0.7, 0.2)),
        new("win/Stars", -20, () => Arpeggio(new Sound(), 0.075, [.. scale, G + Octave, A + Octave], Bell)
            .Add(Pad(C, 1.5), at: 0.3, volume: 0.1)
            .Echo(1.2, 0.25)),

        .. CommonRecipes.All,
        .. PowerupRecipes.All,
        .. MatchRecipes.All,
    ];

    /// <summary>
    /// Mallet is wrapped in a lambda because it also takes a hardness, so it does not fit the
    /// two-argument delegate by its bare name as Bell does.
    /// </summary>
    static Sound Arpeggio(Sound sound, double step, params int[] keys) => Arpeggio(sound, step, keys, (key, life) => Mallet(key, life));

    /// <summary>Keys one after the other, from left to right; the last one stands longer.</summary>
    static Sound Arpeggio(Sound sound, double step, int[] keys, Func<double, double, double[]> instrument)
    {
        // Volume starts at 0.65 and side at -0.3, and both rise evenly with the key's index. As
        // the index is divided by the count, the last key stays short of 1 and 0.3: of five keys
        // it gets 0.65 + 0.35 * 4 / 5 = 0.93 and 0.6 * 4 / 5 - 0.3 = 0.18. With a step of 0.11 it
        // starts at 0.44 seconds. No keys leave the sound as it was.
        for (var i = 0; i < keys.Length; i++)
            sound.Add(instrument(keys[i], i == keys.Length - 1 ? 0.26 : 0.12), i * step, 0.65 + 0.35 * i / keys.Length, 0.6 * i / keys.Length - 0.3);
        // This is the Sound that was handed in, changed in place. What is chained on still counts
        // its time from zero, not from the last key.
        return sound;
    }

    /// <summary>Small high bells here and there, fewer and softer as time goes.</summary>
    static Sound Glitter(Sound sound, int count, double seconds, uint seed, double from = 0.05)
    {
        // A generator of its own keeps one recipe's draws apart from another's. Each bell takes
        // five draws in the order of the arguments: key, life, delay, volume and side. Swapping or
        // adding one shifts the draws of the bells after it.
        var chance = new Noise(seed);
        for (var i = 0; i < count; i++)
        {
            // Runs from 0 to just below 1; without the cast the whole-number division would give 0
            // each time. Squaring it crowds the bells at the start: with 10 bells over 0.6 seconds
            // from 0.1, bell 5 has place 0.5 and starts at 0.1 + 0.6 * 0.25 = 0.25, before its
            // random delay, at no more than half of the first one's top volume. The upper bound of
            // 7.99 keeps the cast index within the eight keys of scale, and i % 2 + 1 lifts the
            // bells by one and two octaves in turn.
            var place = (double)i / count;
            sound.Add(Bell(scale[(int)chance.Between(0, 7.99)] + Octave * (i % 2 + 1), chance.Between(0.02, 0.06)),
                from + seconds * place * place + chance.Between(0, 0.04), 0.4 * (1 - place) * chance.Between(0.5, 1), chance.Next() * 0.9);
        }
        return sound;
    }

    /// <summary>
    /// Each rocket is a faint rush of air, then 0.4 seconds later a full bubble falling from 230 to
    /// 75 together with a second, soft breath of air. The bursts thus come at 0.4, 0.85 and 1.2
    /// seconds, and win/Fireworks starts its glitter at 0.5, just after the first.
    /// </summary>
    static Sound Rockets(Sound sound)
    {
        // Both arrays are read with the same index, so each needs an entry for every turn of the
        // loop.
        var (times, sides) = (new[] { 0, 0.45, 0.8 }, new[] { -0.5, 0.5, 0.1 });
        // The seeds run from 2 to 4 for the rise and from 6 to 8 for the burst, so no two of the
        // six rushes share one.
        for (var i = 0; i < 3; i++)
            sound.Add(Air(0.42, 700 + 120 * i, 1.5, peak: 0.8, seed: (uint)i + 2), times[i], 0.2, sides[i])
                .Add(Bubble(230, 75, 0.07), times[i] + 0.4, 1, sides[i])
                .Add(Air(0.7, 1500, -1.6, peak: 0.03, seed: (uint)i + 6), times[i] + 0.4, 0.25, sides[i]);
        return sound;
    }

    /// <summary>
    /// Starts lie 0.07 seconds apart, and the random delay of up to 0.03 is too small to change
    /// their order.
    /// </summary>
    static Sound Bubbles(Sound sound, uint seed)
    {
        var chance = new Noise(seed);
        for (var i = 0; i < 18; i++)
        {
            // Two bubbles share each step of the scale, the second an octave lower: i = 6 gives 79
            // and i = 7 gives 67. Eighteen bubbles would need a ninth step, so Math.Min repeats
            // the top one for the last two. The result is what Key returns, not a key number,
            // which is why it can be scaled by 0.45 for the bubble's start.
            var key = Key(scale[Math.Min(7, i / 2)] - (i % 2 == 0 ? 0 : Octave));
            sound.Add(Bubble(key * 0.45, key, chance.Between(0.02, 0.045)), i * 0.07 + chance.Between(0, 0.03), chance.Between(0.5, 1), chance.Next() * 0.8);
        }
        return sound;
    }
}
