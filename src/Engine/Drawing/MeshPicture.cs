using Dravik.Engine.Logging;
using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>The triangles of a mesh, flattened onto its x and y: white, or covered with a picture.</summary>
/// <param name="uvs">For each vertex its point of the covering picture, in shares from the lower left corner.</param>
public sealed class MeshPicture(Mesh mesh, Picture? texture = null, IReadOnlyList<Vector2>? uvs = null) : Picture
{
    public override Vector2 Size { get; } = mesh.Bounds.Size.AsVector2();

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (Size.X <= 0 || Size.Y <= 0) return;
        SKPoint[] corners = [.. mesh.Triangles.Select(index => Point((mesh.Vertices[index] - mesh.Bounds.Min).AsVector2() / Size, size))];
        using var outline = Outline(corners);
        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        if (texture == null) canvas.DrawColor(SKColors.White, SKBlendMode.SrcOver);
        else Cover(canvas, corners, texture);
        canvas.Restore();
    }

    void Cover(SKCanvas canvas, SKPoint[] corners, Picture picture)
    {
        var hasUvs = uvs?.Count >= mesh.Vertices.Length;
        if (!hasUvs) Log.Error("Uvs and verts are not of the same lenght on MeshImage");
        var whole = SKRect.Create(picture.Size.X, picture.Size.Y);
        using var recorder = new SKPictureRecorder();
        picture.Draw(recorder.BeginRecording(whole), picture.Size);
        using var recorded = recorder.EndRecording();
        using var shader = recorded.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKFilterMode.Linear, SKMatrix.Identity, whole);
        using var paint = new SKPaint();
        paint.Shader = shader;
        SKPoint[] onPicture = [.. mesh.Triangles.Select(index => Point(hasUvs ? uvs![index] : default, picture.Size))];
        canvas.DrawVertices(SKVertexMode.Triangles, corners, onPicture, null, paint);
    }

    /// <summary>All triangles turned the same way, so that those which overlap leave no hole.</summary>
    static SKPath Outline(SKPoint[] corners)
    {
        using var path = new SKPathBuilder();
        foreach (var triangle in corners.Chunk(3))
        {
            var (b, c) = (triangle[1] - triangle[0], triangle[2] - triangle[0]);
            if (b.X * c.Y < b.Y * c.X) Array.Reverse(triangle);
            path.AddPoly(triangle, true);
        }
        return path.Detach();
    }

    static SKPoint Point(Vector2 share, Vector2 size) => new(share.X * size.X, (1 - share.Y) * size.Y);
}
