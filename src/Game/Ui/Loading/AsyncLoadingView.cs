/*
 * Shows the waiting overlay for the one wait entity that is current when the view is linked. Link
 * registers the listener and the back action, then shows the background at once or fades it in,
 * and starts the delayed close button if the wait is cancelable. When the AsyncLoading flag is
 * removed, the listener closes the view, and OnDestroyed undoes what Link set up.
 */
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Loading;

/// <summary>Lies over everything and swallows the back key until the wait for which it came is over.</summary>
public sealed class AsyncLoadingView : EngineView, IAnyAsyncLoadingRemovedListener
{
    const float LogoFade = 0.5f, CloseButtonDelay = 7, CloseButtonFade = 1;

    AppEntity? wait, listener;
    Sequence? fade, closeButtonFade;
    /// <summary>
    /// Kept so that OnDestroyed can take the same delegate out of goBackActions.
    /// </summary>
    Action? swallow;

    public ModelImage Logo;
    public UiImageButton CloseButton;
    public UiBackground Background;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        wait = contexts.app.asyncLoadingEntity;
        listener = contexts.app.CreateListenerEntity(this);
        listener.AddAnyAsyncLoadingRemovedListener(this);
        CloseButton.AddClickListener(OnCloseButton);
        // A view from the pool may come back with the button still active from its last wait.
        CloseButton.SceneObject.SetActive(false);
        swallow = () => { };
        contexts.app.goBackActions.Value.Add(swallow);
        Logo.Color = Background.UiElement.Theme.AsyncLoadingOuterColor;
        // The wait can be over before its view is linked. The check comes after the registrations,
        // so OnDestroyed finds everything that it undoes.
        if (wait == null)
        {
            entity.Close();
            return;
        }
        if (wait.isAsyncLoadingFadeIn) FadeIn();
        else ShowInstantly();
        if (wait.isCancelable) ShowCloseButton();
    }

    public override void OnDestroyed(GameEntity entity)
    {
        base.OnDestroyed(entity);
        listener?.DestroyListenerEntity(this);
        CloseButton.RemoveAllClickListeners();
        // The view is pooled: a tween left running would go on changing parts that the next
        // overlay uses.
        fade?.Kill();
        closeButtonFade?.Kill();
        Contexts.app.goBackActions.Value.Remove(swallow!);
    }

    /// <summary>A wait that began in the same frame has an overlay of its own.</summary>
    void IAnyAsyncLoadingRemovedListener.OnAnyAsyncLoadingRemoved(AppEntity entity)
    {
        if (wait is not { isEnabled: true, isAsyncLoading: true }) LinkedEntity.Close();
    }

    void ShowInstantly()
    {
        Logo.SceneObject.SetActive(true);
        Background.Alpha = 1;
        Background.UpdateState();
    }

    void FadeIn()
    {
        Logo.SceneObject.SetActive(false);
        Background.UpdateState();
        // Must be read before the alpha drops to 0, as it is the value the fade ends on.
        var full = Background.Alpha;
        Background.Alpha = 0;
        fade = Tweens.Sequence().Unscaled().Target(this)
            .Append(Background.Image.FadeTo(full, Background.UiElement.Theme.AsyncLoadingFadeInDuration))
            .AppendCallback(() =>
            {
                Logo.SceneObject.SetActive(true);
                Logo.Color = Logo.Color.WithAlpha(0);
            })
            .Append(Logo.FadeTo(1, LogoFade));
    }

    /// <summary>
    /// The button turns active after 7 seconds and is fully visible after 8.
    /// </summary>
    void ShowCloseButton() =>
        closeButtonFade = Tweens.Sequence().Unscaled().Target(this)
            .AppendInterval(CloseButtonDelay)
            .AppendCallback(() =>
            {
                CloseButton.SceneObject.SetActive(true);
                CloseButton.SceneObject.SetAlpha(0);
            })
            .Append(CloseButton.SceneObject.GetOrAdd<CanvasGroup>().FadeTo(1, CloseButtonFade));

    /// <summary>
    /// Doesn't close the view itself: Cancel drops all holders and the flag, and the removed
    /// listener does the rest.
    /// </summary>
    void OnCloseButton(UiButtonBase button) => LoadingOverlay.Cancel();
}
