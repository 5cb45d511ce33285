/*
 * Counts completions of normal levels from 0, whichever levels they are. The rule collects
 * entities marked complete, and Advance adds them to the stored count.
 */
using Dravik.Levels.Kinds;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record LevelCompletesGoalState : AbstractGoalState<LevelCompletesGoalState>
{
    public int CompletedLevels;

    internal override int Count { get => CompletedLevels; set => CompletedLevels = value; }

    protected override string GetDescription(Localization texts, LevelCompletesGoalState start) =>
        CompletedLevels == 1 ? texts.GoalsLevelCompletesDescriptionSingle : texts.GoalsLevelCompletesDescription(CompletedLevels.ToText());
}

sealed class LevelCompletesGoal : GoalRule<LevelCompletesGoalState>
{
    public override GoalType Type => GoalType.LevelCompletes;
    public override GoalAmounts Amounts => new(Config.LevelCompletesMinAmount, Config.LevelCompletesMaxAmount, Config.LevelCompletesIncrease);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    /// <summary>
    /// The mark may be gone by the time the batch is handled, so it is checked again.
    /// </summary>
    public override bool Filter(GameEntity entity) => entity.isLevelComplete;

    /// <summary>
    /// A missing level type is taken as normal. One completion takes 2 to 3, but leaves it at 2 in
    /// a challenge.
    /// </summary>
    protected override int Advance(int count, int end, List<GameEntity> levels) =>
        !Game.hasLevelType || Game.levelType.Value == LevelType.Normal ? count + levels.Count : count;
}
