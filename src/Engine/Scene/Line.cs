namespace Dravik.Engine.Scene;

/// <summary>Marks a stretch between two points in an authored tree.</summary>
public sealed class Line : Component
{
    public Vector3 P0 { get; set; }
    public Vector3 P1 { get; set; } = new(1, 1, 0);
}
