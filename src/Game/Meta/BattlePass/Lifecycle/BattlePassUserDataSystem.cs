/*
 * Keeps the progress of passes and rewards in PlayerPrefs. Initialize first loads every pass into
 * its components and only then subscribes the writers, so that loading doesn't write everything
 * back. From then on, adding or replacing a watched component stores its value under the name from
 * BattlePassKeys. The entities of passes and rewards must exist before Initialize, and TearDown
 * ends the writing.
 */
namespace Dravik.Meta.BattlePass.Lifecycle;

/// <summary>Reads every pass once, and from then on writes in the moment of each change.</summary>
public sealed class BattlePassUserDataSystem(Contexts contexts) : IInitializeSystem, ITearDownSystem
{
    Action? stopWriting;

    public static void SetAllClaimed(string battlePassId, bool active) => PlayerPrefs.SetBool(new BattlePassKeys(battlePassId).AllRewardsClaimed, active);

    public void Initialize()
    {
        foreach (var pass in contexts.battlePass.GetAllBattlePasses()) Load(pass, BattlePassKeys.Of(pass));

        Write(BattlePassMatcher.BattlePassPlayerStartDate, (pass, keys) => PlayerPrefs.SetLong(keys.Start, pass.battlePassPlayerStartDate.Value));
        Write(BattlePassMatcher.BattlePassPlayerEndDate, (pass, keys) => PlayerPrefs.SetLong(keys.End, pass.battlePassPlayerEndDate.Value));
        // Only the true is written here, since removing a component isn't listened to.
        // BattlePassCountdownSystem.Conclude stores the false, so a game closed in the middle of a
        // pass finds true at its next start.
        Write(BattlePassMatcher.BattlePassActive, (_, keys) => PlayerPrefs.SetBool(keys.WasActive, true));
        Write(BattlePassMatcher.BattlePassLevel, (pass, keys) => PlayerPrefs.SetInt(keys.Level, pass.battlePassLevel.Value));
        Write(BattlePassMatcher.BattlePassTokenAmount, (pass, keys) => PlayerPrefs.SetInt(keys.TokenAmount, pass.battlePassTokenAmount.Value));
        Write(BattlePassMatcher.BattlePassScreenSeen, (_, keys) => PlayerPrefs.SetBool(keys.MainScreenSeen, true));
        Write(BattlePassMatcher.BattlePassLastChanceSeen, (_, keys) => PlayerPrefs.SetBool(keys.LastChanceSeen, true));
        Write(BattlePassMatcher.BattlePassAllRewardsClaimed, (_, keys) => SetAllClaimed(keys.Id, active: true));
        Write(BattlePassMatcher.BattlePassGetAllRewardsIapPurchased, (_, keys) => PlayerPrefs.SetBool(keys.AllRewardsPurchased, true));
        // The holders here are rewards, which carry the id of their pass, so the keys are built as
        // for the pass itself.
        Write(BattlePassMatcher.BattlePassRewardState, (reward, keys) => PlayerPrefs.SetEnum(keys.State(reward), reward.battlePassRewardState.Value));
        Write(BattlePassMatcher.BattlePassTokensBoosterPurchaseDate,
            (pass, keys) => PlayerPrefs.SetDateTime(keys.BoosterPurchaseDate, pass.battlePassTokensBoosterPurchaseDate.Value));
    }

    public void TearDown()
    {
        stopWriting?.Invoke();
        stopWriting = null;
    }

    void Load(BattlePassEntity pass, BattlePassKeys keys)
    {
        if (BattlePassKeys.ReadDate(keys.Start) is > 0 and var start) pass.ReplaceBattlePassPlayerStartDate(start);
        // Without a stored date the component stays away altogether. BattlePassTryStartSystem
        // takes its absence to mean that the pass hasn't started, so a 0 must not be set in its
        // place.
        if (BattlePassKeys.ReadDate(keys.End) is > 0 and var end) pass.ReplaceBattlePassPlayerEndDate(end);
        pass.ReplaceBattlePassClocks(new(new(keys.CountsFrom)), new(new(keys.BoosterCountsFrom)));
        pass.wasBattlePassActiveLastSession = PlayerPrefs.GetBool(keys.WasActive);
        // The highest valid level equals the number of levels and means that all are done. With 30
        // levels a stored 35 becomes 30, which keeps later lookups in range if the pass has become
        // shorter.
        pass.ReplaceBattlePassLevel(Math.Clamp(PlayerPrefs.GetInt(keys.Level, pass.Config.InitialBattlePassLevel), 0, pass.Config.Levels.Length));
        // The test accepts 0 to 1,073,741,822, so that even twice the amount fits into an int.
        pass.ReplaceBattlePassTokenAmount(new Stored<int>(keys.TokenAmount, 0, amount => amount is >= 0 and < int.MaxValue / 2).Value);
        // Starts out equal to the amount, so that loaded tokens don't look newly won.
        pass.ReplaceBattlePassPreviousTokenAmount(pass.battlePassTokenAmount.Value);
        pass.isBattlePassScreenSeen = PlayerPrefs.GetBool(keys.MainScreenSeen);
        pass.isBattlePassLastChanceSeen = PlayerPrefs.GetBool(keys.LastChanceSeen);
        pass.areBattlePassAllRewardsClaimed = PlayerPrefs.GetBool(keys.AllRewardsClaimed);
        pass.isBattlePassGetAllRewardsIapPurchased = PlayerPrefs.GetBool(keys.AllRewardsPurchased);
        // Having the component means that a booster was bought, so it is set only if a date is
        // stored.
        if (PlayerPrefs.HasKey(keys.BoosterPurchaseDate))
            pass.ReplaceBattlePassTokensBoosterPurchaseDate(PlayerPrefs.GetDateTime(keys.BoosterPurchaseDate, default));
        // Goes through SetState so that the available flag follows the stored state. Empty rewards
        // get no state.
        foreach (var reward in contexts.battlePass.GetBattlePassNonEmptyRewards(keys.Id))
            BattlePassService.SetState(reward, new Stored<RewardState>(keys.State(reward)).Value);
    }

    /// <summary>
    /// Each call makes its own OnChanged, and events can only be left with the same delegate. That
    /// is why the unsubscribing is collected here, where it is at hand.
    /// </summary>
    void Write(Matcher<BattlePassEntity> component, Action<BattlePassEntity, BattlePassKeys> write)
    {
        var holders = contexts.battlePass.GetGroup(component);
        // Both events are needed: the first value of a component counts as added, later ones as
        // updated.
        holders.OnEntityAdded += OnChanged;
        holders.OnEntityUpdated += OnChanged;
        stopWriting += () =>
        {
            holders.OnEntityAdded -= OnChanged;
            holders.OnEntityUpdated -= OnChanged;
        };

        void OnChanged(BattlePassEntity entity) => write(entity, BattlePassKeys.Of(entity));
    }
}
