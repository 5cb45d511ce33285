namespace Dravik.Engine.Maths;

/// <summary>A rectangle of whole numbers, from its lower left corner.</summary>
public readonly record struct RectInt(int X, int Y, int Width, int Height);
