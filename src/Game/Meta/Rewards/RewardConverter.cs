using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Dravik.Meta.Rewards;

/// <summary>Writes a reward with the name of its kind, and finds the kind again by that name.</summary>
sealed class RewardConverter : JsonConverter<Reward>
{
    const string Kind = "Kind";

    static readonly JsonSerializerOptions contents = new()
    {
        IgnoreReadOnlyProperties = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Converters = { new JsonStringEnumConverter() },
    };

    static Dictionary<string, Type> Kinds => field ??=
        typeof(Reward).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Reward)) && !type.IsAbstract).ToDictionary(NameOf);

    public override Reward Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (JsonNode.Parse(ref reader) is not JsonObject stored || !Kinds.TryGetValue($"{stored[Kind]}", out var kind))
            throw new JsonException("There is no such kind of reward.");
        return (Reward)stored.Deserialize(kind, contents)!;
    }

    public override void Write(Utf8JsonWriter writer, Reward value, JsonSerializerOptions options)
    {
        var stored = JsonSerializer.SerializeToNode(value, value.GetType(), contents)!.AsObject();
        stored.Insert(0, Kind, NameOf(value.GetType()));
        stored.WriteTo(writer);
    }

    static string NameOf(Type kind) => kind.Name.Replace(nameof(Reward), "");
}
