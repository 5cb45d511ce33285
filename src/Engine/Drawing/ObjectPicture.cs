using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>A scene object seen by a small camera of its own, drawn once into a texture.</summary>
public sealed class ObjectPicture(string name, Func<SceneObject> author, Vector3 cameraAngles) : Picture
{
    public const int LargestSide = 384;
    const int SmallestSide = 128;

    static readonly List<ObjectPicture> wanted = [];

    Texture? texture;

    public Func<SceneObject> Author { get; } = author;
    public Vector3 CameraAngles { get; } = cameraAngles;
    public string Key { get; } = name;
    public override Vector2 Size => new(256, 256);

    /// <summary>Pictures that were to be shown but have no texture yet. The host draws them and empties the list.</summary>
    internal static List<ObjectPicture> Wanted => wanted;

    /// <summary>The side of the texture that the host is to make.</summary>
    internal int Pixels { get; private set; } = SmallestSide;

    /// <summary>Comes from the host, a frame after it is first asked for. Until a larger one is there, the smaller one stays.</summary>
    /// <param name="pixels">How large it is seen.</param>
    public Texture? TextureFor(float pixels)
    {
        var needed = (int)MathF.Ceiling(Math.Min(pixels, LargestSide) / SmallestSide) * SmallestSide;
        if (texture is { IsDisposed: true }) texture = null;
        if ((texture == null || needed > Pixels) && !wanted.Contains(this)) wanted.Add(this);
        Pixels = Math.Max(Pixels, needed);
        return texture;
    }

    /// <summary>Has it drawn before anything shows it.</summary>
    public void Prepare(float pixels = LargestSide) => TextureFor(pixels);

    internal void Take(Texture drawn)
    {
        texture?.Dispose();
        texture = drawn;
        Interface.NeedsDrawing = true;
    }

    /// <summary>Only a host with a window can draw it.</summary>
    public override void Draw(SKCanvas canvas, Vector2 size) { }

    public override bool Equals(object? other) => other is ObjectPicture picture && picture.Key == Key;
    public override int GetHashCode() => Key.GetHashCode();
}
