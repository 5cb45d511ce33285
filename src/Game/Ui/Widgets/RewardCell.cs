/*
 * Builds and dresses a reward tile. The layout method creates the parts, hands them to the cell
 * and ends with an empty Show; after that callers use Show, or set State, whose setter derives the
 * plate, frame, prize and corner from the state and the surface. Surface and ReadyIcon are read
 * only in that setter, so set them before the state. RewardRow makes a number of such cells in one
 * balanced grid.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Sound;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;

namespace Dravik.Ui.Widgets;

public enum RewardCellState { Plain, Locked, Ready, Claimed }

/// <summary>A prize on a tile: its picture and amount, and in the corner whether it is locked, waits or was taken.</summary>
public sealed class RewardCell : UiButtonBase
{
    public UiImage Plate;
    public UiImage Frame;
    public CanvasGroup Prize;
    public UiImage Icon;
    public UiLabel Amount;
    public UiImage Corner;
    public UiImage CornerIcon;

    /// <summary>What its plate stands out from.</summary>
    public Surface Surface { get; set; }

    /// <summary>In the corner while it waits: "Video" for one that is had for a video.</summary>
    public string ReadyIcon { get; set; } = "Down";

    public RewardCellState State
    {
        get;
        set
        {
            field = value;
            var isVeiled = value == RewardCellState.Locked && Surface == Surface.Stage;
            // On a card only a ready prize stands out as a white tile, and the others get the flat
            // panel in Mist. On a stage a locked one gets the same panel in white at 0.16, and the
            // rest keep the white tile.
            var isFlat = isVeiled || Surface == Surface.Card && value != RewardCellState.Ready;
            Plate.Sprite = isFlat ? Shapes.Panel : Shapes.Tile;
            Plate.Color = isVeiled ? Palette.White.WithAlpha(0.16f) : isFlat ? Palette.Mist : Palette.White;
            Amount.Tint = isVeiled ? Palette.White : null;
            Prize.Alpha = value == RewardCellState.Claimed ? 0.45f : 1;
            Frame.SceneObject.SetActive(value == RewardCellState.Ready);
            // A plain cell falls to the lock in the switch below, which stays unseen because the
            // corner is off.
            Corner.SceneObject.SetActive(value != RewardCellState.Plain);
            (Corner.Color, CornerIcon.Sprite, CornerIcon.Color) = value switch
            {
                RewardCellState.Ready => (Palette.Yellow, Picture.Find(ReadyIcon), Palette.Ink),
                RewardCellState.Claimed => (Palette.Green, Picture.Find("Check"), Palette.White),
                _ => (Palette.Ink, Picture.Find("Lock"), Palette.White),
            };
        }
    }

    /// <summary>
    /// With a pitch of 0 the base class plays the sound on the press and nothing on the click.
    /// </summary>
    protected override (AudioClip, float) Sound => (Theme.RewardButton.Sound, 0);

    public RewardCell Show(Picture? picture, string? amount = null, RewardCellState state = RewardCellState.Plain)
    {
        Icon.Sprite = picture;
        Icon.SceneObject.SetActive(picture != null);
        Amount.Text = amount ?? "";
        Amount.SceneObject.SetActive(!string.IsNullOrEmpty(amount));
        // Assigned even when it is unchanged, since the setter restyles the cell on each call.
        State = state;
        return this;
    }
}

public static class RewardCellLayout
{
    /// <summary>In a wide cell the amount stands beside the picture, else below it.</summary>
    public static RewardCell RewardCell(this Box box, float width = 200, float height = 220)
    {
        var cell = box.Add<RewardCell>("RewardCell").Size(width, height);
        cell.Surface = box.Surface;
        cell.SceneObject.Add<HitArea>();
        var face = Box.On(cell).Sheet("Face");
        cell.Face = face.Rect;
        cell.Plate = face.Layer("Plate", Shapes.Tile);
        cell.Frame = face.Layer("Frame", Shapes.Frame, Palette.Yellow);
        var prize = face.Sheet("Prize");
        cell.Prize = prize.SceneObject.Add<CanvasGroup>();
        // At 200 by 220 the limit is 286, so the parts stack; 300 by 220 would set them side by
        // side.
        if (width > 1.3f * height) prize.Centered(20, new(20, 0));
        else prize.LineUp<VerticalLayout>(4, new(12, 0)).Aligned(0.5f, 0.5f);
        var side = Math.Min(width, height);
        cell.Icon = prize.Picture((Picture?)null, side * 0.54f);
        cell.Amount = prize.Heading(size: side * 0.23f).Fitted();
        cell.Corner = face.Add<UiImage>("Corner", 64, 64).At(1, 1, 14, 14);
        (cell.Corner.Sprite, cell.Corner.Image.CatchesPointer) = (Shapes.FloatingPill, false);
        cell.CornerIcon = Box.On(cell.Corner).Picture("Lock", 36).At(0.5f, 0.5f);
        // Comes last because the State setter touches the plate, frame, prize, amount and both
        // corner parts, which must all be assigned by now.
        return cell.Show(null);
    }

    /// <summary>Cells side by side, in more rows if they must. Those that are switched off leave no gap.</summary>
    public static RewardCell[] RewardRow(this Box box, int count, float width = 200, float height = 220)
    {
        var grid = box.Grid(width, height, spacing: 28);
        grid.Rect.Grow();
        grid.SceneObject.Get<GridLayout>()!.Balances = true;
        return [.. Enumerable.Range(0, count).Select(_ => grid.RewardCell(width, height))];
    }
}
