using Dravik.Meta.BattlePass.Tokens;
using Dravik.Meta.MiniGames.Multiplier;
using Dravik.Meta.Rewards;

namespace Dravik.Meta.BattlePass.Sources;

/// <summary>The level's end with the skin track while a pass wants tokens: it always offers to multiply them with the coins.</summary>
public sealed class DravikLevelCompleteSkinPopupWithTokensView : DravikLevelCompleteSkinPopupView
{
    public const string Asset = "Dravik LevelCompleteSkinProgressionTrackPopupWithTokens";

    static BattlePassEntity? PaidPass => Contexts.sharedInstance.battlePass.GetBattlePassPaidBy(TokenSource.LevelComplete);

    public static bool IsDue => PaidPass != null;

    protected override bool IsInteractiveCoinMultiplierAvailable => true;

    /// <summary>If the pass has ended since the popup was chosen, there are only the coins.</summary>
    protected override CoinMultiplierOffer CreateOffer(OwedReward coins) => TokenReward.AddTo(base.CreateOffer(coins), PaidPass is { } pass
        ? TokenReward.Owe(pass, pass.Config.TokenFromLevelComplete, TokenReward.WithMultiplier(TokenSource.LevelComplete)).DueWith(LinkedEntity)
        : null);
}
