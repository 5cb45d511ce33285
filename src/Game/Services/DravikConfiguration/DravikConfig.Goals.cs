/*
 * Holds the settings of the goals: whether and from which level there are any, how they look and
 * sound, what they pay and how much they ask. Each type of goal has three numbers that work
 * together: a first amount, a most and an increase. The class only keeps the values; Range states
 * their limits for a validator, and required makes whoever creates the configuration set each one.
 */
using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Drawing;
using Dravik.Engine.Sound;
using Dravik.Meta.Events.Goals;

namespace Dravik.Services.DravikConfiguration;

// The player's three goals.
public sealed partial class DravikConfig
{
    /// <summary>
    /// The upper limit of all the rewards and amounts below, itself allowed. It is a constant
    /// because an attribute takes no other kind of value.
    /// </summary>
    const int MostForGoal = 1_000_000;

    public required bool GoalsEnabled { get; init; }

    /// <summary>From 0. It holds for challenges and modes too.</summary>
    public required float MinLevelForGoals { get; init; }

    public required AudioClip GoalCompleteSfx { get; init; }

    /// <summary>For a type that isn't among the icons.</summary>
    public required Picture GoalDefaultIcon { get; init; }

    public required GoalIcon[] GoalIcons { get; init; }

    // The coins for the least and for the most that a goal of any type asks.
    [Range(0, MostForGoal)] public required int GoalMinReward { get; init; }
    /// <summary>
    /// Range looks at each number alone and doesn't compare the least with the most.
    /// </summary>
    [Range(0, MostForGoal)] public required int GoalMaxReward { get; init; }

    // For each type: what its first goal asks, the most, and how much is added with each one that was reached.
    [Range(1, MostForGoal)] public required int ChainTapMinAmount { get; init; }
    /// <summary>
    /// With a first amount of 10, an increase of 5 and a most of 20, the goals ask 10, 15, 20 and
    /// then 20 again.
    /// </summary>
    [Range(1, MostForGoal)] public required int ChainTapMaxAmount { get; init; }
    /// <summary>
    /// May be 0, and then the type keeps asking its first amount. The amounts themselves start at
    /// 1, so that no goal is set to ask for nothing.
    /// </summary>
    [Range(0, MostForGoal)] public required int ChainTapIncrease { get; init; }

    [Range(1, MostForGoal)] public required int ChallengeCompletesMinAmount { get; init; }
    [Range(1, MostForGoal)] public required int ChallengeCompletesMaxAmount { get; init; }
    [Range(0, MostForGoal)] public required int ChallengeCompletesIncrease { get; init; }

    [Range(1, MostForGoal)] public required int ClashBlocksMinAmount { get; init; }
    [Range(1, MostForGoal)] public required int ClashBlocksMaxAmount { get; init; }
    [Range(0, MostForGoal)] public required int ClashBlocksIncrease { get; init; }

    [Range(1, MostForGoal)] public required int EndlessBlocksMinAmount { get; init; }
    [Range(1, MostForGoal)] public required int EndlessBlocksMaxAmount { get; init; }
    [Range(0, MostForGoal)] public required int EndlessBlocksIncrease { get; init; }

    /// <summary>
    /// The names of this type, of EndlessProgress and of LevelProgress lack the word Amount, so a
    /// search for MinAmount or MaxAmount passes them by.
    /// </summary>
    [Range(1, MostForGoal)] public required int EndlessLayerClearsMin { get; init; }
    [Range(1, MostForGoal)] public required int EndlessLayerClearsMax { get; init; }
    [Range(0, MostForGoal)] public required int EndlessLayerClearsIncrease { get; init; }

    [Range(1, MostForGoal)] public required int EndlessProgressMin { get; init; }
    [Range(1, MostForGoal)] public required int EndlessProgressMax { get; init; }
    [Range(0, MostForGoal)] public required int EndlessProgressIncrease { get; init; }

    [Range(1, MostForGoal)] public required int LevelCompletesMinAmount { get; init; }
    [Range(1, MostForGoal)] public required int LevelCompletesMaxAmount { get; init; }
    [Range(0, MostForGoal)] public required int LevelCompletesIncrease { get; init; }

    [Range(1, MostForGoal)] public required int LevelProgressMin { get; init; }
    [Range(1, MostForGoal)] public required int LevelProgressMax { get; init; }
    [Range(0, MostForGoal)] public required int LevelProgressIncrease { get; init; }

    [Range(1, MostForGoal)] public required int RemoveBlocksMinAmount { get; init; }
    [Range(1, MostForGoal)] public required int RemoveBlocksMaxAmount { get; init; }
    [Range(0, MostForGoal)] public required int RemoveBlocksIncrease { get; init; }

    [Range(1, MostForGoal)] public required int SessionsInDayMinAmount { get; init; }
    [Range(1, MostForGoal)] public required int SessionsInDayMaxAmount { get; init; }
    [Range(0, MostForGoal)] public required int SessionsInDayIncrease { get; init; }

    /// <summary>
    /// Where the first amount and the most are equal, say 3 and 3, the type stays at 3 whatever the
    /// increase is.
    /// </summary>
    [Range(1, MostForGoal)] public required int UnlockSkinsMinAmount { get; init; }
    [Range(1, MostForGoal)] public required int UnlockSkinsMaxAmount { get; init; }
    [Range(0, MostForGoal)] public required int UnlockSkinsIncrease { get; init; }
}
