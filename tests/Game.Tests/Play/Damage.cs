using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Dravik.Tests.Play;

/// <summary>One stored value, and what stands in its place.</summary>
sealed partial record Damage(string Key, object Value, string Note = "")
{
    static readonly object[] wholes = [-1, int.MaxValue, int.MinValue, 77, "text"];
    static readonly object[] fractions = [-1f, float.MaxValue, float.NaN, "text"];
    static readonly object[] texts = ["{", "null", "{}", "[null]", "-1", "99999999999999999999", $"{long.MaxValue}", 1];
    static readonly string[] fields = ["null", "-1", "2147483647", "1e39", "\"text\""];

    /// <summary>For a key of which nobody knows what it would hold.</summary>
    public static object[] OfAnyKind => [.. wholes.Union(fractions).Union(texts)];

    public static IEnumerable<Damage> AllOf(Dictionary<string, object> progress) => Samples(progress.Keys).SelectMany(key => Of(key, progress[key]));

    /// <summary>Keys that differ by a number alone are read by the same code, so the first and the last stand for all.</summary>
    public static IEnumerable<string> Samples(IEnumerable<string> keys) => keys
        .Order(StringComparer.Ordinal)
        .GroupBy(key => Digits().Replace(key, ""))
        .SelectMany(kin => kin.Take(1).Union(kin.TakeLast(1)));

    public override string ToString() => $"{Key} = {(Note == "" ? Value : Note)}";

    static IEnumerable<Damage> Of(string key, object sound) => sound switch
    {
        int => wholes.Select(value => new Damage(key, value)),
        float => fractions.Select(value => new Damage(key, value)),
        _ => texts.Select(value => new Damage(key, value)).Concat(Within(key, (string)sound)),
    };

    /// <summary>Each field of a record, and the first item of each list.</summary>
    static IEnumerable<Damage> Within(string key, string text)
    {
        if (text.Length > 1) yield return new(key, text[..(text.Length / 2)], "its first half");
        if (text is not ['{' or '[', ..]) yield break;

        var count = Parts(JsonNode.Parse(text)).Count();
        for (var index = 0; index < count; index++)
            foreach (var value in fields)
            {
                var root = JsonNode.Parse(text)!;
                var (path, replace) = Parts(root).ElementAt(index);
                replace(JsonNode.Parse(value));
                yield return new(key, root.ToJsonString(), $"{value} at {path}");
            }
    }

    static IEnumerable<(string Path, Action<JsonNode?> Replace)> Parts(JsonNode? node) => node switch
    {
        JsonObject record => record.SelectMany(field => Parts(field.Value).Prepend(($"{record.GetPath()}.{field.Key}", value => record[field.Key] = value))),
        JsonArray { Count: > 0 } list => Parts(list[0]).Prepend(($"{list.GetPath()}[0]", value => list[0] = value)),
        _ => [],
    };

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
