/*
 * Builds the scene objects of the higher-or-lower dice game: a die, the table with two of them,
 * and the popup. Table and Popup are blueprints under the asset names of their views. Die is
 * wrapped in a blueprint of its own, which Table instantiates twice and also hands to
 * HigherLowerDiceView, so that the view can make copies during play. The numbers set here, such as
 * roll times and spacings, replace the defaults of the views.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.MiniGames.Spins;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Meta.MiniGames.Dice;

static class HigherLowerLayout
{
    const float DieSize = 0.21f, TrayRadius = 0.46f, BetY = -610;

    /// <summary>For each value: the turn that brings its face to the top.</summary>
    static readonly Vector3[] faceUp = [default, new(90, 0, 0), new(0, 0, 90), new(0, 0, -90), new(-90, 0, 0), new(180, 0, 0)];

    static readonly Blueprint die = new("Die", Die);

    [Blueprint(HigherLowerDiceView.Asset)]
    static SceneObject Table()
    {
        var view = new SceneObject("Dice").Add<HigherLowerDiceView>();
        (view.Stage, view.DieAsset) = (view.AddStage(Palette.Red), die);
        view.Stage.Center = new(0.5f, 0.49f);
        (view.DiceRollOffset, view.GroundDelay) = (0.12f, 0.3f);
        (view.ResultDiceHeight, view.ResultDiceSpacing, view.ResultDiceScale) = (2.3f, 0.68f, 0.55f);

        // The dice hang on the tilted table beside the ground, so the ground can grow and shrink
        // without scaling them.
        var table = view.Transform.AddGroup("Table", angles: new(-58, 0, 0));
        // A die's centre lies at height 0, so the ground is half a die lower, at -0.105, for the
        // dice to stand on.
        view.Ground = table.AddGroup("Ground", new(0, -DieSize / 2, 0));
        view.Ground.AddPiece(Meshes.Disc(TrayRadius, 0.04f, 0.01f), Palette.Green.Shaded(), new(0, -0.02f, 0), finish: Finishes.Matte);
        view.Ground.AddPiece(Meshes.Torus(TrayRadius - 0.085f, 0.004f), Palette.Green, finish: Finishes.Matte);
        view.Ground.AddGold(Meshes.Torus(TrayRadius, 0.04f));
        view.Dices = [Throw(-0.16f, -0.01f, -11), Throw(0.16f, -0.06f, 14)];

        // Belongs to the view and not to the table, so it doesn't take on the tilt.
        view.Total = view.Transform.AddGroup("Total", new(0, -0.35f, -0.3f));
        view.Total.AddPiece(Meshes.Disc(0.08f, 0.03f, 0.01f), Palette.White, angles: ToyParts.Upright);
        view.Total.AddGold(Meshes.Torus(0.082f, 0.013f), new(0, 0, -0.01f), ToyParts.Upright);
        view.TotalLabel = view.Total.AddLabel(0.12f, new(0, 0, -0.02f), Palette.Ink);
        return view.SceneObject;

        DiceView Throw(float x, float z, float turn)
        {
            var one = die.Instantiate(table).Get<DiceView>()!;
            (one.Transform.LocalPosition, one.Transform.LocalAngles, one.Transform.LocalScale) = (new(x, 0, z), new(0, turn, 0), new(DieSize));
            // Measured in the die's own space, which is scaled by DieSize: for x = 0.16 this is
            // 0.8, or 0.168 on the table, further out on the same side. The throw ends at the
            // die's own zero.
            one.StartingPos = new(x * 5, 0.6f, -2.2f);
            return one;
        }
    }

    /// <summary>
    /// The die is one unit large, and its users scale it. Model and shadow are siblings, so the
    /// model can jump and turn while the shadow stays flat on the ground.
    /// </summary>
    static SceneObject Die()
    {
        var view = new SceneObject("Die").Add<DiceView>();
        view.RollDuration = 1.5f;
        view.RollRotation = 2;
        view.RollJumpPower = 2.2f;
        view.RollJumpCount = 4;
        // The die reaches full size after 0.2 of 1.5 seconds, which is 0.3.
        view.ScaleDurationFactor = 0.2f;
        (view.DiceResultEulerAngles, view.Model) = (faceUp, view.Transform.AddGroup("Model"));
        view.Model.AddPiece(Meshes.RoundedBox(Vector3.One, 0.16f, steps: 5), Palette.White);
        foreach (var (index, turn) in faceUp.Index())
        {
            var face = view.Model.AddGroup("Face");
            // Pips are laid out as if their face were on top, then turned back by the inverse of
            // that face's turn. For a 2 the face is turned by -90 degrees about X; the roll ends
            // at +90, plus full turns that change nothing, and the pips are on top.
            face.LocalRotation = Quaternion.Conjugate(Rotations.Euler(turn));
            foreach (var (x, z) in Pips(index + 1))
            {
                var pip = Meshes.Disc(index == 0 ? 0.14f : 0.092f, 0.03f, 0.012f, 24);
                face.AddPiece(pip, index == 0 ? Palette.Red : Palette.Ink, new(x * 0.23f, 0.492f, z * 0.23f));
            }
        }
        view.Shadow = view.Transform.AddSprite(Shapes.Glow, 0, color: Palette.Ink.WithAlpha(0.7f), order: -1);
        view.Shadow.Transform.LocalAngles = ToyParts.Upright;
        return view.SceneObject;
    }

    /// <summary>
    /// Places on a grid from -1 to 1. Each pair gives a pip and its mirror image through the
    /// middle, and an odd value adds the middle itself: 5 takes two pairs for the corners and one
    /// centre pip, 6 takes three pairs and none.
    /// </summary>
    static IEnumerable<(int X, int Z)> Pips(int value)
    {
        (int X, int Z)[] pairs = [(1, 1), (1, -1), (1, 0)];
        return pairs.Take(value / 2).SelectMany(pip => new[] { pip, (-pip.X, -pip.Z) }).Concat(Enumerable.Repeat((0, 0), value % 2));
    }

    [Blueprint(HigherLowerPopUpView.Asset)]
    static SceneObject Popup()
    {
        var stage = Build.Stage(out HigherLowerPopUpView view, color: null).Sheet("Game");
        var reward = stage.Area(900, 200);
        view.RewardGroup = reward.SceneObject.Add<CanvasGroup>().CuedAt(0, 770);
        view.Flare = reward.Rays(760, Palette.Yellow.WithAlpha(0.45f)).SceneObject;
        var amount = reward.Row(20);
        amount.Rect.Stretch();
        amount.Picture("Coins", 170);
        view.CurrentRewardLabel = amount.Title(size: 130).Fitted();
        view.Title = stage.Title(size: 76).Size(980, 110).CuedAt(0, 610).Fitted();

        view.HigherButton = stage.Button("MiniGame.HigherLower.Higher", icon: "Up").Size(470, 160).CuedAt(-250, BetY);
        view.LowerButton = stage.Button("MiniGame.HigherLower.Lower", UiButtonStyle.Accent1, "Down").Size(470, 160).CuedAt(250, BetY);
        // Overlaps the places of the two bet buttons, which reach from -485 to 485 while this one
        // reaches from -390 to 390, so it should be shown only when they are hidden.
        view.SaveRewardButton = Box.Glint(stage.VideoButton("MiniGame.HigherLower.SaveReward")).Size(780, 160).CuedAt(0, BetY);
        view.ContinueButton = stage.WayOn("MiniGame.HigherLower.CashOut");
        view.LoseRewardButton = stage.WayOn("MiniGame.HigherLower.LoseReward");
        (view.WonImage, view.LostImage) = (Stamp(stage, "Check", Palette.Green), Stamp(stage, "Close", Palette.Red));
        return stage;
    }

    /// <summary>
    /// The group on the whole stamp lets rim, disc and icon fade as one. Both stamps stand at the
    /// same point, the middle of the stage.
    /// </summary>
    static CanvasGroup Stamp(Box stage, string icon, Color color)
    {
        var stamp = stage.Area(200, 200);
        stamp.Layer("Rim", Shapes.FloatingPill);
        stamp.Layer("Disc", Shapes.Pill, color).Rect.AddRectOffsets(new(12, 12));
        stamp.Picture(icon, 120).At(0.5f, 0.5f);
        return stamp.SceneObject.Add<CanvasGroup>().At(0.5f, 0.5f);
    }
}
