/*
 * Lends objects in a wrapper that remembers its pool, so a borrower can return one without knowing
 * where it came from. Get takes from the front of a queue and Release adds at the back, while
 * UsedCount follows the loans.
 */
namespace Dravik.Util.Collections;

public interface IResetable
{
    void Reset();
}

/// <summary>An object on loan from a pool.</summary>
public readonly record struct PooledObject<T>(FuncPool<T> Pool, T Value) where T : IResetable
{
    public void Release() => Pool.Release(this);
}

/// <summary>Lends out the object that has been idle longest, reset, or else a new one.</summary>
public sealed class FuncPool<T> where T : IResetable
{
    readonly Queue<PooledObject<T>> idle = [];
    readonly Func<T> create;

    public FuncPool(Func<T> create, uint initialSize = 0)
    {
        this.create = create;
        for (var i = 0; i < initialSize; i++) idle.Enqueue(new(this, create()));
    }

    public int IdleCount => idle.Count;
    public int UsedCount { get; private set; }

    public PooledObject<T> Get()
    {
        // Reset comes at the next loan, not on return, so an idle object keeps its last state
        // until then. A newly created one isn't reset.
        if (idle.TryDequeue(out var pooled)) pooled.Value.Reset();
        else pooled = new(this, create());
        UsedCount++;
        return pooled;
    }

    /// <summary>
    /// A refused release only logs and leaves both counts as they are.
    /// </summary>
    public void Release(PooledObject<T> pooled)
    {
        if (pooled.Pool != this)
        {
            Log.Error("Tried to release IPooledObject on the wrong pool");
        }
        else if (idle.Contains(pooled))
        {
            Log.Error("Tried to release IPooledObject that was already released");
        }
        else
        {
            UsedCount--;
            idle.Enqueue(pooled);
        }
    }
}
