/*
 * Checks that the game survives bad stored values. Travel plays a journey and gathers what was
 * stored; each test then swaps some values for damaged ones and hands them to FaultOf, which
 * starts a game on them and plays until a level is won. FaultOf returns null when all went well
 * and a description otherwise. The tests differ in what they damage: one value at a time, a
 * quarter of them together, or keys that were looked for but not found.
 */
using Dravik.Ecs;
using Dravik.Engine.Storage;
using Dravik.Engine.Timing;
using Dravik.Levels.Flow;
using Xunit;
using Xunit.Abstractions;

namespace Dravik.Tests.Play;

/// <summary>A stored value is damaged: the game starts and a level can be won. DAMAGE_EVERY=1 tries all of them in turn.</summary>
public sealed class DamageTests(ITestOutputHelper output)
{
    /// <summary>How the game says that it has noticed.</summary>
    static readonly string[] complaints = ["damaged", "holds no number", "can't be read", "Error loading level"];

    /// <summary>
    /// Tries a sample of the damages, each in a game of its own, and collects the faults so that
    /// one run reports them together.
    /// </summary>
    [Theory]
    [MemberData(nameof(Knobs.SetUpNames), MemberType = typeof(Knobs))]
    public void Each_value_in_turn(string setUp)
    {
        var (setup, sound) = Travel(setUp, Knobs.Levels ?? (Knobs.DamageEvery == null ? 2 : 30));
        var all = Damage.AllOf(sound).Where(damage => Knobs.DamagedKeys.IsMatch(damage.Key)).ToArray();
        // By default the stride leaves about four: 100 damages give a stride of 25. Max keeps it
        // from being 0, by which the seed couldn't be divided, when there are fewer than four.
        var every = Knobs.DamageEvery ?? Math.Max(1, all.Length / 4);
        // The seed shifts the starting point, so that other seeds reach other damages.
        var tried = all.Skip(SeededAttribute.NextSeed() % every).Where((_, index) => index % every == 0).ToArray();
        output.WriteLine($"{tried.Length} of {all.Length} damages to {all.DistinctBy(damage => damage.Key).Count()} of {sound.Count} keys: {string.Join(" ", all.Select(damage => damage.Key).Distinct())}");

        var faults = tried.Select(damage => FaultOf(setup, sound, damage) is { } fault ? $"{damage}: {fault}" : null).OfType<string>().ToArray();

        if (faults.Length > 0) Assert.Fail(string.Join("\n\n", faults));
    }

    /// <summary>Quick, and it touches every key.</summary>
    [Theory]
    [InlineData(-1, "{")]
    [InlineData(int.MaxValue, "99999999999999999999")]
    [InlineData(int.MinValue, "null")]
    [InlineData(77, "{}")]
    [InlineData(0, "[null]")]
    public void A_quarter_of_all_values_at_once(int number, string text)
    {
        const int Heaps = 4;
        var (setup, sound) = Travel(SetUps.Shipped, levels: 2);
        for (var heap = 0; heap < Heaps; heap++)
        {
            // Heap 1 of ten values damages numbers 1, 5 and 9 and leaves the rest sound; over four
            // rounds each is damaged once. Whole numbers and fractions keep their type.
            var damages = sound.Where((_, index) => index % Heaps == heap)
                .Select(stored => new Damage(stored.Key, stored.Value switch { int => number, float => (object)(float)number, _ => text }));
            if (FaultOf(setup, sound, [.. damages]) is { } fault) Assert.Fail(fault);
        }
    }

    /// <summary>What the game looks for and nobody has written: keys of older versions, of other days, of what wasn't played.</summary>
    [Theory]
    [MemberData(nameof(Knobs.SetUpNames), MemberType = typeof(Knobs))]
    public void Values_that_were_never_written_in_heaps(string setUp)
    {
        HashSet<string> missed = [];
        void Note(string key) => missed.Add(key);
        // Listens during both the journey and a fresh start from its values, since each may look
        // for other keys. The event is static, so the handler has to be taken off again.
        PreferenceStore.Missed += Note;
        var (setup, sound) = Travel(setUp, Knobs.Levels ?? 2);
        FaultOf(setup, sound);
        PreferenceStore.Missed -= Note;

        var keys = Damage.Samples(missed.Except(sound.Keys)).Where(key => Knobs.DamagedKeys.IsMatch(key)).ToArray();
        output.WriteLine($"{keys.Length} keys: {string.Join(" ", keys)}");
        Assert.NotEmpty(keys);
        var heaps = Knobs.DamageEvery == null ? 1 : 4;
        // One entry is one value written to a whole heap of keys. OfAnyKind holds 16 different
        // values: with one heap that makes 16 entries, of which the default stride of 16 tries
        // one; DAMAGE_EVERY=1 splits the keys into up to four heaps and tries every entry.
        var all = Damage.OfAnyKind.SelectMany(value => keys.Index().GroupBy(key => key.Index % heaps, key => new Damage(key.Item, value))).ToArray();
        var every = Knobs.DamageEvery ?? all.Length;
        foreach (var heap in all.Skip(SeededAttribute.NextSeed() % every).Where((_, index) => index % every == 0))
        {
            // The key of an older version is only read where the newer one is missing.
            if ((FaultOf(setup, sound, [.. heap]) ?? FaultOf(setup with { Level = 36 }, [], [.. heap])) is { } fault) Assert.Fail($"{string.Join(", ", heap)}: {fault}");
        }
    }

    /// <summary>All that was stored on the way. What comes and goes, like a debt or a half-played level, is kept as it last was.</summary>
    static (GameSetup, Dictionary<string, object>) Travel(string setUp, int levels)
    {
        Dictionary<string, object> progress = [];
        using var journey = new Journey(setUp, from: 36, levelsAtAStop: Math.Max(2, levels / 2));
        var acts = 0;
        journey.AfterAct += () =>
        {
            if (++acts % 20 == 0) Gather();
        };
        journey.Win(levels);
        journey.Settle();
        journey.Game.TakeOut(3);
        journey.Game.Frames(3);
        Gather();
        // The clock is read while the journey still runs, so the next game starts at the time the
        // values were stored and not at the journey's beginning.
        return (journey.Setup with { Level = 1, Date = Clock.UtcNow, ExpectsErrors = true }, progress);

        void Gather()
        {
            // An empty list doesn't replace what was there: "[3]" at one gathering and "[]" at the
            // next leaves "[3]", which gives more to damage.
            foreach (var (key, value) in PreferenceStore.Current.All)
                if (value is not ("" or "[]") || !progress.ContainsKey(key)) progress[key] = value;
        }
    }

    static string? FaultOf(GameSetup setup, Dictionary<string, object> sound, params Damage[] damages)
    {
        // Works on a copy, because the callers use the same sound values for many games.
        var (stored, random) = (new Dictionary<string, object>(sound), new Random(SeededAttribute.NextSeed()));
        foreach (var damage in damages) stored[damage.Key] = damage.Value;
        try
        {
            using var game = GameHost.Start(setup with { Stored = stored }, starting => new AutoPlayer(starting, random).ClickButton());
            var (player, isWon) = (new AutoPlayer(game, random), false);
            GameHost.Contexts.game.GetGroup(GameMatcher.LevelComplete).OnEntityAdded += _ => isWon |= LevelService.IsOnMainTrack;
            // Stops at the first unexpected error, or once a main-track level has been won and the
            // player is past its end. Running out of patience throws and becomes a fault below.
            player.PlayUntil(() => Unexpected() != null || isWon && !LevelService.IsOver, patience: 20_000);
            return Unexpected();

            string? Unexpected() => game.Errors.FirstOrDefault(error => !complaints.Any(error.Contains));
        }
        catch (Exception error)
        {
            // A failure to start counts as a fault like any other, so the caller can go on to the
            // next damage.
            return $"{error}";
        }
    }
}
