/*
 * Hands the block's colour to its renderer, but ignores it while disabled.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.Puzzle.BlockViews;

public sealed class ColoredBlockMesh : Component, IColorableBlock
{
    public MeshRenderer Renderer;

    public void SetColor(Color color)
    {
        if (Enabled) Renderer.Color = color;
    }
}
