using Dravik.Engine.Input;
using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>What a component learns of the pointer. Positions are pixels of the portrait screen.</summary>
public sealed class PointerEvent
{
    public PointerButton Button { get; init; }
    public Vector2 Position { get; set; }
    public Vector2 PressPosition { get; set; }

    /// <summary>Movement in this frame.</summary>
    public Vector2 Delta { get; set; }
    public Vector2 Wheel { get; set; }

    /// <summary>The object that was pressed; the release goes to it wherever it happens.</summary>
    public SceneObject? Pressed { get; set; }
    public bool IsDragging { get; set; }
}

// The topmost graphic under the pointer gets the event, or the nearest parent that listens to it.

public interface IPointerDown { void OnPointerDown(PointerEvent e); }

public interface IPointerUp { void OnPointerUp(PointerEvent e); }

/// <summary>Pressed and released over the same object.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent e); }

public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }

public interface IPointerExit { void OnPointerExit(PointerEvent e); }

public interface IDragBegin { void OnDragBegin(PointerEvent e); }

public interface IDrag { void OnDrag(PointerEvent e); }

/// <summary>Comes for every drag that began, also when the focus was lost or the object went.</summary>
public interface IDragEnd { void OnDragEnd(PointerEvent e); }

public interface IWheel { void OnWheel(PointerEvent e); }

/// <summary>The interface as a whole: hits, events and what is to be drawn.</summary>
public static class Interface
{
    /// <summary>The topmost graphic that catches the pointer there.</summary>
    public static Graphic? HitTest(Vector2 screenPoint) => throw new NotImplementedException();

    /// <summary>Sends this frame's pointer states as events.</summary>
    internal static void DispatchPointer() => throw new NotImplementedException();

    /// <summary>Lays out what has changed.</summary>
    internal static void Layout() => throw new NotImplementedException();

    /// <summary>All visible interface, from back to front.</summary>
    public static void Draw(List<Drawing.Quad> quads) => throw new NotImplementedException();

    internal static void Clear() => throw new NotImplementedException();
}
