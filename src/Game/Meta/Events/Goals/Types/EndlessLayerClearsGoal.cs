using Dravik.Meta.Modes;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record EndlessLayerClearsGoalState : AbstractGoalState<EndlessLayerClearsGoalState>
{
    public int LayerClearsActivated;

    protected override int Count => LayerClearsActivated;

    protected override string GetDescription(Localization texts, EndlessLayerClearsGoalState start) =>
        LayerClearsActivated > 1 ? texts.GoalsLayerClearsDescription(Number(LayerClearsActivated)) : texts.GoalsLayerClearsDescriptionSingle;
}

/// <summary>A layer clear counts when it is over.</summary>
sealed class EndlessLayerClearsGoal : GoalRule<EndlessLayerClearsGoalState>
{
    public override GoalType Type => GoalType.EndlessLayerClears;
    public override GoalAmounts Amounts => new(Config.EndlessLayerClearsMin, Config.EndlessLayerClearsMax, Config.EndlessLayerClearsIncrease);
    public override bool IsPossible => EndlessService.IsEndlessAvailable(Contexts);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.EndlessLayerClearRequested.Removed());

    protected override EndlessLayerClearsGoalState GetEnd(EndlessLayerClearsGoalState start, int amount) => new() { LayerClearsActivated = amount };

    protected override void Update(EndlessLayerClearsGoalState current, EndlessLayerClearsGoalState start, EndlessLayerClearsGoalState end, List<GameEntity> entities)
    {
        if (Game.isChallengeEndless && entities.Count > 0) current.LayerClearsActivated++;
    }
}
