/*
 * Checks the progression track, where each won level fills the current stop and a full stop gives
 * coins or offers a skin. Start stores a position and fixes the rewards by config, so a win adds
 * exactly 50 progress and a coin payment is 30. Win plays a level to its popup, and Track then
 * shows the position and progress that resulted. Restarts, kills and a second PreferenceStore show
 * what of this reached the disk.
 */
using Dravik.App.Platform;
using Dravik.Ecs;
using Dravik.Engine.Storage;
using Dravik.Meta.SkinTrack;
using Dravik.Meta.Skins;
using Dravik.Monetization.Ads;
using Xunit;

namespace Dravik.Tests.Meta;

public sealed class SkinTrackTests
{
    static GameContext Game => GameHost.Contexts.game;
    /// <summary>
    /// Obtained counts the stops already passed and so is also the index of the next one; passing a
    /// stop raises it by one and sets Progress to 0.
    /// </summary>
    static (int Obtained, int Progress) Track => (Game.progressionTrackTargetIndex.Value, Game.skinProgress.Value);

    /// <summary>
    /// In the expected text "o" is a stop of coins, a number is the place of its skin among the
    /// locked ones, "?" is a stop without a skin, and brackets mark the target.
    /// </summary>
    [Theory]
    [InlineData("Continuous", 0, "[o] 1 o o 2")]
    [InlineData("Continuous", 5, "? [o] 1 o o")]
    [InlineData("Sets", 6, "o [1] o o 2")]
    [InlineData("Sets", 4, "o ? o o [1]")]
    public void The_target_shows_the_skin_being_filled(string mode, int obtained, string expected)
    {
        using var game = Start(obtained, mode);
        var locked = SkinService.GetLockedSkins(SkinUnlockType.Progress).ToList();
        var (stops, target) = ProgressionTrack.LayOut(GameHost.Contexts);
        var signs = stops.Select(stop => stop.IsCoins ? "o" : stop.Skin == null ? "?" : $"{locked.IndexOf(stop.Skin) + 1}");
        Assert.Equal(expected, string.Join(" ", signs.Select((sign, place) => place == target ? $"[{sign}]" : sign)));
    }

    [Fact]
    public void Only_a_full_stop_of_coins_pays_the_level()
    {
        // The first win brings 50 and pays nothing; the second reaches 100, pays 30 and moves to
        // stop 1.
        using var game = Start(obtained: 0);
        Win(game, "ContinueButton");
        game.Seconds(1);
        Assert.Equal((0, (0, 50)), (Coins, Track));
        Win(game, "ContinueButton");
        game.Restart();
        game.Play();
        Assert.Equal((30, (1, 0)), (Coins, Track));
    }

    [Fact]
    public void No_file_holds_the_next_stop_beside_the_progress_of_the_last()
    {
        using var game = Start(obtained: 0, progress: 50);
        game.TakeOut();
        game.Until(() => Game.isLevelComplete);

        // A store that hasn't written for a while does so in the very frame of a change.
        var path = Path.Combine(DataFolder.Path!, "progress.json");
        // Flushing first lets the new store begin with everything written so far.
        PreferenceStore.Current.Flush();
        PreferenceStore.Current = new(path);
        game.Frames(4);
        PreferenceStore file = null!;
        // Reads the file afresh until the new index appears, for at most ten seconds. The progress
        // is then taken from that same reading, so an index written ahead of its progress would be
        // caught.
        Assert.True(SpinWait.SpinUntil(() => (file = new(path)).GetInt("Dravik.ProgressionTrack.Index") == 1, 10_000));
        Assert.Equal(0, file.GetInt("Dravik.Skin.Progress"));
    }

    [Fact]
    public void A_skin_that_was_left_at_its_choice_is_offered_again()
    {
        // 60 and 50 make 110, which is held at 100.
        using var game = Start(obtained: 1, progress: 60);
        Win(game, null);
        var skin = Game.skinProgressCurrentSkin.Value;
        game.Kill();
        game.Play();
        Assert.Equal((1, 100), Track);

        Win(game, "GetSkinButton");
        game.Seconds(RewardedBreakView.Duration + 2);
        Assert.True(Game.GetEntityWithSkinId(skin)!.isSkinUnlocked);
        Assert.Equal((0, (2, 0)), (Coins, Track));
    }

    [Fact]
    public void With_all_skins_owned_a_skin_stop_pays_coins()
    {
        using var game = Start(obtained: 1, progress: 60);
        // With no skin left to offer, the full stop has to pay 30 coins and move on by itself,
        // without a button.
        foreach (var skin in SkinService.GetLockedSkinEntities(SkinUnlockType.Progress)) SkinService.Win(skin);
        Win(game, null);
        Assert.Equal((30, (2, 0)), (Coins, Track));
    }

    /// <summary>
    /// A null button leaves the popup unanswered, for tests that stop at the choice or expect none.
    /// </summary>
    static void Win(GameHost game, string? button)
    {
        game.TakeOut();
        game.Seconds(7);
        if (button != null) game.Click(button);
    }

    static GameHost Start(int obtained, string mode = "Continuous", int progress = 0) => GameHost.Start(new()
    {
        Stored = { ["Dravik.ProgressionTrack.Index"] = obtained, ["Dravik.Skin.Progress"] = progress },
        Config =
        {
            ["Dravik.SkinsProgressionTrackEnabled"] = true, ["Dravik.SkinsProgressionTrackMode"] = mode,
            ["Dravik SkinConfig.MinProgress"] = 50, ["Dravik SkinConfig.MaxProgress"] = 51,
            ["LevelCurrency.CurrencyFromLevelCompleteMin"] = 30, ["LevelCurrency.CurrencyFromLevelCompleteMax"] = 30,
        },
    }).Play();
}
