/*
 * Carries out the steps that a sequence builder queues, working on the current main view with its
 * popups and on the list of pushed views. Show and ShowLast set the current context and end in
 * Appear; Hide clears or trims it and ends in Disappear. The state changes before the animation is
 * awaited, so code that runs meanwhile already sees the new context.
 */
namespace Dravik.UiKits.ViewStack;

// The steps of sequences. One that can't be done logs why, and its sequence goes on.
public sealed partial class UiViewStackService
{
    internal async Task Show(Type id, bool instantly, CancellationToken cancellation)
    {
        if (Find(id, nameof(Show)) is not { } entry) return;
        entry.SetInteractable(false);
        if (entry.IsPopup && current == null)
        {
            Log.Error("Tried to Show Id as Popup, but it there was not a main view to attach to, at ShowInstruction");
            return;
        }
        // A popup joins the current context, while a main view starts a new one without popups.
        if (entry.IsPopup) current!.PopupsViewIds.Add(id);
        else current = new(id);
        await Appear(entry, frame.MoveToForeground, instantly, cancellation);
    }

    internal async Task ShowLast(bool behindForeground, bool instantly, CancellationToken cancellation)
    {
        // The list works as a queue: Hide adds at the end and this takes from the front. After A
        // and then B were pushed, A comes back first.
        if (pushed is not [var id, ..])
        {
            Log.Error("Tried to Show last entry, but view stack queue is empty. Maybe you wanted to use HideAndPush at some point, instead of just Hide.");
            return;
        }
        pushed.RemoveAt(0);
        if (Find(id, nameof(Show), "ShowLastInstruction") is not { } entry) return;
        entry.SetInteractable(false);
        current = new(id);
        await Appear(entry, behindForeground ? frame.MoveBehindForeground : frame.MoveToBackground, instantly, cancellation);
    }

    internal async Task Hide(Type id, bool push, bool instantly, CancellationToken cancellation)
    {
        if (Find(id, nameof(Hide)) is not { } entry) return;
        entry.SetInteractable(false);
        if (current is not { } context)
        {
            Log.Error("Tried to Hide Id as Popup, but it there was not a current view context, at HideInstruction");
            return;
        }
        if (entry.IsPopup)
        {
            context.PopupsViewIds.Remove(id);
        }
        else
        {
            // The local context still holds the popup ids after this, so they can be hidden below.
            if (context.ViewId == id) current = null;
            // ConvertAll looks up the entries into a new list before any popup starts to go, so a
            // popup unregistered meanwhile can't disturb the loop. WhenAll then starts them
            // together, and the main view waits for the last.
            var popupsGone = Task.WhenAll(context.PopupsViewIds.ConvertAll(popup => entries[popup]).Select(popup => Disappear(popup, instantly, cancellation)));
            if (push) pushed.Add(id);
            await popupsGone;
        }
        await Disappear(entry, instantly, cancellation);
    }

    internal void MoveToBackground(Type id)
    {
        if (Find(id, nameof(MoveToBackground)) is { } entry) frame.MoveToBackground(entry.Transform);
    }

    internal void MoveToForeground(Type id)
    {
        if (Find(id, nameof(MoveToForeground)) is { } entry) frame.MoveToForeground(entry.Transform);
    }

    internal void MoveCurrentToForeground()
    {
        if (current != null) MoveToForeground(current.ViewId);
        else Log.Error("Tried to MoveCurrentToForeground but it there was not a current view context, at MoveCurrentToForegroundInstruction");
    }

    internal void SetInteractable(Type id, bool interactable) => Find(id, nameof(SetInteractable))?.SetInteractable(interactable);

    internal void CurrentSetInteractable(bool interactable)
    {
        if (current == null) return;
        foreach (var id in current.PopupsViewIds.Prepend(current.ViewId)) SetInteractable(id, interactable);
    }

    /// <summary>
    /// Callers switch interaction off first, and it returns only once the view is fully shown. If
    /// SetVisible throws, the view stays not interactable and the AfterShow refresh is skipped. The
    /// view is placed before it becomes visible, so it appears at its right depth.
    /// </summary>
    static async Task Appear(IViewStackEntry entry, Action<Engine.Scene.Transform> place, bool instantly, CancellationToken cancellation)
    {
        entry.Refresh(RefreshType.BeforeShow);
        place(entry.Transform);
        await entry.Visible.SetVisible(true, instantly, cancellation);
        entry.Refresh(RefreshType.AfterShow);
        entry.SetInteractable(true);
    }

    static async Task Disappear(IViewStackEntry entry, bool instantly, CancellationToken cancellation)
    {
        entry.Refresh(RefreshType.BeforeHide);
        await entry.Visible.SetVisible(false, instantly, cancellation);
        entry.Refresh(RefreshType.AfterHide);
    }
}
