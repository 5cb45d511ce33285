namespace Dravik.Util.Values;

/// <summary>A value that tells of its changes.</summary>
public sealed class ObservableVariable<T>
{
    public event Action<T>? OnChange;

    public T Value
    {
        get;
        set
        {
            if (EqualityComparer<T>.Default.Equals(field, value)) return;
            field = value;
            OnChange?.Invoke(value);
        }
    } = default!;

    /// <summary>Forgets the listeners. The value stays.</summary>
    public void Clear() => OnChange = null;
}
