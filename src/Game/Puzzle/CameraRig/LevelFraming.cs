using Dravik.Puzzle.Blocks;

namespace Dravik.Puzzle.CameraRig;

/// <summary>
/// The box that the camera frames. It is written when a level's blocks are built, since their views take colours from
/// their places in it, and again whenever the camera is reset.
/// </summary>
public static class LevelFraming
{
    /// <summary>A shape with a longer diagonal is framed by its faces alone, not by its depth.</summary>
    const float LargeShape = 10;

    public static void UpdateLevelBounds(Contexts contexts)
    {
        var cells = BlockService.GetOccupied(contexts);
        if (cells.Count == 0) return;
        var config = contexts.config.dravikConfig.value;
        var shape = cells.GetBounds();
        var size = shape.Size;
        var isLarge = size.Length() >= LargeShape;
        var edge = MathF.Max(size.Max() + (isLarge ? 0 : 1), config.CameraMinBounds) + config.CameraBoundsMargin;
        contexts.game.ReplaceLevelBounds(new(shape.Center, new Vector3(edge, edge, isLarge ? 0 : edge) / 2));
    }
}
