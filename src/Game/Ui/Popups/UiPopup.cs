using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Popups;

/// <summary>A card that fades and grows in the middle of the screen.</summary>
public sealed class UiPopup : UiModal
{
    static readonly Vector3 small = new(0.8f, 0.8f, 1);

    /// <summary>The card, unless it stands on a stage.</summary>
    public UiImage? Popup;

    /// <summary>What grows as it opens, if not the whole view.</summary>
    public Transform? Body;
    public CanvasGroup CanvasGroup;

    /// <summary>Off: it opens and closes at once, but still makes room for others and comes back in its time.</summary>
    public bool Animate { get; set; } = true;

    /// <summary>What can't be closed gives the back key to its way out, or swallows it.</summary>
    private protected override Action BlockedBackAction => OnBackKey;

    Transform Growing => Body ?? Transform;

    public override void UpdateState()
    {
        if (UiElement.IsThemeable && Popup != null) (Popup.Sprite, Popup.Color) = (Theme.PopupSprite, Theme.PopupColor);
    }

    protected override void OnCreated()
    {
        CanvasGroup.Alpha = 0;
        CanvasGroup.BlocksRaycasts = false;
        Growing.LocalScale = small;
    }

    protected override Sequence MoveIn(bool isFirst)
    {
        CanvasGroup.BlocksRaycasts = true;
        var duration = Animate || !isFirst ? Theme.PopupAnimationDuration : 0;
        return Tweens.Sequence()
            .Append(CanvasGroup.FadeTo(1, duration))
            .Join(Growing.ScaleTo(1, duration).Ease(Theme.PopupAnimationEase));
    }

    protected override Sequence MoveOut(bool isLast)
    {
        var duration = Animate || !isLast ? Theme.PopupAnimationDuration : 0;
        return Tweens.Sequence()
            .Append(CanvasGroup.FadeTo(0, duration))
            .Join(Growing.ScaleTo(small, duration))
            .AppendCallback(() => CanvasGroup.BlocksRaycasts = false);
    }
}
