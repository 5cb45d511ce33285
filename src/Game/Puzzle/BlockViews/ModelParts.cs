using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.Puzzle.BlockViews;

/// <summary>A part of a block's model that takes on the block's colour.</summary>
public interface IColorableBlock
{
    void SetColor(Color color);

    /// <summary>Back to the colour that it was authored in, if it has one.</summary>
    void ResetColor() { }
}

/// <summary>A part of a block's model that does something of its own when the block leaves the shape.</summary>
public interface IMovedOutAnimation
{
    void OnMovedOut();
}

public sealed class ColoredBlockMesh : Component, IColorableBlock
{
    public MeshRenderer Renderer;

    Color? authored;

    public void SetColor(Color color)
    {
        authored ??= Renderer.Color;
        if (Enabled) Renderer.Color = color;
    }

    public void ResetColor() => Renderer.Color = authored ?? Renderer.Color;
}

public sealed class ColoredBlockSprite : Component, IColorableBlock
{
    public SpriteRenderer SpriteRenderer;

    Color? authored;

    public void SetColor(Color color)
    {
        authored ??= SpriteRenderer.Color;
        SpriteRenderer.Color = color;
    }

    public void ResetColor() => SpriteRenderer.Color = authored ?? SpriteRenderer.Color;
}

/// <summary>A trail that is switched on doesn't reach back to where it was last.</summary>
public sealed class TrailRendererUtil : Component
{
    public TrailRenderer Trail;
    public bool ClearOnEnable = true;

    protected override void OnEnabled()
    {
        if (ClearOnEnable) Trail.Clear();
    }
}
