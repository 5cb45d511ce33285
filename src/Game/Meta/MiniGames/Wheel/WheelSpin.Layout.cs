/*
 * Builds the prize wheel from simple meshes and registers it as three blueprints: among the
 * blocks, at a level's end, and as the popup. Wheel makes the fixed parts and the empty pivot, and
 * hands them to WheelSpinController, which later fills the pivot with one Segment for each prize.
 * The model faces against z, so a smaller z lies nearer to the player.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Meta.MiniGames.Spins;
using Dravik.Ui.Themes;

namespace Dravik.Meta.MiniGames.Wheel;

static class WheelSpinLayout
{
    /// <summary>
    /// A round head over a point: the straight sides run from the arc's ends at y 66 to meet at y
    /// 130.
    /// </summary>
    const string Pin = "M50 130L8 66A50 50 0 1 1 92 66Z";
    /// <summary>
    /// Shared by the gold ring, the red disc and the bulbs, so that they keep together when it
    /// changes.
    /// </summary>
    const float RimRadius = 0.455f;

    static readonly Vector3 tilt = new(5, 0, 0);

    [Blueprint(WheelSpinGame.LevelAsset)]
    static SceneObject InLevel() => SpinsLayout.InLevel(Wheel, new(0.9f, 0.9f, 0.2f), Palette.Purple, tilt, WheelSpinGame.Popup);

    [Blueprint(WheelSpinGame.LevelEndAsset)]
    static SceneObject AtLevelEnd() => SpinsLayout.AtLevelEnd(Wheel, Palette.Purple, tilt);

    [Blueprint(WheelSpinGame.Popup)]
    static SceneObject Popup() => SpinsLayout.Popup(new WheelSpinGame(), "MiniGame.Wheel.Title");

    static WheelSpinController Wheel(Transform parent)
    {
        var model = parent.AddGroup("Wheel");
        var wheel = model.SceneObject.Add<WheelSpinController>();
        (wheel.SpinDuration, wheel.SpinLaps, wheel.SpinEase) = (4.2f, 4, Ease.OutCubic);
        // The controller starts at a random colour and wraps around. Eight segments alternate with
        // white all the way round; with seven, the last and the first would both be white or both
        // be coloured.
        wheel.WheelItemColors = [Palette.Red, Palette.White, Palette.Blue, Palette.White, Palette.Purple, Palette.White, Palette.Green, Palette.White];
        wheel.WheelSpinItemAsset = new("WheelSpinItem", Segment);
        // Only what hangs under the pivot turns. The rim, star, bulbs, hub and pointer are its
        // siblings and stay still.
        wheel.WheelRotationPivot = model.AddGroup("Pivot");

        model.AddGold(Meshes.Torus(RimRadius, 0.042f), angles: ToyParts.Upright);
        model.AddPiece(Meshes.Disc(RimRadius, 0.06f, 0.025f), Palette.Red, new(0, 0, 0.055f), ToyParts.Upright);
        model.AddGold(ToyParts.Star(0.5f, 0.05f), new(0, 0.02f, 0.09f));
        // The half step puts the first bulb at 11.25 degrees, so none sits at the very top, behind
        // the pointer.
        wheel.Lights = model.AddLights(0.026f, Enumerable.Range(0, 16).Select(bulb => OnRim((bulb + 0.5f) / 16)));

        model.AddGold(Meshes.Torus(0.09f, 0.014f), new(0, 0, -0.04f), ToyParts.Upright);
        model.AddPiece(Meshes.Disc(0.09f, 0.06f, 0.02f), Palette.White, new(0, 0, -0.025f), ToyParts.Upright);
        model.AddGold(ToyParts.Star(0.125f, 0.03f), new(0, 0.004f, -0.06f));

        // The controller bends the pointer by turning this group about z, so its origin, just
        // outside the rim, is the hinge.
        var pointer = wheel.PointerTransform = model.AddGroup("Pointer", new(0, 0.485f, -0.07f));
        pointer.AddPiece(Meshes.Extrude(Pin, 0.15f, 0.02f, 0.006f), Palette.White, new(0, -0.022f, 0));
        // Smaller than the white pin and a little nearer to the player, which leaves a white
        // border around it.
        pointer.AddPiece(Meshes.Extrude(Pin, 0.122f, 0.03f, 0.008f), Palette.Ink, new(0, -0.018f, -0.008f));
        pointer.AddPiece(Meshes.Sphere(), Palette.White, new(0, 0, -0.02f), scale: new(0.032f));
        return wheel;
    }

    static SceneObject Segment()
    {
        var item = new SceneObject("Segment").Add<WheelSpinItem>();
        var segment = item.Transform;
        // Built an eighth of a circle wide; the controller passes the angle for the actual number
        // of prizes to the item's Setup.
        item.AngleBackground = segment.AddPiece(Meshes.Wedge(WheelSpinItem.Radius, 45, 0.04f), Palette.White);
        item.Peg = segment.AddGroup("Peg");
        // Centred at half the radius, so that it reaches from the wheel's middle to the segment's
        // edge.
        item.Peg.AddGold(Meshes.RoundedBox(new(0.007f, WheelSpinItem.Radius, 0.012f), 0.003f), new(0, WheelSpinItem.Radius / 2, -0.02f));
        item.Peg.AddGold(Meshes.Disc(0.012f, 0.06f, 0.01f, 16), new(0, 0.397f, -0.045f), ToyParts.Upright);

        var sign = item.Sign = segment.AddGroup("Sign", new(0, 0.28f, -0.03f));
        item.WinObject = sign.AddSprite(new RaysPicture(10), 0.36f, color: Palette.Yellow, order: -1).Transform;
        item.RewardImage = sign.AddSprite(Picture.Find("Coin"), 0.1f, new(0, 0.045f, 0));
        item.CoinReward = sign.AddLabel(0.092f, new(0, -0.052f, 0), Palette.Ink);
        item.SkinImage = sign.AddSprite(null, 0.19f, new(0, 0.015f, 0));
        // A child of the skin's picture, so it is scaled, shown and hidden with it.
        item.SkinImage.Transform.AddSprite(Shapes.Glow, 1.2f, color: Palette.Yellow, order: -1);
        return item.SceneObject;
    }

    /// <summary>
    /// Counts turns from the top: 0 gives (0, 0.455), and 0.25 gives (0.455, 0).
    /// </summary>
    static Vector3 OnRim(float turns) => new(RimRadius * MathF.Sin(turns * MathF.Tau), RimRadius * MathF.Cos(turns * MathF.Tau), -0.038f);
}
