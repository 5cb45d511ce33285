using System.Runtime.CompilerServices;

namespace Dravik.Ui.Popups;

/// <summary>Popups whose answer somebody waits for. One that ends in any other way than by an answer says no.</summary>
public static class AwaitedPopups
{
    static readonly ConditionalWeakTable<TaskCompletionSource<bool>, GameEntity> answerers = [];

    /// <summary><c>if (await game.CreateAppPopup("Question").WaitForAnswer())</c></summary>
    public static Task<bool> WaitForAnswer(this GameEntity popup)
    {
        if (!popup.isEnabled) return Task.FromResult(false);
        if (!popup.hasAsyncCanvasView) popup.AnswerTo(new());
        return popup.asyncCanvasView.Value.Task;
    }

    /// <summary>Closes the popup. Only its first answer counts.</summary>
    public static void Answer(this GameEntity popup, bool answer)
    {
        popup.Close();
        if (popup.hasAsyncCanvasView) popup.asyncCanvasView.Value.TrySetResult(answer);
    }

    /// <summary>Closes the popup. Whoever waits for its answer gets that of the next one.</summary>
    public static void HandOver(this GameEntity popup, GameEntity next)
    {
        popup.Close();
        if (popup.hasAsyncCanvasView) next.AnswerTo(popup.asyncCanvasView.Value);
    }

    internal static void AnswerTo(this GameEntity popup, TaskCompletionSource<bool> asker)
    {
        popup.AddAsyncCanvasView(asker);
        answerers.AddOrUpdate(asker, popup);
        popup.OnDestroyEntity += _ =>
        {
            if (answerers.TryGetValue(asker, out var last) && last == popup) asker.TrySetResult(false);
        };
    }
}
