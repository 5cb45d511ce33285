using Dravik.Engine.Scene;

namespace Dravik.Engine.Ui;

/// <summary>Something visible of the interface. Even when transparent it catches the pointer, unless told not to.</summary>
public abstract class Graphic : Component
{
    public Color Color { get; set; } = Color.White;
    public bool CatchesPointer { get; set; } = true;

    /// <summary>Enlarges the area that catches the pointer on each side.</summary>
    public float PointerMargin { get; set; }
}

/// <summary>Catches the pointer without a picture.</summary>
public sealed class HitArea : Graphic;
