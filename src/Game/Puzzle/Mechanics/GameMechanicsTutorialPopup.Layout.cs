/*
 * Builds one tutorial popup for each of three kinds of special block. Each blueprint hands Popup a
 * script, and Popup sets up the title, the stage, the pointer and the button around it. The script
 * does not run here: MechanicsDemo calls it at the start of every round with a fresh, empty
 * Blocks. So a script must put all it makes under demo.Blocks, and its clicks play in the order in
 * which they are added. ShowGameMechanicsTutorialPopupSystem finds the blueprints by name.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockViews;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Puzzle.Mechanics;

static class GameMechanicsTutorialLayout
{
    const float Width = 728, Height = 560;

    /// <summary>
    /// From a block's centre half a unit towards -Z, so that the pointer aims at the front and not
    /// into the middle.
    /// </summary>
    static readonly Vector3 front = new(0, 0, -0.5f);

    [Blueprint("GameMechanicsTutorialLinkedBlocks")]
    static SceneObject LinkedBlocks() => Popup("LinkedBlocks", Palette.Blue, viewHeight: 3.9f, demo =>
    {
        var (near, above) = (new Vector3(-1, -0.5f, 0), new Vector3(1, 0.6f, 0));
        var pair = new SceneObject("Pair", demo.Blocks).Transform;
        (pair.LocalPosition, pair.LocalAngles) = (near, new(-90, 0, 0));
        // The turn of -90 degrees about X makes the pair's own Z point up, and that is the way in
        // which Bump and FlyOff move it.
        foreach (var end in BlockType.Linked3.GetLocalVolume())
            pair.AddArrowBlock(Palette.Purple, end, Vector3.UnitZ).LocalScale = new(BlockVisuals.LinkedScale);
        SpecialBlocks.Config.BlockLinkAsset.Instantiate<BlockLinkView>(pair).Setup(BlockType.Linked3);
        var obstacle = demo.Blocks.AddArrowBlock(Palette.Red, above, Vector3.UnitX);

        // The order is the lesson: the pair is stuck, the obstacle leaves, the pair can go. A bump
        // returns to where it began, so the same point is right for the third click.
        demo.Click(near + front, () => MechanicsDemo.Bump(pair));
        demo.Click(above + front, () => MechanicsDemo.FlyOff(obstacle));
        demo.Click(near + front, () => MechanicsDemo.FlyOff(pair));
    });

    [Blueprint("GameMechanicsTutorialLockedBlocks")]
    static SceneObject LockedBlocks() => Popup("LockedBlocks", Palette.Purple, viewHeight: 3, demo =>
    {
        var (key, keyhole) = (Special("Key block", -0.85f), Special("Keyhole block", 0.85f));
        demo.Click(key.LocalPosition + front, () => Vanish(key));
        // The unlocking view is searched for among inactive children too. The keyhole shrinks only
        // after the unlocking has played, since its tween is appended to that one.
        demo.Click(keyhole.LocalPosition + front, () => keyhole.SceneObject.GetInChildren<LockedBlockUnlockAnimationView>(includeInactive: true)!
            .Play(-Vector3.UnitZ).Append(Vanish(keyhole)));

        Transform Special(string model, float x)
        {
            var block = Assets.Find(model)!.Instantiate(demo.Blocks).Transform;
            block.LocalPosition = new(x, 0, 0);
            return block;
        }

        static Tween Vanish(Transform block) => block.ScaleTo(0, 0.25f).Ease(Ease.InBack);
    });

    [Blueprint("GameMechanicsTutorialRotateBlocks")]
    static SceneObject RotateBlocks() => Popup("RotateBlocks", Palette.Green, viewHeight: 3, demo =>
    {
        var place = new Vector3(0, -0.15f, -0.5f);
        var block = new SceneObject("Turning", demo.Blocks).Transform;
        block.LocalPosition = place;
        block.AddArrowBlock(Palette.Red, default, Vector3.UnitZ).LocalScale = new(BlockVisuals.TurningScale);
        SpecialBlocks.Config.RotateBlockModel.Instantiate(block);
        // One cell behind the red block and facing it, so that the two stand in each other's way.
        demo.Blocks.AddArrowBlock(Palette.Yellow, place + Vector3.UnitZ, -Vector3.UnitZ);

        demo.Click(place + Vector3.UnitX / 2, () => block.LocalRotateTo(Rotations.About(Vector3.UnitX, -90), 0.4f).Ease(Ease.OutBack));
        // FlyOff reads the rotation when the click plays, not when the script is run. By then the
        // block has turned by -90 degrees about X, so it leaves upwards, past the yellow one.
        demo.Click(place + front, () => MechanicsDemo.FlyOff(block));
    }, turn: -48);

    /// <summary>
    /// The mechanics' name picks the texts: "LinkedBlocks" gives "GameMechanics.LinkedBlocks.Title"
    /// and the matching description.
    /// </summary>
    static SceneObject Popup(string mechanics, Color color, float viewHeight, Action<MechanicsDemo> script, float turn = -24)
    {
        var popup = Build.Popup(out GameMechanicsTutorialPopup view, canClose: false);
        popup.Title($"GameMechanics.{mechanics}.Title").Fitted();

        var stage = popup.Area(Width, Height);
        stage.Layer("Backdrop", Shapes.Panel, Color.Lerp(color, Palette.White, 0.6f));
        stage.Glow(Height, Palette.White.WithAlpha(0.7f));
        var demo = stage.SceneObject.Add<MechanicsDemo>();
        // There is no model to show yet, for MechanicsDemo hangs its blocks under the image's root
        // each round.
        demo.Image = stage.Model(null, Width, Height, viewHeight, new(22, turn, 0)).At(0.5f, 0.5f);
        demo.Pointer = stage.Picture("Cursor", 200).At(0.5f, 0.5f, 230, -130);
        (demo.Pointer.Rect.Pivot, demo.Script) = (new(1 / 3f, 2 / 3f), script);

        popup.Text($"GameMechanics.{mechanics}.Description");
        popup.Space(8);
        view.ContinueButton = popup.Button("GameMechanics.Continue").OnEscape();
        return popup;
    }
}
