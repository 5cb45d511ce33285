/*
 * Builds the hammer game's model and wires it to the components that move it. Machine is the
 * entry: it makes the view with its stage, then has Gauge, Tower and Striker each fill a group of
 * their own and return the component that the view keeps. Slot is a blueprint of its own, which
 * the tower instantiates once for each prize. Many places and sizes follow constants of
 * HammerGauge, HammerTower and HammerSwing, so that the drawing agrees with the motion.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Meta.MiniGames.Golden;
using Dravik.Meta.MiniGames.Spins;
using Dravik.Ui.Themes;

namespace Dravik.Meta.MiniGames.Hammer;

/// <summary>A fairground striker: the gauge in the front of its base, on that the tower with its bell, and the button.</summary>
static class HammerGameLayout
{
    const string Arrow = "M0 0L90 50L0 100Z";
    /// <summary>
    /// Negative z is the player's side: the base is 0.4 deep (-2 * Front), so its face stands at
    /// Front.
    /// </summary>
    const float Deck = -0.3f, Front = -0.2f, TowerWidth = 0.48f, RailX = -0.205f;

    static readonly Vector3 sideways = new(0, 0, 90);
    /// <summary>
    /// The view judges strikes with the same values from which the zones are drawn, so the colour
    /// under the marker agrees with the result.
    /// </summary>
    static readonly HammerAim aim = new(Range: 1.2f);

    [Blueprint(HammerGameView.Asset)]
    static SceneObject Machine()
    {
        var view = new SceneObject("HammerGame").Add<HammerGameView>();
        (view.Stage, view.Aim) = (view.AddStage(Palette.Green, tilt: new(-8, 6, 0)), aim);
        // All pieces hang in this group. HammerSwing shakes the group, while the view scales its
        // own transform, so the two don't overwrite each other.
        var machine = view.Transform.AddGroup("Machine", new(0, Deck, 0.06f));
        machine.AddPiece(Meshes.RoundedBox(new(0.98f, 0.2f, -2 * Front), 0.04f), Palette.Blue.Saturated(), new(0, -0.105f, 0));
        machine.AddGold(Meshes.RoundedBox(new(1, 0.024f, 0.02f - 2 * Front), 0.011f), new(0, -0.2f, 0));
        view.Gauge = Gauge(machine.AddGroup("Gauge", new(0, -0.105f, Front)));
        view.Tower = Tower(machine.AddGroup("Tower", new(-0.205f, 0.025f, -0.02f)));
        view.Hammer = Striker(machine.AddGroup("Striker", new(0.23f, 0, -0.03f)));
        view.Hammer.Machine = machine;

        // The collider sits on the striker's foot, not on the button, so it neither squashes with
        // the button nor swings with the hammer. At 0.5 by 0.8 it takes in the space above the
        // button too. The view compares what a press hits with this very collider.
        view.HammerButtonCollider = view.Hammer.SceneObject.Add<BoxCollider>();
        (view.HammerButtonCollider.Center, view.HammerButtonCollider.Size) = (new(0.04f, 0.3f, 0), new(0.5f, 0.8f, 0.36f));
        return view.SceneObject;
    }

    static HammerGauge Gauge(Transform panel)
    {
        var gauge = panel.SceneObject.Add<HammerGauge>();
        // The marker travels from -Range to Range: 2 * 1.2 * 0.34 gives 0.816, and the frames add
        // their rims to that.
        var width = 2 * aim.Range * HammerGauge.Reach;
        panel.AddGold(Meshes.RoundedBox(new(width + 0.06f, 0.135f, 0.04f), 0.019f));
        panel.AddPiece(Meshes.RoundedBox(new(width + 0.022f, 0.1f, 0.03f), 0.012f), Palette.Ink, new(0, 0, -0.008f));

        // Six edges bound five zones, from left to right. The order and the odd count matter:
        // HammerGauge.Stop finds the middle zone at Zones.Length / 2 and counts from there.
        float[] edges = [-aim.Range, -1, -aim.PerfectRange, aim.PerfectRange, 1, aim.Range];
        Color[] colors = [Palette.Red, Palette.Yellow, Palette.Green, Palette.Yellow, Palette.Red];
        // Each zone spans two neighbouring edges, less 0.006 for a gap. The last one, from 1 to
        // 1.2, is 0.2 * 0.34 - 0.006 = 0.062 wide and stands at 1.1 * 0.34 = 0.374.
        gauge.Zones = [.. colors.Select((color, zone) => panel.AddPiece(
            Meshes.RoundedBox(new((edges[zone + 1] - edges[zone]) * HammerGauge.Reach - 0.006f, 0.08f, 0.036f), 0.014f),
            color.Saturated(), new((edges[zone + 1] + edges[zone]) / 2 * HammerGauge.Reach, 0, -0.016f)))];
        panel.AddPiece(ToyParts.Star(0.062f, 0.012f), Palette.White, new(0, 0, -0.036f));

        var marker = gauge.Marker = panel.AddGroup("Marker", new(0, 0, -0.05f));
        marker.AddPiece(Meshes.RoundedBox(new(0.016f, 0.13f, 0.016f), 0.007f), Palette.Ink);
        Pointer(marker.AddGroup("Tip", new(0, 0.07f, -0.005f), -sideways));
        // Hidden until HammerGauge.Begin lets it grow.
        marker.LocalScale = Vector3.Zero;
        return gauge;
    }

    static HammerTower Tower(Transform foot)
    {
        // The slots stand at x = 0. The body is shifted left by X because the pointer's rail needs
        // more room on that side than the bulbs do on the other.
        const float Height = HammerTower.Height, Middle = Height / 2, X = -0.035f;
        var tower = foot.SceneObject.Add<HammerTower>();
        tower.SlotAsset = new("HammerSlot", Slot);
        foot.AddPiece(Meshes.RoundedBox(new(TowerWidth, Height + 0.1f, 0.16f), 0.045f), Palette.Red.Saturated(), new(X, Middle, 0.1f));
        foot.AddPiece(Meshes.RoundedBox(new(0.31f, Height + 0.012f, 0.04f), 0.019f), Palette.Ink, new(0, Middle, 0.03f));
        foot.AddPiece(Meshes.RoundedBox(new(0.052f, Height + 0.012f, 0.04f), 0.019f), Palette.Ink, new(RailX, Middle, 0.03f));
        tower.Lights = foot.AddLights(0.022f, Enumerable.Range(0, 9).Select(bulb => new Vector3(0.178f, 0.02f + bulb * 0.075f, 0.02f)));

        tower.Fill = foot.AddGroup("Fill", new(RailX, 0, 0.012f));
        // Raised by half its height, so the group's origin is at the lower end. HammerTower scales
        // the group in Y, and the light then grows upwards from the foot.
        tower.Fill.AddPiece(Meshes.Cylinder(), Palette.Yellow, new(0, 0.5f, 0), scale: new(0.034f, 1, 0.034f));
        tower.RewardPointer = Pointer(foot.AddGroup("Pointer", new(RailX + 0.01f, 0, -0.03f)));

        var bell = tower.Bell = foot.AddGroup("Bell", new(X, Height + 0.215f, 0.08f));
        bell.AddGold(Meshes.Turned("Bell",
            [new(0, -0.14f), new(0.098f, -0.14f), new(0.102f, -0.128f), new(0.08f, -0.108f),
                new(0.066f, -0.08f), new(0.06f, -0.05f), new(0.046f, -0.024f), new(0.024f, -0.01f), new(0, -0.007f)]));
        bell.AddPiece(Meshes.Sphere(), Palette.Ink, new(0, -0.145f, 0), scale: new(0.042f));
        bell.AddPiece(Meshes.Sphere(), Palette.Red.Saturated(), scale: new(0.036f));
        foreach (var side in (int[])[-1, 1]) foot.AddGold(ToyParts.Star(0.11f, 0.04f), new(X + side * 0.17f, Height + 0.095f, 0.07f), new(0, 0, side * -16));
        tower.BellSparks = Sparks(bell.AddGroup("Sparks", new(0, -0.08f, -0.12f)), spread: 180);
        // Has to come after RewardPointer, Fill and Lights are set, since it uses all three.
        tower.Lower();
        return tower;
    }

    static SceneObject Slot()
    {
        // A quarter of the tower, 0.16, less a gap of 0.016 makes 0.144. With more than RoomySlots
        // prizes the tower scales the whole slot down, so nothing here depends on their number.
        const float Height = HammerTower.Height / HammerTower.RoomySlots - 0.016f, Face = -0.026f;
        var slot = new SceneObject("Slot").Add<HammerGameRewardItemView>();
        var plate = slot.PunchTransform = slot.Transform.AddGroup("Plate");
        plate.AddPiece(Meshes.RoundedBox(new(0.28f, Height, 0.04f), 0.019f), Palette.White);

        var mark = plate.AddGroup("Claimed");
        // Slightly larger than the plate in all three directions, so the gold covers the white
        // while the mark is shown. Coin, label and icon lie at Face, still in front of it.
        mark.AddGold(Meshes.RoundedBox(new(0.3f, Height + 0.012f, 0.043f), 0.02f));
        mark.AddSprite(Shapes.Glow, 0.3f, new(0, 0, Face + 0.002f), Palette.White.WithAlpha(0.85f), order: -1);
        slot.ClaimedMark = mark.SceneObject;

        slot.Coin = plate.AddSprite(Picture.Find("Coin"), 0.095f, new(-0.075f, 0, Face));
        slot.CoinLabel = plate.AddLabel(0.105f, new(0.055f, 0, Face), Palette.Ink);
        // Starts without a picture. It lies in the middle, where it overlaps the places of coin
        // and label, so a plate has room for either a skin or coins.
        slot.SkinIcon = plate.AddSprite(null, 0.14f, new(0, 0, Face));
        return slot.SceneObject;
    }

    static HammerSwing Striker(Transform foot)
    {
        var swing = foot.SceneObject.Add<HammerSwing>();
        foot.AddGold(Meshes.Disc(0.165f, 0.04f, 0.016f), new(0, 0.012f, 0));
        swing.Button = foot.AddGroup("Button", new(0, 0.02f, 0));
        swing.Button.AddPiece(Meshes.Disc(0.135f, 0.14f, 0.055f), Palette.Red.Saturated(), new(0, 0.04f, 0));
        swing.Invitation = foot.AddSprite(Shapes.Glow, 0.62f, new(0, 0.09f, 0.1f), Palette.Yellow, order: -1);
        swing.Sparks = Sparks(foot.AddGroup("Sparks", new(0, 0.08f, -0.16f)), spread: 80);

        // The origin of this group is the point about which the hammer turns, and HammerSwing
        // writes its place and angle at every update.
        var grip = swing.Grip = foot.AddGroup("Hammer");
        grip.AddPiece(Meshes.Disc(0.021f, HammerSwing.Length + 0.13f, 0.012f, 24), Palette.White, new(0, HammerSwing.Length / 2 + 0.045f, 0));
        grip.AddPiece(Meshes.Disc(0.03f, 0.15f, 0.014f, 24), Palette.Ink, new(0, 0.045f, 0));
        grip.AddGold(Meshes.Disc(0.036f, 0.026f, 0.012f, 24), new(0, -0.03f, 0));
        // The distance has to be HammerSwing.Length. In the pose onButton the grip is at x = 0.34
        // and leans by 90 degrees, which brings the head back to x = 0, right over the button.
        var head = grip.AddGroup("Head", new(0, HammerSwing.Length, 0), new(0, -14, 0));
        head.AddPiece(Meshes.Disc(0.088f, 0.2f, 0.02f), Palette.Purple.Saturated(), angles: sideways);
        head.AddPiece(ToyParts.Star(0.085f, 0.03f), Palette.White, new(0, 0, -0.082f));
        foreach (var side in (int[])[-1, 1]) head.AddGold(Meshes.Disc(0.1f, 0.056f, 0.022f), new(side * 0.105f, 0, 0), sideways);
        return swing;
    }

    /// <summary>It points to the right.</summary>
    static Transform Pointer(Transform place)
    {
        place.AddPiece(Meshes.Extrude(Arrow, 0.095f, 0.02f, 0.006f), Palette.White);
        // Smaller and set forward, so the white one behind is left as a rim.
        place.AddPiece(Meshes.Extrude(Arrow, 0.062f, 0.03f, 0.008f), Palette.Ink, new(-0.004f, 0, -0.006f));
        return place;
    }

    static ParticleEmitter Sparks(Transform place, float spread)
    {
        var sparks = place.SceneObject.Add<ParticleEmitter>();
        sparks.PlaysAtStart = false;
        // The sparks stay in the space of their group and so move along with the machine when it
        // shakes.
        sparks.InWorldSpace = false;
        sparks.Burst = 26;
        sparks.Spread = spread;
        sparks.Picture = Picture.Find("Twinkle");
        sparks.Colors = [Palette.White, TreasureBlocks.PaleGold];
        sparks.SizeOverLife = Curve.Line(0, 1, 1, 0);
        sparks.AlphaOverLife = Curve.Constant(1);
        sparks.Speed = new(0.7f, 1.7f);
        sparks.Size = new(0.07f, 0.15f);
        sparks.Life = new(0.4f, 0.7f);
        sparks.Drag = 0.98f;
        return sparks;
    }
}
