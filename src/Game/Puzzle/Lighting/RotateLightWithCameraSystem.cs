namespace Dravik.Puzzle.Lighting;

/// <summary>Keeps the light at the configured angle to the view. It is in no list: the game's light hangs on the camera.</summary>
public sealed class RotateLightWithCameraSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        if (contexts.game.directionalLightEntity is { hasView: true } light && DravikUtil.GetCameraTransform(contexts) is { } rig)
            light.view.Value.sceneObject.Transform.Rotation = rig.Rotation * Rotations.Euler(contexts.config.dravik.lightDirection);
    }
}
