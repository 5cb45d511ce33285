namespace Dravik.Engine.Assets;

/// <summary>
/// The files shipped with the program. Names have forward slashes and no ending ("levels/Duck"); they are looked up in
/// an index of what is there, never joined into a path.
/// </summary>
public static class Content
{
    public static void Open(string folder) => throw new NotImplementedException();

    public static bool Exists(string name) => throw new NotImplementedException();
    public static IEnumerable<string> Names(string folder) => throw new NotImplementedException();
    public static string? Text(string name) => throw new NotImplementedException();
    public static byte[]? Bytes(string name) => throw new NotImplementedException();
}
