using Dravik.Engine.Timing;
using Dravik.Levels.Flow;
using Dravik.Levels.Providers;
using Dravik.Puzzle.Blocks;
using Dravik.Services.Analytics;

namespace Dravik.Meta.Powerups;

/// <summary>The stock of power-ups, and the reports of their use.</summary>
public static class PowerupService
{
    static Contexts Contexts => Contexts.sharedInstance;

    static GameContext Game => Contexts.game;

    public static string GetPowerupPrefKey(PowerupType type) => $"Dravik.Powerup.{type}.Amount";

    public static int GetAmount(PowerupType type) => Game.GetEntityWithPowerupAmount(type)!.powerupAmount.Value;

    /// <summary>Also takes away, down to none.</summary>
    public static void AddAmount(PowerupType type, int amount) =>
        Game.GetEntityWithPowerupAmount(type)!.ReplacePowerupAmount(type, int.CreateSaturating(Math.Max(0, (long)GetAmount(type) + amount)));

    /// <summary>Adds to the stock, and reports where that came from.</summary>
    public static void Grant(PowerupType type, int amount, string location)
    {
        AddAmount(type, amount);
        Tracking.Instance.TrackPowerUpReceived(location, $"{type}", amount);
    }

    /// <summary>One more was used in the running level.</summary>
    public static void CountUse() => Game.ReplacePowerUpsUsed(Game.hasPowerUpsUsed ? Game.powerUpsUsed.Value + 1 : 1);

    /// <summary>A power-up that acts on the running level from now on, and goes with it.</summary>
    public static GameEntity Spawn(PowerupType type)
    {
        var powerUp = CustomLevelProvider.CreateGameEntity();
        powerUp.isActivePowerUp = true;
        powerUp.AddUnspentPowerUp(type);
        powerUp.AddSpawnTime((float)Clock.Time);
        return powerUp;
    }

    /// <summary>It has changed the level.</summary>
    public static void Spend(GameEntity powerUp)
    {
        if (powerUp.hasUnspentPowerUp) powerUp.RemoveUnspentPowerUp();
    }

    /// <summary>Seconds of game time since it came out; -1 if that isn't known.</summary>
    public static float GetAge(GameEntity powerUp) => powerUp.hasSpawnTime ? (float)Clock.Time - powerUp.spawnTime.Value : -1;

    /// <param name="isUsed">Off: it went with its level.</param>
    public static void TrackPowerupUsed(PowerupType powerupType, float secondsSinceAvailable, bool isUsed)
    {
        var unlockType = Game.hasPowerupPurchaseTracking ? Game.powerupPurchaseTracking.UnlockType : "";
        if (Game.hasPowerupPurchaseTracking) Game.RemovePowerupPurchaseTracking();
        Tracking.Instance.TrackPowerUpUsed(powerupType.GetTrackingName(), LevelService.CompletedLevels + 1, LevelService.CurrentProgression, unlockType,
            BlockService.GetBlockAmount(Contexts), secondsSinceAvailable, isUsed);
    }

    public static string GetTrackingName(this PowerupType type) => Enum.IsDefined(type) ? type.ToString().ToLowerInvariant() : "";
}
