/*
 * Draws jigsaw pictures from one source picture, either a single cut piece or the whole board.
 * Both work in the units of JigsawCut, where the board is 300 wide, and scale these to the size
 * asked for. They share DrawWhole, which lays the picture on paper; the clip set beforehand
 * decides how much of it remains.
 */
using Dravik.Engine.Drawing;
using SkiaSharp;

namespace Dravik.Meta.Jigsaws;

/// <summary>One piece of a picture, with its cell in the middle, a rounded edge and a little shadow.</summary>
public sealed class JigsawPiecePicture(Picture whole, int patternId, int piece) : Picture
{
    /// <summary>
    /// A cell of 100 with a margin of 30 on each side makes 160.
    /// </summary>
    public override Vector2 Size => new(JigsawCut.Cell + 2 * JigsawCut.Margin);

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        // Piece 4 has its cell at (100, 100), so the view starts at (70, 70) and the cell lands at
        // 30 to 130.
        var corner = JigsawCut.CornerOf(piece) - new Vector2(JigsawCut.Margin);
        using var outline = JigsawCut.Outline(patternId, piece);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 1.2f);
        using var paint = new SKPaint { IsAntialias = true, Color = new(36, 30, 82, 110), MaskFilter = blur };
        canvas.Save();
        canvas.Scale(size.X / Size.X, size.Y / Size.Y);
        canvas.Translate(-corner.X, -corner.Y);
        // The shadow comes before the clip, which would cut off the blur outside the outline.
        canvas.DrawPath(outline, paint);
        canvas.ClipPath(outline, antialias: true);
        JigsawBoardPicture.DrawWhole(canvas, whole);
        (paint.MaskFilter, paint.Style, paint.StrokeWidth) = (null, SKPaintStyle.Stroke, 1.2f);
        // The clip stays put while the strokes move, so the light line shows inside the upper left
        // edges and the dark one inside the lower right.
        Edge(0.6f, SKColors.White.WithAlpha(120));
        Edge(-1.1f, new(36, 30, 82, 70));
        canvas.Restore();

        void Edge(float shift, SKColor color)
        {
            // Shifts add up until Restore: 0.6 first, then 0.6 - 1.1 = -0.5.
            canvas.Translate(shift, shift);
            paint.Color = color;
            canvas.DrawPath(outline, paint);
        }
    }
}

/// <summary>A whole puzzle: finished, or as a pale promise with the outlines of its pieces.</summary>
public sealed class JigsawBoardPicture(Picture whole, int patternId, bool isFinished) : Picture
{
    static readonly SKColor paper = new(233, 230, 247);

    public override Vector2 Size => new(JigsawCut.Side);

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Save();
        canvas.Scale(size.X / Size.X, size.Y / Size.Y);
        canvas.ClipRoundRect(JigsawCut.Board, antialias: true);
        DrawWhole(canvas, whole);
        if (!isFinished) Veil(canvas);
        canvas.Restore();
    }

    /// <summary>On paper, for a picture may have no backdrop of its own.</summary>
    internal static void DrawWhole(SKCanvas canvas, Picture whole)
    {
        canvas.DrawColor(paper, SKBlendMode.SrcOver);
        whole.Draw(canvas, new(JigsawCut.Side));
    }

    void Veil(SKCanvas canvas)
    {
        // An alpha of 226 out of 255 covers about 89 percent, so the picture shows only faintly.
        // The outlines come afterwards to stay clear.
        canvas.DrawColor(paper.WithAlpha(226), SKBlendMode.SrcOver);
        using var paint = new SKPaint { IsAntialias = true, Color = new(190, 184, 220), Style = SKPaintStyle.Stroke, StrokeWidth = 1.4f };
        for (var piece = 0; piece < PuzzleData.PieceCount; piece++)
        {
            using var outline = JigsawCut.Outline(patternId, piece);
            canvas.DrawPath(outline, paint);
        }
    }
}
