namespace Dravik.Util.Values;

/// <summary>Stands where a value is asked for and there is none to give.</summary>
public sealed class Nothing
{
    public static readonly Nothing Instance = new();

    Nothing() { }
}
