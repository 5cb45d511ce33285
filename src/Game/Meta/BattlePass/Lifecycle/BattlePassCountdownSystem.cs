using Dravik.Services.Analytics;

namespace Dravik.Meta.BattlePass.Lifecycle;

/// <summary>Takes a pass through its time and its last chance by the clock, so that hours of sleep count too.</summary>
public sealed class BattlePassCountdownSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    readonly Group<BattlePassEntity> passes = contexts.battlePass.GetAllBattlePasses();

    public void Initialize()
    {
        foreach (var pass in passes)
            if (pass is { wasBattlePassActiveLastSession: true, hasBattlePassPlayerEndDate: true } && !TryRun(pass) && !TryGivingLastChance(pass)) End(pass);
    }

    public void Execute()
    {
        foreach (var pass in passes)
            if (pass is { hasBattlePassCountdown: true, hasBattlePassPeriod: true } && !Count(pass) && !TryGivingLastChance(pass)) End(pass);
    }

    /// <summary>False if its end date has passed.</summary>
    internal static bool TryRun(BattlePassEntity pass)
    {
        if (LengthOf(pass) is < 1 or > BattlePassConfig.LongestDuration) MendDates(pass);
        return TryEnter(pass, EndOf(pass), LengthOf(pass));
    }

    /// <summary>Stores and reports the end. It goes by what is stored, for the pass of a bygone window has no entity.</summary>
    internal static void Conclude(BattlePassConfig config, BattlePassKeys keys)
    {
        PlayerPrefs.SetBool(keys.WasActive, false);
        var end = BattlePassKeys.ReadDate(keys.End);
        var start = BattlePassKeys.ReadDate(keys.Start) is > 0 and var stored ? stored : end - config.DurationSeconds;
        if (config.LastChanceEnabled && !PlayerPrefs.GetBool(keys.AllRewardsClaimed)) end += config.LastChanceDurationSeconds;
        var status = PlayerPrefs.GetInt(keys.Level, config.InitialBattlePassLevel) >= config.Levels.Length ? "complete" : "incomplete";
        Tracking.Instance.TrackBattlePassMain(
            config.TrackingId, start, (int)((end - start) / 3600), end, config.Levels.Length, status, PlayerPrefs.GetBool(keys.AllRewardsPurchased));
    }

    /// <summary>One of the two is damaged. That makes no pass longer than it can be.</summary>
    static void MendDates(BattlePassEntity pass)
    {
        var length = pass.Config.DurationSeconds;
        var end = Math.Min(pass.battlePassPlayerEndDate.Value, (long)TimeService.Instance.UtcNow.DateTimeToUnixTimeStamp() + length);
        pass.ReplaceBattlePassPlayerStartDate(end - length);
        pass.ReplaceBattlePassPlayerEndDate(end);
    }

    /// <summary>A pass that was ended early gets none.</summary>
    static bool TryGivingLastChance(BattlePassEntity pass)
    {
        if (pass.isBattlePassLastChance || !HasLastChance(pass) || NowOf(pass) < EndOf(pass)) return false;
        var length = pass.Config.LastChanceDurationSeconds;
        return pass.isBattlePassLastChance = TryEnter(pass, EndOf(pass).AddSeconds(length), length);
    }

    static bool TryEnter(BattlePassEntity pass, DateTime end, double length)
    {
        if (end <= NowOf(pass)) return false;
        var left = Left(pass, end, length);
        pass.ReplaceBattlePassPeriod(end, length, left);
        pass.ReplaceBattlePassCountdown(left);
        return pass.isBattlePassActive = true;
    }

    /// <summary>False when the period is over.</summary>
    static bool Count(BattlePassEntity pass)
    {
        var (period, shown) = (pass.battlePassPeriod, pass.battlePassCountdown.Value);
#pragma warning disable DRV002 // Nothing else reads the period, and listeners hear of the countdown below.
        if (shown < period.Told) period.End = NowOf(pass).AddSeconds(shown);
        period.Told = Left(pass, period.End, period.Length);
        if (period.Told <= 0 || period.Told == shown) return period.Told > 0;
        // With itself: a new one in each second would be all that a game at rest allocates.
        pass.battlePassCountdown.Value = period.Told;
#pragma warning restore DRV002
        pass.ReplaceComponent(BattlePassComponentsLookup.BattlePassCountdown, pass.battlePassCountdown);
        return true;
    }

    static double Left(BattlePassEntity pass, DateTime end, double length) => Math.Min(length, Math.Ceiling((end - NowOf(pass)).TotalSeconds));

    static void End(BattlePassEntity pass)
    {
        if (pass.hasBattlePassCountdown) pass.RemoveBattlePassCountdown();
        pass.isBattlePassActive = false;
        Conclude(pass.Config, BattlePassKeys.Of(pass));
    }

    static bool HasLastChance(BattlePassEntity pass) => pass.Config.LastChanceEnabled && !pass.areBattlePassAllRewardsClaimed;

    /// <summary>Never before its start, whatever the clock shows.</summary>
    static DateTime NowOf(BattlePassEntity pass)
    {
        var start = DateTime.UnixEpoch.AddSeconds(StartOf(pass));
        return start + pass.battlePassClocks.Pass.Since(start);
    }

    static long LengthOf(BattlePassEntity pass) => pass.battlePassPlayerEndDate.Value - StartOf(pass);

    static long StartOf(BattlePassEntity pass) =>
        pass.hasBattlePassPlayerStartDate ? pass.battlePassPlayerStartDate.Value : pass.battlePassPlayerEndDate.Value - pass.Config.DurationSeconds;

    static DateTime EndOf(BattlePassEntity pass) => DateTime.UnixEpoch.AddSeconds(pass.battlePassPlayerEndDate.Value);
}
