using System.Text.Json;
using Dravik.Engine.Web;
using Dravik.Ui.Popups;

namespace Dravik.Services.Consent;

/// <param name="Idfv">The id of the device.</param>
public sealed record DeleteDataRequestData(string EmailAddress, string Idfv, string AdvertisingId);

public static class GdprOptOutHelper
{
    public static Task<WebResponse> SendDeleteDataRequest(Contexts contexts, DeleteDataRequestData data)
    {
        var config = contexts.config.app;
        return new WebRequest(config.GdprDeleteDataUrl)
        {
            Method = HttpMethod.Delete,
            Headers = { ["x-api-key"] = config.GdprDeleteDataKey, ["x-api-version"] = config.GdprDeleteDataVersion },
            Body = JsonSerializer.Serialize(data),
            IsConfidential = true,
        }.Send();
    }

    /// <summary>The player's choice stands. Each is told on an entity of its own, so that the second is heard as well.</summary>
    internal static void Finish(Contexts contexts, GameEntity view)
    {
        view.Answer(true);
        contexts.app.CreateEntity().isGdprConsentUpdated = true;
    }
}
