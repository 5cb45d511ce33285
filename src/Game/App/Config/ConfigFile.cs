using System.ComponentModel.DataAnnotations;
using System.Text.Json;
using System.Text.Json.Serialization;
using Dravik.App.Splash;
using Dravik.Engine.Assets;
using Dravik.Engine.Sound;
using Dravik.Services.RemoteConfig;

namespace Dravik.App.Config;

/// <summary>
/// Reads the configurations in content/configs. What is missing, unknown or out of range fails by name, and the player
/// is told, for without its configuration no game is worth playing.
/// </summary>
public static class ConfigFile
{
    static readonly JsonSerializerOptions options = new()
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter(), new ColorConverter(), new Vector2Converter(), new Vector3Converter(), new AudioClipConverter() },
    };

    public static T Load<T>(string name) where T : class
    {
        try
        {
            var config = Parse<T>(Content.Text($"configs/{name}") ?? throw new ValidationException("It is missing."));
            RemoteConfigService.Apply(config);
            return config;
        }
        catch (Exception error) when (error is JsonException or ValidationException)
        {
            var fault = new InvalidDataException($"The configuration {name} can't be used. {error.Message}", error);
            StartErrorView.Show(fault.Message);
            throw fault;
        }
    }

    internal static T Parse<T>(string text) where T : class
    {
        var config = JsonSerializer.Deserialize<T>(text, options) ?? throw new JsonException("It is empty.");
        Validator.ValidateObject(config, new(config), validateAllProperties: true);
        return config;
    }

    sealed class ColorConverter : JsonConverter<Color>
    {
        public override Color Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            try
            {
                return Color.Hex(reader.GetString()!);
            }
            catch (Exception error) when (error is FormatException or ArgumentException or InvalidOperationException)
            {
                throw new JsonException(null, error);
            }
        }

        public override void Write(Utf8JsonWriter writer, Color value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

    sealed class Vector2Converter : JsonConverter<Vector2>
    {
        public override Vector2 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<float[]>(ref reader, options) is [var x, var y] ? new(x, y) : throw new JsonException();

        public override void Write(Utf8JsonWriter writer, Vector2 value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

    sealed class Vector3Converter : JsonConverter<Vector3>
    {
        public override Vector3 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<float[]>(ref reader, options) is [var x, var y, var z] ? new(x, y, z) : throw new JsonException();

        public override void Write(Utf8JsonWriter writer, Vector3 value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

    sealed class AudioClipConverter : JsonConverter<AudioClip>
    {
        public override AudioClip Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => new(reader.GetString()!);

        public override void Write(Utf8JsonWriter writer, AudioClip value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
