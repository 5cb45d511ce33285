using System.Text.Json;
using Dravik.App.Config;
using Dravik.Engine.Web;

namespace Dravik.Services.RemoteConfig;

/// <summary>
/// Values are one flat JSON object, in a file of the data folder or at the address that the app's configuration names.
/// The activated ones are kept for the next start, secrets by their names only.
/// </summary>
/// <param name="given">If there are any, they are what a fetch finds.</param>
public sealed class LocalRemoteValues(string? folder, IReadOnlyDictionary<string, RemoteConfigEntry>? given = null) : IRemoteValues
{
    public const string FileName = "remote.json";

    const string Key = "Rovudez.RemoteConfig.Activated";
    const int Limit = 256 * 1024;

    IReadOnlyDictionary<string, RemoteConfigEntry>? fetched, active;

    public IReadOnlyDictionary<string, RemoteConfigEntry> AllValues =>
        active ??= StoredTexts.Read(Key).ToDictionary(pair => pair.Key, pair => new RemoteConfigEntry(pair.Value));

    public async Task<bool> Fetch()
    {
        await Task.Yield();
        var address = Contexts.sharedInstance.config.app.RemoteConfigUrl;
        if (given is { Count: > 0 }) fetched = given;
        else if (!string.IsNullOrWhiteSpace(address)) fetched = Parse(await Download(address));
        else if (folder != null && new FileInfo(Path.Combine(folder, FileName)) is { Exists: true } file) fetched = Parse(Read(file));
        return fetched != null;
    }

    public Task Activate()
    {
        active = fetched;
        StoredTexts.Write(Key, AllValues.ToDictionary(pair => pair.Key, pair => RemoteConfigEntry.IsSecret(pair.Key) ? "" : pair.Value.Text));
        return Task.CompletedTask;
    }

    static string Read(FileInfo file) => file.Length > Limit ? throw TooLong() : File.ReadAllText(file.FullName);

    static async Task<string> Download(string address)
    {
        var answer = await new WebRequest(address) { TimeLimit = TimeSpan.FromSeconds(3), IsConfidential = true }.Send();
        if (!answer.Success) throw new IOException(answer.Error);
        return answer.Body.Length > Limit ? throw TooLong() : answer.Body;
    }

    static InvalidDataException TooLong() => new($"The values take more than {Limit / 1024} KB.");

    static Dictionary<string, RemoteConfigEntry> Parse(string text)
    {
        try
        {
            var values = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text, ConfigJson.Options) ?? throw new JsonException();
            return values.Where(pair => pair.Value.ValueKind != JsonValueKind.Null).ToDictionary(pair => pair.Key,
                pair => new RemoteConfigEntry(pair.Value.ValueKind == JsonValueKind.String ? pair.Value.GetString()! : pair.Value.GetRawText()));
        }
        catch (JsonException error)
        {
            // The reader's own message may quote the text, and with it a secret.
            throw new InvalidDataException($"The values are no JSON object (line {error.LineNumber + 1 ?? 1}).");
        }
    }
}
