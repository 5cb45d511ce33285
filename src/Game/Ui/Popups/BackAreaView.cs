using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Modals;

namespace Dravik.Ui.Popups;

public enum DragAxis
{
    Horizontal = 0,
    Vertical = 1,
}

/// <summary>A strip at a screen's edge by which the player drags the screen away to go back.</summary>
public sealed class BackAreaView : Component, IDragBegin, IDrag, IDragEnd
{
    ModalUiScreen? screen, previous;
    Vector2 start;

    public ModalCategory ModalCategory { get; set; } = ModalCategory.Screen;
    public DragAxis DragAxis { get; set; }

    ModalUiScreen Current => screen ??= SceneObject.GetInParents<ModalUiScreen>()!;

    /// <summary>A screen that is closed or covered on its way no longer follows the pointer.</summary>
    bool CanDrag => Current.LinkedEntity is { isTopModal: true } && Current.UiScreen.CanGoBack;

    /// <summary>The screen that comes into sight, as long as it waits below.</summary>
    ModalUiScreen? Below => previous is { IsClosed: false, LinkedEntity.isTopModal: false } ? previous : null;

    void IDragBegin.OnDragBegin(PointerEvent e)
    {
        start = e.PressPosition;
        previous = null;
        if (!CanDrag) return;
        var stack = Contexts.sharedInstance.app.GetEntityWithModalStack(ModalCategory)!.modalStack.Value;
        if (stack is not [.., { hasView: true } below, _]) return;
        previous = below.view.Value as ModalUiScreen;
        previous?.SceneObject.SetActive(true);
    }

    void IDrag.OnDrag(PointerEvent e)
    {
        if (!CanDrag) return;
        // The screen leaves by the window's width, and so it stays under the pointer.
        var share = Way(e.Position - start) / (DragAxis == DragAxis.Horizontal ? Screen.Window.Width : Screen.Height);
        Current.Drag(Math.Clamp(share, 0, 1));
        Below?.Drag(Math.Clamp(share, 0, 1));
    }

    void IDragEnd.OnDragEnd(PointerEvent e)
    {
        var flick = Way(e.Delta);
        var isFar = Way(e.Position - start) >= (DragAxis == DragAxis.Horizontal ? Screen.Width : Screen.Height) / 2f;
        if (CanDrag && (flick > 0 || flick == 0 && isFar))
        {
            Current.LinkedEntity.Close();
            return;
        }
        if (CanDrag) Current.Resume();
        Below?.Suspend();
    }

    /// <summary>How far a movement leads out of the screen: to the right or down.</summary>
    float Way(Vector2 movement) => DragAxis == DragAxis.Horizontal ? movement.X : -movement.Y;
}
