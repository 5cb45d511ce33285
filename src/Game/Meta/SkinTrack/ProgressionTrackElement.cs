/*
 * Shows one stop and keeps no progress of its own: its owner tells it what to show. Setup has to
 * come first, for Data is null until then and Reveal reads it. Unlocking and revealing are
 * separate calls, so a mystery stop that is unlocked later keeps its gift until Reveal is called.
 */
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.SkinTrack;

/// <summary>One stop on the track. The one being filled is larger, and has a box above it that tells how far it is.</summary>
public sealed class ProgressionTrackElement : Component
{
    const float NextScale = 1.2f, Faint = 0.5f;

    public RectTransform InfoBoxPanel;

    /// <summary>Pale, under the part of it that is filled.</summary>
    public UiImage InfoBoxIcon;
    public UiImage InfoBoxFill;
    public UiLabel InfoBoxLabel;
    public SceneObject Flare;
    public RectTransform TrackItemPanel;
    public UiImage TrackItemIcon;
    public UiImage Ring;
    public SceneObject ObtainedMark;

    bool isNext, isUnlocked;

    public ProgressionTrackStop Data { get; private set; } = null!;

    public void Setup(ProgressionTrackStop data, bool isUnlocked, bool isNext)
    {
        (Data, this.isNext) = (data, isNext);
        InfoBoxPanel.SceneObject.SetActive(isNext);
        InfoBoxLabel.LocalizeTextKey = data.GetInfoBoxLabelText();
        TrackItemPanel.LocalScale = new(isNext ? NextScale : 1);
        // All three pictures become the gift, or one of them would give the prize away. A stop
        // that is unlocked already has nothing to hide.
        if (data.Data.MysteryUntilUnlocked && !isUnlocked) InfoBoxIcon.Sprite = InfoBoxFill.Sprite = TrackItemIcon.Sprite = Picture.Find("Gift");
        else Reveal();
        SetUnlocked(isUnlocked);
        SetFlareActive(false);
    }

    public void Reveal()
    {
        InfoBoxIcon.Sprite = InfoBoxFill.Sprite = Data.GetInfoBoxIcon();
        TrackItemIcon.Sprite = Data.GetTrackItemIcon();
    }

    /// <param name="share">From 0 to 1.</param>
    public void SetProgress(float share) => InfoBoxFill.Image.FillAmount = share;

    public void SetFlareActive(bool isActive) => Flare.SetActive(isActive);

    public void SetUnlocked(bool unlocked)
    {
        isUnlocked = unlocked;
        RefreshLayout();
    }

    public void RefreshLayout()
    {
        // Unlocked goes before next: a stop that was next turns green when it is obtained, but
        // keeps its larger scale, which only Setup changes.
        Ring.Color = isUnlocked ? Palette.Green : isNext ? Palette.Purple : Palette.Track;
        TrackItemIcon.Alpha = isUnlocked || isNext ? 1 : Faint;
        ObtainedMark.SetActive(isUnlocked);
    }
}
