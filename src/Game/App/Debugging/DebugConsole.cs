using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Ui.Views;

namespace Dravik.App.Debugging;

/// <summary>F1 opens and closes the console. Its view is made when it is first wanted, and keeps its page.</summary>
public sealed class DebugConsole : Component, IUpdated
{
    DebugConsoleView? view;

    public IReadOnlyList<DebugOption> Options { get; set; } = [];

    void IUpdated.Update()
    {
        if (Keyboard.WentDown(Key.F1)) Toggle();
    }

    public void Toggle()
    {
        if (view != null)
        {
            view.SceneObject.SetActive(!view.SceneObject.ActiveSelf);
            return;
        }
        view = Assets.Instantiate<DebugConsoleView>("DebugConsole");
        view.Offer(Options);
    }
}
