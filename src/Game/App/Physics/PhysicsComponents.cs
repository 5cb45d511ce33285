/*
 * Holds the physics config whose replacement sets the gravity.
 */
namespace Dravik.App.Physics;

[Config, SingleInstance]
public sealed class PhysicsConfigComponent : IComponent { public PhysicsConfig value; }
