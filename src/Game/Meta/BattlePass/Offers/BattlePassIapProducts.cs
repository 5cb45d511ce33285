/*
 * Pays out season pass products once the store reports a purchase. GrantProduct looks up the pass
 * through FindPass by the product's own StoreId, refuses while that pass has no player end date,
 * and otherwise leaves the payout to Grant. One product claims what is unclaimed and lifts the
 * pass to its top level; the other starts the tokens booster. The flag isDisplayBattlePassIapPopup
 * carries word from the popup that began the purchase to the grant.
 */
using Dravik.Engine.Scene;
using Dravik.Meta.BattlePass.Tokens;
using Dravik.Monetization.Store;
using Dravik.Services.Analytics;
using Dravik.Ui.Modals;

namespace Dravik.Meta.BattlePass.Offers;

/// <summary>Each season lists its own under a store id that its theme knows.</summary>
public abstract class BattlePassIapProduct : ScriptableIapProduct
{
    /// <summary>What is bought for a pass that hasn't begun waits for it.</summary>
    public override bool GrantProduct(Contexts contexts)
    {
        if (FindPass(contexts.battlePass) is not { } pass)
        {
            Log.Error($"Can't find battle pass by IAP id: {StoreId}");
            return false;
        }
        if (!pass.hasBattlePassPlayerEndDate) return false;
        Grant(contexts, pass);
        return true;
    }

    /// <summary>
    /// Null means that no pass carries this StoreId; GrantProduct logs that and answers false.
    /// </summary>
    protected abstract BattlePassEntity? FindPass(BattlePassContext context);

    protected abstract void Grant(Contexts contexts, BattlePassEntity pass);
}

/// <summary>Pays all that is left on both tracks, reached or not.</summary>
public sealed class BattlePassGetAllRewardsIapProduct : BattlePassIapProduct
{
    public override string TitleKey => "BattlePass.MainScreen.GetAll";
    public override string? SuccessMessageKey => null;
    public override string Icon => "Crown";

    protected override BattlePassEntity? FindPass(BattlePassContext context) => context.FindBattlePassByGetAllRewardsIapId(StoreId);

    protected override void Grant(Contexts contexts, BattlePassEntity pass)
    {
        // The level has to be read before it is raised below, since the tracking loop starts from
        // it.
        var (config, reached) = (pass.Config, pass.battlePassLevel.Value);
        // The offer popup sets this flag as its purchase begins, so a grant that comes without it
        // pays out with no celebration. Clearing it keeps a later grant from celebrating again.
        if (pass.isDisplayBattlePassIapPopup) BattlePassService.ShowIapSuccessPopup(pass);
        pass.isDisplayBattlePassIapPopup = false;

        foreach (var reward in contexts.battlePass.GetBattlePassNonEmptyRewards(config.Id))
            if (reward.battlePassRewardState.Value != RewardState.Claimed)
                BattlePassService.Instance.Claim(pass, reward, new(config.Id, Screen.Size / 2, IsPremium: true, CanOpenPopup: false), isClaimedAll: true);

        pass.ReplaceBattlePassLevel(config.Levels.Length);
        // With 10 levels and 7 reached, the level becomes 10 and indices 7, 8 and 9 are tracked;
        // at full level nothing is.
        for (var level = reached; level < config.Levels.Length; level++) Tracking.Instance.TrackRewardStageOnNewLevelUnlock(config, level, isClaimedAll: true);
        pass.isBattlePassGetAllRewardsIapPurchased = true;
        // Nothing is left to sell in the last chance, so its countdown is cut to zero instead of
        // running on.
        if (pass is { isBattlePassLastChance: true, isBattlePassActive: true }) pass.ReplaceBattlePassCountdown(0);
    }
}

/// <summary>One that is bought while another runs begins the time anew.</summary>
public sealed class BattlePassTokensBoosterIapProduct : BattlePassIapProduct
{
    public override string TitleKey => "BattlePass.TokensBooster.Title";
    public override string SuccessMessageKey => "BattlePass.TokensBooster.Success";
    public override string Icon => "Bolt";

    protected override BattlePassEntity? FindPass(BattlePassContext context) => context.FindBattlePassByTokensBoosterIapId(StoreId);

    protected override void Grant(Contexts contexts, BattlePassEntity pass)
    {
        ModalService.CloseModal<BattlePassTokensBoosterPopup>();
        BattlePassTokensBoosterSystem.Start(pass, TimeService.Instance.UtcNow);
    }
}
