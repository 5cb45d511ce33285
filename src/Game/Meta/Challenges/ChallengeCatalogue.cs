using System.Globalization;

namespace Dravik.Meta.Challenges;

/// <summary>Makes the entities of all lists.</summary>
public static class ChallengeCatalogue
{
    public static void Build(Contexts contexts)
    {
        var (config, rules) = (contexts.config.challenge, contexts.config.dravik);
        var count = Math.Max(rules.ChallengeLevelMoves.Length, rules.ChallengeLevelTimes.Length);
        contexts.game.ReplaceChallengeCount(count);
        var levels = Series(count, Parse(config.RemoteUnlockLevels, config.UnlockLevels), config.LevelIncrement, config.EndLevelIncrement);
        var costs = Series(count, Parse(config.RemoteCosts, config.Costs), config.CostIncrement, config.EndCostIncrement);
        var rewards = Series(count, Parse(config.RemoteRewards, config.Rewards), config.RewardIncrement, config.EndRewardIncrement);
        var memoryCount = Math.Min(rules.MemoryLevelBlockCounts.Length,
            rules.MemoryReuseTimedChallenges ? rules.MemoryReusedLevelOffset + rules.ChallengeLevelTimes.Length : count);
        if (config.HardChallengesEnabled) Log.Error("we ain't doing hard challenges yet (you were maybe looking for timed challenges instead)");

        for (var level = 0; level < count; level++)
        {
            if (level < rules.ChallengeLevelMoves.Length)
                Create(level, ChallengeDifficulty.Normal, ChallengeType.Moves).AddChallengeMoves(rules.ChallengeLevelMoves[level]);
            if (rules.TimedChallengesEnabled && level < rules.ChallengeLevelTimes.Length)
                Create(level, ChallengeDifficulty.Timed, ChallengeType.Time).AddChallengeTime(rules.ChallengeLevelTimes[level]);
            if (rules.MemoryChallengesEnabled && level < memoryCount)
                Create(level, ChallengeDifficulty.Memory, ChallengeType.Memory);
        }

        GameEntity Create(int level, ChallengeDifficulty difficulty, string type)
        {
            var challenge = contexts.game.CreateEntity();
            challenge.AddChallengeLevel(level, difficulty);
            challenge.AddChallengeType(type);
            challenge.AddChallengeUnlockLevel(levels[level]);
            challenge.AddChallengeCosts(costs[level]);
            challenge.AddChallengeReward(rewards[level]);
            return challenge;
        }
    }

    /// <summary>The given values, then steps that ease from their last difference to the end increment, in multiples of the increment.</summary>
    public static int[] Series(int count, int[] given, int increment, int endIncrement)
    {
        var first = given is [.., var before, var last] ? last - before : increment;
        var (values, value) = (new int[count], increment);
        for (var level = 0; level < count; level++)
            values[level] = value = level < given.Length ? given[level] : value + Step((level - given.Length) / ((count - given.Length) * 0.5f));
        return values;

        int Step(float time)
        {
            if (first >= endIncrement) return first;
            var eased = first + EaseInOut(time, endIncrement - first);
            return increment == 0 ? 0 : increment * (int)Math.Round(eased / increment);
        }
    }

    /// <summary>In just these steps, for their last digit decides where a value between two multiples goes.</summary>
    /// <param name="time">From 0 to 2.</param>
    static float EaseInOut(float time, float way) => time < 1 ? time * (way * 0.5f * time) : way * -0.5f * ((time - 1) * (time - 3) - 1);

    static int[] Parse(string text, int[] shipped)
    {
        if (string.IsNullOrEmpty(text)) return [];
        var values = Array.ConvertAll(text.Split(','), piece => int.TryParse(piece, CultureInfo.InvariantCulture, out var value) ? value : (int?)null);
        if (!values.Contains(null)) return Array.ConvertAll(values, value => value!.Value);
        Log.Warn($"\"{text}\" is no list of numbers for the challenges");
        return shipped;
    }
}
