/*
 * Turns a button's next click into a task: a temporary listener completes a source, and the
 * finally block removes it after a click and after a cancellation.
 */
namespace Dravik.Ui.Widgets;

public static class AwaitedClicks
{
    /// <summary>Waits for the next click. Cancelled, it stops listening.</summary>
    public static async Task AwaitClick(this UiButtonBase button, CancellationToken cancellation = default)
    {
        var click = new TaskCompletionSource();
        click.LinkCancellationToken(cancellation);
        button.AddClickListener(OnClick);
        try
        {
            await click.Task;
        }
        finally
        {
            button.RemoveClickListener(OnClick);
        }

        // TrySetResult, unlike SetResult, doesn't throw when the source is already completed or
        // cancelled.
        void OnClick(UiButtonBase clicked) => click.TrySetResult();
    }
}
