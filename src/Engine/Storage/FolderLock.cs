namespace Dravik.Engine.Storage;

/// <summary>Keeps a folder to one running program. The system holds the lock, so it ends with the process, however that ends.</summary>
public sealed class FolderLock(FileStream? file) : IDisposable
{
    /// <summary>None while another program has the folder. One that can't be written needs no lock, and is given.</summary>
    public static FolderLock? TryTake(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return new(new FileStream(Path.Combine(folder, ".lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None));
        }
        catch (Exception error) when (error.IsRefusal())
        {
            return error.ToRefusal() == FileRefusal.HeldByAnother ? null : new(null);
        }
    }

    public void Dispose() => file?.Dispose();
}
