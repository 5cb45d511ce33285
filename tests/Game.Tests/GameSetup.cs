using Dravik.Composition;
using Dravik.Engine.Storage;
using Dravik.Engine.Timing;

namespace Dravik.Tests;

/// <summary>Where a test's game begins. As it stands: a new player, the plain puzzle, noon of 1 January 2026 in UTC.</summary>
public record GameSetup
{
    /// <summary>The level of the main track, as the player counts.</summary>
    public int Level { get; init; } = 1;

    public int Coins { get; init; }

    /// <summary>What the player's clock shows.</summary>
    public DateTime Date { get; init; } = new(2026, 1, 1, 12, 0, 0);

    public double HoursFromUtc { get; init; }

    /// <summary>The features that are on, by their names in <see cref="FeatureSwitches"/>.</summary>
    public string[] With { get; init; } = [];

    /// <summary>Values of configurations, by file and path: "Dravik.MainMovesEnabled".</summary>
    public Dictionary<string, object?> Config { get; init; } = [];

    /// <summary>Whole numbers, fractions and texts that the progress holds at the first start.</summary>
    public Dictionary<string, object> Stored { get; init; } = [];

    public Func<StartOptions, StartOptions> Options { get; init; } = options => options;

    public bool ExpectsErrors { get; init; }

    internal ManualDate Calendar() => new(Date.AddHours(-HoursFromUtc))
    {
        Zone = TimeZoneInfo.CreateCustomTimeZone("Test", TimeSpan.FromHours(HoursFromUtc), null, null),
    };

    internal StartOptions Apply(StartOptions options)
    {
        options = Options(options);
        var changes = FeatureSwitches.Only(With);
        foreach (var (key, value) in options.ConfigChanges.Concat(Config)) changes[key] = value;
        return options with { ConfigChanges = changes };
    }

    internal void WriteProgress(string? folder)
    {
        if (folder == null || (Level == 1 && Coins == 0 && Stored.Count == 0)) return;
        var store = new PreferenceStore(Path.Combine(folder, "progress.json"));
        StartOptions.PutAtLevel(store, Level);
        store.SetInt("Game.Currency.GC", Coins);
        foreach (var (key, value) in Stored)
        {
            if (value is int whole) store.SetInt(key, whole);
            else if (value is float fraction) store.SetFloat(key, fraction);
            else store.SetString(key, (string)value);
        }
        store.Flush();
    }
}
