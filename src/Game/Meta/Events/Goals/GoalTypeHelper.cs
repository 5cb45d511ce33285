using Dravik.Meta.Events.Goals.Types;
using Dravik.Services.DravikConfiguration;

namespace Dravik.Meta.Events.Goals;

/// <summary>Which goal comes next, and what a goal pays.</summary>
public static class GoalTypeHelper
{
    /// <summary>In the order of their types.</summary>
    public static IReadOnlyList<GoalRule> Rules { get; } =
    [
        new RemoveBlocksGoal(), new UnlockSkinsGoal(), new LevelCompletesGoal(), new LevelProgressGoal(), new ChallengeCompletesGoal(), new SessionsInDayGoal(),
        new ChainTapGoal(), new ClashBlocksGoal(), new EndlessProgressGoal(), new EndlessBlocksGoal(), new EndlessLayerClearsGoal(),
    ];

    public static Dictionary<GoalType, Type> TypeMap => Rules.ToDictionary(rule => rule.Type, rule => rule.RecordClass);

    static DravikConfig Config => Contexts.sharedInstance.config.dravik;

    public static bool IsEndless(this GoalType type) => type is GoalType.EndlessProgress or GoalType.EndlessBlocks or GoalType.EndlessLayerClears;

    /// <summary>Any type that the player can reach, but for those that are taken.</summary>
    public static GoalType Next(params GoalType[] taken) =>
        RandomService.Game.Element(Rules.Where(rule => rule.IsPossible && !taken.Contains(rule.Type)).ToList()).Type;

    public static int GetCurrencyReward(IGoalState start, IGoalState end)
    {
        if (Rules.FirstOrDefault(rule => rule.RecordClass == end.GetType()) is { Amounts: var amounts })
            return GetDefaultCoinReward(amounts.Min, amounts.Max, end.GetAmount(start));
        Log.Error("No Currency defined for Goal of type " + end.GetType().Name);
        return 0;
    }

    /// <summary>A goal that always asks the same pays the middle.</summary>
    public static int GetDefaultCoinReward(float minGoal, float maxGoal, float currentGoal) =>
        GetDefaultCoinReward(minGoal == maxGoal ? 0.5f : (currentGoal - minGoal) / (maxGoal - minGoal));

    public static int GetDefaultCoinReward(float factor) =>
        (int)MathF.Round(Config.GoalMinReward + Math.Clamp(factor, 0, 1) * (Config.GoalMaxReward - Config.GoalMinReward));
}
