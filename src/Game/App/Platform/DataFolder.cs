namespace Dravik.App.Platform;

/// <summary>Where the running game may keep files of its own.</summary>
public static class DataFolder
{
    /// <summary>None: nothing is to be kept.</summary>
    public static string? Path { get; set; }
}
