using Dravik.Meta.Events.Goals.Types;

namespace Dravik.Meta.Events.Goals;

/// <summary>Counts for the goal of one type, and lets it catch up at the start of the program.</summary>
public sealed class UpdateGoalStateSystem<T>(Contexts contexts, GoalRule<T> rule) : ReactiveSystem<GameEntity>(contexts.game), IInitializeSystem
    where T : AbstractGoalState<T>, new()
{
    readonly Group<GameEntity> slots = contexts.game.GetGroup(GameMatcher.GoalType);

    public void Initialize() => Execute([]);

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => rule.GetTrigger(context);

    protected override bool Filter(GameEntity entity) => rule.Filter(entity);

    protected override void Execute(List<GameEntity> entities)
    {
        if (!contexts.game.isGoalsUnlocked) return;
        foreach (var slot in slots)
            if (slot.goalType.Value == rule.Type && slot.HasGoal()) rule.Update(slot, entities);
    }
}
