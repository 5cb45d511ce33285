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
