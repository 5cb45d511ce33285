/*
 * Instantiates a blueprint for a definition and wraps the component found on it in a disposable.
 * TryCreate drives the subclasses: AssetOf chooses the blueprint, Init prepares the instance, and
 * OnDispose runs when the disposable is first disposed.
 */
using System.Diagnostics.CodeAnalysis;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Util.Disposing;

namespace Dravik.Util.Factories;

/// <summary>Makes an asset under a parent and hands out its component. Disposing that destroys the object.</summary>
public abstract class BehaviourAssetFactory<TDefinition, TCreation>(Transform? parent) : IFactory<TDefinition, IDisposable<TCreation>>
    where TCreation : Component
{
    public virtual bool TryCreate(TDefinition definition, [MaybeNullWhen(false)] out IDisposable<TCreation> creation)
    {
        creation = null;
        // No blueprint leaves this null, and creation fails in the same way as for an object
        // without the component.
        var made = AssetOf(definition)?.Instantiate(parent);
        if (made?.Get<TCreation>() is not { } instance)
        {
            // An object was made but lacks the component, so it is destroyed before failure is
            // reported.
            made?.Destroy();
            return false;
        }
        Init(definition, instance);
        creation = new CallbackDisposable<TCreation>(instance, Dispose);
        return true;
    }

    protected abstract void Init(TDefinition definition, TCreation creation);
    protected virtual void OnDispose(TCreation toDispose) { }

    private protected abstract Blueprint? AssetOf(TDefinition definition);

    void Dispose(TCreation instance)
    {
        // The object may have been destroyed by other means, for example together with its parent;
        // OnDispose is then skipped.
        if (!instance.IsAlive) return;
        instance.Transform.SetParent(null);
        // Runs between detaching and destroying, so an override gets an instance that has no
        // parent but still exists.
        OnDispose(instance);
        instance.SceneObject.Destroy();
    }
}

/// <summary>Always makes the same asset.</summary>
public abstract class BehaviourKnownAssetFactory<TDefinition, TCreation>(Blueprint asset, Transform? parent)
    : BehaviourAssetFactory<TDefinition, TCreation>(parent) where TCreation : Component
{
    private protected sealed override Blueprint AssetOf(TDefinition definition) => asset;
}

public interface IBehaviourUnknownAssetFactoryDefinition
{
    Blueprint? Asset { get; }
}

/// <summary>Makes the asset that the definition names.</summary>
public abstract class BehaviourUnknownAssetFactory<TDefinition, TCreation>(Transform? parent)
    : BehaviourAssetFactory<TDefinition, TCreation>(parent) where TDefinition : IBehaviourUnknownAssetFactoryDefinition where TCreation : Component
{
    private protected sealed override Blueprint? AssetOf(TDefinition definition) => definition.Asset;
}
