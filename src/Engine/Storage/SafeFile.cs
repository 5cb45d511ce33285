using System.Globalization;

namespace Dravik.Engine.Storage;

/// <summary>Writes files so that a crash, a power cut or a full disk leaves the old content or the new, never half.</summary>
public static class SafeFile
{
    public static string PreviousOf(string path) => path + ".previous";

    /// <summary>Replaces a file's content. One write at a time per path.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content, bool keepPrevious = false)
    {
        path = Path.GetFullPath(path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var fresh = path + ".new";
        using (var file = new FileStream(fresh, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        if (keepPrevious && File.Exists(path)) File.Copy(path, PreviousOf(path), overwrite: true);
        File.Move(fresh, path, overwrite: true);
    }

    /// <summary>Renames a file that can't be read, so that nothing is written over it.</summary>
    public static void SetAside(string path)
    {
        var aside = string.Create(CultureInfo.InvariantCulture, $"{path}.damaged-{File.GetLastWriteTimeUtc(path):yyyyMMdd-HHmmss}");
        File.Move(path, aside, overwrite: true);
    }
}
