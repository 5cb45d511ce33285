/*
 * Starts the game again and again with a different file of remote values and checks what comes
 * into force, what is reported and what is kept between starts. StartWith writes the file into the
 * game's folder, restarts the game and returns the reports added by that start. The order of the
 * calls within a test matters, because each set is compared with what earlier starts left behind.
 */
using Dravik.Ecs;
using Dravik.Engine.Storage;
using Dravik.Services.RemoteConfig;
using Xunit;

namespace Dravik.Tests.Services;

public sealed class RemoteFileTests
{
    static ConfigContext Config => GameHost.Contexts.config;

    [Fact]
    public void A_value_and_an_experiment_are_reported_when_they_come_change_and_go()
    {
        using var game = GameHost.Start(new());
        var shipped = Config.level.MinLevelForAds;
        // The prefix is cut from an experiment's key, so brindle_exp_order becomes the id "order".
        // An empty group starts no experiment, and neither does a key that carries the prefix
        // twice.
        Assert.Equal(["ab_test_start ab_exp_id=order ab_group=b", "remote_config_value name=Level_MinLevelForAds value=77 previous_value= has_changed=true"],
            StartWith(game, """{ "Level_MinLevelForAds": 77, "brindle_exp_order": "b", "brindle_exp_off": "", "brindle_exp_brindle_exp_order": "x" }"""));
        Assert.Equal(77, Config.level.MinLevelForAds);
        // The text "77" equals the number 77 of the start before, so nothing has changed. A move
        // from group b to c is neither a start nor an end, so it isn't reported either.
        Assert.Empty(StartWith(game, """{ "Level_MinLevelForAds": "77", "brindle_exp_order": "c" }"""));

        // With an unreadable file the shipped value is in force again, yet no experiment is
        // reported as ended.
        Assert.Empty(StartWith(game, "{ damaged"));
        Assert.Equal(shipped, Config.level.MinLevelForAds);
        // The long text alone has 262,144 characters, which makes the file too large to be taken;
        // its 5 is never reported.
        Assert.Empty(StartWith(game, $$"""{ "Level_MinLevelForAds": 5, "Long": "{{new string('x', 256 * 1024)}}" }"""));

        // The previous value is 77 and the group c: the comparison is with the last set that could
        // be read, not with the damaged or the oversized file in between.
        Assert.Equal(["ab_test_end ab_exp_id=order ab_group=c", "remote_config_value name=Level_MinLevelForAds value=8 previous_value=77 has_changed=true"],
            StartWith(game, """{ "Level_MinLevelForAds": 8 }"""));
        Assert.Equal(["user brindle_exp_order=b", "user brindle_exp_order cleared"], game.Reports("user brindle_exp"));
    }

    [Fact]
    public void What_was_loaded_before_the_fetch_follows_and_a_bad_value_is_named_once()
    {
        using var game = GameHost.Start(new());
        // Set after the first start, since the bad values arrive with the restart inside
        // StartWith.
        game.ExpectsErrors = true;
        StartWith(game, """
            {
              "App_UseReachability": "perhaps", "App_AdFreeSkips": 9, "Service_IapStoreCommission": 0.15, "Dravik_CameraZoomTutorialLevel": -1,
              "App_RegionalPrivacyMigrations": { "regionalPrivacyMigrations": [{ "Regions": ["DE"], "MigrationPeriodStartUtc": "2030-01-01" }] }
            }
            """);

        Assert.Equal((9, 0.15f), (Config.app.AdFreeSkips, Config.service.IapStoreCommission));
        Assert.Equal(["DE"], Config.app.RegionalPrivacyMigrations.regionalPrivacyMigrations.Single().Regions);
        // "perhaps" is no truth value and -1 is out of range. Each is named by one error, whose
        // first word is the property, and the good values next to them still count.
        Assert.Equal(["useReachability", "cameraZoomTutorialLevel"], game.Errors.Select(error => error.Split(' ')[0]));
    }

    [Fact]
    public void Kept_values_that_are_damaged_dont_keep_new_ones_out()
    {
        // The raw string keeps the escape, so the stored JSON holds half of a surrogate pair,
        // which can't be turned into text. The failure must stay with the kept values and not stop
        // the new file.
        using var game = GameHost.Start(new() { Stored = { ["Rovudez.RemoteConfig.Activated"] = """{ "Level_MinLevelForAds": "\ud800" }""" } });
        StartWith(game, """{ "Level_MinLevelForAds": 77 }""");
        Assert.Equal(77, Config.level.MinLevelForAds);
    }

    [Fact]
    public void A_secret_is_used_but_stands_in_no_file_and_is_new_only_once()
    {
        using var game = GameHost.Start(new());
        const string Values = """{ "App_GdprDeleteDataKey": "open-sesame", "Pass_TokenBlockDailyCap": 5 }""";
        Assert.Contains("remote_config_value name=Pass_TokenBlockDailyCap value=5 previous_value= has_changed=true", StartWith(game, Values));
        // The same values again report nothing, so the secret is recognised as known although its
        // text isn't kept in the progress file.
        Assert.Empty(StartWith(game, Values));

        Assert.Equal("open-sesame", Config.app.GdprDeleteDataKey);
        // Written out first, as the check reads the file and would otherwise miss what is still in
        // memory.
        PreferenceStore.Current.Flush();
        Assert.DoesNotContain("sesame", File.ReadAllText(Path.Combine(game.Folder, "progress.json")) + string.Concat(game.Reports()));
    }

    /// <summary>The reports about remote values that this start adds.</summary>
    static string[] StartWith(GameHost game, string values)
    {
        // Reports pile up over restarts, so those already there are counted before the restart and
        // skipped after it. The file must be in place before Restart, because the values are read
        // while the game starts.
        var known = game.Reports().Length;
        File.WriteAllText(Path.Combine(game.Folder, LocalRemoteValues.FileName), values);
        game.Restart();
        return [.. game.Reports().Skip(known).Where(line => line.StartsWith("remote_") || line.StartsWith("ab_test"))];
    }
}
