using Dravik.App.Boot;
using Dravik.App.Platform;
using Dravik.Monetization.Bidding;
using Dravik.Monetization.Practice;
using Dravik.Monetization.Providers;
using Dravik.Monetization.Store;
using Dravik.Services.Analytics;
using Dravik.Services.Attribution;
using Dravik.Services.Messaging;
using Dravik.Services.RemoteConfig;
using Dravik.Services.Social;

namespace Dravik.Services.Outside;

/// <summary>
/// All that stands for somebody outside. As shipped none of it leaves this machine; to connect a real service, or to
/// script one in a test, put another in its place through the options of the start.
/// </summary>
public sealed record OutsideServices(IAnalytics Analytics, IRemoteValues RemoteValues, IAttribution Attribution, ISocial Social)
{
    static readonly Type[] local =
    [
        typeof(LocalAnalytics), typeof(LocalRemoteValues), typeof(LocalAttribution), typeof(LocalSocial), typeof(CrashReports), typeof(InAppMessages),
        typeof(PracticeAds), typeof(LocalHeaderBidding),
    ];

    public static OutsideServices Current => Contexts.sharedInstance.app.outsideServices.Value;

    /// <summary>None of those that learn something about the player has been replaced.</summary>
    public bool AreLocal => new object[] { Analytics, RemoteValues, Attribution, Social, CrashReports, InAppMessages, AdMediation, HeaderBidding }
        .All(service => local.Contains(service.GetType()));

    public Inbox Inbox { get; init; } = new();

    public CrashReports CrashReports { get; init; } = new();

    public InAppMessages InAppMessages { get; init; } = new();

    public TrackingAuthorization TrackingAuthorization { get; init; } = new();

    public IAdMediation AdMediation { get; init; } = new PracticeAds();
    public IHeaderBidding HeaderBidding { get; init; } = new LocalHeaderBidding();

    /// <summary>Tells an ad network something about the player, under a key of its own.</summary>
    public Action<string, object> SetAdNetworkMetadata { get; init; } = (_, _) => { };

    public IStore Store { get; init; } = new PracticeStore();

    /// <summary>Makes the service that suits the store.</summary>
    public Func<IStore, IapService> IapServiceFactory { get; init; } = store => new(store);

    /// <summary>Brings up the online services of the engine in an environment of this name. Ours has none.</summary>
    public Func<string, Task> StartEngineServices { get; init; } = _ => Task.CompletedTask;

    /// <summary>Stored names and products belong to this platform, wherever the game runs.</summary>
    public CurrentPlatformData Platform { get; init; } = new(isEngineEditor: false, isAndroid: true, isIos: false);

    /// <summary>The name by which servers know the game.</summary>
    public string AppIdentifier { get; init; } = AppInfo.Identifier;

    /// <summary>Where the player is taken to be, whatever the machine says.</summary>
    public PlayerRegion? Region { get; init; }

    /// <param name="reportFolder">Without one the reports are kept nowhere.</param>
    public static OutsideServices Local(string? reportFolder, IRemoteValues remoteValues)
    {
        var log = new ReportLog(reportFolder);
        return new(new LocalAnalytics(log), remoteValues, new LocalAttribution(log), new LocalSocial(log))
        {
            CrashReports = new(log),
            SetAdNetworkMetadata = (key, value) => log.Write("[ad network] metadata", (key, value)),
        };
    }
}

[App, SingleInstance]
public sealed class OutsideServicesComponent : IComponent { public OutsideServices Value; }
