using Dravik.App.UserData;
using Dravik.Levels.Flow;

namespace Dravik.Meta.Skins;

/// <summary>
/// What there is to know about the player's skins. To give a skin away, set <c>isSkinUnlocked</c> on its entity: it is
/// stored, priced, put on and reported by itself.
/// </summary>
public static partial class SkinService
{
    static GameContext Game => Contexts.sharedInstance.game;

    public static string SkinSeenKey => KeyOf("Seen");
    public static string SkinUnlockedKey => KeyOf("Unlocked");
    public static string SkinUnlockableKey => KeyOf("Unlockable");
    public static string SkinProgressKey => KeyOf("Progress");
    public static string CurrentSkinProgressKey => KeyOf("Progress.CurrentSkin");
    public static string PreviousSkinProgressKey => KeyOf("Progress.PreviousSkin");
    public static string GetSelectedSkinKey(string skinType) => KeyOf($"Selected.{skinType}");
    public static string GetPreviousSelectedSkinKey(string skinType) => KeyOf($"PreviousSelected.{skinType}");
    public static string GetSkinUnlockTimeKey(string skinId) => KeyOf($"UnlockTime.{skinId}");

    public static string[] GetSeenSkinsSave() => GetIds(SkinSeenKey);
    public static string[] GetUnlockedSkinsSave() => GetIds(SkinUnlockedKey);
    public static string[] GetUnlockableSkinsSave() => GetIds(SkinUnlockableKey);

    /// <summary>Puts a skin on.</summary>
    /// <param name="method">One of <see cref="SkinSelectionMethod"/>.</param>
    public static void Select(GameEntity skin, string method)
    {
        var type = skin.skinType.Value;
        (Game.GetEntityWithSkinSelected(type) ?? Game.CreateEntity()).ReplaceSkinSelected(type, skin.skinId.Value, method);
    }

    /// <summary>
    /// The player has the skin from now on, and knows it. The reward of a video may come when the game that sold it is over.
    /// </summary>
    public static void Win(GameEntity skin)
    {
        if (!skin.isEnabled) return;
        skin.isSkinUnlocked = skin.isSkinSeen = true;
        skin.isSkinUnlockable = false;
    }

    /// <summary>Without waiting for the next frame: for a skin that is paid as its debt leaves the store.</summary>
    internal static void SaveAsUnlocked(string skinId) =>
        BackendService.Instance.GetUserData().SetString(SkinUnlockedKey, string.Join(", ", GetUnlockedSkinsSave().Union([skinId])));

    /// <summary>A stored list of ids.</summary>
    public static string[] GetIds(string key) => BackendService.Instance.GetUserData().GetString(key).Split(',', StringSplitOptions.TrimEntries);

    static string KeyOf(string name) => LevelService.GetUserDataKey($"Skin.{name}");
}
