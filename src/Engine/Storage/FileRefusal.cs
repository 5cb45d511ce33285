namespace Dravik.Engine.Storage;

/// <summary>Why the system doesn't let the program at a file.</summary>
public enum FileRefusal
{
    Other,
    HeldByAnother,
    Forbidden,
    DiskFull,
}

public static class FileRefusals
{
    public static bool IsRefusal(this Exception error) => error is IOException or UnauthorizedAccessException;

    /// <summary>The codes are those of Windows, then those of Linux and macOS.</summary>
    public static FileRefusal ToRefusal(this Exception error) => error.HResult switch
    {
        _ when error is UnauthorizedAccessException => FileRefusal.Forbidden,
        unchecked((int)0x80070020) or unchecked((int)0x80070021) or 11 or 35 => FileRefusal.HeldByAnother,
        unchecked((int)0x80070013) or 30 => FileRefusal.Forbidden,
        unchecked((int)0x80070070) or unchecked((int)0x80070027) or 28 => FileRefusal.DiskFull,
        _ => FileRefusal.Other,
    };
}
