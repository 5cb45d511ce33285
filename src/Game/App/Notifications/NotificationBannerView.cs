/*
 * Shows one notification from entry to exit. Link fills the labels, slides the card in and closes
 * the entity when the stay is over; OnDestroyed then slides the card out and cleans up. A
 * dismissal closes the same entity and so takes the same way out.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.App.Notifications;

/// <summary>Comes down over the top of the screen and leaves by itself. The pointer passes through it.</summary>
public sealed class NotificationBannerView : EngineView
{
    const float ShortestStay = 4, MoveTime = 0.4f, Margin = 36;

    static readonly AudioClip chime = new("Notice");

    public RectTransform Card;
    public UiLabel Title;
    public UiLabel Subtitle;
    public UiLabel Body;

    Tween? motion;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        var notification = entity.shownNotification.Value;
        (Title.Text, Subtitle.Text, Body.Text) = (notification.Title, notification.Subtitle, notification.Body);
        Subtitle.SceneObject.SetActive(notification.Subtitle != "");
        var stay = Math.Max(ShortestStay, (Title.Text + Subtitle.Text + Body.Text).ReadingTime());
        // OutOfSight reads the card's height, which is right only after the new texts are laid
        // out.
        Layouts.Rebuild(Card);
        Card.AnchoredPosition = new(0, OutOfSight);
        contexts.audio.CreateAppAudio(chime);
        // The stay counts from the start of the slide: of 4 seconds, 0.4 go to moving in.
        motion = Tweens.Sequence().Unscaled().Target(this)
            .Append(Card.AnchorYTo(-Margin, MoveTime).Ease(Ease.OutBack))
            .InsertCallback(stay, () => entity.Close());
    }

    public override void OnDestroyed(GameEntity entity)
    {
        // After an early dismissal the pending callback must not close the entity again.
        motion?.Kill();
        Card.AnchorYTo(OutOfSight, MoveTime / 2).Ease(Ease.InQuad).Unscaled().OnComplete(() => Cleanup(isPooled: false));
    }

    /// <summary>
    /// A card 200 high waits at 200 + 72 = 272.
    /// </summary>
    float OutOfSight => Card.LocalRect.Height + 2 * Margin;
}
