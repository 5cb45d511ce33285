/*
 * Works out the race's terms from the configuration and the difficulty held in the game. The lists
 * are comma-separated texts that Entries splits; goals and prizes are read as whole numbers,
 * speeds as factors. Without a difficulty the plain settings hold. Nothing is cached here, so a
 * new difficulty shows in the next call.
 */
using System.Globalization;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Events.Race;

// Goal, prizes and speeds, which follow the race's difficulty.
public static partial class DailyRaceService
{
    public static int? Difficulty => Game.hasDailyRaceDifficulty ? Game.dailyRaceDifficulty.Value : null;

    public static int GetGoalLevels()
    {
        if (Difficulty is not { } difficulty) return Config.DailyRaceMilestoneGoal;
        // A list that is too short gives null, which fails to parse as a bad entry does. With "10,
        // 20", difficulty 1 gives 20, and 2 falls through to the plain goal.
        if (int.TryParse(GetDailyRaceDifficultyGoalLevels().ElementAtOrDefault(difficulty), CultureInfo.InvariantCulture, out var goal)) return goal;
        Log.Error($"invalid difficulty {difficulty}, taking vanilla goal levels as fallback");
        return Config.DailyRaceMilestoneGoal;
    }

    public static string[] GetDailyRaceDifficultyGoalLevels() => Entries(Config.DailyRaceDifficultyRaceLevels);

    /// <summary>Coins by place, the first one first.</summary>
    public static int[] GetRewards() => GetRewards(Difficulty);

    public static int[] GetRewards(int? difficulty)
    {
        // Null matches neither range, so a plain race gets its own list without an error.
        if (difficulty is < 0 or > 2) Log.Error($"invalid difficulty {difficulty}, taking vanilla rewards as fallback");
        var list = difficulty switch
        {
            0 => Config.DailyRaceDifficultyRewardsEasy,
            1 => Config.DailyRaceDifficultyRewardsMedium,
            2 => Config.DailyRaceDifficultyRewardsHard,
            _ => Config.DailyRaceRewards,
        };
        // An entry that is no whole number throws. Conclude looks up places 0 to 2, so a list
        // needs three prizes.
        return [.. Entries(list).Select(entry => int.Parse(entry, CultureInfo.InvariantCulture))];
    }

    public static float[] GetNpcSpeeds()
    {
        var modifier = Difficulty is { } difficulty ? Factors(Config.DailyRaceDifficultyNpcSpeedModifiers).GetAtIndexWrapped(difficulty) : 1;
        return [.. Factors(Config.DailyRaceNpcSpeed).Select(speed => speed * modifier)];
    }

    public static string MilestoneName(Localization texts, bool isOne = false) =>
        texts[isOne ? Config.MilestoneNameLocalizationKey : Config.MilestoneNamePluralLocalizationKey];

    static string[] Entries(string list) => [.. list.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Trim())];

    /// <summary>
    /// The -1 lets one filter drop both unreadable entries and those not above 0. The rest close
    /// up: "1, x, 2" gives 1 and 2.
    /// </summary>
    static float[] Factors(string list) =>
        [.. Entries(list).Select(entry => float.TryParse(entry, CultureInfo.InvariantCulture, out var factor) ? factor : -1).Where(factor => factor > 0)];
}
