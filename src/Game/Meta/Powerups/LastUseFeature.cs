/*
 * Ties the last use of power-ups in general, and of bomb, shuffle and drill, to stored dates. The
 * times live as components on the game context, which the stored values and both systems share.
 * ForgetFutureUsesSystem pulls times that lie ahead back to now, and StampLastPowerupTimeSystem
 * sets the general time when any kind is requested.
 */
using Dravik.Meta.Powerups.Bombs;
using Dravik.Meta.Powerups.Drills;
using Dravik.Meta.Powerups.Shuffles;

namespace Dravik.Meta.Powerups;

/// <summary>Keeps the times from which power-ups recharge.</summary>
public sealed class LastUseFeature : Feature
{
    /// <summary>
    /// The top bit, which ticks never reach. In the binary form of a DateTime it marks a local time
    /// whose ticks are kept in UTC.
    /// </summary>
    const long LocalKind = long.MinValue;

    /// <summary>
    /// Only the writing is replaced. It needs a date, since null has no ticks to write.
    /// </summary>
    static readonly StoredFormat<DateTime?> packed = StoredFormats.BinaryDate with
    {
        Write = (key, date) => PlayerPrefs.SetString(key, (date!.Value.Ticks | LocalKind).ToText()),
    };

    public LastUseFeature(Contexts contexts)
    {
        Add(Date("Game.Powerup.LastUsed").In<LastPowerupTimeComponent>(contexts));
        Add(Date("Game.Bomb.LastUsed").In<LastBombTimeComponent>(contexts));
        Add(Date("Game.BlockShuffle.LastUsed").In<LastBlockShuffleTimeComponent>(contexts));
        Add(Date("Game.Drill.LastUsed").In<LastDrillTimeComponent>(contexts));
        Add(new ForgetFutureUsesSystem(contexts));
        Add(new StampLastPowerupTimeSystem(contexts));
    }

    static Stored<DateTime?> Date(string key) => new(key, format: packed);
}

/// <summary>A clock that is set back costs one recharge at most.</summary>
public sealed class ForgetFutureUsesSystem(Contexts contexts) : IExecuteSystem
{
    static DateTime Now => TimeService.Instance.UtcNow;

    public void Execute()
    {
        var game = contexts.game;
        // With a recharge of 600 seconds and a clock set back a day, the wait is 600 seconds and
        // not a day more. The next frame finds the time no longer ahead, so the warning isn't
        // repeated.
        if (game.hasLastPowerupTime && IsAhead(game.lastPowerupTime.Value, "powerup")) game.ReplaceLastPowerupTime(Now);
        if (game.hasLastBombTime && IsAhead(game.lastBombTime.Value, "bomb")) game.ReplaceLastBombTime(Now);
        if (game.hasLastBlockShuffleTime && IsAhead(game.lastBlockShuffleTime.Value, "shuffle")) game.ReplaceLastBlockShuffleTime(Now);
        if (game.hasLastDrillTime && IsAhead(game.lastDrillTime.Value, "drill")) game.ReplaceLastDrillTime(Now);
    }

    static bool IsAhead(DateTime use, string name)
    {
        if (use <= Now) return false;
        var local = Now.ToLocal();
        Log.Warn($"last {name} time on disk was in the future.. setting last {name} time to {local:d} {local:t} (now)");
        return true;
    }
}

public sealed class StampLastPowerupTimeSystem(Contexts contexts) : IExecuteSystem
{
    public void Execute()
    {
        // Sets only the time that the kinds share, and again in each frame in which a request
        // stands.
        if (contexts.game is { isBlockBombRequested: true } or { isBlockDrillRequested: true } or { isBlockShuffleRequested: true })
            contexts.game.ReplaceLastPowerupTime(TimeService.Instance.UtcNow);
    }
}
