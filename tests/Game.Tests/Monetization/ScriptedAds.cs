/*
 * Stands in for both the ad mediation and the header bidding, so that a test decides what the
 * network does. Install puts one instance into the game's outside services; the game then calls
 * it, and tests read the recorded calls, load times and bids. Only a load answers by itself,
 * through an event posted to the main thread. All other ad events are raised by the test through
 * Report, and bids are answered through the stored callbacks.
 */
using Dravik.Composition;
using Dravik.Engine.Maths;
using Dravik.Engine.Timing;
using Dravik.Monetization.Bidding;
using Dravik.Monetization.Providers;

namespace Dravik.Tests.Monetization;

/// <summary>A mediation that does nothing by itself but note its calls. Loads succeed unless told otherwise.</summary>
sealed class ScriptedAds : IAdMediation, IHeaderBidding
{
    public static readonly AdUnit Video = new(AdFormat.Rewarded, "practice"), Interstitial = new(AdFormat.Interstitial, "between"), Banner = new(AdFormat.Banner, "strip");

    /// <summary>
    /// Load adds a unit and Show takes it out. A failed load does not remove a unit that was
    /// already ready.
    /// </summary>
    readonly HashSet<AdUnit> ready = [];

    public event Action<AdEvent>? Reported;

    public string Platform => "scripted";

    public string CountryCode
    {
        get
        {
            BreakIf(nameof(CountryCode));
            return "NO";
        }
    }

    /// <summary>
    /// Completed by default; a test can hand in an unfinished task to hold up the start.
    /// </summary>
    public Task Start { get; init; } = Task.CompletedTask;
    public bool FailsToLoad { get; set; }

    /// <summary>The name of the call that throws.</summary>
    public string? BreaksAt { get; set; }
    public List<string> Calls { get; } = [];
    public List<double> VideoLoads { get; } = [];
    /// <summary>
    /// Nothing answers a bid until the test calls the stored Answer.
    /// </summary>
    public List<(BidRequest Request, Action<Bid> Answer, CancellationToken Cancellation)> Bids { get; } = [];
    public AdConsent? Consent { get; private set; }

    /// <summary>
    /// This replaces any earlier Outside without calling it, so other changes must be wrapped
    /// around it.
    /// </summary>
    public StartOptions Install(StartOptions options) => options with
    {
        Outside = local => local with { AdMediation = this, HeaderBidding = this, Region = new("") },
    };

    /// <summary>
    /// Every event carries a revenue of 0.25 and the same error, whatever its kind, so three
    /// RevenuePaid events add up to 0.75.
    /// </summary>
    public void Report(AdUnit unit, params AdEventKind[] kinds)
    {
        foreach (var kind in kinds) Reported?.Invoke(new(unit, kind, "net", "art", Revenue: 0.25, new("NoFill", "empty", 204, "none")));
    }

    public Task Initialize(string sdkKey)
    {
        // After a restart the same instance serves a new game, so the old game's handlers are
        // dropped. Handlers must therefore be added after this call.
        Reported = null;
        Calls.Add("start");
        return Start;
    }

    public void Load(AdUnit unit)
    {
        BreakIf(nameof(Load));
        Calls.Add($"load {unit.Id}");
        if (unit == Video) VideoLoads.Add(Clock.UnscaledTime);
        if (!FailsToLoad) ready.Add(unit);
        // The event is posted, so the caller returns from Load before hearing the result.
        // FailsToLoad is read again when it runs, so a test should not change it in between.
        MainThread.Post(() => Report(unit, FailsToLoad ? AdEventKind.LoadFailed : AdEventKind.Loaded));
    }

    public bool IsReady(AdUnit unit)
    {
        BreakIf(nameof(IsReady));
        return ready.Contains(unit);
    }

    public void Show(AdUnit unit)
    {
        BreakIf(nameof(Show));
        // A shown unit must be loaded again. No event is raised here, and a Show that breaks
        // leaves the unit ready.
        ready.Remove(unit);
    }

    public void SetConsent(AdConsent consent) => Consent = consent;
    public void SetUserId(string id) => Calls.Add($"user {id}");
    public void SetLocalExtraParameter(AdUnit unit, string key, object value) => Calls.Add($"{key} {unit.Id} {value}");

    public void CreateBanner(AdUnit unit, MediatedBannerPosition position)
    {
        BreakIf(nameof(CreateBanner));
        Calls.Add($"create {position}");
    }

    public void ShowBanner(AdUnit unit) { }
    public void SetBannerBackgroundColor(AdUnit unit, Color color) { }
    public void HideBanner(AdUnit unit) { }
    public void DestroyBanner(AdUnit unit) => Calls.Add("destroy");
    public void ShowMediationDebugger() { }
    public void Initialize(string appId, string mediator) => Calls.Add("bidding");
    public void RequestBid(BidRequest request, Action<Bid> onAnswer, CancellationToken cancellation = default) => Bids.Add((request, onAnswer, cancellation));

    void BreakIf(string call)
    {
        // The call keeps throwing until BreaksAt is changed. Only members that call this method
        // can break.
        if (BreaksAt == call) throw new InvalidOperationException("The network is broken.");
    }
}
