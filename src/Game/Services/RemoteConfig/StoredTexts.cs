using System.Text.Json;
using Dravik.Util.Persistence;

namespace Dravik.Services.RemoteConfig;

/// <summary>Texts by their names, kept as one JSON object in a preference. One that can't be read is empty.</summary>
static class StoredTexts
{
    public static Dictionary<string, string> Read(string key)
    {
        try
        {
            return JsonUtils.ReadOrNull<Dictionary<string, JsonElement>>(PlayerPrefs.GetString(key, "{}"))
                ?.ToDictionary(pair => pair.Key, pair => pair.Value.ToString()) ?? [];
        }
        catch (InvalidOperationException)
        {
            // An element looks at its text only when that is asked for, and finds half of a character.
            return [];
        }
    }

    public static void Write(string key, Dictionary<string, string> texts) => PlayerPrefs.SetString(key, JsonSerializer.Serialize(texts));
}
