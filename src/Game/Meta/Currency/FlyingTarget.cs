/*
 * Registers a listener entity while the component is enabled, carrying the particle type and a
 * function that finds the centre of its rectangle, and destroys it on disable; Catching attaches
 * the component to a part and sets the type.
 */
using Dravik.Engine.Scene;

namespace Dravik.Meta.Currency;

/// <summary>While it is shown, particles of a kind fly to this part of a view.</summary>
public sealed class FlyingTarget : Component
{
    GameEntity? entity;

    public FlyingParticleType Type { get; set; } = null!;

    protected override void OnEnabled()
    {
        entity = Contexts.sharedInstance.game.CreateListenerEntity(this);
        // The centre is worked out when the function is called, so it follows a part that has
        // moved since.
        entity.AddTargetFlyingParticles(Type, () => Rect.ToWorld(new(Rect.LocalRect.Center, 0)).AsVector2());
    }

    protected override void OnDisabled()
    {
        entity?.DestroyListenerEntity(this);
        entity = null;
    }
}

public static class FlyingTargetLayout
{
    public static T Catching<T>(this T part, FlyingParticleType type) where T : Component
    {
        part.SceneObject.Add<FlyingTarget>().Type = type;
        return part;
    }
}
