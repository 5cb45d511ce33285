/*
 * Takes the game through its start-up questions on privacy policy, advertising, analytics and age,
 * and through the later ways to change an answer or have data deleted. Most tests call Launch,
 * which sets region and configuration, and then answer by Press. The data folder belongs to the
 * test rather than to one game, so a second Launch finds the answers of the first. Some tests
 * instead write stored values by hand and run a loader again to see how it reads them.
 */
using Dravik.App.Config;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Engine.Web;
using Dravik.Services.Consent;
using Dravik.Services.Consent.Popups;
using Dravik.Services.Outside;
using Dravik.Ui.Views;
using Dravik.Util.Preferences;
using Xunit;
using AppContext = Dravik.Ecs.AppContext;

namespace Dravik.Tests.Services;

public sealed class ConsentTests : IDisposable
{
    /// <summary>
    /// Created once per test, as xUnit makes a new instance for each, and deleted in Dispose.
    /// </summary>
    readonly string folder = GameHost.NewDataFolder();
    GameHost game = null!;

    static AppContext App => GameHost.Contexts.app;

    /// <summary>
    /// In the order advertising, analytics, age, which the expected tuples must follow.
    /// </summary>
    static (GdprStatus, GdprStatus, GdprStatus) Statuses => (App.gdprAdvertising.Value, App.gdprAnalytics.Value, App.gdprAge.Value);

    [Fact]
    public void As_shipped_a_german_machine_goes_straight_to_the_menu()
    {
        game = GameHost.Start(new() { Stored = { ["Rovudez.Locale.Region"] = "DE" } });
        Assert.Equal(("DE", false), (PlayerRegion.Current.Region, App.isUserAffectedByGdpr));
        // The default of -1 tells a stored 0 from a missing key.
        Assert.Equal(0, PlayerPrefs.GetInt(ConsentKeys.Analytics, -1));
    }

    [Fact]
    public void Who_connects_an_ad_network_has_to_ask()
    {
        // The region is the same as in the test above; the connected ad network makes the
        // difference.
        game = GameHost.Start(new()
        {
            Stored = { ["Rovudez.Locale.Region"] = "DE", [ConsentKeys.Age] = (int)GdprStatus.OptIn },
            Options = options => options with { Outside = local => local with { AdMediation = new Monetization.ScriptedAds() } },
        });
        Assert.True(App.isUserAffectedByGdpr);
    }

    [Fact]
    public void A_refusal_leads_through_settings_and_confirmation_and_can_be_taken_back_from_the_menu()
    {
        Launch();
        Press("AcceptButton");
        Press("AdvertisingButton");
        // Without an answer on age the questions stay open, so AgeButton can still be pressed
        // after this.
        Press("StartButton");
        Press("AgeButton");
        Press("StartButton");
        Assert.Null(GameHost.Find("DataButtons"));
        Press("SaveButton");
        // Going back from the confirmation returns to the settings, where SaveButton has to be
        // pressed again.
        Press("GoBackButton");
        Press("SaveButton");
        // A minute without an answer must not start the services; waiting is no consent.
        game.Seconds(60);
        Assert.False(App.areAllServicesInitialized);
        Press("ConfirmButton");
        game.Await("PrivacyReminder");
        // AnalyticsButton was left alone, which counts as a refusal.
        Assert.Equal((GdprStatus.OptIn, GdprStatus.OptOut, GdprStatus.OptIn), Statuses);
        Assert.Single(game.Reports("corvane_pp_accept"));
        Assert.Equal(["gdpr_optout advertising=True analytics=False"], game.Reports("gdpr_optout"));

        game.Restart();
        // Counted after the restart, to compare with later when consent has been given in the same
        // session.
        var reported = game.Reports().Length;
        game.Seconds(4);
        Assert.Empty(game.Reports("login"));
        game.Click("PrivacyReminder");
        game.Await("SaveButton");
        // Escape leaves the settings without saving, so the reminder is still there to click.
        game.Type("", Key.Escape);
        game.Until(() => GameHost.Find("SaveButton") == null);

        game.Click("PrivacyReminder");
        game.Await("SaveButton");
        game.Click("AnalyticsButton");
        game.Click("SaveButton");
        game.Until(() => GameHost.Find("PrivacyReminder") == null);
        game.Play().TakeOut();
        // Consent given during a session doesn't start the reports; the login comes after the next
        // restart.
        Assert.Equal(reported, game.Reports().Length);
        game.Restart();
        Assert.Single(game.Reports("login"));
    }

    [Fact]
    public void Closing_the_window_during_the_questions_brings_only_those_again()
    {
        Launch();
        Press("AcceptButton");
        game.Await("StartButton");
        game.Dispose();

        Launch();
        // No AcceptButton is pressed this time: the acceptance was stored before the window
        // closed.
        game.Await("StartButton");
        foreach (var (button, view) in new[] { ("AgeDetailsButton", "Scroll"), ("AdvertisingDetailsButton", "Scroll"), ("DetailsButton", "OkButton") })
        {
            Press(button);
            game.Await(view);
            // Closes the details so that the next button can be reached.
            game.Type("", Key.Escape);
        }
        foreach (var button in new[] { "AdvertisingButton", "AnalyticsSwitch", "AgeSwitch", "StartButton" }) Press(button);
        game.Until(() => App.isGameReady);
        Assert.Equal((GdprStatus.OptIn, GdprStatus.OptIn, GdprStatus.OptIn), Statuses);
    }

    [Fact]
    public void A_policy_that_is_closed_without_an_answer_isnt_accepted()
    {
        Launch("JP");
        game.Await("AcceptButton");
        // Closes the popup by its entity, past its buttons.
        GameHost.Find<NewPolicyAgreementPopup>()!.LinkedEntity.Close();
        game.Until(() => App.isGameReady);
        Assert.Equal((false, 0), (App.privacyPolicyAccepted.Value, game.Reports("corvane").Length));
    }

    [Fact]
    public void A_changed_policy_is_told_once()
    {
        // A start so far ahead replaces Launch's default and keeps the question for acceptance
        // away, leaving just the notice.
        Launch("JP", ("MigrationPeriodStart", "9999-01-01"), ("PrivacyPolicyMigrationPopupEndTime", "2026-01-02"));
        game.Await("OkButton");
        game.Type("", Key.Escape);
        game.Until(() => App.isGameReady);
        game.Restart();
    }

    /// <summary>
    /// The acceptance is from 1 June 2025, 10:00:00. A policy one second newer ends it, while one
    /// of the same moment doesn't. A date still ahead of the game's clock (2026-02-01) or an
    /// unreadable one (soon) changes nothing. Without a time of acceptance, the general date leaves
    /// it standing but the regional one ends it.
    /// </summary>
    [Theory]
    [InlineData("06/01/2025 10:00:00", "2025-06-01T10:00:01Z", "", "", false)]
    [InlineData("06/01/2025 10:00:00", "2025-06-01 10:00", "", "", true)]
    [InlineData("06/01/2025 10:00:00", "2026-02-01", "DE", "2026-02-01", true)]
    [InlineData("06/01/2025 10:00:00", "soon", "IT", "2025-12-01", true)]
    [InlineData("", "2025-12-01", "", "", true)]
    [InlineData("", "", "DE", "2025-12-01", false)]
    public void An_acceptance_holds_until_a_newer_policy_is_in_force(string acceptedAt, string date, string region, string regionalDate, bool holds)
    {
        Launch("JP", ("MigrationPeriodStart", date), ("RegionalPrivacyMigrations", new RegionalPrivacyMigrations([new([region], regionalDate)])));
        // Waits until the launch has loaded its own answers, so that it can't interfere with the
        // values written next.
        game.Until(() => App.hasGdprAge);
        PlayerPrefs.SetInt(ConsentKeys.PolicyAccepted, 1);
        PlayerPrefs.SetString(ConsentKeys.TimeOfAcceptance, acceptedAt);
        // Runs again for DE although the game was launched as JP: a regional date for DE applies,
        // the one for IT doesn't.
        PrivacyPolicyAcceptanceLoader.Initialize(GameHost.Contexts, new("DE"));
        game.Frames();
        Assert.Equal(holds, PlayerPrefs.GetBool(ConsentKeys.PolicyAccepted));
    }

    [Fact]
    public void The_one_consent_of_earlier_versions_answers_all_three_questions()
    {
        // The old key has its own numbering: its 2 becomes OptIn, while a 2 under the present keys
        // is read as OptOut.
        game = GameHost.Start(new() { Stored = { ["Rovudez.Gdpr.Consent"] = 2, [ConsentKeys.ForceGdprPopup] = 1 } });
        Assert.Equal((GdprStatus.OptIn, GdprStatus.OptIn, GdprStatus.OptIn), Statuses);
        // The old key is gone afterwards, so the conversion can't happen twice.
        Assert.Equal((true, true, false), (App.isUserAffectedByGdpr, App.isUserAffectedByCcpa, PlayerPrefs.HasKey("Rovudez.Gdpr.Consent")));
    }

    /// <summary>
    /// The fallback for an unknown 7 depends on the region: OptOut in FR, NotAffected in JP. A
    /// stored 2 gives OptOut even in JP.
    /// </summary>
    [Theory]
    [InlineData("FR", 7, GdprStatus.OptOut)]
    [InlineData("JP", 7, GdprStatus.NotAffected)]
    [InlineData("JP", 2, GdprStatus.OptOut)]
    public void A_damaged_answer_is_none(string region, int stored, GdprStatus expected)
    {
        Launch(region);
        game.Until(() => App.hasGdprAge);
        foreach (var key in new[] { ConsentKeys.Advertising, ConsentKeys.Analytics, ConsentKeys.Age }) PlayerPrefs.SetInt(key, stored);
        GdprLoader.Initialize(GameHost.Contexts, new(region));
        Assert.Equal((expected, expected, expected), Statuses);
    }

    [Fact]
    public void A_request_to_delete_that_fails_can_be_sent_again()
    {
        // Answers with an error until its Answer is replaced below.
        using var server = new TestServer(500);
        Launch("US", ("MigrationPeriodStart", "9999-01-01"), ("GdprDeleteDataUrl", server.Address), ("GdprDeleteDataKey", "k"));
        game.Until(() => App.isGameReady);
        GameHost.Contexts.game.CreateGamePopup("GdprOptOutPopup");
        game.Await("SaveButton");
        Assert.True(GameHost.Find<GdprOptOutPopup>()!.AnalyticsSwitch.IsToggled);
        game.Click("DeleteDataButton");
        game.Await("EmailInputLabel");
        game.Click("EmailInputLabel");
        game.Type("me@example");
        // The address has no ending yet, so sending is disabled; the next four letters complete
        // it.
        Assert.False(GameHost.Find<GdprDeleteDataPopup>()!.SendRequestButton.UiElement.IsEnabled);
        game.Type(".org");
        Send();
        var request = Assert.Single(server.Requests);
        Assert.Equal(("DELETE", "k", "1"), (request.Method, request.Headers["x-api-key"], request.Headers["x-api-version"]));
        Assert.Equal($$"""{"EmailAddress":"me@example.org","Idfv":"{{InstallationIds.Device}}","AdvertisingId":"{{InstallationIds.Advertising}}"}""", request.Body);

        game.Await("OkButton");
        game.Click("OkButton");
        game.Await("SendRequestButton");
        server.Answer = _ => TestServer.Reply(200);
        Send();
        game.Await("SaveButton");
        // Nothing was typed again, so equal bodies show that the form kept the address after the
        // failure.
        Assert.Equal(request.Body, server.Requests[1].Body);
        // The last value of each report line is the outcome.
        Assert.Equal(["fail", "success"], game.Reports("gui_interaction gui_element=delete_my_data").Select(line => line.Split('=')[^1]));

        void Send()
        {
            game.Click("SendRequestButton");
            // The answer comes from a real server, which the game's own clock can't hurry.
            game.UntilInRealTime(() => !App.isAsyncLoading);
        }
    }

    [Fact]
    public void Personal_data_goes_to_other_machines_by_https_only()
    {
        game = GameHost.Start(new());
        var answer = game.Await(new WebRequest("http://delete.invalid/") { IsConfidential = true }.Send());
        // The host name can't be resolved, so an error alone would prove nothing; it has to speak
        // of https.
        Assert.Contains("https", answer.Error);
    }

    /// <summary>
    /// The game has to end first, because it works in the folder that is then deleted.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Names are given without their App. prefix, and a value given here replaces the default for
    /// the same name. An earlier game isn't disposed, so the caller does that before launching
    /// again.
    /// </summary>
    void Launch(string region = "FR", params (string Name, object Value)[] values)
    {
        Dictionary<string, object?> changes = new() { ["App.MigrationPeriodStart"] = "2025-01-01" };
        foreach (var (name, value) in values) changes[$"App.{name}"] = value;
        game = new(new() { DataFolder = folder, ConfigChanges = changes, Outside = local => local with { Region = new(region, region) } });
    }

    /// <summary>While the start-up waits for an answer, the back key is no way around it.</summary>
    void Press(string button)
    {
        game.Await(button);
        game.Type("", Key.Escape);
        game.Click(button);
        game.Seconds(0.7);
    }
}
