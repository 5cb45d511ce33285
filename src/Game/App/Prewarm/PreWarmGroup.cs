using System.Text.Json.Serialization;
using Dravik.App.Config;

namespace Dravik.App.Prewarm;

/// <param name="CriticalGroups">The start waits for these.</param>
public sealed record PreWarmConfig(PreWarmGroup[] CriticalGroups, PreWarmGroup[] NonCriticalGroups);

/// <summary>Assets that have to be at hand before the game needs them.</summary>
[JsonDerivedType(typeof(ExamplePreWarmGroup), "Example")]
public class PreWarmGroup
{
    Task<bool>? currentTask;

    /// <summary>A folder of the content.</summary>
    [AddressableLabel(allowEmpty: true)]
    public required string Label { get; init; }

    /// <summary>Off: what is missing is only fetched.</summary>
    public bool KeepInMemory { get; init; }

    /// <summary>Whether the group is meant for this machine.</summary>
    public virtual bool Predicate => true;

    public bool IsComplete => currentTask is { IsCompletedSuccessfully: true, Result: true };

    /// <summary>Callers share a running load. After one that failed, the next call tries again.</summary>
    public Task<bool> Execute(AddressablesService assets)
    {
        if (!Predicate || Label == "" || IsComplete) return Task.FromResult(true);
        return currentTask is { IsCompleted: false } ? currentTask : currentTask = Load(assets);
    }

    async Task<bool> Load(AddressablesService assets)
    {
        try
        {
            var wanted = new List<string>();
            foreach (var location in assets.Locate(Label))
                if (KeepInMemory || !await assets.IsAssetCachedAsync(location)) wanted.Add(location);
            return wanted.Count == 0 || await assets.Load(wanted, KeepInMemory);
        }
        catch (Exception error)
        {
            Log.Error($"The assets \"{Label}\" can't be loaded", error);
            return false;
        }
    }
}

public sealed class ExamplePreWarmGroup : PreWarmGroup
{
    public override bool Predicate => OperatingSystem.IsAndroid();
}

/// <summary>Tells whoever authors a text that it names a folder of the content.</summary>
public sealed class AddressableLabelAttribute(bool allowEmpty) : StringPopupAttribute(allowEmpty);
