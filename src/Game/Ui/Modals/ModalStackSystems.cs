/*
 * Moves modals in and out of the stacks, one per category, and sets the TopModal flag and the
 * ModalState by which ModalEngineView picks its step. A closed modal goes from Destroyed to losing
 * its Modal flag, and from there to RemoveModalSystem; a new one goes to AddModalSystem.
 * ModalFeature adds the removing system before the adding one, so a modal uncovered and covered
 * again in one pass ends up suspended. AddModalSystem.Initialize must have made the stacks before
 * either works on them.
 */
namespace Dravik.Ui.Modals;

/// <summary>A modal is closed like any other view.</summary>
public sealed class RemoveModalWhenDestroyedSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.Destroyed);

    protected override bool Filter(GameEntity entity) => entity.isDestroyed && entity.isModal;

    protected override void ExecuteForEach(GameEntity entity) => entity.isModal = false;
}

/// <summary>Takes modals out of their stacks and uncovers what lies below.</summary>
public sealed class RemoveModalSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.Modal.Removed());

    /// <summary>
    /// One that became a modal again in the meantime keeps its place.
    /// </summary>
    protected override bool Filter(GameEntity entity) => !entity.isModal;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var category in contexts.game.modalCategories.Value)
        {
            // One that was destroyed meanwhile no longer knows its category: it may lie in any stack.
            var removed = entities.FindAll(entity => !entity.hasModalCategory || entity.modalCategory.Value == category);
            if (removed.Count == 0)
                continue;
            var stack = contexts.app.GetEntityWithModalStack(category)!;
            var modals = stack.modalStack.Value;
            foreach (var entity in removed)
            {
                // A destroyed entity can't take components any more, but must still leave the
                // list.
                if (entity.isEnabled)
                {
                    entity.isTopModal = false;
                    entity.ReplaceModalState(ModalState.Hide);
                }
                // Does nothing if the entity lies in another stack, which is what makes trying
                // every stack possible.
                modals.Remove(entity);
            }
            stack.ReplaceModalStack(category, modals);
            if (modals.Count == 0)
                continue;
            // If the removed modal lay below the top, the top one already has the flag and only
            // its state changes. One that was never shown gets Resume too, and its view then plays
            // Show instead.
            modals[^1].isTopModal = true;
            modals[^1].ReplaceModalState(ModalState.Resume);
        }
    }
}

/// <summary>Puts new modals onto their stacks, the latest on top.</summary>
public sealed class AddModalSystem(Contexts contexts) : ReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
{
    public void Initialize()
    {
        foreach (var category in contexts.game.modalCategories.Value)
            contexts.app.CreateEntity().AddModalStack(category, []);
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.Modal);

    protected override bool Filter(GameEntity entity) => entity.isModal && entity.hasModalCategory;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var category in contexts.game.modalCategories.Value)
        {
            var added = entities.FindAll(entity => entity.modalCategory.Value == category);
            if (added.Count == 0)
                continue;
            var stack = contexts.app.GetEntityWithModalStack(category)!;
            var modals = stack.modalStack.Value;
            // Has to happen before the new ones are appended, while the last entry is still the
            // old top.
            if (modals.Count > 0)
                modals[^1].isTopModal = false;
            modals.AddRange(added.OrderBy(entity => entity.creationIndex));
            // With A on the stack and B and C added, the last three are taken and C is skipped: A
            // and B are suspended. On an empty stack only B is. Those further down were suspended
            // when they were covered.
            foreach (var covered in modals.TakeLast(added.Count + 1).SkipLast(1))
                covered.ReplaceModalState(ModalState.Suspend);
            modals[^1].isTopModal = true;
            modals[^1].ReplaceModalState(ModalState.Show);
            stack.ReplaceModalStack(category, modals);
        }
    }
}
