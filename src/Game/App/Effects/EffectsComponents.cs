/*
 * Holds one value per component, so an effect entity can lack a position, rotation or scale, and
 * EffectView then uses the authored one.
 */
namespace Dravik.App.Effects;

[Game]
public sealed class EffectColorComponent : IComponent { public Color Value; }

[Game]
public sealed class EffectPositionComponent : IComponent { public Vector3 Value; }

[Game]
public sealed class EffectRotationComponent : IComponent { public Quaternion Value; }

[Game]
public sealed class EffectScaleComponent : IComponent { public Vector3 Value; }

[Game, SelfEvent]
public sealed class Position3Component : IComponent { public Vector3 Value; }
