using System.Runtime.ExceptionServices;

namespace Dravik.Engine.Entities;

/// <summary>A world of entities of one kind.</summary>
public abstract class Context
{
    readonly string name;
    readonly Func<Type[]>? findTypes;
    readonly Dictionary<string, object> indices = [];

    private protected Context(string name, string[] componentNames, Func<Type[]>? findTypes)
    {
        this.name = name;
        this.componentNames = componentNames;
        this.findTypes = findTypes;
    }

    public abstract int Count { get; }

    /// <summary>By slot.</summary>
    public string[] componentNames { get; }

    /// <summary>By slot. Hundreds of types are loaded for it, so nothing asks at the start.</summary>
    public Type[] componentTypes => field ??= findTypes?.Invoke() ?? [];

    /// <summary>Destroys every entity. Groups and indices stay.</summary>
    public abstract void Reset();

    /// <summary>The slot of a component in this context's entities.</summary>
    public int IndexOf(Type component) => Array.IndexOf(componentNames, component.Name[..^"Component".Length]) is >= 0 and var index
        ? index
        : throw new EntityException($"{this} has no {component.Name}.", "Mark the component with its context.");

    /// <summary>Makes an index known under a name.</summary>
    public TIndex AddEntityIndex<TIndex>(string name, TIndex index) where TIndex : class => indices.TryAdd(name, index)
        ? index
        : throw new EntityException($"{this} already has an index {name}.", "Add each index once.");

    public object GetEntityIndex(string name) => indices.GetValueOrDefault(name)
        ?? throw new EntityException($"{this} has no index {name}.", "Add it when the context is built.");

    public override string ToString() => name;

    internal string ComponentName(int index) => componentNames[index];

    /// <summary>A component came or went.</summary>
    internal abstract void Changed(Entity entity, int index);

    internal abstract void Replaced(Entity entity, int index);

    internal abstract void Bury(Entity entity);
}

public abstract class Context<TEntity> : Context where TEntity : Entity, new()
{
    readonly OrderedSet<TEntity> entities = [];
    readonly Dictionary<Matcher<TEntity>, Group<TEntity>> groups = [];
    readonly List<Group<TEntity>>[] groupsOfComponent;
    readonly Group<TEntity>?[] singles;
    int nextIndex;

    protected Context(string name, string[] componentNames, Func<Type[]>? findTypes = null) : base(name, componentNames, findTypes)
    {
        groupsOfComponent = [.. componentNames.Select(_ => new List<Group<TEntity>>())];
        singles = new Group<TEntity>?[componentNames.Length];
    }

    /// <summary>Raised before the entity gets its first component.</summary>
    public event Action<Context<TEntity>, TEntity>? OnEntityCreated;

    /// <summary>An entity has got a component of a kind that it had none of.</summary>
    public event Action<TEntity, IComponent>? OnComponentAdded;

    public override int Count => entities.Count;

    public TEntity CreateEntity()
    {
        var entity = new TEntity();
        entity.Start(this, nextIndex++);
        entities.Add(entity);
        OnEntityCreated?.Invoke(this, entity);
        return entity;
    }

    public TEntity[] GetEntities() => [.. entities];

    /// <summary>The living set of all entities that match: one group for equal matchers.</summary>
    public Group<TEntity> GetGroup(Matcher<TEntity> matcher)
    {
        if (groups.TryGetValue(matcher, out var group))
            return group;
        group = new Group<TEntity>(matcher);
        foreach (var entity in entities)
            group.Refresh(entity);
        groups.Add(matcher, group);
        foreach (var index in matcher.Indices)
            groupsOfComponent[index].Add(group);
        return group;
    }

    /// <summary>Collects from now on what the triggers name. A matcher alone stands for "added or replaced".</summary>
    public Collector<TEntity> CreateCollector(params ReadOnlySpan<Trigger<TEntity>> triggers) => new(this, triggers);

    public override void Reset()
    {
        foreach (var entity in entities)
            entity.Destroy();
        nextIndex = 0;
    }

    /// <summary>The only entity with this component, if there is one.</summary>
    protected TEntity? Single(int component) => (singles[component] ??= GetGroup(Matcher<TEntity>.Empty.AllOf(component))).GetSingleEntity();

    protected IComponent SingleComponent(int component) => Single(component)?.GetComponent(component)
        ?? throw new EntityException($"{this} has no entity with {ComponentName(component)}Component.", $"Test has{ComponentName(component)} first.");

    protected TEntity CreateSingle(int component, IComponent value)
    {
        if (Single(component) != null)
        {
            var name = ComponentName(component);
            var accessor = char.ToLowerInvariant(name[0]) + name[1..];
            throw new EntityException($"Could not set {name}!\n{this} already has an entity with {name}Component!",
                $"You should check if the context already has a {accessor}Entity before setting it or use context.Replace{name}().");
        }
        var entity = CreateEntity();
        entity.AddComponent(component, value);
        return entity;
    }

    protected void ReplaceSingle(int component, IComponent value)
    {
        if (Single(component) is { } entity)
            entity.ReplaceComponent(component, value);
        else
            CreateSingle(component, value);
    }

    protected void DestroySingle(int component)
    {
        SingleComponent(component);
        Single(component)!.Destroy();
    }

    protected void SetSingleFlag(int component, IComponent flag, bool value)
    {
        var entity = Single(component);
        if (value == (entity != null))
            return;
        if (value)
            CreateSingle(component, flag);
        else
            entity!.Destroy();
    }

    internal sealed override void Changed(Entity entity, int index)
    {
        Tell(entity, index, replaced: false);
        if (OnComponentAdded != null && entity.GetComponent(index) is { } added)
            OnComponentAdded((TEntity)entity, added);
    }

    internal sealed override void Replaced(Entity entity, int index) => Tell(entity, index, replaced: true);

    internal sealed override void Bury(Entity entity) => entities.Remove((TEntity)entity);

    /// <summary>Every group hears of the change, also when a handler fails; its error is thrown afterwards.</summary>
    void Tell(Entity entity, int index, bool replaced)
    {
        ExceptionDispatchInfo? error = null;
        var groups = groupsOfComponent[index];
        for (var i = 0; i < groups.Count; i++)
        {
            try
            {
                if (replaced)
                    groups[i].Update((TEntity)entity);
                else
                    groups[i].Refresh((TEntity)entity);
            }
            catch (Exception e)
            {
                error ??= ExceptionDispatchInfo.Capture(e);
            }
        }
        error?.Throw();
    }
}
