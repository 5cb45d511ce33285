using System.ComponentModel.DataAnnotations;
using System.Text.Json;
using Dravik.App.Splash;
using Dravik.Engine.Assets;
using Dravik.Services.RemoteConfig;

namespace Dravik.App.Config;

/// <summary>
/// Reads the configurations in content/configs. What is missing, unknown or out of range fails by name, and the player
/// is told, for without its configuration no game is worth playing.
/// </summary>
public static class ConfigFile
{
    public static T Load<T>(string name) where T : class
    {
        try
        {
            var config = Parse<T>(ConfigChanges.ApplyTo(name, Content.Text($"configs/{name}") ?? throw new ValidationException("It is missing.")));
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
        var config = JsonSerializer.Deserialize<T>(text, ConfigJson.Options) ?? throw new JsonException("It is empty.");
        return ConfigLimits.FindFault(config) is { } fault ? throw new ValidationException(fault) : config;
    }
}
