using Dravik.Engine.Storage;
using Dravik.Util.Values;

namespace Dravik.Util.Persistence;

/// <summary>Whole files, read and written in the background in the order of the calls. Failures go to the log, not to the caller.</summary>
public static class FileExtensions
{
    static Task last = Task.CompletedTask;

    /// <summary>The file has its old content or the new one, never half.</summary>
    public static Task SaveBytesAsync(string filePath, byte[] data, CancellationToken cancellationToken = default) => InTurn(filePath, () =>
    {
        SafeFile.Write(filePath, data);
        return true;
    }, cancellationToken);

    /// <summary>None if the file is missing or can't be read.</summary>
    public static Task<Optional<byte[]>> LoadBytesAsync(string filePath, CancellationToken cancellationToken = default) =>
        InTurn(filePath, () => SafeFile.Read(filePath) is { } bytes ? Optional<byte[]>.Some(bytes) : Optional<byte[]>.None, cancellationToken);

    static async Task<T> InTurn<T>(string filePath, Func<T> work, CancellationToken cancellationToken) where T : struct
    {
        var turn = last.ContinueWith(_ => work(), cancellationToken, TaskContinuationOptions.LazyCancellation, TaskScheduler.Default);
        last = turn;
        try
        {
            return await turn;
        }
        catch (Exception error)
        {
            Log.Error($"Could not use the file {filePath}, at {nameof(FileExtensions)}", error);
            return default;
        }
    }
}
