/*
 * Brings skin data from the old shared keys to this game's keys in two stages: first within
 * PlayerPrefs, where lists are joined and single values moved, then from there to the user data.
 * The skin entities must exist by then, since their types and ids make up many of the keys, and it
 * has to run before SkinsUserDataSystem loads. Joined lists lose their old key, so a later start
 * doesn't join them again.
 */
using Dravik.App.UserData;

namespace Dravik.Meta.Skins;

/// <summary>Skins were once stored for all games together. What is found there joins what this game has.</summary>
public sealed class SkinsUserDataMigrationSystem : IInitializeSystem
{
    const string Old = "Game.Skin.";

    static LocalUserData UserData => BackendService.Instance.GetUserData();

    public void Initialize()
    {
        JoinLists("Unlocked", SkinService.SkinUnlockedKey);
        JoinLists("Seen", SkinService.SkinSeenKey);
        if (JoinLists("Unlockable", SkinService.SkinUnlockableKey))
        {
            Move("Progress.PreviousSkin", SkinService.PreviousSkinProgressKey);
            Move("Progress.CurrentSkin", SkinService.CurrentSkinProgressKey);
        }
        if (PlayerPrefs.HasKey(Old + "Progress"))
        {
            // The higher progress wins: an old 60 and a new 40 give 60. A key that isn't there
            // counts as 0.
            PlayerPrefs.SetInt(SkinService.SkinProgressKey, Math.Max(PlayerPrefs.GetInt(Old + "Progress"), PlayerPrefs.GetInt(SkinService.SkinProgressKey)));
            PlayerPrefs.DeleteKey(Old + "Progress");
        }
        foreach (var type in SkinService.GetSkinTypes())
        {
            Move($"PreviousSelected.{type}", SkinService.GetPreviousSelectedSkinKey(type));
            Move($"Selected.{type}", SkinService.GetSelectedSkinKey(type));
        }
        MoveToUserData();
        // This reads the user data, so it comes after the move. A progress skin that is already
        // unlocked isn't taken up again as the one to fill.
        ForgetWonProgressSkins();
        foreach (var skin in SkinService.GetSkins(skin => skin.hasSkinData)) UserData.MarkImportant(SkinService.GetSkinUnlockTimeKey(skin.skinId.Value));
    }

    static bool JoinLists(string name, string key)
    {
        if (!PlayerPrefs.HasKey(Old + name)) return false;
        // Union drops doubles and keeps the old ids in front: "a, b" and "b, c" become "a, b, c".
        PlayerPrefs.SetString(key, string.Join(", ", IdsOf(Old + name).Union(IdsOf(key))));
        PlayerPrefs.DeleteKey(Old + name);
        return true;
    }

    static void Move(string name, string key)
    {
        // A value that this game already has beats the shared one, which is then dropped.
        if (PlayerPrefs.HasKey(key)) PlayerPrefs.DeleteKey(Old + name);
        else PlayerPrefs.Rename(Old + name, key);
    }

    static string[] IdsOf(string key) => PlayerPrefs.GetString(key).Split(',', StringSplitOptions.TrimEntries);

    static void MoveToUserData()
    {
        var types = SkinService.GetSkinTypes();
        PrefsToCloudMigration.MigrateInts(UserData, [SkinService.SkinProgressKey]);
        PrefsToCloudMigration.MigrateStrings(UserData,
        [
            SkinService.SkinSeenKey, SkinService.SkinUnlockedKey, SkinService.SkinUnlockableKey,
            SkinService.PreviousSkinProgressKey, SkinService.CurrentSkinProgressKey,
            .. types.Select(SkinService.GetSelectedSkinKey), .. types.Select(SkinService.GetPreviousSelectedSkinKey),
            .. SkinService.GetAllSkinsByType(SkinUnlockType.Time).Select(skin => SkinService.GetSkinUnlockTimeKey(skin.Id)),
        ]);
    }

    static void ForgetWonProgressSkins()
    {
        var unlocked = SkinService.GetUnlockedSkinsSave();
        foreach (var key in new[] { SkinService.PreviousSkinProgressKey, SkinService.CurrentSkinProgressKey })
            if (unlocked.Contains(UserData.GetString(key))) UserData.DeleteKey(key);
    }
}
