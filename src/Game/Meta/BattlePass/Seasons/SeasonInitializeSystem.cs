using Dravik.App.Config;
using Dravik.Meta.BattlePass.Lifecycle;

namespace Dravik.Meta.BattlePass.Seasons;

/// <summary>Makes the pass of a season's current or next window, and ends those that the player has left behind in earlier ones.</summary>
public sealed class SeasonInitializeSystem<T>(Contexts contexts, string file, Action<T> publish) : IInitializeSystem where T : BattlePassConfig
{
    const int YearsBack = 10;

    public void Initialize()
    {
        var config = ConfigFile.Load<T>(file);
        ChooseWindow(config, TimeService.Instance.UtcNow);
        publish(config);
        contexts.battlePass.CreateBattlePassEntity(config);
    }

    /// <summary>
    /// The first one whose pass can't be over yet. Values from outside may have let the player's own run longer than the window allows.
    /// A pass that runs before its window has come goes first: the clock was set back.
    /// </summary>
    static void ChooseWindow(T config, DateTime now)
    {
        var windows = Enumerable.Range(now.Year - YearsBack, YearsBack + 2).SelectMany(year => config.Windows.Select(window => window.In(year)));
        foreach (var (start, end) in windows.OrderByDescending(window => window.Start > now && IsRunning(window.Start)).ThenBy(window => window))
        {
            var (keys, isRunning) = (KeysIn(start), IsRunning(start));
            var latestEnd = Math.Max(end.DateTimeToUnixTimeStamp() + config.DurationSeconds, isRunning ? BattlePassKeys.ReadDate(keys.End) : 0);
            if (latestEnd + config.LastChanceDurationSeconds > now.DateTimeToUnixTimeStamp())
            {
                config.EnterWindow(start, end);
                return;
            }

            if (isRunning) BattlePassCountdownSystem.Conclude(config, keys);
        }

        BattlePassKeys KeysIn(DateTime start) => new(config.IdIn(start));
        bool IsRunning(DateTime start) => PlayerPrefs.GetBool(KeysIn(start).WasActive);
    }
}
