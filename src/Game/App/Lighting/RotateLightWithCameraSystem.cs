using Dravik.Puzzle;

namespace Dravik.App.Lighting;

/// <summary>For a light that doesn't hang on the camera: keeps it at the configured angle to the view.</summary>
public sealed class RotateLightWithCameraSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        if (contexts.game.directionalLightEntity is { hasView: true } light && DravikUtil.GetCameraTransform(contexts) is { } rig)
            light.view.Value.sceneObject.Transform.Rotation = rig.Rotation * Rotations.Euler(contexts.config.dravik.lightDirection);
    }
}
