/*
 * Builds the names under which a pass and its rewards are stored, all of them from the id of the
 * pass. A pass with a new id therefore starts with nothing stored. The texts are a format on the
 * players' devices: changing one loses what was saved under it.
 */
namespace Dravik.Meta.BattlePass.Lifecycle;

/// <summary>What is stored of one pass.</summary>
public readonly record struct BattlePassKeys(string Id)
{
    public const string BattlePassKeyPrefix = "BattlePass.";

    public string Start => Event + ".Start";
    public string End => Event + ".End";
    public string CountsFrom => Event + ".CountsFrom";
    public string WasActive => Event + ".WasActiveLastSession";
    public string Level => Event + ".Level";
    public string AllRewardsClaimed => Event + ".AllRewardsClaimed";
    public string TokenAmount => Id + "_TokenAmount";
    public string MainScreenSeen => Id + "_WasMainScreenSeenKey";
    public string LastChanceSeen => Id + "_WasLastChanceSeenKey";
    public string AllRewardsPurchased => Id + "_AllRewardsIapPurchased";
    public string BoosterPurchaseDate => Id + "_TokensBoosterPurchaseDate";
    public string BoosterCountsFrom => Id + "_TokensBoosterCountsFrom";

    string Event => BattlePassKeyPrefix + Id;

    /// <summary>
    /// Works for a pass and for a reward alike, since a reward carries the id of its pass.
    /// </summary>
    public static BattlePassKeys Of(BattlePassEntity entity) => new(entity.battlePassId.Value);

    /// <summary>In seconds since 1970; 0 if there is none.</summary>
    public static long ReadDate(string key) => new Stored<long>(key, 0, seconds => seconds < DateTime.MaxValue.AddYears(-2).DateTimeToUnixTimeStamp()).Value;

    /// <summary>Deletes one value of every pass. The running game doesn't notice.</summary>
    public static void ClearAll(Func<BattlePassKeys, string> key)
    {
        // Reaches only passes that have an entity now; what is stored of bygone ones stays.
        foreach (var pass in Contexts.sharedInstance.battlePass.GetAllBattlePasses()) PlayerPrefs.DeleteKey(key(Of(pass)));
    }

    /// <summary>
    /// The premium reward at index 3 of a pass "x" gives "BattlePass.x.1.Reward.3.State". The track
    /// goes in as its number, so renumbering BattlePassTrackType would mix up the stored states.
    /// </summary>
    public string State(BattlePassEntity reward) => $"{Event}.{(int)reward.battlePassType.Value}.Reward.{reward.battlePassRewardLevel.Value}.State";
}
