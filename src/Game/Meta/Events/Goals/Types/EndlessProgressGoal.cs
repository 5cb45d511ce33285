/*
 * Asks the player to get a number of endless levels beyond the start. The rule copies the game's
 * endless level into the record, whose base class keeps progress between 0 and 1.
 */
using Dravik.Meta.Modes;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record EndlessProgressGoalState : ReachLevelGoalState<EndlessProgressGoalState>
{
    /// <summary>
    /// The text shows one more than is stored: a start of 4 and an amount of 3 end at 7, which
    /// reads as 8.
    /// </summary>
    protected override string GetDescription(Localization texts, EndlessProgressGoalState start) =>
        texts.GoalsEndlessProgressDescription((CurrentLevel + 1).ToText());
}

sealed class EndlessProgressGoal : GoalRule<EndlessProgressGoalState>
{
    public override GoalType Type => GoalType.EndlessProgress;
    public override GoalAmounts Amounts => new(Config.EndlessProgressMin, Config.EndlessProgressMax, Config.EndlessProgressIncrease);
    public override bool IsPossible => EndlessService.IsEndlessAvailable(Contexts);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.EndlessLevel);

    protected override int? Total => Game.hasEndlessLevel ? Game.endlessLevel.Value : null;
}
