namespace Dravik.Util.Lifetime;

/// <summary>A service of which each run has one, made when it is first asked for.</summary>
public abstract class Singleton<T> where T : class, new()
{
    static readonly PerRun<T> instance = new(() => new());

    public static T Instance
    {
        get => instance.Value;
        set => instance.Value = value;
    }

    /// <summary>The next read makes a new one.</summary>
    public static void ClearInstance() => instance.Clear();
}
