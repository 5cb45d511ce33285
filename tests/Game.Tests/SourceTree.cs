namespace Dravik.Tests;

/// <summary>The folder that all sources lie in, for tests that read them.</summary>
static class SourceTree
{
    public static readonly string Root = Find();

    static string Find()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Dravik.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
