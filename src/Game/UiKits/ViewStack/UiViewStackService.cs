/*
 * Keeps the registered views by id, the current main view with its popups, and the queue of pushed
 * views. New hands out builders that all play their steps on the one Sequencer, which keeps
 * sequences from overlapping. Register, Unregister and SetNotInteractableNow bypass it and act at
 * once, even in the middle of a sequence.
 */
using Dravik.Util.Sequencing;

namespace Dravik.UiKits.ViewStack;

public sealed partial class UiViewStackService(IUiFrameService frame) : IUiViewStackService
{
    readonly Dictionary<Type, IViewStackEntry> entries = [];
    readonly List<Type> pushed = [];
    ViewContext? current;

    /// <summary>The current main view, and its popups in the order in which they were shown.</summary>
    sealed class ViewContext(Type viewId)
    {
        public Type ViewId => viewId;
        public List<Type> PopupsViewIds { get; } = [];
    }

    internal Sequencer Sequencer { get; } = new();

    public void Register(IViewStackEntry entry)
    {
        if (!entries.TryAdd(entry.Id, entry))
        {
            Log.Error($"IViewStackEntry with id {entry.Id} already registered");
            return;
        }
        SetVisibleNow(entry, true);
        SetVisibleNow(entry, false);
        frame.Register(entry.Transform);
    }

    public void Unregister(IViewStackEntry entry)
    {
        // Compares references, as the static type is an interface. An entry refused as a duplicate
        // therefore can't remove the one that holds its id.
        if (entries.GetValueOrDefault(entry.Id) != entry) return;
        entries.Remove(entry.Id);
        SetVisibleNow(entry, false);
        // Must come before the loop below: the entry has already left the dictionary, and looking
        // up its id there would throw.
        current?.PopupsViewIds.RemoveAll(id => id == entry.Id);
        if (current?.ViewId == entry.Id)
        {
            foreach (var popup in current.PopupsViewIds.ToArray()) SetVisibleNow(entries[popup], false);
            current = null;
        }
        // Keeps ShowLast from picking a view that is gone.
        pushed.RemoveAll(id => id == entry.Id);
        frame.Unregister(entry.Transform);
    }

    public void SetNotInteractableNow<T>() => Find(typeof(T), nameof(SetNotInteractableNow), nameof(SetNotInteractableNow))?.SetInteractable(false);

    public UiViewStackSequenceBuilder New() => new(this);

    static void SetVisibleNow(IViewStackEntry entry, bool visible) => entry.Visible.SetVisible(visible, instantly: true, default).FireAndForget();

    IViewStackEntry? Find(Type id, string attempt, string? place = null)
    {
        if (entries.TryGetValue(id, out var entry)) return entry;
        Log.Error($"Tried to {attempt} IViewStackEntry of type {id}, but it was not registered, at {place ?? attempt + "Instruction"}");
        return null;
    }
}
