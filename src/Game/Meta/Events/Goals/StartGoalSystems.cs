/*
 * Sets up the goal slots and keeps them supplied with goals. The initializer makes the slots and
 * the completion counts, and marks a slot without a goal. Once goals are unlocked, a type is drawn
 * for each marked slot, and that type makes StartGoalSystem call the matching rule for the
 * records. A completed goal marks its slot again.
 */
using Dravik.Levels.Flow;

namespace Dravik.Meta.Events.Goals;

public sealed class InitializeGoalsSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        for (var index = 0; index < GoalSlots.Count; index++)
        {
            var slot = contexts.game.CreateEntity();
            slot.AddGoalIndex(index);
            // The index goes on first, as the slot is all that Read gets to tell which one is
            // meant.
            GoalsUserData.Read(slot);
            slot.isGoalStart = !slot.HasGoal();
        }
        // One entity for each type, since StartGoalSystem looks its type up without a null check.
        foreach (var type in Enum.GetValues<GoalType>()) contexts.game.CreateEntity().AddGoalsCompleted(type, GoalsUserData.Completed(type).Value);
    }
}

public sealed class UnlockGoalsSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrentLevel);

    protected override void Execute(List<GameEntity> entities)
    {
        var (game, config) = (contexts.game, contexts.config.dravik);
        game.isGoalsUnlocked = config.GoalsEnabled && config.MinLevelForGoals <= LevelService.FurthestLevel;
    }
}

/// <summary>Draws a type for each slot that asks for a goal or lacks one: neither its last one nor that of another slot.</summary>
public sealed class StartNextGoalSystem(Contexts contexts) : DefaultReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.GoalStart, GameMatcher.GoalsUnlocked);

    protected override void Execute(List<GameEntity> entities)
    {
        // The mark stays on the slot, so a request made while goals are locked is met once
        // GoalsUnlocked triggers this system.
        if (!contexts.game.isGoalsUnlocked) return;
        var slots = contexts.game.GetGoalSlots();
        // The types are gathered anew for each slot, so a draw takes in what earlier turns of the
        // loop have set.
        foreach (var slot in slots.Where(slot => slot.isGoalStart || !slot.HasGoal()))
            slot.BeginGoal(GoalTypeHelper.Next([.. slots.Where(other => other.hasGoalType).Select(other => other.goalType.Value)]));
    }
}

public sealed class GoalStartAfterGoalCompleteSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.GoalComplete);

    protected override bool Filter(GameEntity slot) => slot.isGoalComplete;

    protected override void ExecuteForEach(GameEntity slot) => slot.isGoalStart = true;
}

public sealed class StartGoalSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.GoalType);

    /// <summary>
    /// A slot that was read with its goal already has its records, which must not begin anew.
    /// </summary>
    protected override bool Filter(GameEntity slot) => slot is { hasGoalType: true, hasCurrentGoal: false } && contexts.game.isGoalsUnlocked;

    protected override void ExecuteForEach(GameEntity slot)
    {
        var type = slot.goalType.Value;
        // Rules is indexed by the number of the enum value, so its order must match GoalType.
        GoalTypeHelper.Rules[(int)type].Start(slot, contexts.game.GetEntityWithGoalsCompleted(type)!.goalsCompleted.Value);
    }
}
