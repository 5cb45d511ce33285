using Dravik.Engine.Drawing;
using Dravik.Engine.Input;
using Dravik.Levels.Flow;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;

namespace Dravik.Puzzle.CameraRig;

/// <summary>How the camera stands, and what moves it.</summary>
public static partial class CameraService
{
    /// <summary>The camera returns to its place before a level whose blocks have just been built.</summary>
    /// <param name="cells">What it frames, if not the cells of the blocks.</param>
    public static void Reset(Contexts contexts, IReadOnlyCollection<Vector3Int>? cells = null)
    {
        LevelFraming.UpdateLevelBounds(contexts, cells ?? BlockService.GetOccupied(contexts));
        UpdateBackground(contexts);
        if (contexts.game.cameraEntity is { hasPosition3: true } rig) rig.RemovePosition3();
        contexts.game.isCameraReset = true;
    }

    /// <summary>The colours stay as they are once a level is over.</summary>
    public static void UpdateBackground(Contexts contexts)
    {
        if (!contexts.game.hasCamera || contexts.game.isLevelComplete || contexts.game.isLevelFailed) return;
        var (top, bottom) = DravikUtil.GetBackgroundColors(contexts);
        (contexts.game.camera.Value.BackgroundTop, contexts.game.camera.Value.BackgroundBottom) = (top, bottom);
        SceneLighting.FogColor = top;
    }

    /// <summary>The player can turn the shape now.</summary>
    public static bool CanTurn(Contexts contexts) =>
        IsFree(contexts)
        && Touches.All.Count <= 1
        && contexts.game.blockPressedEntity == null
        && (!LevelService.IsOnMainTrack || contexts.game.currentLevel.Value >= contexts.config.dravik.CameraTutorialLevel);

    /// <param name="degrees">To the right and up, as seen by the player.</param>
    public static void Rotate(Contexts contexts, Vector2 degrees)
    {
        if (contexts.game is not { hasLevelBounds: true, cameraEntity: { hasPosition3: true } camera } game) return;
        var rig = DravikUtil.GetCameraTransform(contexts)!;
        var center = game.levelBounds.Value.Center;
        var turn = Rotations.About(rig.Right, -degrees.Y) * Rotations.About(rig.Up, degrees.X);
        camera.ReplacePosition3(center + turn.Rotate(camera.position3.Value - center));
    }

    /// <summary>A level is being played, and nothing lies over it.</summary>
    internal static bool IsFree(Contexts contexts) =>
        !contexts.gameState.isPause
        && !ModalService.HasAnyModalUi
        && !BlockService.IsStageTaken(contexts.game)
        && contexts.game is { hasCurrentLevel: true, isLevelComplete: false, isLevelFailed: false, isGrabbedBomb: false };
}
