using Dravik.Engine.Storage;

namespace Dravik.App.Platform;

/// <summary>Where the running game may keep files of its own.</summary>
public static class DataFolder
{
    static readonly PerRun<string?> path = new();

    /// <summary>None: nothing is to be kept.</summary>
    public static string? Path { get => path.Value; set => path.Value = value; }

    /// <summary>What is in it stays as it is now: the run goes on on a copy of the progress, which is thrown away at the end.</summary>
    public static void Leave()
    {
        if (Path == null) return;
        PreferenceStore.Current.Flush();
        PreferenceStore.Current = new(copyOf: PreferenceStore.Current);
        Path = null;
    }
}
