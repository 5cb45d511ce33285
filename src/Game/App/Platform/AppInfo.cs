namespace Dravik.App.Platform;

/// <summary>What the program is called, and which one it is.</summary>
public static class AppInfo
{
    public const string ProductName = "Dravik", Identifier = "com.brindle.dravik";

    /// <summary>In three parts, as it stands in the build.</summary>
    public static Version Version { get; } = Version.Parse(typeof(AppInfo).Assembly.GetName().Version!.ToString(3));
}
