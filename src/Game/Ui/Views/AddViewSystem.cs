/*
 * Makes the scene views that entities ask for by asset name, blueprint or string, and links each
 * to its entity. The three concrete systems differ in the component they watch and in FindAsset;
 * the base class does the rest. It takes a living view from the asset's pool if the entity is
 * pooled, or else instantiates the blueprint. Failures are logged and end in GiveUp.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;

namespace Dravik.Ui.Views;

/// <summary>Gives the views that were asked for to their entities.</summary>
public abstract class AddViewSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            // Caught for each entity, so that one broken view doesn't keep the rest of the batch
            // from getting theirs.
            try
            {
                AddView(entity);
            }
            catch (Exception error)
            {
                Log.Error($"The view of {entity} can't be made", error);
                GiveUp(entity);
            }
        }
    }

    protected abstract Blueprint? FindAsset(GameEntity entity);

    void AddView(GameEntity entity)
    {
        if (FindAsset(entity) is not { } asset)
        {
            Log.Error($"Cannot find resource {entity.asset.Value}");
            GiveUp(entity);
            return;
        }
        // Null both without a parent component and with one whose value is null.
        var parent = entity.hasParent ? entity.parent.Value?.sceneObject.Transform : null;
        var view = (entity.isPooled ? TakeFromPool(asset.Name, parent) : null) ?? Make(asset, parent);
        try
        {
            view.Link(contexts, entity);
            entity.AddView(view);
        }
        catch
        {
            // Without this a view that failed to link would stay in the scene with no entity to
            // own it. The error goes on to Execute, which logs it and gives up.
            view.sceneObject.Destroy();
            throw;
        }
    }

    IView? TakeFromPool(string id, Transform? parent)
    {
        var pool = contexts.game.GetEntityWithObjectPool(id);
        if (pool == null)
        {
            // The first request for an id registers an empty pool and so falls through to Make.
            pool = contexts.game.CreateEntity();
            pool.AddObjectPool(id, []);
        }
        // Dead views are dropped for good on the way: with one dead and one living view, the first
        // is discarded and the second returned.
        while (pool.objectPool.Value.TryPop(out var view))
        {
            // It was destroyed with what it last hung under.
            if (!view.sceneObject.IsAlive) continue;
            view.sceneObject.Transform.SetParent(parent);
            view.sceneObject.Transform.SetAsLastSibling();
            return view;
        }
        return null;
    }

    static IView Make(Blueprint asset, Transform? parent)
    {
        var made = asset.Instantiate(parent);
        if (made.Get<IView>() is not { } view)
        {
            // Destroyed before the throw, since AddView has no view yet that it could clean up.
            made.Destroy();
            throw new InvalidOperationException($"The asset \"{asset.Name}\" has no view.");
        }
        view.name = asset.Name;
        return view;
    }

    /// <summary>Nobody waits for a modal that never comes.</summary>
    static void GiveUp(GameEntity entity)
    {
        if (entity.hasAsyncCanvasView) entity.asyncCanvasView.Value.TrySetResult(false);
        if (entity.isModal) entity.Close();
    }
}

public sealed class AddViewFromResourcesSystem(Contexts contexts) : AddViewSystem(contexts)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.Asset);

    /// <summary>
    /// The other two systems set Asset as well, which wakes this one. Leaving out their entities
    /// keeps a view from being made twice.
    /// </summary>
    protected override bool Filter(GameEntity entity) => entity.hasAsset && !entity.hasView && !entity.hasAssetReference && !entity.hasAssetString;

    protected override Blueprint? FindAsset(GameEntity entity) => Assets.Find(entity.asset.Value);
}

public sealed class AddViewFromAssetReferenceSystem(Contexts contexts) : AddViewSystem(contexts)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.AssetReference);

    protected override bool Filter(GameEntity entity) => entity.hasAssetReference && !entity.hasView;

    protected override Blueprint FindAsset(GameEntity entity)
    {
        var asset = entity.assetReference.Value;
        entity.ReplaceAsset(asset.Name);
        return asset;
    }
}

public sealed class AddViewFromAssetStringSystem(Contexts contexts) : AddViewSystem(contexts)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.AssetString);

    protected override bool Filter(GameEntity entity) => entity.hasAssetString && !entity.hasView;

    protected override Blueprint? FindAsset(GameEntity entity)
    {
        // Set first, because the lookup below and AddView's message for a missing resource both
        // read entity.asset.
        entity.ReplaceAsset(entity.assetString.Value);
        return Assets.Find(entity.asset.Value);
    }
}
