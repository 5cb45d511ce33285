/*
 * Keeps one list of modals across all categories, ordered by when each last came on top;
 * TrackTopModalSystem names the current screen from its last entry. InitializeModalHistorySystem
 * must set the list before the other two read it. Both change it in place and then replace it with
 * itself, which is what triggers collectors on ModalHistory.
 */
namespace Dravik.Ui.Modals;

public sealed class InitializeModalHistorySystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.game.ReplaceModalHistory([]);
}

/// <summary>What came to lie on top is the latest.</summary>
public sealed class AddModalToHistorySystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.TopModal);

    protected override bool Filter(GameEntity entity) => entity.isTopModal;

    protected override void Execute(List<GameEntity> entities)
    {
        var history = contexts.game.modalHistory.Value;
        foreach (var entity in entities)
        {
            // Removing first keeps a modal in the list only once: when A returns to the top in [A,
            // B], the result is [B, A].
            history.Remove(entity);
            history.Add(entity);
        }
        contexts.game.ReplaceModalHistory(history);
    }
}

public sealed class RemoveModalFromHistorySystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    /// <summary>
    /// A modal that is merely covered stays in the history.
    /// </summary>
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.Modal.Removed());

    protected override void Execute(List<GameEntity> entities)
    {
        var history = contexts.game.modalHistory.Value;
        foreach (var entity in entities)
            history.Remove(entity);
        contexts.game.ReplaceModalHistory(history);
    }
}
