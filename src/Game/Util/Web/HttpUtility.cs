namespace Dravik.Util.Web;

/// <summary>The query of an address. A plus sign is a plus sign, not a space.</summary>
public static class HttpUtility
{
    public static Dictionary<string, string> ParseQueryString(Uri uri) => ParseQueryString(uri.Query[(uri.Query.IndexOf('?') + 1)..]);

    /// <summary>Never fails: what isn't one key and one value is dropped, and of a repeated key the last value counts.</summary>
    public static Dictionary<string, string> ParseQueryString(string query)
    {
        Dictionary<string, string> values = [];
        foreach (var piece in query.Split('&'))
            if (piece.Split('=') is [var key, var value]) values[Uri.UnescapeDataString(key)] = Uri.UnescapeDataString(value);
        return values;
    }

    public static string ToString(IEnumerable<KeyValuePair<string, string>> query) =>
        string.Join('&', query.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));
}
