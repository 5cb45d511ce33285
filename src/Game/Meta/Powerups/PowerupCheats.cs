/*
 * Debug options that change the bomb's terms in the loaded configuration, ask for a bomb and add
 * to its stock.
 */
using Dravik.Meta.Powerups.Bombs;

namespace Dravik.Meta.Powerups;

[Category("Power-ups")]
public sealed class PowerupCheats : IRovudezDebugOption
{
    static Contexts Contexts => Contexts.sharedInstance;

    /// <summary>
    /// Null while no bomb configuration is loaded: the getters then give -1 or false, and the
    /// setters do nothing.
    /// </summary>
    static DravikBombConfig? Bomb => Contexts.config.hasDravikBombConfig ? Contexts.config.dravikBomb : null;

    public int BombMinLevel { get => Bomb?.MinLevel ?? -1; set => Bomb?.MinLevel = value; }

    public bool BombRequireAd { get => Bomb?.RequireRv ?? false; set => Bomb?.RequireRv = value; }

    public int BombRechargeTimeInSeconds { get => Bomb?.RechargeTimeSeconds ?? -1; set => Bomb?.RechargeTimeSeconds = Math.Max(0, value); }

    public int BombCoinCost { get => Bomb?.CoinCost ?? -1; set => Bomb?.CoinCost = Math.Max(0, value); }

    /// <summary>
    /// Raises the flag without Powerup.Request, so no unlock type is stored for the report.
    /// </summary>
    public void SpawnBomb() => Contexts.game.isBlockBombRequested = true;

    /// <summary>
    /// Uses AddAmount and not Grant, so no receipt is reported.
    /// </summary>
    public void AddBombs() => PowerupService.AddAmount(PowerupType.Bomb, 1);
}
