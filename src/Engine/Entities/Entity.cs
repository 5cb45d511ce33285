using System.Runtime.ExceptionServices;
using Dravik.Engine.Logging;

namespace Dravik.Engine.Entities;

/// <summary>
/// A thing of the game: nothing but its components. A destroyed entity stays a valid object without components;
/// what is written to it is logged and lost.
/// </summary>
public abstract class Entity
{
    Context context = null!;
    ComponentSet components;
    List<object>? owners;
    bool isDying;

    /// <summary>Unique in its context, rising in the order of creation.</summary>
    public int creationIndex { get; private set; }

    /// <summary>True until the entity is destroyed.</summary>
    public bool isEnabled { get; private set; }

    /// <summary>Takes part in no group any more.</summary>
    internal bool IsLeaving => isDying;

    /// <summary>Raised once, when the entity has lost its components.</summary>
    public event Action<Entity>? OnDestroyEntity;

    internal void Start(Context context, int index)
    {
        this.context = context;
        components = new(context.componentNames.Length);
        creationIndex = index;
        isEnabled = true;
    }

    public bool HasComponent(int index) => components.Has(index);

    public IComponent? GetComponent(int index) => components.Find(index);

    public IComponent[] GetComponents() => [.. components.All];

    public void AddComponent(int index, IComponent component)
    {
        if (!CanChange(index))
            return;
        if (HasComponent(index))
        {
            throw new EntityException($"Cannot add {context.ComponentName(index)}: {this} already has it.",
                $"Test has{context.ComponentName(index)} first, or use Replace{context.ComponentName(index)}.");
        }
        components.Put(index, component);
        context.Changed(this, index);
    }

    public void ReplaceComponent(int index, IComponent component)
    {
        if (!CanChange(index))
            return;
        if (components.Put(index, component))
            context.Changed(this, index);
        else
            context.Replaced(this, index);
    }

    public void RemoveComponent(int index)
    {
        if (!CanChange(index))
            return;
        if (!HasComponent(index))
        {
            throw new EntityException($"Cannot remove {context.ComponentName(index)}: {this} does not have it.",
                $"Test has{context.ComponentName(index)} first.");
        }
        components.Remove(index);
        context.Changed(this, index);
    }

    /// <summary>The entity ends also when a handler of one of its groups fails; that error is thrown afterwards.</summary>
    public void Destroy()
    {
        if (isDying)
        {
            Log.Error($"{this} was destroyed already.");
            return;
        }
        isDying = true;
        ExceptionDispatchInfo? error = null;
        while (components.FirstKind is >= 0 and var index)
        {
            components.Remove(index);
            try
            {
                context.Changed(this, index);
            }
            catch (Exception e)
            {
                error ??= ExceptionDispatchInfo.Capture(e);
            }
        }
        isEnabled = false;
        context.Bury(this);
        OnDestroyEntity?.Invoke(this);
        OnDestroyEntity = null;
        error?.Throw();
    }

    /// <summary>Notes that an object holds on to this entity. Each object can hold it once.</summary>
    public void Retain(object owner)
    {
        owners ??= [];
        if (owners.Contains(owner))
            throw new EntityException($"{owner} already retains {this}.", "Release it first.");
        owners.Add(owner);
    }

    public void Release(object owner)
    {
        if (owners == null || !owners.Remove(owner))
            throw new EntityException($"{owner} does not retain {this}.", "Release only what you retained.");
    }

    public sealed override int GetHashCode() => creationIndex;

    public override string ToString() => $"{context}Entity {creationIndex}";

    protected void SetFlag(int index, IComponent flag, bool value)
    {
        if (value == HasComponent(index))
            return;
        if (value)
            AddComponent(index, flag);
        else
            RemoveComponent(index);
    }

    protected void AddListener<TComponent, TListener>(int index, TListener listener) where TComponent : ListenerComponent<TListener>, new()
    {
        var known = GetComponent(index) is TComponent listeners ? listeners.value : [];
        ReplaceComponent(index, new TComponent { value = [.. known, listener] });
    }

    protected void RemoveListener<TComponent, TListener>(int index, TListener listener, bool removeComponentWhenEmpty)
        where TComponent : ListenerComponent<TListener>, new()
    {
        if (GetComponent(index) is not TComponent known)
            return;
        var place = Array.IndexOf(known.value, listener);
        TListener[] left = place < 0 ? known.value : [.. known.value[..place], .. known.value[(place + 1)..]];
        if (removeComponentWhenEmpty && left.Length == 0)
            RemoveComponent(index);
        else
            ReplaceComponent(index, new TComponent { value = left });
    }

    bool CanChange(int index)
    {
        if (!isDying)
            return true;
        Log.Error($"{this} is destroyed: the change of its {context.ComponentName(index)} is lost.");
        return false;
    }
}

/// <summary>
/// The listeners of one event: of the whole context, or of the entity that holds them. The array is never changed, only
/// replaced: blocks have a dozen of these each, most with a single listener.
/// </summary>
public abstract class ListenerComponent<TListener> : IComponent
{
    public TListener[] value = [];
}
