namespace Dravik.Util.Tooling;

public static class DirectoryExtensions
{
    const string Assets = "content";

    static readonly string prefix = Assets + Path.DirectorySeparatorChar;
    static readonly string assetsFolder = Path.Combine(System.AppContext.BaseDirectory, prefix);

    /// <summary>Says whether there was a folder.</summary>
    public static bool DeleteIfExists(string path, bool recursive)
    {
        if (!Directory.Exists(path)) return false;
        Directory.Delete(path, recursive);
        return true;
    }

    /// <summary>Says whether the folder is new.</summary>
    public static bool CreateDirectoryIfDoesNotExist(string path)
    {
        if (Directory.Exists(path)) return false;
        Directory.CreateDirectory(path);
        return true;
    }

    /// <summary>A shipped file as "content/…". A path elsewhere stays as it is.</summary>
    public static string AbsolutePathToAssetsRelativePath(string? absolutePath)
    {
        if (absolutePath + Path.DirectorySeparatorChar == assetsFolder) return prefix;
        return absolutePath?.StartsWith(assetsFolder, StringComparison.Ordinal) == true ? prefix + absolutePath[assetsFolder.Length..] : absolutePath ?? "";
    }

    /// <summary>Where "content/…" is on this machine. Any other path stays as it is; one that leads out of the folder fails.</summary>
    public static string AssetsRelativePathToAbsolutePath(string? relativePath)
    {
        if (relativePath?.Replace('/', Path.DirectorySeparatorChar).StartsWith(prefix, StringComparison.Ordinal) != true) return relativePath ?? "";
        var path = Path.GetFullPath(relativePath[prefix.Length..], assetsFolder);
        return path.StartsWith(assetsFolder, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"\"{relativePath}\" leads out of the shipped content.", nameof(relativePath));
    }
}
