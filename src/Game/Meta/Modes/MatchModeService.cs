using Dravik.Engine.Scene;

namespace Dravik.Meta.Modes;

public static partial class MatchModeService
{
    const float NarrowAspect = 0.55f, WideAspect = 0.75f, MostRoom = 3;

    public static bool IsMatchModeActive() => Contexts.sharedInstance.game.isMatchModeActive;

    /// <summary>Cells of room that the camera adds around the shape: the wider the screen, the nearer the slots come to it.</summary>
    public static float CameraZoomMultiplier() =>
        MostRoom * Math.Clamp((Screen.Width / Screen.Height - NarrowAspect) / (WideAspect - NarrowAspect), 0, 1);
}
