using System.Text;
using Dravik.Engine.Storage;
using Dravik.Util.Persistence;
using Dravik.Util.Values;

namespace Dravik.App.Platform;

/// <summary>A file for each text, in the player's data folder. Without such a folder nothing is kept.</summary>
public sealed class FileStorageMethod : IStorageMethod
{
    public static string? GetStorageDirectory() =>
        DataFolder.Path is { } folder ? Path.GetFullPath(Path.Join(folder, "SerializableData")) + Path.DirectorySeparatorChar : null;

    /// <exception cref="ArgumentException">The name leads out of the folder.</exception>
    public static string? GetFilePathFromLocalPath(string fileName)
    {
        if (Path.IsPathRooted(fileName) || fileName.Split('/', '\\').Contains(".."))
            throw new ArgumentException($"\"{fileName}\" is not within the storage folder.", nameof(fileName));
        return GetStorageDirectory() is { } folder ? folder + fileName : null;
    }

    public static void ClearAllStoredData()
    {
        if (GetStorageDirectory() is { } folder && Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    public static void ClearStoredData(string localPath)
    {
        if (Existing(localPath) is { } file) File.Delete(file);
    }

    public Task Save(string localPath, string data, CancellationToken cancellationToken = default) => GetFilePathFromLocalPath(localPath) is { } file
        ? FileExtensions.SaveBytesAsync(file, Encoding.UTF8.GetBytes(data), cancellationToken)
        : Task.CompletedTask;

    /// <exception cref="IOException">The file is there but wasn't read, so it must not pass for missing and be saved over.</exception>
    public async Task<Optional<string>> Load(string localPath, CancellationToken cancellationToken = default)
    {
        if (GetFilePathFromLocalPath(localPath) is not { } file) return Optional<string>.None;
        if ((await FileExtensions.LoadBytesAsync(file, cancellationToken)).TryGet(out var bytes)) return Optional<string>.Some(Encoding.UTF8.GetString(bytes));
        return File.Exists(file) ? throw new IOException($"\"{localPath}\" could not be read.") : Optional<string>.None;
    }

    public void SetAside(string localPath)
    {
        if (Existing(localPath) is { } file) SafeFile.SetAside(file);
    }

    static string? Existing(string localPath) => GetFilePathFromLocalPath(localPath) is var file && File.Exists(file) ? file : null;
}
