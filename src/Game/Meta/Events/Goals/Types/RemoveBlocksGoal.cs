/*
 * Counts blocks as they are moved out. The inherited Advance adds each batch to the stored count,
 * which begins at 0 with the goal.
 */
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record RemoveBlocksGoalState : AbstractGoalState<RemoveBlocksGoalState>
{
    public int BlocksRemoved;

    internal override int Count { get => BlocksRemoved; set => BlocksRemoved = value; }

    protected override string GetDescription(Localization texts, RemoveBlocksGoalState start) =>
        texts.GoalsRemoveBlocksDescription(GetAmount(start).ToText());
}

sealed class RemoveBlocksGoal : GoalRule<RemoveBlocksGoalState>
{
    public override GoalType Type => GoalType.RemoveBlocks;
    public override GoalAmounts Amounts => new(Config.RemoveBlocksMinAmount, Config.RemoveBlocksMaxAmount, Config.RemoveBlocksIncrease);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.MovedOut);

    /// <summary>
    /// A block without a view doesn't count here even when it has moved out, whereas ChainTapGoal
    /// takes it.
    /// </summary>
    public override bool Filter(GameEntity entity) => entity is { hasBlockVolume: true, isMovedOut: true, hasView: true };
}
