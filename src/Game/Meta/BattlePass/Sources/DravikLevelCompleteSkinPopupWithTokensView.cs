using Dravik.Levels.Flow;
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

    /// <summary>Called as the level is won, long before the popup opens.</summary>
    public static OwedReward? OweTokens() =>
        PaidPass is { } pass ? TokenReward.Owe(pass, pass.Config.TokenFromLevelComplete, TokenReward.WithMultiplier(TokenSource.LevelComplete)) : null;

    protected override CoinMultiplierOffer CreateOffer(OwedReward coins) =>
        TokenReward.AddTo(base.CreateOffer(coins), Contexts.game.levelEndCurrencyEntity is { hasExtraReward: true } end ? end.extraReward.Value : null);
}

/// <summary>A level that is going to end with tokens owes them beside its coins, and as long.</summary>
public sealed class OweLevelEndTokensSystem(Contexts contexts) : ForEachReactiveSystem<GameEntity>(contexts.game)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) => context.CreateCollector(GameMatcher.LevelEndCurrency);

    protected override bool Filter(GameEntity end) =>
        end is { hasLevelEndCurrency: true, hasExtraReward: false } && LevelService.Kind?.CompletePopup == DravikLevelCompleteSkinPopupWithTokensView.Asset;

    protected override void ExecuteForEach(GameEntity end)
    {
        if (DravikLevelCompleteSkinPopupWithTokensView.OweTokens() is { } tokens) end.AddExtraReward(tokens.DueWith(end));
    }
}
