/*
 * Shows how many moves a rank adds, then fades away after a click or a delay. Link fills in the
 * amount, and UpdateVisible starts the timed sequence again from a transparent state. Both ways
 * out meet in Leave, which stores that the hint was seen and closes the entity after the fade.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blockers;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Rank.Moves;

/// <summary>A hint under the counter that says where moves come from. Its time starts anew whenever it was covered.</summary>
public sealed class MovesOnRankUpTutorialPopupView : GameUiView
{
    public const string Asset = "MovesOnRankUpTutorialPopup";

    const float ShowDelay = 0.3f, FadeTime = 0.35f;

    public CanvasGroup MainCanvasGroup;
    public UiLabel Amount;
    public UiButton HideTutorialButton;

    Tween? showing;
    /// <summary>
    /// Once set, changes of visibility no longer reset the fade, so a hint on its way out can't
    /// start again.
    /// </summary>
    bool isLeaving;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        Amount.Text = $"+{MovesOnRankUpService.Config.NumberOfMovesAwardedOnRankUp}";
        HideTutorialButton.AddClickListener(_ => Leave());
        base.Link(contexts, entity);
    }

    public override void UpdateVisible()
    {
        base.UpdateVisible();
        if (isLeaving) return;
        // Without this, the old sequence could still enable the button or call Leave while the
        // hint is covered.
        showing?.Kill();
        (MainCanvasGroup.Alpha, HideTutorialButton.IsInteractable) = (0, false);
        if (!IsVisible) return;
        // The fade runs from 0.3 to 0.65 seconds, and the button works from then on. The close
        // delay counts from the start of the sequence, not from the end of the fade; its minimum
        // of 1 keeps it later than 0.65.
        showing = Tweens.Sequence().Unscaled().Target(this)
            .Insert(ShowDelay, MainCanvasGroup.FadeTo(1, FadeTime).Ease(Ease.OutSine))
            .AppendCallback(() => HideTutorialButton.IsInteractable = true)
            .InsertCallback(MovesOnRankUpService.Config.TutorialCloseDelay, Leave);
    }

    void Leave()
    {
        // Stops the timer, which could otherwise call Leave a second time after a click.
        showing?.Kill();
        (isLeaving, HideTutorialButton.IsInteractable) = (true, false);
        MovesOnRankUpService.MarkTutorialAsSeen();
        MainCanvasGroup.FadeTo(0, FadeTime).Ease(Ease.InSine).Delay(ShowDelay).Unscaled().OnComplete(LinkedEntity.Close);
    }

    [Blueprint(Asset)]
    static SceneObject Layout()
    {
        var whole = Build.View(out MovesOnRankUpTutorialPopupView view);
        view.MainCanvasGroup = whole.SceneObject.Add<CanvasGroup>();
        var card = whole.Section(20, 32);
        card.Rect.At(0.5f, 1, 0, -430).SizeDelta = new(620, 0);
        card.SceneObject.Add<FitContent>();
        // Turned by 45 degrees about its centre on the card's top edge, the picture shows one
        // corner above the card as an arrow.
        var tip = card.Picture(new RoundedPicture { Radius = 8 }, 44).At(0.5f, 1);
        (tip.Rect.Pivot, tip.Rect.LocalAngles) = (new(0.5f), new(0, 0, 45));

        var rule = card.Row(16);
        rule.Picture("Gift", 76);
        rule.Picture("Forward", 44).Color = Palette.SoftInk;
        view.Amount = rule.Tag(Palette.Orange, "Pointer", 76).Label;
        card.Heading("Dravik.MovesOnRankUp.Tutorial.Hint", 40);
        view.HideTutorialButton = card.Button("MovesOnMainTrack.TutorialPopup.CloseButtonText").Small(320).OnEscape();
        return whole;
    }
}
