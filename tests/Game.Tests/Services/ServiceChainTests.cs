/*
 * Checks the chain of services that a game start runs through: region, remote values, revenue
 * thresholds, consent, crash reports, messages and links. GameHost replaces the outside services
 * through its options, and TestServer plays the web servers where a real request matters. Tests
 * that look at the start itself construct the host and wait, while the others use GameHost.Start
 * and examine the running game. The small classes at the end stand for services that are missing
 * or never answer.
 */
using System.Text.Json.Nodes;
using Dravik.App.Config;
using Dravik.App.Platform;
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Logging;
using Dravik.Levels.Sets;
using Dravik.Services.Analytics;
using Dravik.Services.Attribution;
using Dravik.Services.Consent;
using Dravik.Services.Messaging;
using Dravik.Services.Outside;
using Dravik.Services.RemoteConfig;
using Dravik.Services.Social;
using Dravik.Util.Preferences;
using Xunit;

namespace Dravik.Tests.Services;

public sealed class ServiceChainTests
{
    static Contexts Contexts => Contexts.sharedInstance;

    [Fact]
    public void The_region_is_looked_up_at_the_named_address_and_kept()
    {
        // The region is taken from the reply's headers, as the body is empty. They are in lower
        // case here, and the game keeps them in upper case.
        using var lookup = new TestServer(_ => TestServer.Reply(200, "", ("x-client-region", "jp"), ("x-client-sub-region", "jp13")));
        using var game = new GameHost(new() { ConfigChanges = new Dictionary<string, object?> { ["App.RegionLookupUrl"] = lookup.Address + "/b.txt" } });
        // The reply comes from a real socket, so game time alone can't bring it.
        game.UntilInRealTime(() => PlayerRegion.Current.SubRegion == "JP13");
        Assert.Equal(("JP", "/b.txt"), (PlayerPrefs.GetString("Rovudez.Locale.Region"), lookup.Requests.Single().Target));
    }

    [Fact]
    public void Remote_values_and_revenue_thresholds_come_from_their_servers()
    {
        // Channel tt sets just the minimum revenue, so the other bounds stay open at 0 and
        // float.MaxValue. Channel "new" is unknown and not even an object, and it mustn't spoil
        // the rest.
        using var thresholds = new TestServer(200, """{ "channels": { "tt": { "type": "x", "threshold": { "ltvMinRevenueThreshold": 1.5 } }, "new": 1 } }""");
        // The address of the second server is itself a remote value, so the thresholds can be
        // asked for only after the remote values are in force. With two dollar signs, {{ }}
        // inserts the address while {0}, {1} and {2} stay in the text for the game to fill with
        // identifier, platform and region.
        using var values = new TestServer(200, $$"""{ "Service_RevenueThresholdsRequestUrl": "{{thresholds.Address}}/{0}/{1}/{2}" }""");
        using var game = new GameHost(new()
        {
            ConfigChanges = new Dictionary<string, object?> { ["App.RemoteConfigUrl"] = values.Address },
            Outside = local => local with { Region = new("JP") },
        });
        game.UntilInRealTime(() => Contexts.app.isGameReady);

        Assert.Equal($"/{AppInfo.Identifier}/android/JP", thresholds.Requests.Single().Target);
        Assert.Equal(new(0, 1.5f, float.MaxValue), Contexts.config.service.AggregatedRevenueData!.Channels!.TikTok!.Threshold);
    }

    [Fact]
    public void Services_that_fail_or_keep_silent_dont_hold_the_game_up()
    {
        // Covers several ways to fail at once: remote values and the social service whose tasks
        // never finish, a region without a name, and engine services that throw.
        using var game = new GameHost(new()
        {
            Outside = local => local with
            {
                RemoteValues = new Silent(),
                Social = new Silent(),
                Region = new(""),
                StartEngineServices = _ => throw new IOException("down"),
            },
        })
        { ExpectsErrors = true };
        // Since those tasks never finish, the game gets ready only if it gives up waiting by
        // itself; 12 seconds is the limit for that.
        game.Until(() => Contexts.app.isGameReady, seconds: 12);

        // The exception is logged under the name of its step, whereas silence is no error.
        Assert.Equal(["InitializeEngineServices: down"], game.Errors);
    }

    /// <summary>
    /// 77 is the remote value and 1 the one in the configuration file, so the result tells which of
    /// them won. The editor keeps the file's value even when remote values are on.
    /// </summary>
    [Theory]
    [InlineData(true, false, 77)]
    [InlineData(false, false, 1)]
    [InlineData(true, true, 1)]
    public void Values_reach_a_configuration_made_later_unless_switched_off_or_in_the_editor(bool isOn, bool isEditor, int value)
    {
        using var game = GameHost.Start(new()
        {
            Config = { ["App.UseRemoteConfig"] = isOn },
            Options = options => options with
            {
                RemoteValues = new Dictionary<string, RemoteConfigEntry> { ["Level_MinLevelForAds"] = new("77") },
                Outside = local => local with { Platform = local.Platform with { isEngineEditor = isEditor } },
            },
        });
        // The shipped file serves as the base, so that the other settings stay valid. Removing the
        // configuration and setting a new one is what must bring the remote values in again, long
        // after the start.
        var file = JsonNode.Parse(Content.Text("configs/Level")!)!;
        file["MinLevelForAds"] = 1;
        Contexts.config.RemoveLevelConfig();
        Contexts.config.SetLevelConfig(ConfigFile.Parse<LevelConfig>(file.ToJsonString()));
        Assert.Equal(value, Contexts.config.level.MinLevelForAds);
    }

    /// <summary>
    /// The two consents differ in each case, so a service that listened to the wrong one would
    /// fail.
    /// </summary>
    [Theory]
    [InlineData(GdprStatus.OptIn, GdprStatus.OptOut)]
    [InlineData(GdprStatus.OptOut, GdprStatus.NotAffected)]
    public void Each_service_learns_what_the_player_allows(GdprStatus analytics, GdprStatus advertising)
    {
        using var game = GameHost.Start(new()
        {
            Stored = { [ConsentKeys.Analytics] = (int)analytics, [ConsentKeys.Advertising] = (int)advertising },
            Config = { ["Service.AdjustConversionValue"] = "abc123" },
        });
        // The two questions have different defaults: analytics needs an explicit OptIn, while
        // sharing for advertising is lost only by an OptOut, so NotAffected allows it. The
        // campaign is delivered after the start and must lead to campaign_details only if
        // analytics is allowed.
        var (outside, counts, shares) = (OutsideServices.Current, analytics == GdprStatus.OptIn, advertising != GdprStatus.OptOut);
        ((LocalAttribution)outside.Attribution).Deliver(new("spring", "group", "net"));

        // With OptIn each entry must be true and with OptOut each must be false, so one forgotten
        // service is enough to fail.
        Assert.All(
        [
            outside.Attribution.IsEnabled, outside.Social.Consent.AutoLogAppEvents, outside.CrashReports.IsCollecting, outside.CrashReports.UserId != null,
            outside.CrashReports.EngineMetadata.ContainsKey("user_id"), outside.InAppMessages.IsCollecting, Contexts.app.hasAdId,
            Has("trigger_popup"), Has("login"), Has("user noads=false"), Has("user ad_id="), Has("[attribution] event seconds_since_install=0"),
            Has("campaign_details campaign=spring medium=group source=net"),
        ], holds => Assert.Equal(counts, holds));
        Assert.Equal(shares, outside.Attribution.SharesWithThirdParties);
        // A refusal is passed on to the social service as the option LDU; without one the list is
        // empty.
        Assert.Equal(shares ? [] : ["LDU"], outside.Social.Consent.DataProcessingOptions);
        Assert.Equal("Dravik", outside.Attribution.SessionCallbackParameters["game"]);
        // The attribution event shows up in the reports with its time, but the configured token
        // must not.
        Assert.DoesNotContain(game.Reports(), line => line.Contains("abc123"));

        bool Has(string report) => game.Reports(report).Length > 0;
    }

    /// <summary>It may come from several threads, and about another number each time.</summary>
    [Theory]
    [InlineData(GdprStatus.OptIn, 1)]
    [InlineData(GdprStatus.OptOut, 0)]
    public void An_error_that_comes_back_is_reported_once_and_none_after_a_refusal(GdprStatus analytics, int reports)
    {
        // Errors are expected here, so that the thousand logged below don't fail the host itself.
        using var game = GameHost.Start(new() { Stored = { [ConsentKeys.Analytics] = (int)analytics }, ExpectsErrors = true });
        // The messages differ in their number alone and yet count as one error. Parallel.For
        // returns when the last call is done, so the count below is final.
        Parallel.For(0, 1000, number => Log.Error($"Entity {number} is gone"));
        Assert.Equal(reports, game.Reports("[error] Entity").Length);
    }

    [Fact]
    public void A_refusal_of_error_reports_holds_though_the_analytics_fail()
    {
        // Missing names an absent dependency, so the analytics never come into use. The refusal
        // has to reach the crash reports all the same.
        using var game = GameHost.Start(new()
        {
            Stored = { [ConsentKeys.Analytics] = (int)GdprStatus.OptOut },
            ExpectsErrors = true,
            Options = options => options with { Outside = local => local with { Analytics = new Missing() } },
        });
        Assert.False(OutsideServices.Current.CrashReports.IsCollecting);
    }

    [Fact]
    public void Damaged_progress_is_reported_though_it_is_read_first()
    {
        // The folder is made by the test because the damaged file must lie in it before the host
        // exists.
        var folder = GameHost.NewDataFolder();
        File.WriteAllText(Path.Combine(folder, "progress.json"), "{");
        // The progress is read before reports can be sent, so the error has to be held until then.
        // The block closes the host before the folder is deleted.
        using (var game = new GameHost(new() { DataFolder = folder }) { ExpectsErrors = true })
            Assert.Contains("progress.json is damaged", Assert.Single(game.Reports("[error]")));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_link_is_reported_and_taken_only_by_a_processor_that_finds_its_keys()
    {
        using var game = GameHost.Start(new() { Options = options => options with { Link = new("https://example.org/?gift=a%20b&id=x") } });
        Assert.Equal(["deeplink_open id=x"], game.Reports("deeplink_open"));

        // The link has no sender, so the first processor doesn't run and leaves the link for the
        // next. The second finds its key, gets "a b" with %20 decoded, and the link is gone
        // afterwards. In the other order the first claim wouldn't be tested.
        var (other, gift) = (new Processor("gift", "sender"), new Processor("gift"));
        other.Process(Contexts);
        gift.Process(Contexts);
        Assert.Equal((null, "a b", false), (other.Taken, gift.Taken, Contexts.app.hasDynamicLink));
    }

    /// <summary>
    /// Taken is set in Execute alone, so null means that the processor was passed over.
    /// </summary>
    sealed class Processor(params string[] keys) : AbstractDynamicLinkProcessor
    {
        public string? Taken { get; private set; }

        public override IReadOnlyList<string> RequiredKeys => keys;

        public override void Execute(Contexts contexts) => Taken = Data["gift"];
    }

    /// <summary>
    /// Analytics that report a missing dependency when asked, which tells the game that they can't
    /// be used.
    /// </summary>
    sealed class Missing : IAnalytics
    {
        public Task<string?> FindMissingDependencies() => Task.FromResult<string?>("the net");

        public void LogEvent(string name, IReadOnlyList<(string Name, object? Value)> parameters)
        {
        }

        public void SetUserProperty(string name, string value)
        {
        }
    }

    /// <summary>
    /// Plays two services whose tasks come from a source that is never completed: they neither
    /// succeed nor fail, so a caller without a time limit would wait for good.
    /// </summary>
    sealed class Silent : IRemoteValues, ISocial
    {
        readonly TaskCompletionSource<bool> never = new();

        public IReadOnlyDictionary<string, RemoteConfigEntry> AllValues { get; } = new Dictionary<string, RemoteConfigEntry>();
        public bool IsInitialized => false;
        public SocialConsent Consent { get; set; } = null!;

        public Task<bool> Fetch() => never.Task;
        public Task Activate() => never.Task;
        public Task Initialize() => never.Task;
        public void ActivateApp() { }
        public void LogAppEvent(string name, float? valueToSum, IReadOnlyList<(string Name, object? Value)>? parameters) { }
    }
}
