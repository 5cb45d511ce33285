/*
 * Handles rewards that are skins, with one generic plugin for four record types that differ only
 * in their type. A skin that the player already has, or that can't be found, is replaced by coins.
 * Settle makes that choice for display and Grant makes it again for payment, both by testing for a
 * skin that exists and is still locked, so the two tests must stay alike.
 */
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;

namespace Dravik.Meta.BattlePass.Track;

public abstract record SkinBattlePassRewardConfiguration(string SkinId) : BattlePassRewardConfiguration
{
    /// <summary>
    /// Built from the runtime type: a BlockSkinBattlePassRewardConfiguration with the id "7" gives
    /// "BlockSkin_7". Renaming one of the derived records therefore changes its reward name.
    /// </summary>
    public override string RewardName => $"{GetType().Name.Replace(nameof(BattlePassRewardConfiguration), "")}_{SkinId}";
}

public sealed record BlockSkinBattlePassRewardConfiguration(string SkinId) : SkinBattlePassRewardConfiguration(SkinId);

public sealed record TrailSkinBattlePassRewardConfiguration(string SkinId) : SkinBattlePassRewardConfiguration(SkinId);

public sealed record TapSkinBattlePassRewardConfiguration(string SkinId) : SkinBattlePassRewardConfiguration(SkinId);

public sealed record WinSkinBattlePassRewardConfiguration(string SkinId) : SkinBattlePassRewardConfiguration(SkinId);

/// <param name="fallbackCoins">Paid, and shown, in place of a skin that the player has from an earlier year.</param>
/// <param name="failure">Completes the error "Could not … skin".</param>
public sealed class SkinPlugin<T>(string skinType, string nameKey, int fallbackCoins, string failure) : BattlePassPlugin<T>
    where T : SkinBattlePassRewardConfiguration
{
    readonly CoinsBattlePassRewardConfiguration fallback = new(fallbackCoins);

    protected override void Grant(T reward, GrantBattlePassRewardRequest request)
    {
        var (config, skin) = (request.Config, Game.GetEntityWithSkinId(reward.SkinId));
        // Only logs. A missing skin fails the pattern below as well, so the player gets the coins.
        if (skin == null) Log.Error($"Could not find skin with id {reward.SkinId}");

        OwedReward owed;
        if (skin is { isSkinUnlocked: false })
        {
            skin.ReplaceSkinUnlockType(config.Theme.SkinUnlockType);
            owed = RewardService.Owe(new SkinReward(reward.SkinId, fallback.CoinAmount), new(config.TrackingId));
        }
        else owed = RewardService.Owe(new CoinReward(fallback.CoinAmount), new(config.TrackingId, "skin_fallback_currency"));

        // Skin and coins are both only owed up to here; either the popup takes over the payment or
        // it is made at once from the requested position.
        if (request.CanOpenPopup) OpenPopup().Paying(owed);
        else owed.Pay(request.Position);
    }

    protected override InitializeBattlePassRewardData Describe(T reward)
    {
        if (Game.GetEntityWithSkinId(reward.SkinId)?.skinData.Value is { } skin && skin.Type == skinType)
            return InitializeBattlePassRewardData.Named(nameKey, skinType, skin.Icon);
        // Reached if the id is unknown and also if the skin exists but has another type than this
        // plugin's. The caller still gets data, with an empty text and no sprite.
        Log.Error($"Could not {failure} skin with id {reward.SkinId}");
        return InitializeBattlePassRewardData.Named(nameKey, "", null);
    }

    /// <summary>
    /// A null entity fails the pattern, so an unknown id settles to coins just like an unlocked
    /// skin.
    /// </summary>
    protected override BattlePassRewardConfiguration Settle(T reward) =>
        Game.GetEntityWithSkinId(reward.SkinId) is { isSkinUnlocked: false } ? reward : fallback;
}
