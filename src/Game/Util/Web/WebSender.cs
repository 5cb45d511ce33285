using Dravik.Engine.Web;

namespace Dravik.Util.Web;

/// <summary>Who answers a service's requests: the net, or a stand-in.</summary>
public interface IWebSender
{
    Task<WebResponse> Send(WebRequest request, CancellationToken cancellation = default);
}

public sealed class EngineWebSender : IWebSender
{
    public static readonly EngineWebSender Instance = new();

    public Task<WebResponse> Send(WebRequest request, CancellationToken cancellation = default) => request.Send(cancellation);
}
