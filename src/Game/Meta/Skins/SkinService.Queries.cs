/*
 * Answers which skins there are, by type, way of unlocking and lock state. The lists narrow down
 * to GetSkins, which filters the entities that have a SkinId and sorts them; Records then takes
 * the SkinData out of them and As casts it for the typed forms. A list of ids is looked up id by
 * id instead, but ends in the same InOrder and Records. The filters read type, unlock type and
 * order from the entity, so a skin needs those components before it is asked about.
 */
namespace Dravik.Meta.Skins;

// Every list is in the order in which the skins are offered. In the typed forms a record of another kind is an invalid cast.
public static partial class SkinService
{
    static readonly PerRun<List<string>> unlockOrder = new(() => []);

    /// <summary>
    /// The types come from the entities and not from the catalogue, so there are none until
    /// SkinInitializeSystem has run.
    /// </summary>
    public static string[] GetSkinTypes() => [.. Game.GetGroup(GameMatcher.SkinType).Select(skin => skin.skinType.Value).Distinct()];

    /// <summary>The skin's place in the configured order, or -1. The first order that is given holds until the game is closed.</summary>
    public static int GetSkinUnlockOrder(string skinId)
    {
        // An empty list means that no order has been read yet, so while the configuration gives
        // none, each call looks again; once filled, the list is only searched.
        var order = unlockOrder.Value;
        if (order.Count == 0 && Contexts.sharedInstance.config.skin.SkinUnlockOrder is { Length: > 0 } ids) order.AddRange(ids.Split(','));
        return order.IndexOf(skinId);
    }

    /// <summary>
    /// The result is a new array, so a caller may unlock skins while walking through it, as
    /// SkinLevelUnlockSystem does.
    /// </summary>
    public static GameEntity[] GetSkins(Func<GameEntity, bool> filter) => InOrder(Game.GetGroup(GameMatcher.SkinId).Where(filter));

    public static SkinData[] GetAllSkinsByType(SkinUnlockType unlockType) => Records(GetSkins(skin => skin.Is(unlockType)));

    /// <summary>For those who ask about the player's state, or change it.</summary>
    public static GameEntity[] GetLockedSkinEntities(SkinUnlockType unlockType) => GetSkins(skin => !skin.isSkinUnlocked && skin.Is(unlockType));

    /// <summary>
    /// The lock is tested first, so the caller's filter sees locked skins only.
    /// </summary>
    public static SkinData[] GetLockedSkins(Func<GameEntity, bool> filter) => Records(GetSkins(skin => !skin.isSkinUnlocked && filter(skin)));
    public static SkinData[] GetLockedSkins(SkinUnlockType unlockType) => GetLockedSkins(skin => skin.Is(unlockType));
    public static SkinData[] GetLockedSkins(string skinType) => GetLockedSkins(skin => skin.Is(skinType));
    public static SkinData[] GetLockedSkins(string skinType, SkinUnlockType unlockType) => GetLockedSkins(skinType, skin => skin.Is(unlockType));
    public static SkinData[] GetLockedSkins(string skinType, Func<GameEntity, bool> filter) => GetLockedSkins(skin => skin.Is(skinType) && filter(skin));
    public static SkinData[] GetLockedSkins(SkinUnlockType unlockType, Func<GameEntity, bool> filter) =>
        GetLockedSkins(skin => skin.Is(unlockType) && filter(skin));

    /// <summary>Skins of the same order stay as they are listed; ids that name none are skipped.</summary>
    public static SkinData[] GetLockedSkins(IEnumerable<string> skinIds, SkinUnlockType unlockType) =>
        Records(InOrder(skinIds.Select(id => Game.GetEntityWithSkinId(id)).OfType<GameEntity>().Where(skin => !skin.isSkinUnlocked && skin.Is(unlockType))));

    public static SkinData[] GetUnlockedSkins(string skinType, SkinUnlockType unlockType) =>
        Records(GetSkins(skin => skin.isSkinUnlocked && skin.Is(skinType) && skin.Is(unlockType)));

    public static T[] GetLockedSkins<T>(Func<GameEntity, bool> filter) where T : SkinData => As<T>(GetLockedSkins(filter));
    public static T[] GetLockedSkins<T>(SkinUnlockType unlockType) where T : SkinData => As<T>(GetLockedSkins(unlockType));
    public static T[] GetLockedSkins<T>(string skinType) where T : SkinData => As<T>(GetLockedSkins(skinType));
    public static T[] GetLockedSkins<T>(string skinType, SkinUnlockType unlockType) where T : SkinData => As<T>(GetLockedSkins(skinType, unlockType));
    public static T[] GetLockedSkins<T>(string skinType, Func<GameEntity, bool> filter) where T : SkinData => As<T>(GetLockedSkins(skinType, filter));
    public static T[] GetLockedSkins<T>(SkinUnlockType unlockType, Func<GameEntity, bool> filter) where T : SkinData =>
        As<T>(GetLockedSkins(unlockType, filter));
    /// <summary>
    /// An id that is given twice yields its skin twice.
    /// </summary>
    public static T[] GetLockedSkins<T>(IEnumerable<string> skinIds, SkinUnlockType unlockType) where T : SkinData =>
        As<T>(GetLockedSkins(skinIds, unlockType));
    public static T[] GetUnlockedSkins<T>(string skinType, SkinUnlockType unlockType) where T : SkinData => As<T>(GetUnlockedSkins(skinType, unlockType));

    /// <summary>
    /// OrderBy is stable: orders 3, 1, 1 come out as 1, 1, 3, and the two equal ones keep the
    /// sequence they came in.
    /// </summary>
    static GameEntity[] InOrder(IEnumerable<GameEntity> skins) => [.. skins.OrderBy(skin => skin.skinUnlockOrder.Value)];

    static SkinData[] Records(GameEntity[] skins) => Array.ConvertAll(skins, skin => skin.skinData.Value);

    static T[] As<T>(SkinData[] skins) where T : SkinData => Array.ConvertAll(skins, skin => (T)skin);

    static bool Is(this GameEntity skin, string skinType) => skin.skinType.Value == skinType;

    static bool Is(this GameEntity skin, SkinUnlockType unlockType) => skin.skinUnlockType.Value == unlockType;
}
