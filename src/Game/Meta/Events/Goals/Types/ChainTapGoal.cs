using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record ChainTapGoalState : AbstractGoalState<ChainTapGoalState>
{
    public int SuccessfulTaps;

    protected override int Count => SuccessfulTaps;

    protected override string GetDescription(Localization texts, ChainTapGoalState start) =>
        texts.GoalsChainTapDescription(Number(SuccessfulTaps));
}

/// <summary>A bump breaks the chain, unless that is long enough already.</summary>
sealed class ChainTapGoal : GoalRule<ChainTapGoalState>
{
    public override GoalType Type => GoalType.ChainTap;
    public override GoalAmounts Amounts => new(Config.ChainTapMinAmount, Config.ChainTapMaxAmount, Config.ChainTapIncrease);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.MovedOut, GameMatcher.Bump);

    public override bool Filter(GameEntity entity) => entity.hasBlockVolume && (entity.isMovedOut || entity.hasBump);

    protected override ChainTapGoalState GetEnd(ChainTapGoalState start, int amount) => new() { SuccessfulTaps = amount };

    protected override void Update(ChainTapGoalState current, ChainTapGoalState start, ChainTapGoalState end, List<GameEntity> entities)
    {
        if (current.SuccessfulTaps >= end.SuccessfulTaps) return;
        current.SuccessfulTaps = entities.Exists(block => block.hasBump) ? 0 : current.SuccessfulTaps + entities.Count;
    }
}
