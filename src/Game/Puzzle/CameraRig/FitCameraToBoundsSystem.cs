using Dravik.Engine.Scene;

namespace Dravik.Puzzle.CameraRig;

/// <summary>
/// Sets the rig before a new level. When the window changes, it moves nearer or away and goes on looking from the
/// same side.
/// </summary>
public sealed class FitCameraToBoundsSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game), IInitializeSystem, ITearDownSystem
{
    public void Initialize() => Screen.Changed += KeepDistance;
    public void TearDown() => Screen.Changed -= KeepDistance;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelBounds);

    protected override bool Filter(GameEntity entity) => entity.hasLevelBounds;

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game.cameraEntity is not { hasView: true } camera) return;
        var rig = camera.view.Value.sceneObject.Transform;
        var angles = contexts.config.dravik.CameraDefaultRotation;
        rig.Rotation = Rotations.Euler(angles.Y, angles.X, 0);
        rig.Position = Place(-rig.Forward);
        camera.ReplacePosition3(rig.Position);
    }

    void KeepDistance()
    {
        if (contexts.game is { hasLevelBounds: true, cameraEntity: { hasPosition3: true } camera } game)
            camera.ReplacePosition3(Place(Vector3.Normalize(camera.position3.Value - game.levelBounds.Value.Center)));
    }

    Vector3 Place(Vector3 side)
    {
        var bounds = contexts.game.levelBounds.Value;
        return bounds.Center + side * LevelFraming.GetDistance(contexts.config.dravik.CameraZoomMin, bounds);
    }
}
