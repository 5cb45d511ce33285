using Dravik.Ui.Widgets;

namespace Dravik.Util.Tasks;

public static class GameWaits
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

        void OnClick(UiButtonBase clicked) => click.TrySetResult();
    }

    /// <summary>Waits until the cleanup has taken all entities that were asked to go.</summary>
    public static Task AwaitUntilAllEntitiesAreDestroyed(this GameContext context, CancellationToken cancellation = default)
    {
        var leaving = context.GetGroup(GameMatcher.Destroyed);
        return AsyncExtensions.AwaitUntil(() => leaving.Count == 0, cancellation);
    }
}
