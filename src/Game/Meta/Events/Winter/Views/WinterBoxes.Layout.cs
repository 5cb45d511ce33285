/*
 * Builds the two kinds of calendar box, plain and special, which differ in ribbon, plate shape and
 * plate colour. DayBox takes a gift model, wraps it as a level gift box, and adds the day label,
 * the glow for a box that is due and the check for a claimed one. It hands these parts to a
 * WinterEventGiftBoxView, which colours and toggles them once a day is assigned.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Meta.GiftBoxes;
using Dravik.Meta.Rewards;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.Winter.Views;

static class WinterBoxesLayout
{
    /// <summary>
    /// Turns the flat discs to face the front. The star needs no turn and is passed default angles.
    /// </summary>
    static readonly Vector3 upright = new(90, 0, 0);
    /// <summary>
    /// Built once and shared by the boxes, rather than once per box.
    /// </summary>
    static readonly Mesh dayPlate = Plate(0.31f), checkPlate = Plate(0.25f);

    [Blueprint(WinterEventLevel.Box)]
    static SceneObject Plain() => DayBox(Color.Hex("#FFF4DC"), dayPlate, upright, Palette.White);

    [Blueprint(WinterEventLevel.SpecialBox)]
    static SceneObject Special() => DayBox(Palette.Yellow, WinterModels.Star(1.02f, 0.06f), default, Color.Hex("#FFE07A"));

    /// <summary>The day stands on a plate at its front.</summary>
    static SceneObject DayBox(Color ribbon, Mesh plate, Vector3 plateAngles, Color plateColor)
    {
        var model = PrizeModels.Gift(Palette.White, ribbon);
        var box = GiftBoxesLayout.BoxInLevel(model, Palette.Blue);
        var view = box.SceneObject.Add<WinterEventGiftBoxView>();
        (view.GiftBox, view.Hanger) = (box, box.Gift.Transform.Parent!);
        view.Hanger.LocalScale = new(0.98f);
        // Collected before the plate and the check are added, since the view would otherwise paint
        // them in the day's colour too. Pieces in the ribbon's colour are left out, so the ribbon
        // keeps it.
        view.ColoredMeshes = [.. model.GetAllInChildren<MeshRenderer>(includeInactive: true).Where(piece => piece.Color != ribbon)];

        model.Transform.AddPiece(plate, plateColor, new(0, -0.2f, -0.51f), plateAngles);
        view.DayLabel = new SceneObject("Day", model.Transform).Add<WorldLabel>();
        view.DayLabel.SceneObject.GetOrAdd<UiElement>().IsThemeable = false;
        // The front lies towards negative z. The label at -0.56 stands before its plate at -0.51,
        // and so does the check at -0.58 before its plate at -0.53.
        view.DayLabel.Label.Order = WinterModels.BelowStage;
        (view.DayLabel.Transform.LocalPosition, view.DayLabel.Transform.LocalScale) = (new(0, -0.21f, -0.56f), new(0.47f));

        // Hangs from the box and not from the model, so glow and twinkles stay in place while the
        // gift sways. It is inactive until the view finds the day due.
        view.Claimable = new("Claimable", box.Transform, active: false);
        WinterModels.Glow(view.Claimable.Transform, new(0, 0, -0.1f), 2.6f, Color.Hex("#FFF0A8"));
        var twinkles = view.Claimable.Add<ParticleEmitter>();
        twinkles.Picture = Picture.Find("Twinkle");
        twinkles.Area = new(0.6f, 0.6f, 0.9f);
        twinkles.PerSecond = 4;
        // In effect without end, so the twinkles last as long as the object is active.
        twinkles.Seconds = float.MaxValue;
        (twinkles.Speed, twinkles.Size, twinkles.SizeOverLife) = (0.2f, new(0.25f, 0.45f), new(new(0, 0), new(0.3f, 1), new(1, 0)));

        // Belongs to the model, so the check moves along with the gift.
        view.Claimed = new("Claimed", model.Transform, active: false);
        view.Claimed.Transform.AddPiece(checkPlate, Palette.Green, new(0.3f, 0.26f, -0.53f), upright);
        view.Claimed.Transform.AddSprite(Picture.Find("Check"), 0.36f, new(0.3f, 0.26f, -0.58f), order: WinterModels.BelowStage);
        return box.SceneObject;
    }

    static Mesh Plate(float radius) =>
        Meshes.Disc(radius, 0.06f, 0.025f).WithSimpler(Meshes.Disc(radius, 0.06f, 0.025f, steps: 24, bends: 2));
}
