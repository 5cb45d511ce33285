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
        if (UserData.HasKey(Old + "Progress"))
        {
            UserData.SetInt(SkinService.SkinProgressKey, Math.Max(UserData.GetInt(Old + "Progress"), UserData.GetInt(SkinService.SkinProgressKey)));
            UserData.DeleteKey(Old + "Progress");
        }
        foreach (var type in SkinService.SkinTypes)
        {
            Move($"PreviousSelected.{type}", SkinService.GetPreviousSelectedSkinKey(type));
            Move($"Selected.{type}", SkinService.GetSelectedSkinKey(type));
        }
        ForgetWonProgressSkins();
    }

    static bool JoinLists(string name, string key)
    {
        if (!UserData.HasKey(Old + name)) return false;
        UserData.SetString(key, string.Join(", ", SkinService.GetIds(Old + name).Union(SkinService.GetIds(key))));
        UserData.DeleteKey(Old + name);
        return true;
    }

    static void Move(string name, string key)
    {
        if (UserData.HasKey(key)) UserData.DeleteKey(Old + name);
        else PlayerPrefs.Rename(Old + name, key);
    }

    static void ForgetWonProgressSkins()
    {
        var unlocked = SkinService.GetIds(SkinService.SkinUnlockedKey);
        foreach (var key in new[] { SkinService.PreviousSkinProgressKey, SkinService.CurrentSkinProgressKey })
            if (unlocked.Contains(UserData.GetString(key))) UserData.DeleteKey(key);
    }
}
