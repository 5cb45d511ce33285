using Dravik.Meta.Modes;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record EndlessProgressGoalState : ReachLevelGoalState<EndlessProgressGoalState>
{
    protected override string GetDescription(Localization texts, EndlessProgressGoalState start) =>
        texts.GoalsEndlessProgressDescription(Number(CurrentLevel + 1));
}

sealed class EndlessProgressGoal : GoalRule<EndlessProgressGoalState>
{
    public override GoalType Type => GoalType.EndlessProgress;
    public override GoalAmounts Amounts => new(Config.EndlessProgressMin, Config.EndlessProgressMax, Config.EndlessProgressIncrease);
    public override bool IsPossible => EndlessService.IsEndlessAvailable(Contexts);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.EndlessLevel);

    protected override EndlessProgressGoalState GetStart() => new() { CurrentLevel = Game.hasEndlessLevel ? Game.endlessLevel.Value : 0 };

    protected override EndlessProgressGoalState GetEnd(EndlessProgressGoalState start, int amount) => new() { CurrentLevel = start.CurrentLevel + amount };

    protected override void Update(EndlessProgressGoalState current, EndlessProgressGoalState start, EndlessProgressGoalState end, List<GameEntity> entities) =>
        current.CurrentLevel = Game.hasEndlessLevel ? Game.endlessLevel.Value : start.CurrentLevel;
}
