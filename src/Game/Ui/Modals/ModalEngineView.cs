using Dravik.Ui.Views;

namespace Dravik.Ui.Modals;

/// <summary>
/// A screen or popup. What derives from it animates the four steps: it calls the base step to switch the object on or
/// off, and the callback when the animation is over. A view comes up with <see cref="Show"/> once before any
/// <see cref="Resume"/>, also when others covered it from the start; after it is closed, only the way out runs.
/// </summary>
public class ModalEngineView : EngineView, ITopModalListener, ITopModalRemovedListener
{
    bool wasShown;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        wasShown = false;
        entity.AddTopModalListener(this);
        entity.AddTopModalRemovedListener(this);
        // Covered from the start, it waits for its turn out of sight.
        if (entity is { hasModalState: true, isTopModal: false }) SceneObject.SetActive(false);
    }

    public override void Unlink()
    {
        LinkedEntity?.RemoveTopModalListener(this);
        LinkedEntity?.RemoveTopModalRemovedListener(this);
        base.Unlink();
    }

    public virtual void OnTopModal(GameEntity entity)
    {
        if (IsClosed) return;
        if (wasShown && entity is { hasModalState: true, modalState.Value: ModalState.Resume })
        {
            Resume();
            return;
        }
        wasShown = true;
        Show();
    }

    public virtual void OnTopModalRemoved(GameEntity entity)
    {
        if (IsClosed) return;
        if (entity is { hasModalState: true, modalState.Value: ModalState.Suspend }) Suspend();
        else if (!entity.isDestroyed) Hide();
    }

    public virtual void Show(Action<IView>? onComplete = null) => Switch(true, onComplete);

    public virtual void Hide(Action<IView>? onComplete = null) => Switch(false, onComplete);

    public virtual void Suspend(Action<IView>? onComplete = null) => Switch(false, onComplete);

    public virtual void Resume(Action<IView>? onComplete = null) => Switch(true, onComplete);

    /// <summary>The view goes when its way out has played; the entity doesn't wait for it.</summary>
    public override void OnDestroyed(GameEntity entity)
    {
        var isPooled = entity.isPooled;
        Hide(_ => Cleanup(isPooled));
    }

    void Switch(bool active, Action<IView>? onComplete)
    {
        SceneObject.SetActive(active);
        onComplete?.Invoke(this);
    }
}
