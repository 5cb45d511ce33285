/*
 * Keeps the count of lives in the game context, the recharge that brings them back, and the stored
 * values that carry both over to the next run. Load has to come first: it rebuilds the recharge
 * from the stored date and remainder. After that Earn collects what has come due. Each change goes
 * through Set, which clamps the count, matches the recharge and the timer component to it, and
 * saves.
 */
using Dravik.Ui.Modals;
using Dravik.Ui.Views;

namespace Dravik.Meta.Challenges.Lives;

/// <summary>The lives that playing a challenge again costs. They come back by the calendar's clock, also while the game is closed.</summary>
public static class LifeService
{
    public const string StorePopup = "LifeStorePopup";

    static readonly PerRun<Recharge> recharge = new(() => new(Interval));
    static readonly Stored<int> lives = new(ChallengesService.LifeKey);
    static readonly Stored<DateTime?> lastPlayDate = new(ChallengesService.LifeLastPlayDateKey);
    static readonly Stored<float> lastKnownSeconds = new(ChallengesService.LifeLastKnownSecondsKey);

    public static int Lives => Game.hasLife ? Game.life.Value : 0;
    public static int Max => Config.MaxLifeAmount;
    public static bool AreFull => Lives >= Max;
    public static bool AreEnabled => Config.LivesEnabled;

    /// <summary>Zero while they are full.</summary>
    public static TimeSpan UntilNext => recharge.Value.Left;

    public static TimeSpan Interval => TimeSpan.FromSeconds(Config.RechargeSeconds);

    static GameContext Game => Contexts.sharedInstance.game;
    static AssetChallengeConfig Config => Contexts.sharedInstance.config.challenge;

    public static void Add(int amount) => Set(Lives + amount);

    public static void Fill() => Set(Max);

    public static void OpenStore()
    {
        if (!ModalService.HasPopup<LifeStorePopupView>()) Game.CreateGamePopup(StorePopup, isPooled: true);
    }

    /// <summary>A date that is missing or still to come counts from now.</summary>
    internal static void Load()
    {
        // Zero is stored while the lives are full and then means a whole interval; a remainder
        // longer than the present interval is cut to it.
        var left = TimeSpan.FromSeconds(lastKnownSeconds.Value is > 0 and var seconds ? Math.Min(seconds, Config.RechargeSeconds) : Config.RechargeSeconds);
        var now = TimeService.Instance.UtcNow;
        // The recharge began one interval less the remainder before the save. With an interval of
        // 1800 s and 600 s left, that is 1200 s before; 700 s later 1900 s have run, which is one
        // life and 100 s.
        recharge.Value = new(Interval) { Since = (lastPlayDate.Value is { Year: > 1 } date && date < now ? date : now) + left - Interval };
        var stored = Math.Clamp(lives.Value, 0, Max);
        Set(stored + recharge.Value.Take(Max - stored));
    }

    internal static void Earn()
    {
        if (recharge.Value.Take(Max - Lives) is > 0 and var earned) Add(earned);
    }

    internal static void Save()
    {
        lives.Value = Lives;
        lastPlayDate.Value = AreFull ? null : TimeService.Instance.UtcNow;
        lastKnownSeconds.Value = (float)UntilNext.TotalSeconds;
    }

    static void Set(int value)
    {
        Game.ReplaceLife(Math.Clamp(value, 0, Max));
        // AreFull reads the component, so the count has to be replaced first. A recharge that is
        // running is left alone: spending a second life doesn't restart the wait for the first.
        if (AreFull) recharge.Value.Stop();
        else if (recharge.Value.Since == null) recharge.Value.Start();

        if (!AreFull) Game.ReplaceLifeTimer((float)UntilNext.TotalSeconds);
        else if (Game.hasLifeTimer) Game.RemoveLifeTimer();
        Save();
    }
}
