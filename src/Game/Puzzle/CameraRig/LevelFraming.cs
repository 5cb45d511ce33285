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
    internal const float FreeHeight = 0.74f;

    /// <summary>How much of the ball in which a shape turns has to fit: a long one may stick out when it lies on its side.</summary>
    const float BallShare = 0.88f;

    /// <summary>A cube as wide as the shape when it turns upright. Small shapes get more room around them.</summary>
    public static void UpdateLevelBounds(Contexts contexts)
    {
        var cells = BlockService.GetOccupied(contexts);
        if (cells.Count == 0) return;
        var config = contexts.config.dravikConfig.value;
        var center = cells.GetBounds().Center;
        var (upright, ball) = (0f, 0f);
        foreach (var cell in cells)
        {
            var corner = Vector3.Abs(cell - center) + new Vector3(0.5f);
            upright = MathF.Max(upright, new Vector2(corner.X, corner.Z).Length());
            ball = MathF.Max(ball, corner.Length());
        }
        var width = 2 * MathF.Max(upright, ball * BallShare);
        var edge = new Vector2(width, config.CameraMinBounds).Length() + config.CameraBoundsMargin;
        contexts.game.ReplaceLevelBounds(new(center, new(edge / 2)));
    }

    /// <summary>From there the box fills the window's width, or what the controls leave of its height.</summary>
    public static float GetDistance(float fieldOfView, Bounds bounds)
    {
        var free = MathF.Min(Screen.Window.Width / Screen.Height, FreeHeight * BallShare);
        var angle = MathF.Atan(CameraService.HalfHeight(fieldOfView) * free);
        return bounds.Extents.Max() / MathF.Sin(angle);
    }
}
