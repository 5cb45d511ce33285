using Dravik.Engine.Timing;

namespace Dravik.Monetization.Bidding;

/// <summary>The outside network that bids for a place before the mediation fills it. It answers on the main thread, never from within a call.</summary>
public interface IHeaderBidding
{
    /// <param name="mediator">The platform that will use its bids.</param>
    void Initialize(string appId, string mediator);

    /// <summary>A banner's request may go on answering until it is cancelled.</summary>
    void RequestBid(BidRequest request, Action<Bid> onAnswer, CancellationToken cancellation = default);
}

public sealed record BidRequest(string SlotId, int Width, int Height, bool IsVideo);

/// <param name="Content">The network's response or its error, in a form that the mediation reads.</param>
public sealed record Bid(bool Success, object Content);

/// <summary>Nobody bids on this machine.</summary>
public sealed class LocalHeaderBidding : IHeaderBidding
{
    public void Initialize(string appId, string mediator)
    {
    }

    public void RequestBid(BidRequest request, Action<Bid> onAnswer, CancellationToken cancellation = default) => MainThread.Post(() =>
    {
        if (!cancellation.IsCancellationRequested) onAnswer(new(Success: false, "no bid"));
    });
}
