using Dravik.Engine.Scene;
using Dravik.Puzzle.Blocks;

namespace Dravik.Puzzle.BlockViews;

/// <summary>The bar between the two ends of a linked block, and the cage around the far one.</summary>
public sealed class BlockLinkView : Component
{
    public Transform LinkTransform;
    public Transform CageTransform;

    public void Setup(BlockType type)
    {
        Vector3 farEnd = type.GetLocalVolume()[1];
        LinkTransform.LocalPosition = farEnd / 2;
        LinkTransform.LocalScale = LinkTransform.LocalScale with { Y = farEnd.X / 2 - 0.5f };
        CageTransform.LocalPosition = farEnd;
    }
}
