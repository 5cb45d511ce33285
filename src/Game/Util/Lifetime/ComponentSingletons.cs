using Dravik.Engine.Scene;

namespace Dravik.Util.Lifetime;

/// <summary>A component of which one lives at a time. It is found or made when it is asked for; a second one destroys itself.</summary>
public abstract class SingletonBehaviour<T> : Component where T : SingletonBehaviour<T>, new()
{
    static readonly PerRun<T?> instance = new();

    public static T Instance
    {
        get
        {
            if (instance.Value is not { IsAlive: true } single) instance.Value = single = FindInWorld() ?? new SceneObject(typeof(T).Name).Add<T>();
            if (!single.IsInitialized) single.InitializeSingleton();
            return single;
        }
    }

    public bool IsInitialized { get; private set; }

    public static void ClearInstance() => instance.Clear();

    protected virtual void InitializeSingleton() => IsInitialized = true;

    protected override void OnCreated()
    {
        if (instance.Value is { IsAlive: true } other && other != this)
        {
            NamedLog.Write(Severity.Warn, typeof(SingletonBehaviour<T>).ToString(),
                $"There already exists a {GetType().Name} in this scene. This instance ({SceneObject.Name}) will be deleted.");
            Destroy();
            return;
        }
        instance.Value = (T)this;
        if (!IsInitialized) InitializeSingleton();
    }

    static T? FindInWorld() => World.Roots.SelectMany(root => root.SceneObject.GetAllInChildren<T>()).FirstOrDefault();
}

/// <summary>One whose object outlives its scene.</summary>
public abstract class PersistentSingletonBehaviour<T> : SingletonBehaviour<T> where T : SingletonBehaviour<T>, new()
{
    protected override void OnCreated()
    {
        base.OnCreated();
        if (IsAlive) SceneObject.Scene = null;
    }
}

/// <summary>A component made once, outside all scenes. Destroyed, it isn't made again: those who tear down late leave nothing new behind.</summary>
public abstract class BehaviourSingleton<T> : Component where T : Component, new()
{
    static readonly PerRun<T?> instance = new();

    public static T Instance => instance.Value ??= new SceneObject(typeof(T).Name) { Scene = null }.Add<T>();

    public static bool InstanceWasDestroyed => instance.Value is { IsAlive: false };

    public static void ClearInstance() => instance.Clear();
}
