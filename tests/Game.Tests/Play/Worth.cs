/*
 * Puts a player's belongings and outstanding rewards into one sum, so that two frames can be
 * compared for gain or loss. Holdings and debts are added together, which keeps the sum level when
 * a reward passes from owed to owned. Coins spent are added back and picture payouts taken off, so
 * neither shows as a change. Subtracting two sums and asking for a gain or a loss gives the
 * verdict.
 */
using Dravik.Ecs;
using Dravik.Engine.Storage;
using Dravik.Meta.BattlePass;
using Dravik.Meta.BattlePass.Tokens;
using Dravik.Meta.Combo;
using Dravik.Meta.Currency;
using Dravik.Meta.Jigsaws;
using Dravik.Meta.Powerups;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Xunit.Sdk;

namespace Dravik.Tests.Play;

/// <summary>All that a player has or is owed, in one frame.</summary>
/// <param name="Coins">With those that were spent, and without those that each finished picture pays.</param>
/// <param name="PowerUps">With the one that is out and has done nothing yet.</param>
/// <param name="Tokens">Of the running pass, from its first level on.</param>
readonly record struct Worth(int Coins = 0, int PowerUps = 0, int Skins = 0, int Pieces = 0, int Tokens = 0)
{
    static GameContext Game => GameHost.Contexts.game;

    public static int CoinsSpent => PreferenceStore.Current.GetInt("Game.CurrencySpent.GC");

    /// <summary>
    /// With a balance of 70, 30 spent and one finished picture that paid 50, coins come to 50.
    /// Without a pass, tokens count as zero.
    /// </summary>
    public static Worth Of(BattlePassEntity? pass)
    {
        var worth = Sum(RewardService.Owed, pass) + new Worth(
            CurrencyService.GetGoldCurrencyBalance() + CoinsSpent
                - PuzzleService.Puzzles.Count(puzzle => puzzle.isPuzzleCompleted) * GameHost.Contexts.config.dravik.PuzzleUnlockCoinReward,
            Game.GetGroup(GameMatcher.PowerupAmount).Sum(stock => stock.powerupAmount.Value) + Game.GetGroup(GameMatcher.UnspentPowerUp).Count,
            Game.GetGroup(GameMatcher.SkinUnlocked).Count,
            PuzzleService.Puzzles.Sum(puzzle => puzzle.puzzleState.Value.Length),
            pass == null ? 0 : Cost(pass, pass.battlePassLevel.Value) + pass.battlePassTokenAmount.Value);
        // Tokens beyond the cost of all levels are cut off, owed ones included, so what exceeds a
        // full pass changes nothing.
        return pass == null ? worth : worth with { Tokens = Math.Min(worth.Tokens, Cost(pass, int.MaxValue)) };
    }

    /// <summary>
    /// No debts give a worth of zero.
    /// </summary>
    public static Worth Sum(IEnumerable<OwedReward> debts, BattlePassEntity? pass) => debts.Aggregate(new Worth(), (sum, debt) => sum + Of(debt.Reward, pass));

    /// <summary>
    /// One field is enough, so a difference of -5 coins and +1 power-up has both a gain and a loss.
    /// </summary>
    public bool HasGain => Coins > 0 || PowerUps > 0 || Skins > 0 || Pieces > 0 || Tokens > 0;

    /// <summary>
    /// Turns the signs round: a field of -5 becomes 5 and counts as a gain there.
    /// </summary>
    public bool HasLoss => (default(Worth) - this).HasGain;

    public static Worth operator +(Worth a, Worth b) => new(a.Coins + b.Coins, a.PowerUps + b.PowerUps, a.Skins + b.Skins, a.Pieces + b.Pieces, a.Tokens + b.Tokens);

    public static Worth operator -(Worth a, Worth b) => new(a.Coins - b.Coins, a.PowerUps - b.PowerUps, a.Skins - b.Skins, a.Pieces - b.Pieces, a.Tokens - b.Tokens);

    public override string ToString() => $"{Coins} coins, {PowerUps} power-ups, {Skins} skins, {Pieces} pieces, {Tokens} tokens";

    /// <summary>
    /// Adds up the first levels' costs. With costs of 10, 20 and 30, level 2 and 5 loose tokens
    /// make 35. Take stops at the end of the list, so int.MaxValue means the whole pass.
    /// </summary>
    static int Cost(BattlePassEntity pass, int levels) => pass.Config.Levels.Take(levels).Sum(level => level.LevelUpCost);

    /// <summary>
    /// Values a reward as what it would turn into now: a skin that settles as coins counts as
    /// coins, and so does a piece once all pictures are finished. Tokens of another pass are worth
    /// nothing, and a booster multiplies those of this one. A new reward type needs its own case,
    /// or the switch throws.
    /// </summary>
    static Worth Of(Reward reward, BattlePassEntity? pass) => reward switch
    {
        CoinReward coins => new(Coins: coins.Amount),
        ComboReward coins => new(Coins: coins.Amount),
        PowerupReward powerUps => new(PowerUps: powerUps.Amount),
        SkinReward skin => skin.Settle() is CoinReward coins ? Of(coins, pass) : new(Skins: 1),
        PuzzleReward piece => PuzzleService.Puzzles.All(puzzle => puzzle.isPuzzleCompleted) ? new(Coins: piece.ElseCoins) : new(Pieces: 1),
        TokenReward tokens => pass?.Config.Id == tokens.PassId ? new(Tokens: tokens.Amount * (pass.hasBattlePassTokensBooster ? pass.battlePassTokensBooster.Value : 1)) : default,
        _ => throw new XunitException($"The ledger doesn't know what {reward} is worth."),
    };
}
