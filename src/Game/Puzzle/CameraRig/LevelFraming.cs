using Dravik.Engine.Scene;
using Dravik.Puzzle.Blocks;

namespace Dravik.Puzzle.CameraRig;

/// <summary>
/// The box that the camera frames. It is written when a level's blocks are built, since their views take colours from
/// their places in it, and again whenever the camera is reset.
/// </summary>
public static class LevelFraming
{
    /// <summary>The part of the screen's height between the controls above and below the shape.</summary>
    const float FreeHeight = 0.74f;

    /// <summary>A cube as wide as the ball in which the shape turns. Small shapes get more room around them.</summary>
    public static void UpdateLevelBounds(Contexts contexts)
    {
        var cells = BlockService.GetOccupied(contexts);
        if (cells.Count == 0) return;
        var config = contexts.config.dravikConfig.value;
        var center = cells.GetBounds().Center;
        var radius = cells.Max(cell => (Vector3.Abs(cell - center) + new Vector3(0.5f)).Length());
        var edge = new Vector2(radius * 2, config.CameraMinBounds).Length() + config.CameraBoundsMargin;
        contexts.game.ReplaceLevelBounds(new(center, new(edge / 2)));
    }

    /// <summary>From there a ball in the box touches the sides of the window, or the controls above and below.</summary>
    public static float GetDistance(float fieldOfView, Bounds bounds)
    {
        var free = MathF.Min(Screen.Window.Width / Screen.Height, FreeHeight);
        var angle = MathF.Atan(MathF.Tan(fieldOfView / 2 * Rotations.Radians) * free);
        return bounds.Extents.Max() / MathF.Sin(angle);
    }
}
