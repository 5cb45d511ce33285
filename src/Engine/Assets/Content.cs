using System.Collections.Concurrent;
using Dravik.Engine.Logging;

namespace Dravik.Engine.Assets;

/// <summary>
/// The files shipped with the program. Names have forward slashes and no ending ("levels/Duck"); they are looked up in
/// an index of what is there, never joined into a path. Upper and lower case count on every system.
/// </summary>
public static class Content
{
    // Hidden files stay out.
    static readonly EnumerationOptions everywhere = new() { RecurseSubdirectories = true };
    static Dictionary<string, string> files = [];
    static readonly ConcurrentDictionary<string, byte[]> kept = new();

    public static void Open(string folder)
    {
        var found = new Dictionary<string, string>(StringComparer.Ordinal);
        foreach (var file in Directory.EnumerateFiles(folder, "*", everywhere).Order(StringComparer.Ordinal))
        {
            var name = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
            if (!found.TryAdd(name, file)) Log.Error($"\"{file}\" is left out: another file is named like it but for the ending");
        }
        files = found;
        kept.Clear();
    }

    public static bool Exists(string name) => files.ContainsKey(name);

    /// <summary>All names in a folder and the folders below it, in order.</summary>
    public static IEnumerable<string> Names(string folder) =>
        files.Keys.Where(name => name.StartsWith(folder + "/", StringComparison.Ordinal)).Order(StringComparer.Ordinal);

    public static string? Text(string name)
    {
        using var stream = Stream(name);
        return stream == null ? null : new StreamReader(stream).ReadToEnd();
    }

    public static byte[]? Bytes(string name)
    {
        using var stream = Stream(name);
        if (stream == null) return null;
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>From now on the file is read from memory. False when it can't be read.</summary>
    public static bool Keep(string name)
    {
        if (Bytes(name) is not { } bytes) return false;
        kept[name] = bytes;
        return true;
    }

    public static Stream? Stream(string name)
    {
        if (kept.TryGetValue(name, out var bytes)) return new MemoryStream(bytes, writable: false);
        if (!files.TryGetValue(name, out var file)) return null;
        try
        {
            return File.OpenRead(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The shipped file \"{name}\" can't be read", error);
            return null;
        }
    }
}
