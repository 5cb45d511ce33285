using Dravik.App.Features;
using Dravik.App.Support;
using Dravik.App.UserData;
using Dravik.Engine.Storage;
using Dravik.Services.Outside;
using Dravik.Services.RemoteConfig;

namespace Dravik.Composition;

/// <summary>How the app is started.</summary>
public sealed record StartOptions
{
    const string Progress = "progress.json";

    /// <summary>Where progress is kept. Without a folder it is gone at the end.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Straight into this level of the main track, on a copy of the progress that is thrown away.</summary>
    public int? Level { get; init; }

    /// <summary>On a copy of the progress that is thrown away, as every start into a level or by a link is.</summary>
    public bool IsOnCopy { get => field || Level != null || Link != null; init; }

    /// <summary>Makes all draws of the run repeatable.</summary>
    public int? Seed { get; init; }

    /// <summary>With the debug options and their console.</summary>
    public bool IsDebug { get; init; }

    /// <summary>Handed over when the game is ready. It may lead to any level, so the progress is a copy that is thrown away.</summary>
    public Uri? Link { get; init; }

    /// <summary>Is given the services that stay on this machine, and may put others in their place.</summary>
    public Func<OutsideServices, OutsideServices> Outside { get; init; } = local => local;

    /// <summary>What the fetch of values from outside finds, in place of remote.json.</summary>
    public IReadOnlyDictionary<string, RemoteConfigEntry> RemoteValues { get; init; } = new Dictionary<string, RemoteConfigEntry>();

    /// <summary>Values in place of those in the configurations' files, such as "Dravik.MainMovesEnabled".</summary>
    public IReadOnlyDictionary<string, object?> ConfigChanges { get; init; } = new Dictionary<string, object?>();

    /// <summary>What the app consists of.</summary>
    public FeatureService Features { get; init; } = new([new LocalBackendFeature(), new SupportFeature()], [new DravikGame()]);

    /// <summary>The folder that the system keeps for the player's data.</summary>
    public static string UsualDataFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Dravik");

    /// <summary>The levels before it count as done, so that all is open that they would have opened.</summary>
    public static void PutAtLevel(PreferenceStore progress, int level)
    {
        progress.SetInt("Dravik.CompletedLevels", level - 1);
        progress.SetInt("Dravik.HighestLevel", level - 1);
        for (var done = 0; done < Math.Min(level - 1, 1000); done++) progress.SetInt($"Dravik.LevelComplete_{done}", 1);
    }

    internal OutsideServices OpenServices() =>
        Outside(OutsideServices.Local(Level == null ? DataFolder : null, new LocalRemoteValues(DataFolder, RemoteValues)) with { Inbox = new(Link) });

    internal PreferenceStore OpenStore()
    {
        var file = DataFolder == null ? null : Path.Combine(DataFolder, Progress);
        if (!IsOnCopy) return file == null ? new() : new(file);
        var copy = file == null ? new() : PreferenceStore.CopyOf(file);
        if (Level is { } level) PutAtLevel(copy, level);
        return copy;
    }
}
