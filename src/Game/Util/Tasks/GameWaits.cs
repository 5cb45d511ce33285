namespace Dravik.Util.Tasks;

public static class GameWaits
{
    /// <summary>Waits until the cleanup has taken all entities that were asked to go.</summary>
    public static Task AwaitUntilAllEntitiesAreDestroyed(this GameContext context, CancellationToken cancellation = default)
    {
        var leaving = context.GetGroup(GameMatcher.Destroyed);
        return AsyncExtensions.AwaitUntil(() => leaving.Count == 0, cancellation);
    }
}
