namespace Dravik.Util.Preferences;

/// <summary>A stored value, whatever its type is.</summary>
public interface IStored
{
    object? Value { get; set; }
}

/// <summary>One value of the player's progress under its key. What is missing, damaged or unsound reads as the fallback.</summary>
/// <param name="isSound">Refuses values that the game could not have written.</param>
/// <param name="format">None takes the usual one of the type.</param>
public sealed class Stored<T>(string key, T fallback = default!, Func<T, bool>? isSound = null, StoredFormat<T>? format = null) : IStored
{
    readonly StoredFormat<T> format = format ?? StoredFormats.Usual<T>();

    public string Key => key;

    public bool Exists => PlayerPrefs.HasKey(key);

    /// <summary>Null deletes it. Records are parsed at each read: keep them while they are needed.</summary>
    public T Value
    {
        get => Exists && format.Read(key, fallback) is { } value && (isSound?.Invoke(value) ?? true) ? value : fallback;
        set
        {
            if (value is null) Delete();
            else format.Write(key, value);
        }
    }

    object? IStored.Value
    {
        get => Value;
        set
        {
            if (value is null) Delete();
            else Value = (T)value;
        }
    }

    public void Delete() => PlayerPrefs.DeleteKey(key);
}
