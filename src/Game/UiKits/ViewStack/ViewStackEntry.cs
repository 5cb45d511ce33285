using Dravik.Engine.Scene;
using Dravik.Util.Showing;

namespace Dravik.UiKits.ViewStack;

public enum RefreshType { BeforeShow, AfterShow, BeforeHide, AfterHide }

public sealed record ViewStackEntryRefresh(RefreshType RefreshType, IRefreshable Refreshable);

/// <summary>A view as the stack knows it.</summary>
public interface IViewStackEntry
{
    /// <summary>The class by which sequences name the view.</summary>
    Type Id { get; }
    Transform Transform { get; }
    IVisible Visible { get; }

    /// <summary>It stands over the current main view and goes before that does.</summary>
    bool IsPopup { get; }
    IReadOnlyList<ViewStackEntryRefresh> RefreshList { get; }
}

public sealed record ViewStackEntry(Type Id, Transform Transform, IVisible Visible, bool IsPopup, params IReadOnlyList<ViewStackEntryRefresh> RefreshList)
    : IViewStackEntry;

public static class ViewStackEntryUtils
{
    public static void Refresh(this IViewStackEntry entry, RefreshType type)
    {
        foreach (var refresh in entry.RefreshList)
            if (refresh.RefreshType == type) refresh.Refreshable.Refresh();
    }

    internal static void SetInteractable(this IViewStackEntry entry, bool interactable) => entry.Transform.SceneObject.Null()?.SetInteractable(interactable);
}
