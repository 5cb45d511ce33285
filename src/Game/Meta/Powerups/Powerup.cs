using Dravik.Levels.Flow;
using Dravik.Meta.Powerups.Shuffles;
using Dravik.Services.DravikConfiguration;

namespace Dravik.Meta.Powerups;

/// <summary>Whether a kind of power-up can be had now, and how it is asked for.</summary>
public sealed class Powerup(PowerupType type)
{
    static Contexts Contexts => Contexts.sharedInstance;

    static GameContext Game => Contexts.game;

    static DravikConfig Config => Contexts.config.dravik;

    public PowerupType Type => type;

    public IPowerupOffer Offer => type switch
    {
        PowerupType.Bomb => Contexts.config.dravikBomb,
        PowerupType.Drill => Contexts.config.dravikDrill,
        PowerupType.Shuffle => ShuffleOffer.Instance,
    };

    public bool Exists => Offer is { Enabled: true, MinLevel: >= 0 };

    public bool IsLocked => !LevelService.HasReached(Offer.MinLevel);

    /// <summary>The level takes it now, whatever it costs and however long it still recharges.</summary>
    public bool IsInteractable =>
        Game is { isPowerUpsAvailable: true, isBlockBombRequested: false, isBlockDrillRequested: false, isBlockShuffleRequested: false }
        && !LevelService.IsOver
        && Game.GetGroup(GameMatcher.ActivePowerUp).Count == 0
        && !(type == PowerupType.Shuffle && Game.isBlocksShuffled);

    /// <summary>Counts from the last use of this kind.</summary>
    public Cooldown OwnCooldown => new(Offer.RechargeTimeSeconds, type switch
    {
        PowerupType.Bomb => Game.hasLastBombTime ? Game.lastBombTime.Value : null,
        PowerupType.Drill => Game.hasLastDrillTime ? Game.lastDrillTime.Value : null,
        PowerupType.Shuffle => Game.hasLastBlockShuffleTime ? Game.lastBlockShuffleTime.Value : null,
    });

    /// <summary>Its own, or the one that all kinds share.</summary>
    public Cooldown Cooldown => Config.PowerupsUseGeneralCooldown
        ? new(Config.PowerupsGeneralCooldown, Game.hasLastPowerupTime ? Game.lastPowerupTime.Value : null)
        : OwnCooldown;

    /// <param name="unlockType">How it was had, for the report of its use.</param>
    public void Request(string? unlockType = null)
    {
        switch (type)
        {
            case PowerupType.Bomb: Game.isBlockBombRequested = true; break;
            case PowerupType.Drill: Game.isBlockDrillRequested = true; break;
            case PowerupType.Shuffle: Game.isBlockShuffleRequested = true; break;
            default: throw new InvalidOperationException($"Nothing is known of the power-up {type}.");
        }
        if (unlockType != null) Game.ReplacePowerupPurchaseTracking(unlockType);
    }
}

/// <param name="LastTimeUsed">In UTC; none before the first use.</param>
public readonly record struct Cooldown(int TotalSeconds, DateTime? LastTimeUsed)
{
    /// <summary>Not above 0 once it is over.</summary>
    public float RemainingSeconds =>
        TotalSeconds >= 1 && LastTimeUsed is { } last ? TotalSeconds - (float)(TimeService.Instance.UtcNow - last).TotalSeconds : -1;

    public bool IsRunning => RemainingSeconds > 0;

    /// <summary>From 1, just after a use, down to 0.</summary>
    public float RemainingFactor => IsRunning ? RemainingSeconds / TotalSeconds : 0;
}
