/*
 * Asks for the zoom hint's canvas at the start, then marks the hint as seen once the zoom state
 * says zoomed in; CameraZoomTutorialView reads the same flag and hides.
 */
using Dravik.Ui.Views;

namespace Dravik.Puzzle.CameraRig;

/// <summary>The hint about zooming is needed until the player has zoomed in, on its level or a later one.</summary>
public sealed class CameraZoomTutorialSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    public void Initialize()
    {
        if (contexts.config.dravik.CameraZoomEnabled && !contexts.game.isCameraZoomTutorialSeen)
            contexts.game.CreateGameCanvasView("Dravik CameraZoomTutorial");
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CameraZoomState);

    protected override bool Filter(GameEntity entity) => entity is { hasCameraZoomState: true, cameraZoomState.ZoomedIn: true };

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        // With 9 levels completed the sum is 10, which meets a tutorial level of 10; with 8 it
        // doesn't, so the hint stays due.
        if (game.hasCompletedLevels && game.completedLevels.Value + 1 >= contexts.config.dravik.CameraZoomTutorialLevel) game.isCameraZoomTutorialSeen = true;
    }
}
