/*
 * Asks for a run of blocks moved out without a bump. The rule collects moved and bumped blocks,
 * and Advance grows or clears the count that the state record stores.
 */
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record ChainTapGoalState : AbstractGoalState<ChainTapGoalState>
{
    public int SuccessfulTaps;

    internal override int Count { get => SuccessfulTaps; set => SuccessfulTaps = value; }

    protected override string GetDescription(Localization texts, ChainTapGoalState start) =>
        texts.GoalsChainTapDescription(SuccessfulTaps.ToText());
}

/// <summary>A bump breaks the chain, unless that is long enough already.</summary>
sealed class ChainTapGoal : GoalRule<ChainTapGoalState>
{
    public override GoalType Type => GoalType.ChainTap;
    public override GoalAmounts Amounts => new(Config.ChainTapMinAmount, Config.ChainTapMaxAmount, Config.ChainTapIncrease);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.MovedOut, GameMatcher.Bump);

    public override bool Filter(GameEntity entity) => entity.hasBlockVolume && (entity.isMovedOut || entity.hasBump);

    /// <summary>
    /// With 3 of 5, two blocks moved out give 5, but a bump in the same batch gives 0. At 5 the
    /// count holds, and an empty list changes nothing.
    /// </summary>
    protected override int Advance(int count, int end, List<GameEntity> blocks) =>
        count >= end ? count : blocks.Exists(block => block.hasBump) ? 0 : count + blocks.Count;
}
