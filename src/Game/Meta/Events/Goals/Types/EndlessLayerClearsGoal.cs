/*
 * Counts the layer clears that finish in endless mode. The rule wakes when a request is removed,
 * and Advance adds to a stored count that begins at 0. The goal is drawn only while endless mode
 * is available.
 */
using Dravik.Meta.Modes;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record EndlessLayerClearsGoalState : AbstractGoalState<EndlessLayerClearsGoalState>
{
    public int LayerClearsActivated;

    internal override int Count { get => LayerClearsActivated; set => LayerClearsActivated = value; }

    protected override string GetDescription(Localization texts, EndlessLayerClearsGoalState start) =>
        LayerClearsActivated > 1 ? texts.GoalsLayerClearsDescription(LayerClearsActivated.ToText()) : texts.GoalsLayerClearsDescriptionSingle;
}

/// <summary>A layer clear counts when it is over.</summary>
sealed class EndlessLayerClearsGoal : GoalRule<EndlessLayerClearsGoalState>
{
    public override GoalType Type => GoalType.EndlessLayerClears;
    public override GoalAmounts Amounts => new(Config.EndlessLayerClearsMin, Config.EndlessLayerClearsMax, Config.EndlessLayerClearsIncrease);
    public override bool IsPossible => EndlessService.IsEndlessAvailable(Contexts);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.EndlessLayerClearRequested.Removed());

    /// <summary>
    /// Requests that end in one batch count as one: three removed together take 2 to 3. The list is
    /// checked because the update at program start comes with an empty one.
    /// </summary>
    protected override int Advance(int count, int end, List<GameEntity> requests) => Game.isChallengeEndless && requests.Count > 0 ? count + 1 : count;
}
