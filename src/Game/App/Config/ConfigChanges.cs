/*
 * Lays replacement values over the JSON text of a configuration before it is parsed. Use checks
 * the keys and keeps the set, and ApplyTo, called by ConfigFile.Load, writes those meant for one
 * file into its text. A change therefore reaches only configurations loaded after Use.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Dravik.Engine.Assets;

namespace Dravik.App.Config;

/// <summary>Values that stand in for those of the shipped files, named by file and path: "Dravik.MainMovesEnabled".</summary>
public static class ConfigChanges
{
    static readonly PerRun<IReadOnlyDictionary<string, object?>> changes = new(() => new Dictionary<string, object?>());
    static readonly JsonDocumentOptions lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public static void Use(IReadOnlyDictionary<string, object?> values)
    {
        if (values.Keys.FirstOrDefault(key => Content.Text($"configs/{key.Split('.')[0]}") == null) is { } stray)
            throw new ArgumentException($"No configuration has the value \"{stray}\".");
        changes.Value = values;
    }

    internal static string ApplyTo(string name, string text)
    {
        JsonNode? root = null;
        foreach (var (key, value) in changes.Value)
        {
            // "Shop.Items.0.Price" splits into file "Shop", path "Items", "0" and last step
            // "Price".
            if (key.Split('.') is not [var file, .. var path, var last] || file != name) continue;
            // Parsing waits for the first match, so a file without changes keeps its text as it
            // was.
            root ??= JsonNode.Parse(text, documentOptions: lenient)!;
            var parent = path.Aggregate(root, (node, step) =>
                (node is JsonArray ? node[int.Parse(step)] : node[step]) ?? throw new JsonException($"There is no {key}."));
            if (parent is JsonArray) parent[int.Parse(last)] = JsonSerializer.SerializeToNode(value);
            else parent[last] = JsonSerializer.SerializeToNode(value);
        }
        return root?.ToJsonString() ?? text;
    }
}
