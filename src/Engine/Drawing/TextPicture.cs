using Dravik.Engine.Text;
using Dravik.Engine.Ui;
using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>A text as a picture, for signs that stand in the world. White takes the colour of whatever shows it.</summary>
public sealed class TextPicture : Picture
{
    const float FontSize = 100;

    readonly TextLayout layout;

    public TextPicture(string text, FontWeight weight = FontWeight.Bold, string? font = null) =>
        layout = TextLayout.Create(ShapedText.Shape(text, font, weight), new(TextAlign.Center, 1, 0), FontSize);

    public override Vector2 Size => Vector2.Max(layout.Size, Vector2.One);

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Save();
        canvas.Scale(size.X / Size.X, size.Y / Size.Y);
        layout.Draw(canvas, 1, Color.White);
        canvas.Restore();
    }

    public override bool Equals(object? other) => other is TextPicture picture && picture.layout.Key.Equals(layout.Key);
    public override int GetHashCode() => layout.Key.GetHashCode();
}
