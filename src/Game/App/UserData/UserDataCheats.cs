/*
 * Debug option that empties all the preferences, not just the player's data.
 */
namespace Dravik.App.UserData;

public sealed class UserDataCheats : IRovudezDebugOption
{
    public void DeleteUserData() => PlayerPrefs.DeleteAll();
}
