using Dravik.Ui.Modals;
using Dravik.Ui.Views;

namespace Dravik.Ui.Loading;

/// <summary>Each who waits for something outside holds the overlay for itself. It goes when the last one lets go.</summary>
public static class LoadingOverlay
{
    static readonly PerRun<HashSet<object>> holders = new(() => []);

    static AppContext App => Contexts.sharedInstance.app;

    /// <summary>The first holder decides how it comes up.</summary>
    public static void Hold(object holder, bool fadesIn = false, bool isCancelable = false)
    {
        holders.Value.Add(holder);
        if (App.isAsyncLoading) return;

        App.isAsyncLoading = true;
        (App.asyncLoadingEntity!.isAsyncLoadingFadeIn, App.asyncLoadingEntity.isCancelable) = (fadesIn, isCancelable);
    }

    public static void Release(object holder)
    {
        if (holders.Value.Remove(holder) && holders.Value.Count == 0) App.isAsyncLoading = false;
    }

    /// <summary>The player waits no longer.</summary>
    public static void Cancel()
    {
        holders.Value.Clear();
        App.isAsyncLoading = false;
    }

    /// <summary>For what the wait is about. Asked for in a later frame than the hold, it lies over the overlay and has the back key.</summary>
    public static GameEntity CreatePopupOverOverlay(this GameContext game, ViewKey key) =>
        game.CreateModalCanvasView(key, game.appUnsafeForegroundCanvasEntity!.view.Value, ModalCategory.ModalPopup);
}
