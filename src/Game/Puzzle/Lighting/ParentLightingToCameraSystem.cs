namespace Dravik.Puzzle.Lighting;

/// <summary>The light turns with the camera, so no side of a shape is ever dark.</summary>
public sealed class ParentLightingToCameraSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.DirectionalLight.AllOf(GameMatcher.View), GameMatcher.Camera);

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game.directionalLightEntity is not { hasView: true } light) return;
        if (DravikUtil.GetCameraTransform(contexts) is not { } rig) return;
        var place = light.view.Value.sceneObject.Transform;
        place.SetParent(rig);
        place.LocalRotation = Quaternion.Identity;
    }
}
