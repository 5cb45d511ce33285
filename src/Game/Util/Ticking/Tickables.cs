namespace Dravik.Util.Ticking;

public enum TickType { PreUpdate, Update, PostUpdate, PhysicsUpdate }

/// <summary>A plain object that does something in every frame.</summary>
public interface ITickable
{
    void Tick();
}

public sealed class CallbackTickable(Action tick) : ITickable
{
    public void Tick() => tick();
}

/// <summary>Tickables in the order in which they came. A pass first removes, then ticks, then adds.</summary>
public sealed class TickablesContainerTickable : ITickable
{
    readonly List<ITickable> toAdd = [], toRemove = [];

    // Who is removed at once leaves a gap until the next pass, since a pass may be running.
    readonly List<ITickable?> tickables = [];

    public void Add(ITickable tickable)
    {
        ArgumentNullException.ThrowIfNull(tickable, "Tried to add ITickable but it was null at TickablesService");
        if (tickables.Contains(tickable)) throw new InvalidOperationException("Tried to add ITickable but it was already at TickablesService");
        if (!toAdd.Contains(tickable)) toAdd.Add(tickable);
    }

    /// <summary>Takes effect with the next pass. One that still waits to be added is added all the same.</summary>
    public void Remove(ITickable tickable)
    {
        ArgumentNullException.ThrowIfNull(tickable, "Tried to remove ITickable but it was null at TickablesService");
        if (tickables.Contains(tickable) && !toRemove.Contains(tickable)) toRemove.Add(tickable);
    }

    /// <summary>It isn't ticked again, not even in the running pass.</summary>
    public void RemoveNow(ITickable tickable)
    {
        Remove(tickable);
        toAdd.Remove(tickable);
        PerformRemovals();
    }

    public void Clear()
    {
        toRemove.Clear();
        toRemove.AddRange(tickables.OfType<ITickable>());
        PerformRemovals();
    }

    public void Tick()
    {
        PerformRemovals();
        tickables.RemoveAll(static tickable => tickable == null);
        for (var i = 0; i < tickables.Count; i++)
        {
            try { tickables[i]?.Tick(); } catch (Exception error) { Log.Error("A tickable failed", error); }
        }
        tickables.AddRange(toAdd);
        toAdd.Clear();
    }

    void PerformRemovals()
    {
        foreach (var tickable in toRemove) tickables[tickables.IndexOf(tickable)] = null;
        toRemove.Clear();
    }
}
