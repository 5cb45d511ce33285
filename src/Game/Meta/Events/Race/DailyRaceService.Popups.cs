using Dravik.Levels.Flow;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Services.Analytics;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.Meta.Events.Race;

// Offer and result. Both wait for their turn, and only come on the main track.
public static partial class DailyRaceService
{
    public const string StartPopup = "DailyRaceStartPopup", DifficultiesPopup = "DailyRaceStartDifficultiesPopup";
    public const string EndPopup = "DailyRaceEndPopup", DetailPopup = "DailyRaceDetailPopup";
    public const string CooldownKey = "DAILY_RACE_COOLDOWN";

    static readonly Stored<int> cooldown = new(CooldownKey, -1);

    /// <summary>An occasion for an offer. Each one spends a step of the cool-down, whatever else holds.</summary>
    public static void ShowStartPopup()
    {
        if (SpendCooldown() || Contexts.sharedInstance.gameState.isPause || !Config.EnableDailyRace || Status != DailyRaceStatus.None) return;
        if (LevelService.HasReached(Config.DailyRaceUnlockLevel)) Offer(Config.EnableDailyRaceDifficulties ? DifficultiesPopup : StartPopup);
    }

    public static void ShowEndPopup()
    {
        if (Status == DailyRaceStatus.RewardReady)
            PopupQueue.Add(EndPopup, () => Status == DailyRaceStatus.RewardReady && LevelService.IsOnMainTrack ? Conclude() : null);
    }

    /// <summary>The player has seen the result. A race of an earlier day is followed by today's offer at once.</summary>
    public static void LeaveResult()
    {
        Game.ReplaceDailyRaceInterval(0);
        Game.ReplaceDailyRaceStatus(IsAnotherDay ? DailyRaceStatus.None : DailyRaceStatus.RewardCollected);
        if (Status == DailyRaceStatus.None) Offer(StartPopup);
    }

    public static void SaveCooldown(int value) => Game.ReplaceDailyRaceCoolDownMilestone(cooldown.Value = value);

    public static void LoadCooldown()
    {
        var left = Math.Min(cooldown.Value, Config.DailyRaceOnCancelShowOfferPopupAfterMilestone);
        if (Config.EnableDailyRace && left >= 0) Game.ReplaceDailyRaceCoolDownMilestone(left);
    }

    public static void ResetCooldown() => SaveCooldown(Config.DailyRaceOnCancelShowOfferPopupAfterMilestone);

    /// <summary>A cool-down below 0 lasts for the run.</summary>
    static bool SpendCooldown()
    {
        if (!Game.hasDailyRaceCoolDownMilestone) return false;
        var left = Game.dailyRaceCoolDownMilestone.Value;
        if (left > 0) SaveCooldown(left - 1);
        else if (left == 0) Game.RemoveDailyRaceCoolDownMilestone();
        return left != 0;
    }

    static void Offer(string popup) => PopupQueue.Add(StartPopup, () =>
    {
        if (Status != DailyRaceStatus.None || !LevelService.IsOnMainTrack) return null;
        StartClock();
        return Game.CreateGamePopup(popup);
    });

    /// <summary>The prize is owed in the step in which the race is stored as done.</summary>
    static GameEntity Conclude()
    {
        var rank = Racers.Self.dailyRaceRank.Value;
        Tracking.Instance.TrackDailyRaceEnd(rank + 1, IsTimeUp, Game.dailyRacePreviousRank.Value);
        Game.ReplaceDailyRacePreviousRank(rank + 1);
        Game.ReplaceDailyRaceStatus(DailyRaceStatus.RewardCollected);
        Game.ReplaceDailyRaceInterval(0);
        DailyRaceSave.Write();

        var popup = Game.CreateGamePopup(EndPopup);
        if (rank >= Racers.Podium) return popup;
        return popup.Paying(RewardService.Owe(new CoinReward(GetRewards()[rank]), new("daily_race", FormattableString.Invariant($"rank_{rank + 1}"))));
    }
}
