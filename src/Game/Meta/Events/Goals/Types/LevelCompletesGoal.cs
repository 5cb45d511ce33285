using Dravik.Levels.Kinds;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record LevelCompletesGoalState : AbstractGoalState<LevelCompletesGoalState>
{
    public int CompletedLevels;

    protected override int Count => CompletedLevels;

    protected override string GetDescription(Localization texts, LevelCompletesGoalState start) =>
        CompletedLevels == 1 ? texts.GoalsLevelCompletesDescriptionSingle : texts.GoalsLevelCompletesDescription(Number(CompletedLevels));
}

sealed class LevelCompletesGoal : GoalRule<LevelCompletesGoalState>
{
    public override GoalType Type => GoalType.LevelCompletes;
    public override GoalAmounts Amounts => new(Config.LevelCompletesMinAmount, Config.LevelCompletesMaxAmount, Config.LevelCompletesIncrease);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    public override bool Filter(GameEntity entity) => entity.isLevelComplete;

    protected override LevelCompletesGoalState GetEnd(LevelCompletesGoalState start, int amount) => new() { CompletedLevels = amount };

    protected override void Update(LevelCompletesGoalState current, LevelCompletesGoalState start, LevelCompletesGoalState end, List<GameEntity> entities)
    {
        if (!Game.hasLevelType || Game.levelType.Value == LevelType.Normal) current.CompletedLevels += entities.Count;
    }
}
