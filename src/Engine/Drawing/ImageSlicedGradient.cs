using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>One of the nine parts of a sliced picture: where it lies, and what it shows of the picture and of the gradient, both from 0 to 1.</summary>
public readonly record struct Slice(Rect Place, Rect Picture, Rect Gradient);

/// <summary>A picture whose corners keep their size, under one gradient that runs from left to right over all its slices.</summary>
public sealed class ImageSlicedGradient(Picture sprite, Color left, Color right, bool fillCenter = true) : Picture
{
    public override Vector2 Size => sprite.Size;

    (Picture, Color, Color, bool) Look => (sprite, left, right, fillCenter);

    /// <summary>Column by column, from the lower left. Borders that don't fit shrink until they meet.</summary>
    /// <param name="border">Left, bottom, right, top, in the picture's units; so is the padding.</param>
    public static IEnumerable<Slice> Cut(
        Rect rect, Vector2 pictureSize, Vector4 border, Vector4 padding = default, float pixelsPerUnit = 1, bool fillCenter = true)
    {
        var (xs, ys) = (Lines(0), Lines(1));
        for (var x = 0; x < 3; x++)
            for (var y = 0; y < 3; y++)
                if (fillCenter || x != 1 || y != 1)
                    yield return new(Between(x, y, line => line.Place), Between(x, y, line => line.Picture), Between(x, y, line => line.Gradient));

        (float Place, float Picture, float Gradient)[] Lines(int axis)
        {
            var (length, near, far) = (rect.Size[axis], border[axis] / pixelsPerUnit, border[axis + 2] / pixelsPerUnit);
            var fit = near + far > length ? length / (near + far) : 1;
            float[] places = [padding[axis] / pixelsPerUnit, near * fit, length - far * fit, length - padding[axis + 2] / pixelsPerUnit];
            float[] shown = [padding[axis], border[axis], pictureSize[axis] - border[axis + 2], pictureSize[axis] - padding[axis + 2]];
            var start = axis == 0 ? rect.X : rect.Y;
            return [.. places.Select((place, i) => (start + place, shown[i] / pictureSize[axis], (place - places[0]) / (places[3] - places[0])))];
        }

        Rect Between(int x, int y, Func<(float Place, float Picture, float Gradient), float> of) =>
            new(of(xs[x]), of(ys[y]), of(xs[x + 1]) - of(xs[x]), of(ys[y + 1]) - of(ys[y]));
    }

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        // The canvas counts downwards.
        var border = sprite.Border with { Y = sprite.Border.W, W = sprite.Border.Y };
        canvas.SaveLayer();
        foreach (var (place, part, gradient) in Cut(new(0, 0, size.X, size.Y), sprite.Size, border, fillCenter: fillCenter))
        {
            if (place.Width <= 0 || place.Height <= 0 || part.Width <= 0 || part.Height <= 0) continue;
            canvas.Save();
            canvas.ClipRect(SKRect.Create(place.X, place.Y, place.Width, place.Height));
            DrawPart(canvas, place, part);
            Tint(canvas, place, gradient);
            canvas.Restore();
        }
        canvas.Restore();
    }

    public override bool Equals(object? other) => other is ImageSlicedGradient picture && picture.Look.Equals(Look);
    public override int GetHashCode() => Look.GetHashCode();

    void DrawPart(SKCanvas canvas, Rect place, Rect part)
    {
        var scale = place.Size / (part.Size * sprite.Size);
        canvas.Save();
        canvas.Translate(place.X, place.Y);
        canvas.Scale(scale.X, scale.Y);
        canvas.Translate(-part.X * sprite.Size.X, -part.Y * sprite.Size.Y);
        sprite.Draw(canvas, sprite.Size);
        canvas.Restore();
    }

    void Tint(SKCanvas canvas, Rect place, Rect gradient)
    {
        using var shader = SKShader.CreateLinearGradient(new(place.X, 0), new(place.X + place.Width, 0),
            [At(gradient.X), At(gradient.X + gradient.Width)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Modulate };
        canvas.DrawPaint(paint);
    }

    SKColor At(float share) => (SKColor)Color.Lerp(left, right, share).ToSkia();
}
