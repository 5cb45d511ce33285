using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Dravik.Engine.Assets;

namespace Dravik.Util.Serialization;

/// <summary>
/// Writes a value with the name of its kind, and finds the kind again by that name: <c>{ "Kind": "Coin", "Amount": 50 }</c>.
/// Every class of the game that derives from <typeparamref name="T"/> is a kind.
/// </summary>
/// <param name="leftOut">What the name of a kind lacks of its class's name.</param>
public abstract class KindConverter<T>(params string[] leftOut) : JsonConverter<T> where T : class
{
    const string Kind = "Kind";

    static readonly JsonSerializerOptions contents = new()
    {
        IgnoreReadOnlyProperties = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Converters = { new JsonStringEnumConverter() },
    };

    Dictionary<string, Type> Kinds => field ??= TypeIndex.SubclassesOf(typeof(T)).Where(type => !type.IsAbstract).ToDictionary(NameOf);

    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (JsonNode.Parse(ref reader) is not JsonObject stored || !Kinds.TryGetValue($"{stored[Kind]}", out var kind))
            throw new JsonException($"There is no such kind of {typeof(T).Name}.");
        return (T)stored.Deserialize(kind, contents)!;
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        var stored = JsonSerializer.SerializeToNode(value, value.GetType(), contents)!.AsObject();
        stored.Insert(0, Kind, NameOf(value.GetType()));
        stored.WriteTo(writer);
    }

    string NameOf(Type kind) => leftOut.Aggregate(kind.Name, (name, part) => name.Replace(part, ""));
}
