using Dravik.Engine.Scene;

namespace Dravik.Meta.InventoryCoins;

/// <summary>A component whose kind knows those of it that are enabled, in the order in which they came.</summary>
public abstract class BehaviourActiveInstanceTrack<T> : Component where T : BehaviourActiveInstanceTrack<T>
{
    static readonly PerRun<List<T>> instances = new(() => []);
    static readonly PerRun<Action<T>?> added = new();

    public static event Action<T>? InstanceAdded { add => added.Value += value; remove => added.Value -= value; }

    public static IReadOnlyList<T> ActiveInstances => instances.Value;

    public static void Clear()
    {
        instances.Clear();
        added.Clear();
    }

    protected override void OnEnabled()
    {
        instances.Value.Add((T)this);
        added.Value?.Invoke((T)this);
    }

    protected override void OnDisabled() => instances.Value.Remove((T)this);
}
