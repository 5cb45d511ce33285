/*
 * Builds and fills the list row for a group of levels. Create instantiates the blueprint named
 * "GroupRow", for which Layout assembles the parts and sets the row's fields. SetData then derives
 * the state from the progress and sets colours, texts, bar and click listener to match. It can be
 * called again on the same row, as it also resets what an earlier state left behind.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;

namespace Dravik.Ui.Widgets;

public enum GroupState { Locked, Running, Done }

/// <summary>A row of a list that stands for a run of levels: its name, and how many of them are done. A locked one can't be opened.</summary>
public sealed class GroupRow : UiButtonBase
{
    public UiImage Plate;
    public UiImage Icon;
    public UiLabel Title;
    public UiLabel PercentText;
    public ProgressBar Bar;
    public UiImage Arrow;
    public UiNotification Notification;

    public GroupState State { get; private set; }

    protected override (AudioClip, float) Sound => (Theme.UiImageButton.Sound, Theme.UiImageButton.Pitch);

    /// <summary>A new row at the end of a list.</summary>
    public static GroupRow Create(Transform list) => Assets.Instantiate<GroupRow>("GroupRow", list);

    /// <param name="color">Of the list, for a group that is running.</param>
    public GroupRow SetData(Func<Localization, string> text, int done, int size, bool isOpen, Color color, Action onClick, bool notification = false)
    {
        // Locked wins over finished: 5 of 5 is Locked while isOpen is false, and Done once it is
        // true; an open 4 of 5 is Running. An open group of size 0 counts as Done.
        State = !isOpen ? GroupState.Locked : done >= size ? GroupState.Done : GroupState.Running;
        var (tint, icon) = State switch
        {
            GroupState.Locked => (Palette.Track, "Lock"),
            GroupState.Done => (Palette.Green, "Check"),
            _ => (color, "Play"),
        };
        (Plate.Color, Bar.Fill.Color, Icon.Sprite) = (tint, tint, Picture.Find(icon));
        Title.Localize(text);
        Title.Tint = isOpen ? null : Palette.SoftInk;
        PercentText.Localize(texts => texts.ChallengeGroupVariantBarLabel($"{done}", $"{size}"));
        // Max avoids a division by zero in an empty group: 0 of 0 gives 0, and 3 of 12 gives 0.25.
        Bar.Value = (float)done / Math.Max(1, size);
        // The parent is the progress row made in Layout, so the count beside the bar is hidden
        // with it.
        Bar.Transform.Parent!.SceneObject.SetActive(isOpen);
        Arrow.SceneObject.SetActive(isOpen);
        Notification.Toggle(isOpen && notification);
        // Without this, a row filled again would also run the action of its earlier data. A locked
        // row is left with no listener.
        RemoveAllClickListeners();
        if (isOpen) AddClickListener(_ => onClick());
        return this;
    }

    /// <summary>
    /// This and the next two overrides do nothing, so the colours that SetData chose stay; the row
    /// moves through Move instead.
    /// </summary>
    public override void UpdateButtonUp() { }

    public override void UpdateButtonDown() { }

    public override void UpdateButtonDisabled() { }

    protected override Tween Move(ButtonPose pose) => pose == ButtonPose.Pressed
        ? Face.ScaleTo(0.97f, PressTime)
        : Face.ScaleTo(pose == ButtonPose.Raised ? 1.015f : 1, ReleaseTime).Ease(Ease.OutBack);

    [Blueprint("GroupRow")]
    static SceneObject Layout()
    {
        var whole = Build.Part(out GroupRow row, 984, 196);
        // The hit area sits on the root, outside the face, so the scaling in Move doesn't shrink
        // it under the pointer.
        whole.SceneObject.Add<HitArea>();
        var face = whole.Sheet("Face").Centered(32, new(36, 40, 0, 0));
        row.Face = face.Rect;
        face.Layer("Card", Shapes.Tile);
        // Icon and colour here last only until SetData picks them by state.
        row.Plate = face.IconTile("Play", Palette.Orange, 124, out row.Icon).Size(124, 124);
        var lines = face.Column(14);
        lines.Rect.Grow();
        row.Title = lines.Heading(size: 50).Fitted().FromLeft();
        var progress = lines.Row(24);
        progress.Rect.Grow();
        row.Bar = progress.ProgressBar(400, 30).Size(400, 30).Grow();
        row.PercentText = progress.Heading(size: 36).Size(150, 44).Fitted();
        row.PercentText.Tint = Palette.SoftInk;
        row.Arrow = face.Icon("Forward", 56);
        row.Notification = Box.On(row.Plate).Badge();
        return whole;
    }
}
