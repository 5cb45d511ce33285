using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Popups;

/// <summary>
/// The way in and out of a popup or screen. Its buttons are wired and its parts take input only while it rests on top, so
/// a second click during an animation does nothing; the back key knows it from its first step in to its first step out.
/// </summary>
public abstract class UiModal : Widget
{
    Action? backAction;
    CanvasGroup? group;
    bool isWired;

    /// <summary>Without one, or while it is switched off, the player can't go back.</summary>
    public UiButtonBase? BackButton;

    /// <summary>The running animation. Right after its call further steps can join.</summary>
    public Sequence? Transition { get; private protected set; }

    CanvasGroup Group => group ??= SceneObject.GetOrAdd<CanvasGroup>();

    public GameEntity LinkedEntity => SceneObject.Get<EngineView>()!.LinkedEntity;

    public bool CanGoBack => BackButton is { SceneObject.ActiveSelf: true } && LinkedEntity is { isEnabled: true };

    public void GoBack()
    {
        if (SceneObject.Get<IBackHandler>()?.TryGoBack() != true) LinkedEntity.Close();
    }

    public void Show(Action? onComplete = null)
    {
        ListenToBackKey();
        Run(MoveIn(isFirst: true), wires: true, onComplete);
    }

    public void Hide(Action? onComplete = null)
    {
        ForgetBackKey();
        Run(MoveOut(isLast: true), wires: false, onComplete);
    }

    /// <summary>Another one covers it.</summary>
    public void Suspend(Action? onComplete = null) => Run(MoveOut(isLast: false), wires: false, onComplete);

    public void Resume(Action? onComplete = null) => Run(MoveIn(isFirst: false), wires: true, onComplete);

    protected abstract Sequence MoveIn(bool isFirst);
    protected abstract Sequence MoveOut(bool isLast);

    /// <summary>What the back key does while this is on top and can't be left.</summary>
    private protected abstract Action? BlockedBackAction { get; }

    /// <summary>Bound to this view, so that no other view's entry is taken for it.</summary>
    private protected void OnBackKey()
    {
        if (CanGoBack) GoBack();
        else if (isWired) WayOut.Take(SceneObject);
    }

    private protected void Wire(bool on)
    {
        if (isWired == on) return;
        isWired = on;
        var listener = SceneObject.Get<IModalDelegate>();
        if (on)
        {
            BackButton?.AddClickListener(OnBackButtonClicked);
            listener?.AddListeners();
        }
        else
        {
            BackButton?.RemoveClickListener(OnBackButtonClicked);
            listener?.RemoveListeners();
        }
    }

    protected override void OnDestroyed()
    {
        Transition?.Kill();
        ForgetBackKey();
    }

    void Run(Sequence sequence, bool wires, Action? onComplete)
    {
        Transition?.Kill();
        Group.Interactable = false;
        if (!wires) Wire(false);
        Transition = sequence.Target(this).Unscaled().OnComplete(() =>
        {
            Group.Interactable = wires;
            if (wires) Wire(true);
            onComplete?.Invoke();
        });
    }

    void OnBackButtonClicked(UiButtonBase button) => GoBack();

    void ListenToBackKey()
    {
        ForgetBackKey();
        backAction = CanGoBack ? OnBackKey : BlockedBackAction;
        if (backAction != null) Contexts.sharedInstance.app.goBackActions.Value.Add(backAction);
    }

    void ForgetBackKey()
    {
        if (backAction != null && Contexts.sharedInstance.app is { hasGoBackActions: true } app) app.goBackActions.Value.Remove(backAction);
        backAction = null;
    }
}
