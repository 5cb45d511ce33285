using Dravik.Engine.Drawing;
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
        if (contexts.game.cameraEntity is not { hasView: true, camera.Value.IsOrthographic: false } camera) return;
        var rig = camera.view.Value.sceneObject.Transform;
        var angles = contexts.game.hasCameraStartAngles ? contexts.game.cameraStartAngles.Value : contexts.config.dravik.CameraDefaultRotation;
        rig.Rotation = Rotations.Euler(angles.Y, angles.X, 0);
        rig.Position = Place(-rig.Forward);
        camera.ReplacePosition3(rig.Position);
        FitFog(rig.Position);
    }

    void KeepDistance()
    {
        if (contexts.game is not { hasLevelBounds: true, cameraEntity: { hasPosition3: true } camera } game) return;
        camera.ReplacePosition3(Place(Vector3.Normalize(camera.position3.Value - game.levelBounds.Value.Center)));
        FitFog(camera.position3.Value);
    }

    /// <summary>It begins behind the farthest corner, however the shape is turned: only blocks that leave fly into it.</summary>
    void FitFog(Vector3 eye)
    {
        var (bounds, config) = (contexts.game.levelBounds.Value, contexts.config.dravik);
        SceneLighting.FogColor = DravikUtil.GetBackgroundColor(contexts);
        SceneLighting.FogStart = Vector3.Distance(eye, bounds.Center) + bounds.Extents.Length() + config.FogOffset;
        SceneLighting.FogEnd = SceneLighting.FogStart + config.FogSize;
    }

    Vector3 Place(Vector3 side)
    {
        var bounds = contexts.game.levelBounds.Value;
        return bounds.Center + side * LevelFraming.GetDistance(contexts.config.dravik.CameraZoomMin, bounds);
    }
}
