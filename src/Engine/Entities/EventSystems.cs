namespace Dravik.Engine.Entities;

/// <summary>Tells listeners, once a run, about the entities whose component came, changed or went.</summary>
public abstract class EventSystem<TEntity, TListener>(Context<TEntity> context, int component, int listeners, Change change) : ReactiveSystem<TEntity>(context)
    where TEntity : Entity, new()
{
    readonly Faults faults = new();

    protected sealed override Collector<TEntity> GetTrigger(Context<TEntity> context)
    {
        var matcher = Matcher<TEntity>.Empty.AllOf(component);
        return context.CreateCollector(change == Change.Added ? matcher.Added() : matcher.Removed());
    }

    protected override bool Filter(TEntity entity) => entity.HasComponent(component) == (change == Change.Added);

    protected sealed override void Execute(List<TEntity> entities)
    {
        foreach (var entity in entities)
        {
            // A listener may have undone the change since the filter was asked.
            var value = entity.GetComponent(component);
            if (change == Change.Removed || value != null)
                Tell(entity, value);
        }
    }

    protected abstract void Tell(TEntity entity, IComponent? value);

    protected abstract void Call(TListener listener, TEntity entity, IComponent? component);

    /// <summary>Calls the listeners of this moment, also when some of them leave meanwhile.</summary>
    protected void CallListeners(TEntity holder, TEntity entity, IComponent? value)
    {
        if (holder.GetComponent(listeners) is not ListenerComponent<TListener> known)
            return;
        foreach (var listener in known.value)
        {
            try
            {
                Call(listener, entity, value);
            }
            catch (Exception e)
            {
                faults.Report(listener!, e);
            }
        }
    }
}

/// <summary>Its listeners may sit on any entity of the context.</summary>
public abstract class AnyEventSystem<TEntity, TListener>(Context<TEntity> context, int component, int listeners, Change change)
    : EventSystem<TEntity, TListener>(context, component, listeners, change) where TEntity : Entity, new()
{
    readonly Group<TEntity> holders = context.GetGroup(Matcher<TEntity>.Empty.AllOf(listeners));

    protected sealed override void Tell(TEntity entity, IComponent? value)
    {
        foreach (var holder in holders)
            CallListeners(holder, entity, value);
    }
}

/// <summary>Its listeners sit on the changed entity itself.</summary>
public abstract class SelfEventSystem<TEntity, TListener>(Context<TEntity> context, int component, int listeners, Change change)
    : EventSystem<TEntity, TListener>(context, component, listeners, change) where TEntity : Entity, new()
{
    protected sealed override void Tell(TEntity entity, IComponent? value) => CallListeners(entity, entity, value);
}
