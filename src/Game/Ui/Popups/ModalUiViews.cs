using Dravik.Ui.Modals;
using Dravik.Ui.Views;

namespace Dravik.Ui.Popups;

/// <summary>A modal view that animates its way in before it rests, and its way out before it is switched off.</summary>
public abstract class AnimatedModalView : ModalEngineView
{
    UiModal? modal;

    private protected UiModal Modal => modal ??= SceneObject.Get<UiModal>()!;

    public override void Show(Action<IView>? onComplete = null)
    {
        base.Show();
        Modal.Show(() => onComplete?.Invoke(this));
    }

    public override void Hide(Action<IView>? onComplete = null) => Modal.Hide(() => base.Hide(onComplete));

    public override void Suspend(Action<IView>? onComplete = null) => Modal.Suspend(() => base.Suspend(onComplete));

    public override void Resume(Action<IView>? onComplete = null)
    {
        base.Resume();
        Modal.Resume(() => onComplete?.Invoke(this));
    }
}

/// <summary>Base of every popup.</summary>
public class ModalUiPopup : AnimatedModalView
{
    public UiPopup UiPopup => (UiPopup)Modal;
}

/// <summary>Base of every screen.</summary>
public class ModalUiScreen : AnimatedModalView
{
    public UiScreen UiScreen => (UiScreen)Modal;

    public void Drag(float share) => UiScreen.Drag(share, LinkedEntity.modalState.Value);
}
