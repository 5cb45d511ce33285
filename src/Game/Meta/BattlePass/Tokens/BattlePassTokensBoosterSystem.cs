/*
 * Runs the token booster of each pass by its purchase date. Start puts multiplier and countdown on
 * the pass; Initialize does so again for boosters that still have time left, and Execute refreshes
 * the countdown until it removes both.
 */
namespace Dravik.Meta.BattlePass.Tokens;

/// <summary>A booster runs from its purchase on, also while the game is closed.</summary>
public sealed class BattlePassTokensBoosterSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    readonly Group<BattlePassEntity> passes = contexts.battlePass.GetAllBattlePasses();

    public static void Start(BattlePassEntity pass, DateTime purchaseDate)
    {
        pass.ReplaceBattlePassTokensBoosterPurchaseDate(purchaseDate);
        pass.ReplaceBattlePassTokensBooster(pass.Config.TokensBoosterMultiplier);
        pass.ReplaceBattlePassTokensBoosterCountdown(Left(pass));
    }

    public void Initialize()
    {
        // Uses the stored date, not the present one, so a restart does not lengthen the booster.
        foreach (var pass in passes)
            if (pass is { hasBattlePassTokensBoosterPurchaseDate: true, Config.TokensBoosterEnabled: true } && Left(pass) > 0)
                Start(pass, pass.battlePassTokensBoosterPurchaseDate.Value);
    }

    public void Execute()
    {
        foreach (var pass in passes)
            if (pass.hasBattlePassTokensBoosterCountdown) Count(pass);
    }

    static void Count(BattlePassEntity pass)
    {
        var left = Left(pass);
        // Removing the countdown also takes the pass out of Execute's check, so this happens once
        // per booster.
        if (left <= 0)
        {
            pass.RemoveBattlePassTokensBooster();
            pass.RemoveBattlePassTokensBoosterCountdown();
        }
        else if (left != pass.battlePassTokensBoosterCountdown.Value) pass.ReplaceBattlePassTokensBoosterCountdown(left);
    }

    /// <summary>
    /// Rounded up, so the component is replaced only when the whole number changes: 9.7 and 9.2
    /// both give 10. A rest of 0.2 still counts as 1.
    /// </summary>
    static double Left(BattlePassEntity pass) => Math.Ceiling(BattlePassService.CalculateMultiplierBoosterRemainingTime(pass));
}
