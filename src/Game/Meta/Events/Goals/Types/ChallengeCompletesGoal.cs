/*
 * Counts challenges that turn completed while the game's level type is Challenge. The rule filters
 * for the completed state, and Advance adds the batch to the stored count, which starts at 0.
 */
using Dravik.Levels.Kinds;
using Dravik.Meta.Challenges;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record ChallengeCompletesGoalState : AbstractGoalState<ChallengeCompletesGoalState>
{
    public int CompletedChallenges;

    internal override int Count { get => CompletedChallenges; set => CompletedChallenges = value; }

    /// <summary>
    /// Called on the end record: as the start is 0, its count is also the amount asked for.
    /// </summary>
    protected override string GetDescription(Localization texts, ChallengeCompletesGoalState start) =>
        CompletedChallenges == 1 ? texts.GoalsChallengeCompletesDescriptionSingle : texts.GoalsChallengeCompletesDescription(CompletedChallenges.ToText());
}

sealed class ChallengeCompletesGoal : GoalRule<ChallengeCompletesGoalState>
{
    public override GoalType Type => GoalType.ChallengeCompletes;
    public override GoalAmounts Amounts => new(Config.ChallengeCompletesMinAmount, Config.ChallengeCompletesMaxAmount, Config.ChallengeCompletesIncrease);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.ChallengeState);

    public override bool Filter(GameEntity entity) => entity is { hasChallengeState: true, challengeState.Value: ChallengeState.Completed };

    /// <summary>
    /// Another level type, or none, leaves the count as it is, and so does the empty list at
    /// program start.
    /// </summary>
    protected override int Advance(int count, int end, List<GameEntity> challenges) =>
        Game is { hasLevelType: true, levelType.Value: LevelType.Challenge } ? count + challenges.Count : count;
}
