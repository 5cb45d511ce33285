using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;

namespace Dravik.Ui.Themes;

/// <summary>What prizes and toys are made of. The colour is the renderer's.</summary>
public static class Finishes
{
    public static Material Matte { get; } = new() { CastsShadow = false };

    public static Material Lacquer { get; } = new("gloss") { CastsShadow = false };

    public static Material Metal { get; } = new("gloss") { CastsShadow = false, Numbers = { ["metallic"] = Vector4.One } };

    /// <summary>One more piece of a model; lacquered, unless told otherwise.</summary>
    public static MeshRenderer AddPiece(
        this Transform model, Mesh mesh, Color color, Vector3 at = default, Vector3 angles = default, Vector3? scale = null, Material? finish = null)
    {
        var piece = new SceneObject(mesh.Name, model).Add<MeshRenderer>();
        (piece.Material, piece.Color, piece.Mesh) = (finish ?? Lacquer, color, mesh);
        (piece.Transform.LocalPosition, piece.Transform.LocalRotation, piece.Transform.LocalScale) = (at, Rotations.Euler(angles), scale ?? Vector3.One);
        return piece;
    }
}
