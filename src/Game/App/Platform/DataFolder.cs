namespace Dravik.App.Platform;

/// <summary>Where the running game may keep files of its own.</summary>
public static class DataFolder
{
    static readonly PerRun<string?> path = new();

    /// <summary>None: nothing is to be kept.</summary>
    public static string? Path { get => path.Value; set => path.Value = value; }
}
