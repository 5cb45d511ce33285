/*
 * Finds passes and rewards in the battle pass context, and builds the entities for a pass, for
 * received tokens and for a grant. A reward or grant is tied to its pass by an id string, so
 * getting from one to the other is a search, not a stored reference. Lookups of a single pass go
 * through First, which gives null when nothing fits, and the ordered reward queries build on
 * GetBattlePassRewards. No result is cached, so an answer holds only for the moment it is asked.
 */
using System.Diagnostics.CodeAnalysis;
using Dravik.Meta.BattlePass.Track;

namespace Dravik.Meta.BattlePass;

/// <summary>Where several passes fit a question, the one that was made first is the answer.</summary>
public static class BattlePassContextExtensions
{
    extension(BattlePassEntity entity)
    {
        // Passes and token requests are given this component. A grant gets only the id, so its
        // config is reached through Pass.
        public BattlePassConfig Config => entity.battlePassConfig.Value;

        /// <summary>Of a reward, a request or an award.</summary>
        public BattlePassEntity? Pass => Contexts.sharedInstance.battlePass.GetBattlePassById(entity.battlePassId.Value);

        /// <summary>0 for a pass that doesn't run.</summary>
        public double SecondsLeft => entity.hasBattlePassCountdown ? entity.battlePassCountdown.Value : 0;

        // The active test comes first, so the level is read only from a pass that is active. With
        // 30 levels, a pass with 29 unlocked still needs tokens and one with 30 does not.
        public bool IsActiveAndNeedsTokens => entity.isBattlePassActive && entity.battlePassLevel.Value < entity.Config.Levels.Length;

        public bool IsPremiumReward => entity.battlePassType.Value == BattlePassTrackType.Premium;
    }

    public static void CreateBattlePassEntity(this BattlePassContext context, BattlePassConfig config)
    {
        var pass = context.CreateEntity();
        pass.isBattlePass = true;
        pass.AddBattlePassConfig(config);
        // The id is stored as it reads now, while GetBattlePassById compares the live Config.Id.
        // EnterWindow changes the latter, so it has to run before the entity is made, or the two
        // ids differ.
        pass.AddBattlePassId(config.Id);
        pass.AddBattlePassFlyingParticleType(new(config.TokenId) { Picture = config.Theme.ThemeCurrencySprite });
    }

    /// <summary>
    /// The multiplier is only recorded here, not applied: a giver that has doubled 5 tokens passes
    /// 10 and 2.
    /// </summary>
    public static BattlePassEntity CreateTokensReceivedEntity(
        this BattlePassContext context, BattlePassConfig config, int tokens, string source, int multiplier)
    {
        var request = context.CreateEntity();
        request.AddTokensReceived(tokens, source, multiplier);
        request.AddBattlePassConfig(config);
        request.AddBattlePassId(config.Id);
        return request;
    }

    public static void CreateGrantTokensEntity(this BattlePassContext context, string battlePassId, int tokens)
    {
        var grant = context.CreateEntity();
        grant.AddBattlePassId(battlePassId);
        grant.AddBattlePassGrantTokens(tokens);
    }

    public static Group<BattlePassEntity> GetAllBattlePasses(this BattlePassContext context) => context.GetGroup(Contexts.BattlePassesMatcher);

    public static BattlePassEntity? GetBattlePassById(this BattlePassContext context, string id) => context.First(pass => pass.Config.Id == id);

    /// <summary>
    /// Unlike GetBattlePassById, this logs an error when the id is unknown. It still returns null
    /// then, so callers have to handle that.
    /// </summary>
    public static BattlePassConfig? GetBattlePassConfigById(this BattlePassContext context, string id)
    {
        var pass = context.GetBattlePassById(id);
        if (pass == null) Log.Error($"Can't find BattlePass for id: {id}");
        return pass?.Config;
    }

    /// <summary>
    /// Passes that aren't active are searched too, so a purchase can be matched to its pass
    /// whatever state that pass is in.
    /// </summary>
    public static BattlePassEntity? FindBattlePassByGetAllRewardsIapId(this BattlePassContext context, string iapId) =>
        context.First(pass => pass.Config.Theme.GetAllRewardsIapProduct.StoreId == iapId);

    public static BattlePassEntity? FindBattlePassByTokensBoosterIapId(this BattlePassContext context, string iapId) =>
        context.First(pass => pass.Config.Theme.TokensBoosterIapProduct.StoreId == iapId);

    /// <summary>
    /// A full pass is skipped: if the first active one is full and the second isn't, the second is
    /// the answer. GetBattlePassPaidBy differs, as it stops at the first active pass that takes the
    /// source.
    /// </summary>
    public static bool IsBattlePassActiveAndNeedMoreTokens(this BattlePassContext context, [NotNullWhen(true)] out BattlePassEntity? battlePass) =>
        (battlePass = context.First(pass => pass.IsActiveAndNeedsTokens)) != null;

    public static BattlePassEntity? GetFirstActiveBattlePass(this BattlePassContext context) => context.First(pass => pass.isBattlePassActive);

    /// <summary>
    /// A source without an arm of its own is judged by ReceiveTokensFromLevelComplete, so a new one
    /// with its own switch in the config needs an arm here. Whether the pass is full isn't asked.
    /// </summary>
    public static BattlePassEntity? GetFirstActiveBattlePassWith(this BattlePassContext context, TokenSource source) =>
        context.First(pass => pass.isBattlePassActive && source switch
        {
            TokenSource.DailyChallenge => pass.Config.ReceiveTokensFromDailyChallenge,
            TokenSource.DailyGoal => pass.Config.ReceiveTokensFromDailyReward,
            TokenSource.Block => pass.Config.SpawnTokenBlocks,
            TokenSource.RankUp => pass.Config.ReceiveTokensFromNormalLevelRankUp,
            _ => pass.Config.ReceiveTokensFromLevelComplete,
        });

    /// <summary>The pass that a source pays. Once the first one that takes its tokens is full, there is none.</summary>
    public static BattlePassEntity? GetBattlePassPaidBy(this BattlePassContext context, TokenSource source) =>
        context.GetFirstActiveBattlePassWith(source) is { IsActiveAndNeedsTokens: true } pass ? pass : null;

    /// <summary>From the lowest level up, the free one first.</summary>
    public static IEnumerable<BattlePassEntity> GetBattlePassRewards(this BattlePassContext context, string battlePassId) =>
        context.GetGroup(BattlePassMatcher.BattlePassRewardData).Where(reward => reward.battlePassId.Value == battlePassId)
            .OrderBy(reward => (reward.battlePassRewardLevel.Value, reward.battlePassType.Value));

    public static IEnumerable<BattlePassEntity> GetBattlePassNonEmptyRewards(this BattlePassContext context, string battlePassId) =>
        context.GetBattlePassRewards(battlePassId).Where(reward => reward.battlePassRewardData.Value is not EmptyBattlePassRewardConfiguration);

    /// <summary>
    /// The rewards are sorted before the first one comes out, but each flag is tested only when its
    /// reward is reached. A reward that loses the flag during the loop is left out if its turn
    /// hasn't come yet.
    /// </summary>
    public static IEnumerable<BattlePassEntity> GetAvailableRewards(this BattlePassContext context, string battlePassId) =>
        context.GetBattlePassRewards(battlePassId).Where(reward => reward.isBattlePassRewardAvailable);

    /// <summary>Cheap enough to ask in every frame.</summary>
    public static bool HasAvailableRewards(this BattlePassContext context, string battlePassId)
    {
        // This group holds only available rewards, of whichever pass, so the loop avoids the
        // sorting in GetBattlePassRewards and ends at the first match.
        foreach (var reward in context.GetGroup(BattlePassMatcher.BattlePassRewardAvailable))
            if (reward.battlePassId.Value == battlePassId) return true;
        return false;
    }

    static BattlePassEntity? First(this BattlePassContext context, Func<BattlePassEntity, bool> fits) => context.GetAllBattlePasses().FirstOrDefault(fits);
}
