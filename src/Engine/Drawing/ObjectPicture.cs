using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>A scene object seen by a small camera of its own, drawn once into a texture.</summary>
public sealed class ObjectPicture(string name, Func<SceneObject> author, Vector3 cameraAngles) : Picture
{
    static readonly List<ObjectPicture> wanted = [];

    Texture? texture;

    public Func<SceneObject> Author { get; } = author;
    public Vector3 CameraAngles { get; } = cameraAngles;
    public string Key { get; } = name;
    public override Vector2 Size => new(256, 256);

    /// <summary>Pictures that were to be shown but have no texture yet. The host draws them and empties the list.</summary>
    internal static List<ObjectPicture> Wanted => wanted;

    /// <summary>Comes from the host, a frame after it is first asked for.</summary>
    public Texture? Texture
    {
        get
        {
            if (texture is { IsDisposed: false }) return texture;
            if (!wanted.Contains(this)) wanted.Add(this);
            return null;
        }
        set
        {
            texture = value;
            Interface.NeedsDrawing = true;
        }
    }

    /// <summary>Has it drawn before anything shows it.</summary>
    public void Prepare() => _ = Texture;

    /// <summary>Only a host with a window can draw it.</summary>
    public override void Draw(SKCanvas canvas, Vector2 size) { }

    public override bool Equals(object? other) => other is ObjectPicture picture && picture.Key == Key;
    public override int GetHashCode() => Key.GetHashCode();
}
