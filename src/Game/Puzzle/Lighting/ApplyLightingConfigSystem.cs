/*
 * Reacts to a new LightingConfig by replacing the directional light entity and copying ambient
 * light and fog into SceneLighting. The light is made anew each time, and
 * ParentLightingToCameraSystem hangs it on the camera once it has its view.
 */
using Dravik.Engine.Drawing;

namespace Dravik.Puzzle.Lighting;

/// <summary>Light and fog follow the configuration at once.</summary>
public sealed class ApplyLightingConfigSystem(Contexts contexts) : SingleReactiveSystem<ConfigEntity>(contexts.config)
{
    protected override Collector<ConfigEntity> GetTrigger(Context<ConfigEntity> context) =>
        context.CreateCollector(ConfigMatcher.LightingConfig);

    protected override bool Filter(ConfigEntity entity) => entity.hasLightingConfig;

    protected override void ExecuteSingle(ConfigEntity entity)
    {
        var config = entity.lightingConfig.value;
        if (contexts.game.directionalLightEntity is { } old)
        {
            old.isDestroyed = true;
            // Taken off at once, besides the mark above, because only one entity may carry this
            // component and the new light claims it below.
            old.isDirectionalLight = false;
        }
        if (config.UseDirectionalLight)
        {
            var light = contexts.game.CreateEntity();
            light.isDirectionalLight = true;
            // The active game's name is part of the asset's name: "Dravik" gives "Dravik
            // Directional Light", which must be a blueprint's name.
            light.AddAsset($"{contexts.app.activeGameEntity?.game.GameName} Directional Light");
        }
        SceneLighting.Ambient = config.AmbientColor;
        SceneLighting.Fog = config.Fog;
        SceneLighting.FogColor = config.FogColor;
        SceneLighting.FogMode = config.FogMode;
        SceneLighting.FogDensity = config.Density;
        SceneLighting.FogStart = config.FogStart;
        SceneLighting.FogEnd = config.FogEnd;
    }
}
