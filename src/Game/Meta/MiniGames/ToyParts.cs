using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames;

/// <summary>What the models of the mini-games have besides their solid pieces. They all face against z.</summary>
public static class ToyParts
{
    /// <summary>Turns what is round about the y axis to face the player.</summary>
    public static readonly Vector3 Upright = new(90, 0, 0);

    /// <summary>A lacquered face that looks straight at the player catches the whole light, and would seem pale in its own colour.</summary>
    public static Color Saturated(this Color color) => color * Color.Lerp(Palette.White, color, 0.45f);

    public static WorldLabel AddLabel(this Transform model, float size, Vector3 at, Color color)
    {
        var label = model.AddGroup("Label", at).SceneObject.Add<WorldLabel>();
        label.UiElement.IsThemeable = false;
        (label.Color, label.Transform.LocalScale) = (color, new(size));
        return label;
    }

    public static MeshRenderer AddGold(this Transform model, Mesh mesh, Vector3 at = default, Vector3 angles = default) =>
        model.AddPiece(mesh, Palette.Yellow.Saturated(), at, angles, finish: Finishes.Metal);

    public static Mesh Star(float size, float depth) => Meshes.Extrude("M50 4L63 34L96 37L71 59L78 92L50 75L22 92L29 59L4 37L37 34Z", size, depth, depth / 3);
}
