using Dravik.Meta.Modes;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Goals.Types;

public sealed record EndlessBlocksGoalState : AbstractGoalState<EndlessBlocksGoalState>
{
    public int BlocksRemoved;

    protected override int Count => BlocksRemoved;

    /// <summary>A count below the start has begun anew.</summary>
    protected override bool IsComplete(EndlessBlocksGoalState start, EndlessBlocksGoalState end, out float progress)
    {
        progress = (float)(BlocksRemoved >= start.BlocksRemoved ? GetAmount(start) : BlocksRemoved) / end.GetAmount(start);
        return progress >= 1;
    }

    protected override string GetDescription(Localization texts, EndlessBlocksGoalState start) =>
        texts.GoalsEndlessBlocksDescription(Number(GetAmount(start)));
}

sealed class EndlessBlocksGoal : GoalRule<EndlessBlocksGoalState>
{
    public override GoalType Type => GoalType.EndlessBlocks;
    public override GoalAmounts Amounts => new(Config.EndlessBlocksMinAmount, Config.EndlessBlocksMaxAmount, Config.EndlessBlocksIncrease);
    public override bool IsPossible => EndlessService.IsEndlessAvailable(Contexts);

    public override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.EndlessClearedBlocks);

    protected override EndlessBlocksGoalState GetStart() => new() { BlocksRemoved = Game.hasEndlessClearedBlocks ? Game.endlessClearedBlocks.Value : 0 };

    protected override EndlessBlocksGoalState GetEnd(EndlessBlocksGoalState start, int amount) => new() { BlocksRemoved = start.BlocksRemoved + amount };

    protected override void Update(EndlessBlocksGoalState current, EndlessBlocksGoalState start, EndlessBlocksGoalState end, List<GameEntity> entities) =>
        current.BlocksRemoved = Game.hasEndlessClearedBlocks ? Game.endlessClearedBlocks.Value : start.BlocksRemoved;
}
