namespace Dravik.Util.Values;

/// <summary>True while at least one owner holds it.</summary>
public sealed class OwnedBool
{
    readonly HashSet<object> owners = [];

    public event Action<bool>? OnChanged;

    public bool Value => owners.Count > 0;

    /// <summary>Says whether the value has changed.</summary>
    public bool Set(bool value, object owner)
    {
        var before = Value;
        if (value) owners.Add(owner);
        else owners.Remove(owner);
        if (Value == before) return false;
        OnChanged?.Invoke(value);
        return true;
    }
}
