/*
 * Builds the slot machine's model from simple meshes, and the three blueprints that use it: in the
 * level, at its end, and the popup. The first two hand Machine to SpinsLayout as a method, which
 * builds the model under the parent it is given. Machine puts together cabinet, reels, lights,
 * sign and lever, and gives SlotMachineController the parts it needs. The constants place reels
 * and cabinet relative to each other, with the front at negative Z.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Meta.MiniGames.Spins;
using Dravik.Ui.Themes;

namespace Dravik.Meta.MiniGames.Slots;

static class SlotMachineLayout
{
    const int Faces = 6;
    /// <summary>
    /// Reel and cabinet share these, so a change to one moves the window, its frame and the reels
    /// together. The bulbs' heights in Machine are separate numbers and don't follow.
    /// </summary>
    const float Width = 0.86f, Front = -0.24f, ReelRadius = 0.25f, ReelPitch = 0.245f, WindowY = -0.04f, WindowHeight = 0.37f;

    static readonly Vector3 tilt = new(-4, 5, 0), sideways = new(0, 0, 90);

    [Blueprint(SlotMachineGame.LevelAsset)]
    static SceneObject InLevel() => SpinsLayout.InLevel(Machine, new(Width, 0.9f, 0.6f), Palette.Blue, tilt, SlotMachineGame.Popup);

    [Blueprint(SlotMachineGame.LevelEndAsset)]
    static SceneObject AtLevelEnd() => SpinsLayout.AtLevelEnd(Machine, Palette.Blue, tilt);

    [Blueprint(SlotMachineGame.Popup)]
    static SceneObject Popup() => SpinsLayout.Popup(new SlotMachineGame(), "MiniGame.SlotMachine.Title");

    static SlotMachineController Machine(Transform parent)
    {
        var model = parent.AddGroup("SlotMachine", new(-0.02f, 0, 0.12f));
        var machine = model.SceneObject.Add<SlotMachineController>();
        Cabinet(model);
        // Subtracting 1 centres three reels, at X = -0.245, 0 and 0.245. Cabinet counts on three
        // as well, in Inner and in its two dividers.
        machine.Wheels = [.. Enumerable.Range(0, SlotMachineGame.Reels).Select(reel => Reel(model, (reel - 1) * ReelPitch))];
        // The upper row runs from X = -0.34 to 0.34 and the lower one back, so the list goes once
        // round the window.
        machine.Lights = model.AddLights(0.028f, [.. Bulbs(0.215f, 1), .. Bulbs(-0.295f, -1)]);

        var sign = model.AddGroup("Sign", new(0, 0.385f, Front + 0.05f));
        sign.AddPiece(Meshes.Disc(0.12f, 0.07f, 0.02f), Palette.White, angles: ToyParts.Upright);
        sign.AddGold(Meshes.Torus(0.122f, 0.022f), new(0, 0, -0.025f), ToyParts.Upright);
        machine.BestPrizeImage = sign.AddSprite(null, 0.18f, new(0, 0, -0.04f));
        machine.BestPrizeFallbackSprite = Picture.Find("Coins")!;
        foreach (var side in (int[])[-1, 1]) sign.AddGold(ToyParts.Star(0.13f, 0.04f), new(side * 0.215f, -0.025f, 0), new(0, 0, side * -16));

        // The rod is 0.34 long and centred at 0.17, so it starts at the group's origin. Turning
        // the group swings rod and knob about the hub.
        var lever = machine.Lever = model.AddGroup("Lever", new(Width / 2 + 0.055f, -0.12f, -0.08f));
        lever.AddGold(Meshes.Disc(0.06f, 0.1f, 0.02f), new(-0.02f, 0, 0), sideways);
        lever.AddPiece(Meshes.Disc(0.013f, 0.34f, 0.005f, 16), Palette.Track, new(0, 0.17f, 0), finish: Finishes.Metal);
        lever.AddPiece(Meshes.Sphere(24), Palette.Red, new(0, 0.35f, 0), scale: new(0.095f));
        return machine;
    }

    static void Cabinet(Transform model)
    {
        const float Depth = 0.5f, Middle = Front + Depth / 2, Inner = 3 * ReelPitch;
        // This block and the next cover the reels above and below the window: a reel reaches 0.25
        // from its centre, the window only 0.185.
        Block(Palette.Red, new(Width, 0.2f, Depth), new(0, WindowY + WindowHeight / 2 + 0.09f, Middle));
        Block(Palette.Red, new(Width, 0.22f, Depth), new(0, WindowY - WindowHeight / 2 - 0.1f, Middle));
        Block(Palette.Red, new(Width, 0.7f, 0.2f), new(0, WindowY, Front + Depth - 0.08f));
        Block(Palette.Ink, new(Inner + 0.02f, 0.5f, 0.1f), new(0, WindowY, 0.06f));
        Block(Palette.Ink, new(Width + 0.06f, 0.09f, Depth + 0.06f), new(0, -0.44f, Middle));
        model.AddGold(Meshes.RoundedBox(new(0.3f, 0.035f, 0.05f), 0.016f), new(0, -0.36f, Front));
        model.AddGold(ToyParts.Star(0.44f, 0.04f), new(0, WindowY, Front + Depth + 0.025f));
        foreach (var side in (int[])[-1, 1])
        {
            Block(Palette.Red, new(0.075f, 0.62f, Depth), new(side * (Width - 0.075f) / 2, WindowY, Middle));
            model.AddGold(Meshes.RoundedBox(new(Inner + 0.05f, 0.036f, 0.05f), 0.017f), new(0, WindowY + side * WindowHeight / 2, Front));
            model.AddGold(Meshes.RoundedBox(new(0.036f, WindowHeight + 0.03f, 0.05f), 0.017f), new(side * (Inner / 2 + 0.007f), WindowY, Front));
            model.AddGold(Meshes.RoundedBox(new(0.016f, WindowHeight, 0.03f), 0.007f), new(side * ReelPitch / 2, WindowY, Front + 0.01f));
            var pointer = Meshes.Extrude("M0 0L70 50L0 100Z", 0.055f, 0.02f, 0.005f);
            // The shape points right. The left one is turned by 0 degrees and the right one by
            // 180, so both point inwards at the middle of the window.
            model.AddPiece(pointer, Palette.Ink, new(side * Inner / 2, WindowY, Front - 0.03f), new(0, 0, 90 + side * 90));
        }

        // Rounds by 45% of the shortest side, at most 0.06, so that the corners never use up a
        // thin block: 0.075 gives about 0.034.
        void Block(Color color, Vector3 size, Vector3 at) =>
            model.AddPiece(Meshes.RoundedBox(size, Math.Min(0.06f, Math.Min(size.X, Math.Min(size.Y, size.Z)) * 0.45f)), color.Saturated(), at);
    }

    static SlotWheel Reel(Transform model, float x)
    {
        // The centre lies one radius and 0.02 behind the front, so the reel turns just inside the
        // frame.
        var reel = model.AddGroup("Reel", new(x, WindowY, Front + ReelRadius + 0.02f)).SceneObject.Add<SlotWheel>();
        (reel.CoinRewardSprite, reel.SpinDuration, reel.TotalSpinRotations) = (Picture.Find("Coin")!, 2.6f, 4);
        var pivot = reel.WheelRotationPivot = reel.Transform.AddGroup("Pivot");
        // Slightly thinner than the pitch, which leaves a gap of 0.012 between neighbouring reels.
        pivot.AddPiece(Meshes.Disc(ReelRadius, ReelPitch - 0.012f, 0.012f), Palette.White, angles: sideways);
        reel.Items = [.. Enumerable.Range(0, Faces).Select(Face)];
        return reel;

        WheelItem Face(int index)
        {
            // Just outside the reel's surface, or the disc would hide the picture and text.
            const float Z = -ReelRadius - 0.004f;
            // Each face turns about the reel's axis, 60 degrees after the last, and its contents
            // are pushed out to the rim. Face 0 looks to the front while the pivot is unturned.
            var face = pivot.AddGroup("Face", angles: new(360f / Faces * index, 0, 0));
            return new(face.AddSprite(null, SlotWheel.CoinSize, new(0, SlotWheel.CoinHeight, Z)), face.AddLabel(0.11f, new(0, -0.072f, Z), Palette.Ink));
        }
    }

    /// <summary>
    /// Nine bulbs from -4 to 4 steps of 0.085; a way of -1 reverses their order, not their places.
    /// </summary>
    static IEnumerable<Vector3> Bulbs(float y, int way) => Enumerable.Range(-4, 9).Select(bulb => new Vector3(way * bulb * 0.085f, y, Front));
}
