namespace Dravik.Ui.Popups;

/// <summary>Popups whose answer somebody waits for. One that ends in any other way than by an answer says no.</summary>
public static class AwaitedPopups
{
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

    internal static void AnswerTo(this GameEntity popup, TaskCompletionSource<bool> asker)
    {
        popup.AddAsyncCanvasView(asker);
        popup.OnDestroyEntity += _ => asker.TrySetResult(false);
    }
}
