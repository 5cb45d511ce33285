namespace Dravik.Engine.Physics;

/// <summary>A choice of the 32 layers, one bit each.</summary>
public readonly record struct LayerMask(int Value)
{
    /// <summary>Layers count round: 37 is 5.</summary>
    public bool ContainsLayer(int layer) => (Value & 1 << layer) != 0;
}
