using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Dravik.Util.Persistence;

public static class JsonUtils
{
    /// <summary>
    /// Public fields and properties by name. What leads back to an object that is being written is cut off, and a null
    /// leaves a member that can't be null as it was made.
    /// </summary>
    public static readonly JsonSerializerOptions Compact = new()
    {
        IncludeFields = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { PassOverNulls } },
        ReferenceHandler = ReferenceHandler.IgnoreCycles,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static readonly JsonSerializerOptions Indented = new(Compact) { WriteIndented = true };

    public static bool TryDeserialize<T>(string json, out T? data)
    {
        try
        {
            data = JsonSerializer.Deserialize<T>(json, Compact);
            return true;
        }
        catch (Exception)
        {
            data = default;
            return false;
        }
    }

    /// <summary>None for a text that is empty or damaged, where that is worth no line in the log.</summary>
    public static object? ReadOrNull(string json, Type type, JsonSerializerOptions? options = null)
    {
        try
        {
            return json == "" ? null : JsonSerializer.Deserialize(json, type, options);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static T? ReadOrNull<T>(string json) where T : class => (T?)ReadOrNull(json, typeof(T));

    public static string AddEscapeCharacters(string json) => json.Replace("\"", "\\\"", StringComparison.Ordinal);

    public static string RemoveEscapeCharacters(string json) => json.Replace("\\\"", "\"", StringComparison.Ordinal);

    static void PassOverNulls(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            if (member is not { IsSetNullable: false, PropertyType.IsValueType: false, Set: { } set }) continue;
            member.Set = (record, value) =>
            {
                if (value != null) set(record, value);
            };
        }
    }
}

/// <summary>Shows authored data as JSON. What can't be written gives the error's message instead.</summary>
public class JsonGeneratorAsset<TData>(TData data)
{
    public string GeneratedJson { get; private set; } = "";

    public void GenerateJson() => GeneratedJson = OrMessage(() => JsonSerializer.Serialize(data, JsonUtils.Indented));

    /// <summary>On one line with escaped quotes, to be pasted into another text.</summary>
    public string GenerateCopyJson() => OrMessage(() => JsonUtils.AddEscapeCharacters(JsonSerializer.Serialize(data, JsonUtils.Compact)));

    static string OrMessage(Func<string> write)
    {
        try { return write(); } catch (Exception error) { return error.Message; }
    }
}
