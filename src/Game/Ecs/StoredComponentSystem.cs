using System.Reflection;

namespace Dravik.Ecs;

public static class StoredComponentExtension
{
    /// <summary>
    /// The system that keeps the value in a single instance: a flag, or a component with one field. It reads once, when it
    /// is initialized, and writes in the moment of each change. Null stands for a component that isn't there.
    /// </summary>
    public static ISystem In<TComponent>(this IStored stored, Contexts contexts) where TComponent : IComponent, new() =>
        typeof(TComponent).GetCustomAttribute<ContextAttribute>() switch
        {
            AppAttribute => new StoredComponentSystem<AppEntity, TComponent>(contexts.app, stored),
            AudioAttribute => new StoredComponentSystem<AudioEntity, TComponent>(contexts.audio, stored),
            BattlePassAttribute => new StoredComponentSystem<BattlePassEntity, TComponent>(contexts.battlePass, stored),
            GameAttribute => new StoredComponentSystem<GameEntity, TComponent>(contexts.game, stored),
            GameModeAttribute => new StoredComponentSystem<GameModeEntity, TComponent>(contexts.gameMode, stored),
            GameStateAttribute => new StoredComponentSystem<GameStateEntity, TComponent>(contexts.gameState, stored),
            _ => throw new EntityException($"{typeof(TComponent).Name} can't be stored.", "Its context holds no progress."),
        };
}

sealed class StoredComponentSystem<TEntity, TComponent> : IInitializeSystem, ITearDownSystem
    where TEntity : Entity, new()
    where TComponent : IComponent, new()
{
    /// <summary>None for a flag.</summary>
    readonly FieldInfo? field = typeof(TComponent).GetFields(BindingFlags.Public | BindingFlags.Instance).SingleOrDefault();

    readonly Context<TEntity> context;
    readonly IStored stored;
    readonly int index;
    readonly Group<TEntity> holders;

    public StoredComponentSystem(Context<TEntity> context, IStored stored)
    {
        (this.context, this.stored, index) = (context, stored, context.IndexOf(typeof(TComponent)));
        holders = context.GetGroup(Matcher<TEntity>.Empty.AllOf(index));
    }

    public void Initialize()
    {
        var value = stored.Value;
        var holder = holders.GetSingleEntity();
        if (field == null ? value is true : value != null) (holder ?? context.CreateEntity()).ReplaceComponent(index, ComponentOf(value));
        else holder?.Destroy();
        holders.OnEntityAdded += Write;
        holders.OnEntityUpdated += Write;
        holders.OnEntityRemoved += Write;
    }

    /// <summary>A game that ends takes its entities along. That is no change of the progress.</summary>
    public void TearDown()
    {
        holders.OnEntityAdded -= Write;
        holders.OnEntityUpdated -= Write;
        holders.OnEntityRemoved -= Write;
    }

    IComponent ComponentOf(object? value)
    {
        IComponent component = new TComponent();
        field?.SetValue(component, value);
        return component;
    }

    void Write(TEntity entity)
    {
        var component = entity.GetComponent(index);
        stored.Value = field == null ? component != null : component == null ? null : field.GetValue(component);
    }
}
