using Dravik.Engine.Tweening;
using Dravik.Ui.Loading;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Widgets;

namespace Dravik.App.Network;

/// <summary>Stands until a check finds the internet again. Its button only shows that the game is trying.</summary>
public sealed class ReachabilityPopupView : ModalUiPopup, IModalDelegate
{
    const float RetryTime = 1;

    public UiButton RetryButton;

    Tween? retry;

    public void AddListeners() => RetryButton.AddClickListener(Retry);

    public void RemoveListeners() => RetryButton.RemoveClickListener(Retry);

    public override void OnDestroyed(GameEntity entity)
    {
        retry?.Complete();
        base.OnDestroyed(entity);
    }

    void Retry(UiButtonBase button)
    {
        retry?.Kill();
        LoadingOverlay.Hold(this);
        retry = Tweens.After(RetryTime, () => LoadingOverlay.Release(this)).Unscaled();
    }
}

/// <summary>Says that something needs the internet. Whoever awaits it hears yes for its button.</summary>
public sealed class NoInternetPopupView : ModalUiPopup, IModalDelegate
{
    public const string Asset = "NoInternetPopup";

    public UiButtonBase OkButton;

    public void AddListeners() => OkButton.AddClickListener(Confirm);

    public void RemoveListeners() => OkButton.RemoveClickListener(Confirm);

    void Confirm(UiButtonBase button) => LinkedEntity.Answer(true);
}
