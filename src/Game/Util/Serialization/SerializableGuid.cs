/*
 * Wraps a Guid so that it converts implicitly to and from Guid and string, and goes through JSON
 * as a string by the nested converter. The two ways in from text differ: the conversion from
 * string throws on malformed text, while reading JSON logs a warning and carries on.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Dravik.Util.Serialization;

/// <summary>An id that is written as text. Authored text that is none gives the empty id and a warning.</summary>
[JsonConverter(typeof(AsText))]
public readonly record struct SerializableGuid(Guid Guid)
{
    public static implicit operator SerializableGuid(Guid guid) => new(guid);
    public static implicit operator Guid(SerializableGuid id) => id.Guid;
    public static implicit operator SerializableGuid(string text) => new(Guid.Parse(text));
    public static implicit operator string(SerializableGuid id) => id.ToString();

    public override string ToString() => Guid.ToString();

    sealed class AsText : JsonConverter<SerializableGuid>
    {
        public override SerializableGuid Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var text = reader.GetString();
            // A JSON null arrives as null text and fails to parse too. On failure TryParse leaves
            // Guid.Empty in guid.
            if (!Guid.TryParse(text, out var guid)) Log.Warn($"Attempted to parse invalid GUID string '{text}'. GUID will set to System.Guid.Empty");
            return guid;
        }

        public override void Write(Utf8JsonWriter writer, SerializableGuid value, JsonSerializerOptions options) => writer.WriteStringValue(value.Guid);
    }
}
