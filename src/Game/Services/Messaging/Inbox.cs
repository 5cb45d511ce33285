using Dravik.Services.Outside;

namespace Dravik.Services.Messaging;

public sealed record PushMessage(IReadOnlyDictionary<string, string> Data);

/// <summary>
/// Where links and push messages arrive, on any thread. Nothing is registered with the system: the one link that comes is
/// the one that the game was started with.
/// </summary>
public class Inbox(Uri? openingLink = null)
{
    Action<Uri>? onLink;
    Action<PushMessage>? onMessage;

    public virtual void ListenForLinks(Action<Uri> listener)
    {
        onLink = listener;
        if (Interlocked.Exchange(ref openingLink, null) is { } link) Deliver(link);
    }

    public virtual void ListenForMessages(Action<string> tokenListener, Action<PushMessage> listener)
    {
        onMessage = listener;
        tokenListener(InstallationIds.PushToken);
    }

    public void Deliver(Uri link) => onLink?.Invoke(link);

    public void Deliver(PushMessage message) => onMessage?.Invoke(message);
}
