using System.Diagnostics;
using System.Globalization;
using Dravik.Engine.Logging;

namespace Dravik.Engine.Storage;

/// <summary>
/// Writes files so that a crash, a power cut or a full disk leaves the old content or the new, never half. Backups and
/// virus scanners hold a file for a moment: reading and replacing wait for that.
/// </summary>
public static class SafeFile
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(2);

    /// <summary>None if there is no such file.</summary>
    /// <exception cref="IOException">The file is there and can't be read. So says an <see cref="UnauthorizedAccessException"/>.</exception>
    public static byte[]? Read(string path) => Patiently(path, () =>
    {
        try
        {
            using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
            var content = new byte[file.Length];
            file.ReadExactly(content);
            return content;
        }
        catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
    });

    /// <summary>Replaces a file's content. One write at a time per path.</summary>
    /// <param name="beforeSwap">The new content is on the disk, and the old one still in its place.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, Action? beforeSwap = null)
    {
        path = Path.GetFullPath(path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var fresh = path + ".new";
        using (var file = Create(fresh))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        beforeSwap?.Invoke();
        Move(fresh, path);
    }

    /// <summary>What another user's run has left behind can't be written, but it can go.</summary>
    static FileStream Create(string path)
    {
        try
        {
            return new(path, FileMode.Create, FileAccess.Write, FileShare.None);
        }
        catch (UnauthorizedAccessException)
        {
            File.Delete(path);
            return new(path, FileMode.Create, FileAccess.Write, FileShare.None);
        }
    }

    /// <summary>Renames a file that is damaged, so that nothing is written over it.</summary>
    public static void SetAside(string path) => Move(path, $"{path}.damaged-{Date(path)}");

    /// <summary>Renames a file. One that has the name already gets its date behind it.</summary>
    public static void Rename(string path, string target)
    {
        if (File.Exists(target)) Move(target, $"{target}-{Date(target)}");
        Move(path, target);
    }

    static string Date(string path) => File.GetLastWriteTimeUtc(path).ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);

    static void Move(string path, string target) => Patiently(path, () =>
    {
        try
        {
            File.Move(path, target, overwrite: true);
        }
        catch (UnauthorizedAccessException) when (File.Exists(target))
        {
            // Windows says so, too, when another program holds the target. Opening it tells which it is.
            new FileStream(target, FileMode.Open, FileAccess.ReadWrite, FileShare.None).Dispose();
            throw;
        }
        return true;
    });

    static T Patiently<T>(string path, Func<T> act)
    {
        var watch = Stopwatch.StartNew();
        for (var isFirst = true; ; isFirst = false)
        {
            try
            {
                return act();
            }
            catch (Exception error) when (error.IsRefusal() && watch.Elapsed < patience)
            {
                if (isFirst) Log.Info($"{path} can't be used yet, trying again: {error.Message}");
#pragma warning disable RS0030 // Files are read before the game begins, and written on other threads: this stops nothing.
                Thread.Sleep(50);
#pragma warning restore RS0030
            }
        }
    }
}
