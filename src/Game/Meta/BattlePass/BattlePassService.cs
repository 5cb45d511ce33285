/*
 * Pays out the rewards of a pass and opens its views. A tap on one reward enters at Collect, which
 * checks that it still waits and passes it to Claim. Claim marks it claimed, lets ClaimReward look
 * for a plug-in that grants it, and reports it only if something was granted. The plug-ins come
 * through Inject and serve ClaimReward, Settle and GetInitializeRewardData. The static members do
 * without them: they answer questions about a pass, or create a view and tie it to the pass.
 */
using Dravik.Meta.BattlePass.Track;
using Dravik.Monetization.Store;
using Dravik.Services.Analytics;
using Dravik.Ui.Views;

namespace Dravik.Meta.BattlePass;

public sealed class BattlePassService : Singleton<BattlePassService>
{
    public const string LastRankMultiplierShownKey = "BattlePassLastRankMultiplierWasShown";

    BattlePassPluginInstallerData plugins = new();

    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>The plug-ins that came last serve every pass.</summary>
    public void Inject(BattlePassPluginInstallerData installed) => plugins = installed;

    /// <summary>False if nothing was granted.</summary>
    public bool ClaimReward(BattlePassRewardConfiguration? reward, GrantBattlePassRewardRequest request)
    {
        // An empty reward ends here, so it needs no plug-in and logs no error. Null isn't of that
        // type and goes on to the next step.
        if (reward is EmptyBattlePassRewardConfiguration) return false;
        if (plugins.Grants.TryExecute(reward, request, out var isGranted)) return isGranted;
        Log.Error(Unhandled("grant reward for", reward));
        return false;
    }

    /// <summary>What would be paid for it at this moment. One that the player can't get any more comes to coins.</summary>
    public BattlePassRewardConfiguration? Settle(BattlePassRewardConfiguration? reward) => plugins.Settled.TryExecute(reward, out var due) ? due : reward;

    /// <summary>
    /// An empty reward has no way round the plug-ins here. Without one that handles its type this
    /// throws, while Settle returns the reward as it came.
    /// </summary>
    public InitializeBattlePassRewardData GetInitializeRewardData(BattlePassRewardConfiguration? reward) =>
        plugins.Looks.TryExecute(reward, out var data) ? data : throw new InvalidOperationException(Unhandled("initialize", reward));

    /// <summary>The player takes one reward from the track. Nothing happens unless it still waits there.</summary>
    /// <param name="position">The point of the screen from which it flies.</param>
    public void Collect(BattlePassEntity reward, Vector2 position)
    {
        // A view can hold an entity that was destroyed in the meantime, hence the look at
        // isEnabled. A second tap stops here too, because Claim has cleared the available flag.
        if (reward is { isEnabled: true, isBattlePassRewardAvailable: true, Pass: { } pass })
            Claim(pass, reward, new(pass.Config.Id, position, reward.IsPremiumReward, CanOpenPopup: true), isClaimedAll: false);
    }

    /// <summary>
    /// Doesn't ask whether the reward can be claimed; the caller has to, as Collect does.
    /// </summary>
    public void Claim(BattlePassEntity pass, BattlePassEntity reward, GrantBattlePassRewardRequest request, bool isClaimedAll)
    {
        // The state changes before the grant, so a tap that comes in while the grant runs finds
        // nothing left to collect.
        SetState(reward, RewardState.Claimed);
        var (config, level, data) = (pass.Config, reward.battlePassRewardLevel.Value, reward.battlePassRewardData.Value);
        // Levels count from 0 in the game and from 1 in the report: the reward at index 4 is
        // reported as 5, with the cost of Levels[4].
        if (ClaimReward(data, request))
            Tracking.Instance.TrackBattlePassRewardCollect(
                config.TrackingId, data.RewardName, level + 1, config.TokenTrackingId, config.Levels[level].LevelUpCost, isClaimedAll, reward.IsPremiumReward);
    }

    /// <summary>
    /// The state and the available flag have to agree, since Collect goes by the flag alone. Change
    /// the state through this method, or a claimed reward could still look available.
    /// </summary>
    public static void SetState(BattlePassEntity reward, RewardState state)
    {
        reward.ReplaceBattlePassRewardState(state);
        reward.isBattlePassRewardAvailable = state == RewardState.Claimable;
    }

    public static bool IsBattlePassActiveAndSeen(BattlePassEntity? pass) => pass is { isBattlePassActive: true, isBattlePassScreenSeen: true };

    /// <summary>
    /// The store is asked last, and only for an active pass that has rewards left to claim.
    /// </summary>
    public static bool OffersAllRewards(BattlePassEntity pass) =>
        pass is { isBattlePassActive: true, areBattlePassAllRewardsClaimed: false }
        && IapService.Instance.Offers(pass.Config.Theme.GetAllRewardsIapProduct.Name);

    /// <summary>In seconds; below 0 once it has run out.</summary>
    public static double CalculateMultiplierBoosterRemainingTime(BattlePassEntity pass) =>
        pass.Config.TokensBoosterDurationSeconds - pass.battlePassClocks.Booster.Since(pass.battlePassTokensBoosterPurchaseDate.Value).TotalSeconds;

    public static void SaveLastRankWhereMultiplierWasShown() =>
        Contexts.sharedInstance.battlePass.ReplaceLastRankWhereTokenMultiplierWasShown(Game.userLevelBar.Value);

    public static GameEntity ShowIntroPopup(BattlePassEntity pass) => Bridged(Game.CreateGamePopup(pass.Config.Theme.IntroPopup, isPooled: true), pass);

    public static GameEntity ShowMainScreen(BattlePassEntity pass) => Bridged(Game.CreateGameScreen(pass.Config.Theme.MainScreenPopup, isPooled: true), pass);

    public static GameEntity ShowOfferPopup(BattlePassEntity pass) => Bridged(Game.CreateGamePopup(pass.Config.Theme.OfferPopup), pass);

    public static GameEntity ShowTokensBoosterPopup(BattlePassEntity pass) => Bridged(Game.CreateGamePopup(pass.Config.Theme.TokensBoosterPopup), pass);

    public static GameEntity ShowIapSuccessPopup(BattlePassEntity pass) => Bridged(Game.CreateGamePopup(pass.Config.Theme.IapSuccessPopup), pass);

    /// <summary>
    /// The bridge is how a view learns which pass it shows, so a view created without it would have
    /// none. Returns the same entity, so that the callers stay one expression.
    /// </summary>
    static GameEntity Bridged(GameEntity view, BattlePassEntity pass)
    {
        view.AddBattlePassBridge(pass);
        return view;
    }

    /// <summary>
    /// Null is sorted out first because GetType would throw on it.
    /// </summary>
    static string Unhandled(string deed, BattlePassRewardConfiguration? reward) => reward == null
        ? "Null configurations are not valid"
        : $"Could not {deed} {reward.GetType().FullName}. You need to register a handler for this type in order for this to work";
}
