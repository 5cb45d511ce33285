using Dravik.Engine.Text;
using Dravik.Util.Geometry;
using SkiaSharp;

namespace Dravik.Tools.Gallery;

/// <summary>Many views in one picture, small and with their names.</summary>
sealed class Sheet
{
    const int Height = 640, Gap = 24, Caption = 34, Columns = 6;

    readonly List<(string Name, SKImage Picture)> views = [];

    public int Count => views.Count;

    public void Add(string name, SKBitmap picture)
    {
        var size = new SKImageInfo(picture.Width * Height / picture.Height, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var small = picture.Resize(size, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        views.Add((name, SKImage.FromBitmap(small)));
    }

    public void Save(string file)
    {
        var width = views.Max(view => view.Picture.Width) + Gap;
        var rows = (views.Count + Columns - 1) / Columns;
        using var sheet = new SKBitmap(width * Math.Min(Columns, views.Count) + Gap, rows * (Height + Caption + Gap) + Gap);
        using var canvas = new SKCanvas(sheet);
        using var letters = InterFont.File("Medium");
        using var typeface = SKTypeface.FromData(letters);
        using var ink = new SKPaint { Color = SKColors.DimGray, IsAntialias = true };
        using var font = new SKFont(typeface, 20);
        canvas.Clear(SKColors.White);
        for (var i = 0; i < views.Count; i++)
        {
            var (x, y) = (Gap + i % Columns * width, Gap + i / Columns * (Height + Caption + Gap));
            canvas.DrawText(views[i].Name, x, y + 20, SKTextAlign.Left, font, ink);
            canvas.DrawImage(views[i].Picture, x, y + Caption, SKSamplingOptions.Default);
        }
        canvas.Flush();
        Save(sheet, file);
    }

    public static void Save(SKBitmap picture, string file)
    {
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }
}
