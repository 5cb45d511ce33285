using SkiaSharp;

namespace Dravik.Engine.Drawing;

/// <summary>
/// A vector picture that Skia draws at the size needed, once for each size. With a border its corners keep their size
/// and its middle stretches, so a panel of any size costs one small texture.
/// </summary>
public abstract class Picture
{
    public string Name { get; protected init; } = "";

    /// <summary>The size at which it was drawn, in canvas units.</summary>
    public abstract Vector2 Size { get; }

    /// <summary>Left, bottom, right, top.</summary>
    public virtual Vector4 Border => default;

    /// <summary>How far it draws beyond its rectangle, for shadows: left, bottom, right, top.</summary>
    public virtual Vector4 Overhang => default;

    /// <summary>Draws into the rectangle from (0, 0) to the size, y downwards.</summary>
    public abstract void Draw(SKCanvas canvas, Vector2 size);

    /// <summary>A picture of content/pictures, or none.</summary>
    public static Picture? Find(string name) => throw new NotImplementedException();
}

/// <summary>A scene object seen by a small camera of its own, drawn once into a texture.</summary>
public sealed class ObjectPicture(string name, Func<Scene.SceneObject> author, Vector3 cameraAngles) : Picture
{
    public Func<Scene.SceneObject> Author { get; } = author;
    public Vector3 CameraAngles { get; } = cameraAngles;
    public string Key { get; } = name;
    public override Vector2 Size => new(256, 256);
    public override void Draw(SKCanvas canvas, Vector2 size) => throw new NotImplementedException();
}
