namespace Dravik.Engine.Scene;

/// <summary>One of 32 layers.</summary>
public struct SingleLayer
{
    /// <summary>A number outside 0 to 31 is ignored.</summary>
    public int LayerIndex
    {
        readonly get;
        set => field = value is >= 0 and < 32 ? value : field;
    }

    public readonly int Mask => 1 << LayerIndex;
}
