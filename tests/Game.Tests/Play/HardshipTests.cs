/*
 * Plays the whole game through an AutoPlayer under two hardships: being killed again and again,
 * and starting on damaged stored values. Both tests end in WinALevel, the proof that the game
 * still goes on. Progress supplies the sound values by playing two levels and reading the saved
 * file, and Act adds the player's memory to whatever error stops it.
 */
using System.Text.Json.Nodes;
using Dravik.Composition;
using Dravik.Engine.Storage;
using Dravik.Levels.Flow;
using Xunit;
using Xunit.Sdk;

namespace Dravik.Tests.Play;

/// <summary>The whole game, on a machine that treats it badly.</summary>
public sealed class HardshipTests
{
    static readonly GameSetup veteran = new() { Level = 38, Coins = 900, Date = new(2026, 12, 20, 12, 0, 0), With = FeatureSwitches.All };

    /// <summary>
    /// Forty rounds of 10 to 199 acts, each ended by a kill. The same game host goes on throughout,
    /// so the harm of earlier kills can add up.
    /// </summary>
    [Fact]
    public void Kills_at_any_moment_over_weeks_leave_a_game_that_goes_on()
    {
        var random = new Random(SeededAttribute.NextSeed());
        using var game = GameHost.Start(veteran);
        for (var start = 0; start < 40; start++)
        {
            var player = new AutoPlayer(game, random);
            for (var acts = random.Next(10, 200); acts > 0; acts--) Act(player);
            var level = LevelService.CompletedLevels;
            // The time away runs from -6 to 29 hours, so the clock sometimes goes backwards.
            game.Kill(after: TimeSpan.FromHours(random.Next(-6, 30)));
            // A kill may lose no level and bring at most one: from 40, only 40 or 41 will do.
            Assert.InRange(LevelService.CompletedLevels, level, level + 1);
        }
        WinALevel(game, random);
    }

    [Theory]
    [InlineData(-1, "{")]
    [InlineData(int.MaxValue, "99999999999999999999")]
    [InlineData(int.MinValue, "null")]
    [InlineData(77, "{}")]
    [InlineData(0, "[null]")]
    public void With_its_stored_values_damaged_it_starts_and_a_level_can_be_won(int number, string text)
    {
        var random = new Random(SeededAttribute.NextSeed());
        var sound = Progress(random);

        // Dealt into heaps, so that each value is damaged beside sound neighbours.
        const int Heaps = 4;
        for (var heap = 0; heap < Heaps; heap++)
        {
            // The replacement follows the stored type, and only entries whose index falls in this
            // heap are touched: in heap 2 those are 2, 6, 10 and so on.
            var stored = sound.Index().ToDictionary(entry => entry.Item.Key, entry => entry.Index % Heaps != heap ? entry.Item.Value : entry.Item.Value switch
            {
                int => (object)number,
                float => (float)number,
                _ => text,
            });
            // Disposed at the end of each round, before the next heap's game starts.
            using var damaged = GameHost.Start(veteran with { Stored = stored, ExpectsErrors = true });
            WinALevel(damaged, random);
            // Looked at only after the win, so it also covers errors raised during play. The two
            // accepted phrases are how the game reports damage.
            if (damaged.Errors.FirstOrDefault(error => !error.Contains("damaged") && !error.Contains("holds no number")) is { } fault) Assert.Fail(fault);
        }
    }

    /// <summary>All that is stored after some play.</summary>
    static Dictionary<string, object> Progress(Random random)
    {
        using var game = GameHost.Start(veteran);
        WinALevel(game, random);
        WinALevel(game, random);
        // Has to come before the file is read, or values not yet written out would be missing.
        PreferenceStore.Current.Flush();
        var file = JsonNode.Parse(File.ReadAllText(Path.Combine(game.Folder, "progress.json")))!;
        return Values<int>("Ints").Concat(Values<float>("Floats")).Concat(Values<string>("Strings")).ToDictionary();

        // The section decides the type: a 5 under "Floats" comes back as a float, which the type
        // switch in the damage test relies on.
        IEnumerable<(string, object)> Values<T>(string kind) => file[kind]!.AsObject().Select(value => (value.Key, (object)value.Value!.GetValue<T>()!));
    }

    /// <summary>
    /// Compares with the count at the start, so it can be called repeatedly on one game. Fails
    /// after 20,000 acts without a win.
    /// </summary>
    static void WinALevel(GameHost game, Random random)
    {
        var (player, won) = (new AutoPlayer(game, random), Won);
        for (var patience = 20_000; Won == won; patience--)
        {
            Assert.True(patience > 0, $"The player doesn't get on:\n{string.Join("\n", player.Memory)}\n{string.Join("\n", game.Errors)}");
            Act(player);
        }
    }

    static int Won => GameHost.Contexts.gameState.totalLevelCompletes.Value;

    static void Act(AutoPlayer player)
    {
        try
        {
            player.Act();
        }
        catch (Exception error)
        {
            throw new XunitException($"An error stops the player:\n{error}\n{string.Join("\n", player.Memory)}");
        }
    }
}
