using Dravik.Meta.Challenges;

namespace Dravik.Meta.MiniGames.Dice;

public enum Bet
{
    Unset = 0,
    Higher = 1,
    Lower = 2,
}

/// <summary>Double or nothing, with a challenge's coins, on whether the next throw of two dice is higher or lower. A tie wins.</summary>
public sealed class HigherLowerGame(GameEntity dice, GameEntity challenge, MiniGamesConfig config)
{
    public const string Source = "minigame_challengegamble";

    const int Sides = 6, Least = 2, Most = 2 * Sides;

    int lastTotal;

    /// <summary>With the opening throw.</summary>
    public int Rolls { get; private set; }

    public Bet Bet { get; private set; }

    public bool IsWon => Bet == Bet.Higher ? Total >= lastTotal : Total <= lastTotal;

    /// <summary>Another bet would be lost for sure.</summary>
    public bool IsOver => config.HigherLowerMaxSuccessfulRolls >= 0
        && Rolls > Math.Max(config.HigherLowerMinSuccessfulRolls, config.HigherLowerMaxSuccessfulRolls);

    /// <summary>What the challenge will pay. One that was won before pays half of what it holds.</summary>
    public int CurrentReward
    {
        get => challenge.GetDueReward();
        set
        {
            if (!challenge.hasInitialChallengeReward) challenge.AddInitialChallengeReward(challenge.challengeReward.Value, Source);
            challenge.ReplaceChallengeReward(challenge.isChallengeRewardClaimed ? 2 * value : value);
        }
    }

    int Total => dice.hasDiceRollResults ? dice.diceRollResults.Values.Sum() : 0;

    public static int[] GetRandomResultWithMaxSum(int sum)
    {
        sum = Math.Clamp(sum, Least, Most);
        var first = RandomService.Game.Int(1, Math.Min(sum, Sides + 1));
        return [first, RandomService.Game.Int(1, Math.Min(sum - first, Sides + 1))];
    }

    public static int[] GetRandomResultWithMinSum(int sum) => [.. GetRandomResultWithMaxSum(Least + Most - sum).Select(value => Sides + 1 - value)];

    public void Roll(Bet bet)
    {
        if (dice is not { isEnabled: true, isRollingDice: false }) return;
        (Bet, lastTotal) = (bet, Total);
        if (Force() is { } values) dice.ReplaceForcedDiceRollResults(values);
        else if (dice.hasForcedDiceRollResults) dice.RemoveForcedDiceRollResults();
        Rolls++;
        dice.isRollingDice = true;
    }

    /// <summary>The first bets are won and the late ones lost; those between are left to chance.</summary>
    int[]? Force()
    {
        if (Bet == Bet.Unset) return null;
        if (Rolls <= config.HigherLowerMinSuccessfulRolls)
            return Bet == Bet.Lower ? GetRandomResultWithMaxSum(lastTotal) : GetRandomResultWithMinSum(lastTotal);
        if (!IsOver) return null;
        return Bet switch
        {
            Bet.Lower when lastTotal < Most => GetRandomResultWithMinSum(lastTotal + 1),
            Bet.Higher when lastTotal > Least => GetRandomResultWithMaxSum(lastTotal - 1),
            // No throw can lose this bet.
            _ => [RandomService.Game.Int(1, Sides), RandomService.Game.Int(2, Sides + 1)],
        };
    }
}
