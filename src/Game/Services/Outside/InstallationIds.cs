using System.Runtime.CompilerServices;

namespace Dravik.Services.Outside;

/// <summary>What tells this installation from others. Each is drawn when first asked for; none says anything about the machine.</summary>
public static class InstallationIds
{
    public static string Installation => Get();

    public static string InstallationToken => Get();

    public static string Device => Get();

    public static string Advertising => Get();

    public static string PushToken => Get();

    static string Get([CallerMemberName] string name = "")
    {
        var key = $"Rovudez.Ids.{name}";
        if (PlayerPrefs.GetString(key) == "") PlayerPrefs.SetString(key, Guid.NewGuid().ToString());
        return PlayerPrefs.GetString(key);
    }
}
