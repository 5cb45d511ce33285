using Dravik.Engine.Drawing;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Meta.Rewards;
using Dravik.Ui.Texts;

namespace Dravik.Meta.BattlePass.Tokens;

/// <summary>Tokens that have yet to be paid. Those of a pass that no longer exists are lost.</summary>
public sealed record TokenReward(string PassId, int Amount) : Reward
{
    const string Multiplied = "_" + InteractiveCoinMultiplierTrackingParameters.CoinMultiplier;

    /// <summary>The source of the tokens of blocks.</summary>
    public const string BlockSource = "Normal_Block" + Multiplied;

    public override Picture Icon => Pass?.Config.Theme.ThemeCurrencySprite ?? Picture.Find("Gift")!;

    internal BattlePassEntity? Pass => Contexts.sharedInstance.battlePass.GetBattlePassById(PassId);

    /// <summary>As reports name a source where the multiplier is offered.</summary>
    public static string WithMultiplier(TokenSource source) => source + Multiplied;

    /// <summary>Both bounds count. They come from outside one by one, so they may be the wrong way round.</summary>
    public static int Draw(int one, int other) => RandomService.Game.Int(Math.Min(one, other), Math.Max(one, other) + 1);

    public static OwedReward Owe(BattlePassEntity pass, int amount, string source) => RewardService.Owe(new TokenReward(pass.Config.Id, amount), new(source));

    /// <summary>Adds owed tokens to what a multiplier offers.</summary>
    public static CoinMultiplierOffer AddTo(CoinMultiplierOffer offer, OwedReward? tokens) => tokens?.Reward is TokenReward { Pass.Config: { } config }
        ? offer with { Extra = tokens, AdditionalCurrencyName = config.TokenTrackingId, CustomTrackingLocation = config.Id }
        : offer;

    public override string Describe(Localization texts) => Plus(Amount);

    public override Reward Times(int factor) => this with { Amount = Amount * factor };

    protected internal override void Grant(RewardSource source, RewardBonus? bonus)
    {
        var multiplier = source.Location switch { BlockSource => bonus?.Factor ?? 0, nameof(TokenSource.DailyChallenge) => 0, _ => 1 };
        if (Pass is not { } pass) return;

        // The pass may count them only in the next frame. Until then they stay owed.
        var uncounted = RewardService.Owe(this, source);
        var received = Contexts.sharedInstance.battlePass.CreateTokensReceivedEntity(pass.Config, Amount, source.Location, multiplier);
        received.OnDestroyEntity += _ => uncounted.Drop();
    }
}
