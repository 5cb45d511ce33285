using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.UiKits.MeshImages;

/// <summary>Shows a mesh from the front in its rectangle, like a picture. One without width or height shows nothing.</summary>
public sealed class MeshImage : Component
{
    public Image Image => SceneObject.GetOrAdd<Image>();

    public Mesh? Mesh { get; set => Set(ref field, value); }

    /// <summary>Without one the mesh has the image's colour.</summary>
    public Picture? Texture { get; set => Set(ref field, value); }

    /// <summary>For each vertex its point of the texture.</summary>
    public IReadOnlyList<Vector2>? Uvs { get; set => Set(ref field, value); }

    public bool PreserveAspect { get => Image.PreserveAspect; set => Image.PreserveAspect = value; }

    /// <summary>Gives the rectangle the mesh's size; it no longer stretches with its parent.</summary>
    public void SetNativeSize()
    {
        if (Mesh != null) (Rect.AnchorMax, Rect.SizeDelta) = (Rect.AnchorMin, Mesh.Bounds.Size.AsVector2());
    }

    protected override void OnCreated() => Rebuild();

    void Set<T>(ref T? held, T? value) where T : class
    {
        if (held == value) return;
        held = value;
        Rebuild();
    }

    void Rebuild()
    {
        Image.Picture = Mesh is { Bounds.Size: { X: > 0, Y: > 0 } } ? new MeshPicture(Mesh, Texture, Uvs) : null;
        Image.Enabled = Image.Picture != null;
    }
}
