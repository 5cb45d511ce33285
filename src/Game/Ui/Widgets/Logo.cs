using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

/// <summary>The game's emblem: eight blocks that sway gently.</summary>
public sealed class Logo : Component, IUpdated
{
    const float Sway = 9, Period = 7;


    static readonly Vector3[] ways =
    [
        Vector3.UnitY, Vector3.UnitY, Vector3.UnitY, -Vector3.UnitY,
        Vector3.UnitX, -Vector3.UnitZ, Vector3.UnitX, -Vector3.UnitY,
    ];

    public static Blueprint Blocks { get; } = new("Logo", () =>
    {
        var logo = new SceneObject("Logo").Add<Logo>();
        logo.Transform.LocalPosition = new(0, 0.12f, 0);
        for (var i = 0; i < ways.Length; i++)
        {
            var place = new Vector3(i % 2, i / 4, i / 2 % 2) - new Vector3(0.5f);
            logo.Transform.AddArrowBlock(place.Y > 0 ? Palette.Yellow : Palette.Green, place, ways[i]);
        }
        return logo.SceneObject;
    });

    /// <summary>All logos sway as one, so that one can take the place of another.</summary>
    public void Update() => Transform.LocalRotation = Rotations.Euler(0, Sway * (float)Math.Sin(Clock.UnscaledTime * Math.Tau / Period), 0);

    protected override void OnEnabled() => Update();
}

public static class LogoLayout
{
    static readonly Material material = new("block");

    /// <summary>A block of the puzzle for a model in a view. It points along one of the axes.</summary>
    public static Transform AddArrowBlock(this Transform model, Color color, Vector3 place, Vector3 way)
    {
        var block = model.AddPiece(Meshes.RoundedBox(new(0.975f), 0.11f, steps: 4), color, place, finish: material);
        block.Transform.LocalRotation = way.Y == 0 ? Rotations.Look(way) : Rotations.Euler(-90 * way.Y, 0, 0);
        (block.Mark, block.Glow) = (1, 0.14f);
        return block.Transform;
    }

    public static ModelImage Logo(this Box box, float size) => box.Model(Widgets.Logo.Blocks, size, size, viewHeight: 3.4f, cameraAngles: new(24, -28, 0));
}
