using Dravik.Levels.Flow;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

/// <summary>Counts the last level that is done, from 0; the player reads of the one after it, from 1.</summary>
public sealed record LevelProgressGoalState : ReachLevelGoalState<LevelProgressGoalState>
{
    protected override string GetDescription(Localization texts, LevelProgressGoalState start) =>
        texts.GoalsLevelProgressDescription((CurrentLevel + 2).ToText());
}

/// <summary>Levels that are played again bring it no closer.</summary>
sealed class LevelProgressGoal : GoalRule<LevelProgressGoalState>
{
    public override GoalType Type => GoalType.LevelProgress;
    public override GoalAmounts Amounts => new(Config.LevelProgressMin, Config.LevelProgressMax, Config.LevelProgressIncrease);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelComplete);

    public override bool Filter(GameEntity entity) => entity.isLevelComplete;

    protected override int? Total => Contexts.gameState.highestCompletedLevel.Value;

    protected override LevelProgressGoalState GetStart() => new() { CurrentLevel = Math.Max(LevelService.CompletedLevels, Total ?? 0) };
}
