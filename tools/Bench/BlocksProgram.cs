/*
 * Shows bare block bodies without a level or its rules, for measuring how they are drawn and
 * moved. Start makes the camera and the light and must come before Show, which replaces all blocks
 * and sets the camera to fit them. FlyIn moves the blocks that Show left behind, and since Frame
 * does nothing, their way back is left to the tweens. Both find the places through PlaceOf, which
 * needs the same side for the same count.
 */
using System.Numerics;
using Dravik.Engine.Drawing;
using Dravik.Engine.Hosts;
using Dravik.Engine.Maths;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockViews;

namespace Dravik.Tools.Bench;

/// <summary>A solid cube of blocks, as large as wanted.</summary>
sealed class BlocksProgram : IProgram
{
    static readonly Color[] colors = [Color.Hex("#FF7A6B"), Color.Hex("#FFC43C"), Color.Hex("#58C4A0"), Color.Hex("#4F9DF5")];

    readonly List<SceneObject> blocks = [];
    Transform camera = null!;

    public void Start()
    {
        camera = new SceneObject("Camera").Add<Camera>().Transform;
        camera.SceneObject.Get<Camera>()!.FieldOfView = 40;
        new SceneObject("Light", camera).Add<DirectionalLight>().Transform.LocalRotation = Rotations.Euler(50, 35, 0);
    }

    public void Frame() { }
    public void Pause(bool paused) { }
    public void Quit() { }

    public void Show(int count)
    {
        foreach (var block in blocks) block.Destroy();
        blocks.Clear();
        // The smallest cube that holds them all: 100 blocks need a side of 5, and its last layers
        // stay empty.
        var side = (int)MathF.Ceiling(MathF.Cbrt(count));
        for (var i = 0; i < count; i++)
        {
            var kind = i % 9 == 0 ? BlockType.FwdBck1X1 : BlockType.Fwd1X1;
            var block = BlockBodies.Part("Block", BlockBodies.BodyOf(kind), colors[i % colors.Length], BlockBodies.MarkOf(kind)).SceneObject;
            block.Transform.Position = PlaceOf(i, side);
            block.Transform.Rotation = Rotations.Euler(i % 4 * 90, i / 4 % 4 * 90, 0);
            block.Add<BoxCollider>();
            blocks.Add(block);
        }
        camera.Rotation = Rotations.Euler(25, 30, 0);
        // The direction comes from the rotation, so that is set first. A side of 5 puts the camera
        // 18 units away.
        camera.Position = -camera.Forward * (side * 3.6f);
    }

    public void FlyIn(float seconds)
    {
        var side = (int)MathF.Ceiling(MathF.Cbrt(blocks.Count));
        for (var i = 0; i < blocks.Count; i++)
        {
            var place = PlaceOf(i, side);
            blocks[i].Transform.Position = place * 3;
            blocks[i].Transform.MoveTo(place, seconds);
        }
    }

    /// <summary>
    /// Counts along X, then Y, then Z, and centres the cube on the origin. With a side of 5, block
    /// 7 is in cell (2, 1, 0) and stands at (0, -1, -2).
    /// </summary>
    static Vector3 PlaceOf(int i, int side) =>
        new Vector3(i % side, i / side % side, i / (side * side)) - new Vector3((side - 1) / 2f);
}
