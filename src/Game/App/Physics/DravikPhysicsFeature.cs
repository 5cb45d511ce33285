/*
 * Loads the gravity settings from the "Physics" config file at start and applies them to the
 * collision engine. Writing the config component triggers the second system, so replacing the
 * config later changes gravity as well.
 */
using Dravik.App.Config;
using Dravik.Engine.Physics;

namespace Dravik.App.Physics;

public sealed class DravikPhysicsFeature : Feature
{
    public DravikPhysicsFeature(Contexts contexts)
    {
        Add(new InitializePhysicsFeatureSystem(contexts));
        Add(new ApplyPhysicsConfigSystem(contexts));
    }
}

public sealed class InitializePhysicsFeatureSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.config.ReplacePhysicsConfig(ConfigFile.Load<PhysicsConfig>("Physics"));
}

public sealed class ApplyPhysicsConfigSystem(Contexts contexts) : SingleReactiveSystem<ConfigEntity>(contexts.config)
{
    protected override Collector<ConfigEntity> GetTrigger(Context<ConfigEntity> context) =>
        context.CreateCollector(ConfigMatcher.PhysicsConfig);

    /// <summary>
    /// The component could be gone by the time the system runs, and ExecuteSingle reads it
    /// unchecked.
    /// </summary>
    protected override bool Filter(ConfigEntity entity) => entity.hasPhysicsConfig;

    protected override void ExecuteSingle(ConfigEntity entity) =>
        (Collisions.Gravity, Collisions.Gravity2D) = (entity.physicsConfig.value.Gravity3D, entity.physicsConfig.value.Gravity2D);
}
