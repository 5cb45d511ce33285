/*
 * Feeds a goal with blocks that moved or tried to, yet stayed in. The inherited Advance adds the
 * number of blocks that pass the filter to a count that begins at 0.
 */
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record ClashBlocksGoalState : AbstractGoalState<ClashBlocksGoalState>
{
    public int BlocksClashed;

    internal override int Count { get => BlocksClashed; set => BlocksClashed = value; }

    protected override string GetDescription(Localization texts, ClashBlocksGoalState start) =>
        texts.GoalsClashBlocksDescription(BlocksClashed.ToText());
}

/// <summary>Counts the moves that take no block out.</summary>
sealed class ClashBlocksGoal : GoalRule<ClashBlocksGoalState>
{
    public override GoalType Type => GoalType.ClashBlocks;
    public override GoalAmounts Amounts => new(Config.ClashBlocksMinAmount, Config.ClashBlocksMaxAmount, Config.ClashBlocksIncrease);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.Move, GameMatcher.InvalidMove);

    /// <summary>
    /// The block is judged as it is when the batch is handled, so one that has moved out by then is
    /// dropped despite its move.
    /// </summary>
    public override bool Filter(GameEntity entity) => entity is { hasBlockVolume: true, isMovedOut: false } && (entity.hasMove || entity.hasInvalidMove);
}
