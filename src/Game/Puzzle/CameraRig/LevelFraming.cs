using Dravik.Engine.Scene;
using Dravik.Levels.Flow;

namespace Dravik.Puzzle.CameraRig;

/// <summary>The box that the camera frames, written when a level's blocks have been built.</summary>
public static class LevelFraming
{
    /// <summary>The part of the screen's height between the controls above and below the shape.</summary>
    internal const float FreeHeight = 0.74f;

    /// <summary>How much of the ball in which a shape turns has to fit: a corner may stick out when it is turned to the side.</summary>
    const float BallShare = 0.88f;

    /// <summary>A cube as wide as the shape when it turns about any of its axes. Small shapes get more room around them.</summary>
    public static void UpdateLevelBounds(Contexts contexts, IReadOnlyCollection<Vector3Int> cells)
    {
        if (cells.Count == 0) return;
        var config = contexts.config.dravik;
        var center = cells.GetBounds().Center;
        var (aroundAxes, ball) = (0f, 0f);
        foreach (var cell in cells)
        {
            var corner = Vector3.Abs(cell - center) + new Vector3(0.5f);
            ball = MathF.Max(ball, corner.Length());
            var nearest = MathF.Min(corner.X, MathF.Min(corner.Y, corner.Z));
            aroundAxes = MathF.Max(aroundAxes, MathF.Sqrt(corner.LengthSquared() - nearest * nearest));
        }
        var width = 2 * MathF.Max(aroundAxes, ball * BallShare);
        var edge = new Vector2(width, config.CameraMinBounds).Length() + config.CameraBoundsMargin;
        contexts.game.ReplaceLevelBounds(new(center, new(edge / 2)));
    }

    /// <summary>From there the box fills the window's width, or what the controls leave of its height.</summary>
    public static float GetDistance(float fieldOfView, Bounds bounds)
    {
        var free = MathF.Min(Screen.Window.Width / Screen.Height, FreeHeight * BallShare);
        var angle = MathF.Atan(CameraService.HalfHeight(fieldOfView) * free);

        // Not in the box itself, for it changes with the window.
        var room = LevelService.Kind?.Room ?? 0;
        return (bounds.Extents.Max() + room / 2) / MathF.Sin(angle);
    }
}
