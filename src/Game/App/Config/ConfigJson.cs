using System.Text.Json;
using System.Text.Json.Serialization;
using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Sound;
using Dravik.Ui.Views;

namespace Dravik.App.Config;

/// <summary>
/// How values are written in configurations: a colour as "#RRGGBB", a vector as [x, y], a sound, picture or model by its name,
/// a curve as its keys, each [time, value] or [time, value, slope before, slope after].
/// </summary>
public static class ConfigJson
{
    public static JsonSerializerOptions Options { get; } = new()
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters =
        {
            new JsonStringEnumConverter(),
            new Written<string, Color>(Color.Hex),
            new Written<string, AudioClip>(name => new(name)),
            new Written<string, Picture>(name => Picture.Find(name) ?? throw new FormatException()),
            new Written<string, Blueprint>(name => Assets.Find(name) ?? throw new FormatException()),
            new Written<float[], Vector2>(numbers => numbers is [var x, var y] ? new(x, y) : throw new FormatException()),
            new Written<float[], Vector3>(numbers => numbers is [var x, var y, var z] ? new(x, y, z) : throw new FormatException()),
            new Written<float[][], Curve>(ToCurve),
        },
    };

    static Curve ToCurve(float[][] numbers)
    {
        CurveKey[] keys = [.. numbers.Select(key => key switch
        {
            [var time, var value] => new CurveKey(time, value),
            [var time, var value, var before, var after] => new CurveKey(time, value, before, after),
            _ => throw new FormatException(),
        })];
        return keys.Length > 0 && keys.SequenceEqual(keys.OrderBy(key => key.Time)) ? new(keys) : throw new FormatException();
    }

    sealed class Written<TForm, T>(Func<TForm, T> make) : JsonConverter<T>
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            try
            {
                return make(JsonSerializer.Deserialize<TForm>(ref reader, options) ?? throw new FormatException());
            }
            catch (Exception error) when (error is FormatException or ArgumentException or JsonException)
            {
                // Without a message of its own it is given one that names the value.
                throw new JsonException(null, error);
            }
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
