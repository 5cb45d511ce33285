/*
 * Follows the game's own tally of blocks cleared in endless mode. The rule copies that tally into
 * the running record, which measures it against the start and allows for a tally that was reset in
 * between.
 */
using Dravik.Meta.Modes;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record EndlessBlocksGoalState : AbstractGoalState<EndlessBlocksGoalState>
{
    public int BlocksRemoved;

    internal override int Count { get => BlocksRemoved; set => BlocksRemoved = value; }

    /// <summary>A count below the start has begun anew.</summary>
    protected override bool IsComplete(EndlessBlocksGoalState start, EndlessBlocksGoalState end, out float progress)
    {
        // From 40 to 60 the amount is 20: a tally of 50 gives 0.5, and 15 after a reset gives
        // 0.75.
        progress = (float)(BlocksRemoved >= start.BlocksRemoved ? GetAmount(start) : BlocksRemoved) / end.GetAmount(start);
        // Progress decides, not the end count, which a tally that began anew need not reach.
        return progress >= 1;
    }

    /// <summary>
    /// The end count includes the start, so the text shows the difference.
    /// </summary>
    protected override string GetDescription(Localization texts, EndlessBlocksGoalState start) =>
        texts.GoalsEndlessBlocksDescription(GetAmount(start).ToText());
}

sealed class EndlessBlocksGoal : GoalRule<EndlessBlocksGoalState>
{
    public override GoalType Type => GoalType.EndlessBlocks;
    public override GoalAmounts Amounts => new(Config.EndlessBlocksMinAmount, Config.EndlessBlocksMaxAmount, Config.EndlessBlocksIncrease);
    public override bool IsPossible => EndlessService.IsEndlessAvailable(Contexts);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.EndlessClearedBlocks);

    protected override int? Total => Game.hasEndlessClearedBlocks ? Game.endlessClearedBlocks.Value : null;
}
