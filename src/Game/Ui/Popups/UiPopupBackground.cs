/*
 * Follows the modal stack of one category and lies right below its top popup, if both have the
 * same parent. A change of the stack moves it there and fades it in; it fades out when the stack
 * is empty or its top has no view, another parent or a wish for no background. The flag for
 * showing keeps repeated events from starting the same fade again.
 */
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Modals;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Popups;

/// <summary>
/// Dims and covers everything below the top popup of a category. Each parent that popups hang under has its own.
/// </summary>
public sealed class UiPopupBackground : Widget, IAnyModalStackListener
{
    AppEntity? listener;
    Tween? fade;
    bool isShowing;

    public Image Image;
    public ModalCategory Category { get; set; } = ModalCategory.Popup;

    public void OnAnyModalStack(AppEntity entity, ModalCategory category, List<GameEntity> value)
    {
        if (category != Category) return;
        if (value is [.., { hasView: true } top] && top.view.Value.sceneObject.Transform is var popup && popup.Parent == Transform.Parent)
        {
            // Done even if the top popup wants no background, so that one still fading out doesn't
            // cover it.
            Transform.PlaceBefore(popup);
            if (!top.isHidePopupBackground)
            {
                Show();
                return;
            }
        }
        Hide();
    }

    public override void UpdateState()
    {
        // A running fade sets the colour itself, so a new theme is painted on only when none is
        // active.
        if (isShowing && fade is not { IsActive: true }) Image.Color = Theme.PopupBackground.Color;
    }

    protected override void OnCreated()
    {
        listener = Contexts.sharedInstance.app.CreateListenerEntity(this);
        listener.AddAnyModalStackListener(this);
        Image.Color = Theme.PopupBackground.Color.WithAlpha(0);
        SceneObject.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        fade?.Kill();
        listener?.DestroyListenerEntity(this);
    }

    void Show()
    {
        // Comes before the check because a finished fade out has switched the object off.
        SceneObject.SetActive(true);
        if (isShowing) return;
        isShowing = true;
        Fade(Theme.PopupBackground.Color, Theme.PopupAnimationDuration / 1.5f);
    }

    void Hide()
    {
        if (!isShowing) return;
        isShowing = false;
        // Switched off only at the end, so the fade can be seen. If it has to show again before
        // that, the new fade kills this one and starts from the colour reached.
        Fade(Image.Color.WithAlpha(0), Theme.PopupAnimationDuration).OnComplete(() => SceneObject.SetActive(false));
    }

    Tween Fade(Color color, float duration)
    {
        fade?.Kill();
        return fade = Image.ColorTo(color, duration).Unscaled();
    }
}
