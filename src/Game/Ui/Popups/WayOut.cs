using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Widgets;

namespace Dravik.Ui.Popups;

/// <summary>A button that the back key presses in a popup that can't simply be closed: the one that declines, or goes on.</summary>
public sealed class WayOut : Component
{
    public UiButtonBase Button;

    /// <summary>Presses the last that the player could click now: what comes later in a popup lies on top.</summary>
    public static void Take(SceneObject popup) => popup.GetAllInChildren<WayOut>().LastOrDefault(way => way.IsOpen)?.Button.InvokeButtonClick();

    bool IsOpen => Button.RespondsToInteraction && CanvasGroup.IsWithinReach(Transform);
}

public static class WayOutLayout
{
    /// <summary>The back key presses it too.</summary>
    public static T OnEscape<T>(this T button) where T : UiButtonBase
    {
        button.SceneObject.Add<WayOut>().Button = button;
        return button;
    }
}
