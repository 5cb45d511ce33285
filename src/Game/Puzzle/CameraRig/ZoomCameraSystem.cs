/*
 * Turns the changing distance between two fingers into zoom, decides in each run whether zooming
 * is allowed, and drops the zoomed-in state for power-ups and level ends. The systems meet in
 * isCameraZoomAllowed, which the input systems check before they act.
 */
using Dravik.Engine.Input;
using Dravik.Levels.Flow;

namespace Dravik.Puzzle.CameraRig;

/// <summary>Two fingers zoom as they part and close.</summary>
public sealed class ZoomCameraSystem(Contexts contexts) : IExecuteSystem
{
    /// <summary>None until both fingers were seen.</summary>
    float? lastDistance;

    public void Execute()
    {
        if (!contexts.game.isCameraZoomAllowed || Touches.All is not [var one, var other, ..])
        {
            // Without this, the next pair of fingers would be measured against the last one and
            // the zoom would jump.
            lastDistance = null;
            return;
        }
        var distance = Vector2.Distance(one.Position, other.Position);
        var isResting = one.Phase == TouchPhase.Stationary && other.Phase == TouchPhase.Stationary;
        // A new or resting pair only sets up the touch; zooming needs a distance from the run
        // before.
        if (lastDistance is not { } last || isResting || one.Phase == TouchPhase.Began || other.Phase == TouchPhase.Began)
            CameraService.SetupInitialTouch(contexts, one, other);
        else if (MathF.Abs(distance - last) > contexts.config.dravik.CameraZoomMinInputThreshold)
            CameraService.ExecuteZoom(contexts, distance - last);
        // Kept even when the change was too small, so slow steps don't add up: at a threshold of
        // 2, steps of 1 don't zoom.
        lastDistance = distance;
        CameraService.TryResetZoomFocusPoint(contexts);
    }
}

public sealed class UpdateCameraZoomAllowedSystem(Contexts contexts) : IExecuteSystem
{
    readonly Group<GameEntity> powerUps = contexts.game.GetGroup(GameMatcher.ActivePowerUp);
    readonly Group<GameEntity> ends = contexts.game.GetGroup(GameMatcher.BlockingLevelComplete);

    public void Execute()
    {
        var config = contexts.config.dravik;
        // IsFree has to come before currentLevel is read, as it makes sure there is one. A
        // tutorial level of 10 allows zoom from level 9 on.
        contexts.game.isCameraZoomAllowed =
            config.CameraZoomEnabled
            && CameraService.IsFree(contexts)
            && powerUps.Count + ends.Count == 0
            && contexts.game.currentLevel.Value >= config.CameraZoomTutorialLevel - 1
            && !LevelService.IsChallenge;
    }
}

/// <summary>A power-up needs the whole shape in sight. The level's end counts as a new look too, though the lens stays where it is.</summary>
public sealed class ForgetZoomSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.ActivePowerUp, GameMatcher.LevelCompleteRequested);

    protected override void Execute(List<GameEntity> entities)
    {
        // The power-up wins when both come in one batch.
        if (entities.Exists(entity => entity.isActivePowerUp)) CameraService.ZoomOut(contexts);
        else contexts.game.ReplaceCameraZoomState(false);
    }
}
