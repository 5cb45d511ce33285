/*
 * Builds the rank bar from plate, track, filled part, tip and two badges, and hands the parts that
 * change to the LevelUpBar component. That component later sets the numbers, colours and fill.
 * RankBar wraps the same bar for the main track and adds the gift and a view.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Rank;

public static class LevelUpBarLayout
{
    const float Badge = 76, Thickness = 32;

    /// <summary>
    /// The radius is 32 / 2 - 4 = 12. LevelUpBar.SetColors lays the gradient of the two rank
    /// colours over this shape.
    /// </summary>
    internal static readonly Picture FillShape = new RoundedPicture { Radius = Thickness / 2 - 4 };

    public static LevelUpBar LevelUpBar(this Box box, float width = 460)
    {
        var whole = box.Area(width, Badge);
        var bar = whole.SceneObject.Add<LevelUpBar>();
        whole.Area(width - Badge, Thickness + 12).Placed(0.5f).Layer("Plate", Shapes.FloatingPill);
        // At the default width this is 460 - 152 + 32 = 340, so each end reaches 16 past the inner
        // edge of its badge and leaves no gap.
        var track = whole.Area(width - 2 * Badge + Thickness, Thickness).Placed(0.5f);
        track.Layer("Track", Shapes.Pill, Palette.Track);
        // Has no picture until LevelUpBar.SetColors gives it the gradient.
        bar.Foreground = track.Layer("Foreground", null);
        (bar.Foreground.Image.Fill, bar.Foreground.Image.FillAmount) = (ImageFill.Horizontal, 0);
        // Only a starting place: LevelUpBar.Fill moves the anchors to the end of the filled part.
        bar.Tip = track.Picture(Shapes.Pill, Thickness).At(0.5f, 0.5f);
        bar.Tip.Image.PreserveAspect = false;
        track.Layer("Light", Shapes.Light).Rect.AddRectOffsets(new(0, 0, 3, Thickness / 2));
        (bar.LevelLeftSprite, bar.LevelLeftLabel) = whole.RankBadge(0);
        (bar.LevelRightSprite, bar.LevelRightLabel) = whole.RankBadge(1);
        return bar;
    }

    /// <summary>The main track's bar, with the box that waits at its end.</summary>
    public static NormalLevelUpBarView RankBar(this Box box)
    {
        var bar = box.LevelUpBar().Named("RankBar");
        Box.On(bar.LevelRightSprite).Picture("Gift", 66).At(1, 0.5f, 54, 2);
        var view = bar.SceneObject.Add<NormalLevelUpBarView>();
        view.LevelUpBar = bar;
        return view.ShownWhile(() => NormalLevelUpBarService.IsActive);
    }

    static (UiImage, UiLabel) RankBadge(this Box whole, float side)
    {
        // Side 0 shifts the center by 38 and side 1 by -38, half a badge inwards, so both badges
        // end flush with the bar.
        var badge = whole.Area(Badge, Badge).Placed(side, (0.5f - side) * Badge);
        var disc = badge.SceneObject.Add<UiImage>();
        (disc.Sprite, disc.Image.CatchesPointer) = (Shapes.FloatingPill, false);
        badge.Layer("Rim", Shapes.Rim).Rect.AddRectOffsets(new(-2));
        return (disc, badge.Label(null, UiLabelStyle.ButtonText, 36).Size(Badge - 20, Badge).At(0.5f, 0.5f).Fitted());
    }

    /// <summary>
    /// Puts the part's center, not its edge, at the share "left" of the parent's width, moved by x.
    /// </summary>
    static Box Placed(this Box part, float left, float x = 0)
    {
        part.Rect.At(left, 0.5f, x).Pivot = new(0.5f);
        return part;
    }
}
