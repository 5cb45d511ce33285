using Dravik.Engine.Drawing;
using Dravik.Meta.Currency;
using Dravik.Meta.Rewards;
using Dravik.Ui.Texts;

namespace Dravik.Meta.Skins;

/// <param name="ElseCoins">Paid in its place if the player has the skin by then.</param>
public sealed record SkinReward(string SkinId, int ElseCoins) : Reward
{
    const float FlyingSize = 200;

    public static readonly FlyingParticleType Particles = new("Skin");

    /// <summary>The skin screen doesn't mark it as new.</summary>
    public bool IsSeen { get; init; }

    public SkinData? Data => Skin?.skinData.Value;
    public override Picture Icon => Data?.Icon ?? Picture.Find("Gift")!;
    public override (FlyingParticleType, int)? Flight => (Particles with { Picture = Icon, Size = FlyingSize }, 1);

    GameEntity? Skin => Contexts.sharedInstance.game.GetEntityWithSkinId(SkinId);

    /// <summary>The next locked skin of these kinds that isn't promised already, else the coins.</summary>
    public static Reward NextOr(int coins, params SkinUnlockType[] kinds) =>
        FindNext(kinds) is { } skin ? new SkinReward(skin.skinId.Value, coins) : new CoinReward(coins);

    public static GameEntity? FindNext(params SkinUnlockType[] kinds) => FindLeft(kinds).FirstOrDefault();

    /// <summary>The locked skins that aren't promised already. All of the first kind come before those of the second.</summary>
    public static IEnumerable<GameEntity> FindLeft(params SkinUnlockType[] kinds) =>
        kinds.SelectMany(kind => SkinService.GetLockedSkinEntities(kind)).Where(skin => !IsPromised(skin));

    public override string Describe(Localization texts) => Data is { LocalizedName: not "" and var name } ? texts[name] : "";

    public override Reward Settle() => Skin is { isSkinUnlocked: false } ? this : new CoinReward(ElseCoins);

    protected internal override void Grant(RewardSource source, RewardBonus? bonus)
    {
        var skin = Skin!;
        skin.ReplaceSkinUnlockLocation(source.Location, source.Details);
        (skin.isSkinUnlocked, skin.isSkinUnlockable) = (true, false);
        if (IsSeen) skin.isSkinSeen = true;
        SkinService.SaveAsUnlocked(SkinId);
    }

    static bool IsPromised(GameEntity skin) =>
        RewardService.Owed.Any(owed => owed.Reward is SkinReward promised && promised.SkinId == skin.skinId.Value);
}
