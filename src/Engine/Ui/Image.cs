using Dravik.Engine.Drawing;

namespace Dravik.Engine.Ui;

public enum ImageFill { None, Horizontal, Vertical, Clockwise }

/// <summary>A picture that fills its rectangle. Without a picture it is a plain rectangle of its colour.</summary>
public sealed class Image : Graphic
{
    public Picture? Picture { get; set; }
    public bool PreserveAspect { get; set; }

    /// <summary>Shows only a share of the picture.</summary>
    public ImageFill Fill { get; set; }
    public float FillAmount { get; set; } = 1;

    /// <summary>Gives the rectangle the picture's own size.</summary>
    public void SetNativeSize() => throw new NotImplementedException();
}
