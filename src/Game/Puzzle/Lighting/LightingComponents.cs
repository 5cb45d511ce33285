/*
 * Marks the one light entity, and holds the one configuration that the lighting follows.
 */
namespace Dravik.Puzzle.Lighting;

[Game, SingleInstance]
public sealed class DirectionalLightComponent : IComponent;

[Config, SingleInstance]
public sealed class LightingConfigComponent : IComponent { public LightingConfig value; }
