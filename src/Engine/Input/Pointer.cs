namespace Dravik.Engine.Input;

public enum PointerButton { Left, Right, Middle }

/// <summary>
/// The mouse as the game sees it: at most one edge a button and frame, positions in pixels of the portrait screen
/// from its lower left corner. A lost focus cancels what is held.
/// </summary>
public static class Pointer
{
    public static Vector2 Position => throw new NotImplementedException();

    /// <summary>Movement since the last frame.</summary>
    public static Vector2 Delta => throw new NotImplementedException();
    public static float Wheel => throw new NotImplementedException();

    public static bool WentDown(PointerButton button = PointerButton.Left) => throw new NotImplementedException();
    public static bool IsHeld(PointerButton button = PointerButton.Left) => throw new NotImplementedException();
    public static bool WentUp(PointerButton button = PointerButton.Left) => throw new NotImplementedException();

    /// <summary>The press was cancelled in this frame (lost focus), so nothing was released.</summary>
    public static bool WasCancelled(PointerButton button = PointerButton.Left) => throw new NotImplementedException();

    /// <summary>The interface catches the pointer where it is now, or caught the press that is held.</summary>
    public static bool IsOverInterface => throw new NotImplementedException();
}
