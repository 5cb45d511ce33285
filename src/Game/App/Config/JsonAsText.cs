using System.Text.Json;
using System.Text.Json.Serialization;

namespace Dravik.App.Config;

/// <summary>For a value that comes from outside as a text of JSON: in our own files it stands as it is, without quotes.</summary>
public sealed class JsonAsText : JsonConverter<string>
{
    /// <summary>None, with a warning, if it can't be read. Some senders escape every quotation mark.</summary>
    public static T? Parse<T>(string text) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text.Replace("\\\"", "\""));
        }
        catch (JsonException error)
        {
            Log.Warn($"Json {text} deserialization error: {error.Message}");
            return null;
        }
    }

    public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        reader.TokenType == JsonTokenType.String ? reader.GetString() : JsonSerializer.Serialize(JsonElement.ParseValue(ref reader));

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
}
