using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;

namespace Dravik.Meta.Events.Goals;

/// <summary>A request that was made as the last frame was cleaned up counts too.</summary>
public sealed class CompleteGoalSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    const float HardlyBegun = 0.1f;

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.GoalApplyProgress);

    protected override bool Filter(GameEntity slot) => slot.HasOpenGoal();

    protected override void ExecuteForEach(GameEntity slot)
    {
        var (type, start, end) = (slot.goalType.Value, slot.currentGoal.Start, slot.currentGoal.End);
        if (slot.currentGoalState.Value.IsComplete(start, end, out var progress))
        {
            var tally = contexts.game.GetEntityWithGoalsCompleted(type)!;
            tally.ReplaceGoalsCompleted(type, tally.goalsCompleted.Value + 1);
            slot.isGoalComplete = true;
        }
        // Its records may have begun anew, and have to be stored.
        else if (progress < HardlyBegun) slot.ReplaceCurrentGoal(start, end);
        slot.ReplaceGoalProgress(progress);
    }
}

public sealed class AddGoalRewardsSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.CurrentGoal);

    protected override bool Filter(GameEntity slot) => slot.hasCurrentGoal;

    protected override void ExecuteForEach(GameEntity slot) =>
        slot.ReplaceGoalCurrencyReward(GoalTypeHelper.GetCurrencyReward(slot.currentGoal.Start, slot.currentGoal.End));
}

/// <summary>Pays at once, whether or not a view is there to show it.</summary>
public sealed class PayGoalSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.GoalComplete);

    protected override bool Filter(GameEntity slot) => slot is { isGoalComplete: true, hasGoalCurrencyReward: true };

    protected override void ExecuteForEach(GameEntity slot)
    {
        var description = slot.hasCurrentGoal ? slot.currentGoal.End.GetDescription(contexts.app.localization.value, slot.currentGoal.Start) : "unknown";
        RewardService.Give(new CoinReward(slot.goalCurrencyReward.Value), new("goal_complete", $"goal_\"{description}\""));
    }
}
