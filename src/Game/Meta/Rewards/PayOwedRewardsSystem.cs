using Dravik.Engine.Timing;
using Dravik.Meta.Rank;

namespace Dravik.Meta.Rewards;

/// <summary>Pays what the last run left unpaid, a frame after the start: by then every feature has read what it keeps.</summary>
public sealed class PayOwedRewardsSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem, ITearDownSystem
{
    Queue<OwedReward> left = [];
    int startFrame;

    public void Initialize()
    {
        contexts.game.ReplaceOwedRewards(RewardService.Load());
        (left, startFrame) = (new(RewardService.Owed), Clock.Frame);
    }

    public void Execute()
    {
        if (Clock.Frame == startFrame) return;
        while (left.TryDequeue(out var owed))
            if (owed.Pay()) MysteryBoxService.ShowLate(owed);
    }

    /// <summary>The popups that end with the game pay nothing, for nobody would store it any more.</summary>
    public void TearDown()
    {
        if (contexts.game.hasOwedRewards) contexts.game.RemoveOwedRewards();
    }
}
