/*
 * Loads the lighting configuration at the start, which sets off a chain: the configuration makes
 * the light's entity, and the light, once it has a view, is hung on the camera.
 */
using Dravik.App.Config;

namespace Dravik.Puzzle.Lighting;

public sealed class DravikLightingFeature : Feature
{
    public DravikLightingFeature(Contexts contexts)
    {
        Add(new InitializeLightingFeatureSystem(contexts));
        Add(new ApplyLightingConfigSystem(contexts));
        Add(new ParentLightingToCameraSystem(contexts));
    }
}

public sealed class InitializeLightingFeatureSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.config.ReplaceLightingConfig(ConfigFile.Load<LightingConfig>("Lighting"));
}
