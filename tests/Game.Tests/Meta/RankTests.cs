/*
 * Checks the rank bar: how leaving blocks fill it, what a rank pays, and how its popup fits in
 * with the end of a level, a kill or a player who wants no popups. Start opens a level with a
 * chosen number of steps per rank and a chosen reward list. Tests then take out blocks and compare
 * rank, coins and bar progress, which live in the game context and are restored after a restart.
 */
using Dravik.Ecs;
using Dravik.Meta.Currency;
using Dravik.Meta.Rank;
using Dravik.Meta.Skins;
using Dravik.Monetization.Vip;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Meta;

public sealed class RankTests
{
    static GameContext Game => GameHost.Contexts.game;
    static int Rank => Game.userLevelBar.Value;

    /// <summary>
    /// The expected step is one over the number of steps a rank takes at that level, so 60 steps
    /// give 1/60. A step of 0 means that the level has no rank bar at all.
    /// </summary>
    [Theory]
    [InlineData(6, 0)]
    [InlineData(7, 1 / 60f)]
    [InlineData(19, 1 / 60f)]
    [InlineData(20, 1 / 110f)]
    [InlineData(1200, 1 / 300f)]
    public void A_frame_with_leaving_blocks_is_one_step_of_what_the_level_asks_for(int level, float step)
    {
        using var game = GameHost.Start(new() { Level = level, With = ["Rank"] }).Play();
        // Both blocks leave in the same frame, and so count as one step, not two.
        foreach (var block in GameHost.Blocks.Take(2)) block.isMovedOut = true;
        ModalService.CloseAllPopups();
        game.Frames(3);
        Assert.Equal(step > 0, GameHost.Find("RankBar") != null);
        // Progress is compared after a restart, so it must have been stored as well as shown.
        game.Restart();
        game.Play();
        Assert.Equal(step, Game.currentUserLevelBarProgress.Value);
    }

    [Fact]
    public void A_rank_in_mid_level_pays_once_and_play_goes_on()
    {
        using var game = Start(steps: 2);
        // Two steps at two per rank fill the bar exactly.
        game.TakeOut(2);
        game.Await("ClaimRewardButton");
        game.Seconds(2);
        // The 20 coins are there while the popup is still open; the claim below must not add them
        // again.
        Assert.Equal((1, 20), (Rank, Coins));
        game.Click("ClaimRewardButton");
        game.Seconds(2);
        Assert.Equal(20, Coins);
        Assert.False(ModalService.HasAnyModalUi);
        Assert.Contains("rank=1 level=8 level_id=8 rank_moves=0 rank_moves_goal=2 extra_moves_request=0", Assert.Single(game.Reports("rank_complete")));
        Assert.Contains("location=normal_level_up", Assert.Single(game.Reports("mystery_box")));
        var bar = GameHost.Find<LevelUpBar>()!;
        // The bar has moved on to the way from rank 1 to 2 and is empty.
        Assert.Equal(("1", "2", 0), (bar.LevelLeftLabel.Text, bar.LevelRightLabel.Text, bar.Foreground.Image.FillAmount));
    }

    [Fact]
    public void A_game_killed_as_the_popup_opens_pays_at_the_next_start()
    {
        using var game = Start(steps: 2);
        game.TakeOut(2);
        // Three frames open the popup but don't pay yet, which is the gap the kill has to hit.
        game.Frames(3);
        Assert.Equal(0, Coins);
        game.Kill();
        game.Play();
        Assert.Equal((1, 20, 0), (Rank, Coins, Game.currentUserLevelBarProgress.Value));
    }

    [Fact]
    public void A_rank_by_the_last_block_comes_before_the_end_of_the_level()
    {
        // With so many steps the blocks taken out can't fill the bar. It is filled by hand just
        // before the last block, so that rank and level end fall together.
        using var game = Start(steps: 10_000);
        game.TakeOut(GameHost.Blocks.Length - 1);
        game.Seconds(1);
        Game.ReplaceCurrentUserLevelBarProgress(1);
        game.TakeOut();
        game.Seconds(5);
        // The level must wait, however long the popup stays open; only the claim lets it end.
        Assert.False(Game.isLevelComplete);
        game.Click("ClaimRewardButton");
        game.Await("ContinueButton");
        Assert.True(Game.isLevelComplete);
        Assert.Equal(1, NormalLevelUpBarService.GetCountOfOfRankUpsForLevel(Game.currentLevelMetaData.Level));
    }

    [Fact]
    public void Ranks_in_a_row_each_have_their_own_popup_and_prize()
    {
        // A raw string keeps its backslashes, so this list reaches the config with escaped quotes,
        // while the test below passes its list with plain ones.
        using var game = Start(steps: 1, """{\"Rewards\":[{\"Level\":1,\"RewardType\":1},{\"Level\":1,\"RewardType\":3},{\"Level\":2,\"RewardType\":3},{\"Level\":3,\"RewardType\":2}]}""");
        var locked = SkinService.GetLockedSkins(SkinUnlockType.Money).Length;
        game.TakeOut(3);
        foreach (var rank in (string[])["1", "2", "3"])
        {
            game.Seconds(2);
            Assert.EndsWith(rank, GameHost.Find<NormalLevelUpPopupView>()!.Subtitle.Text);
            game.Click("ClaimRewardButton");
        }
        game.Seconds(1);
        // Three ranks give three prizes, two skins and 20 coins, although the list has four
        // entries: rank 1 is named twice.
        Assert.Equal((locked - 2, 20), (SkinService.GetLockedSkins(SkinUnlockType.Money).Length, Coins));
    }

    [Fact]
    public void Who_wants_peace_sees_a_ranks_skin_at_the_next_start_in_the_menu_or_after_the_last_block()
    {
        // Each of the three ranks has a skin as its prize, and each is collected at a different
        // occasion.
        using var game = Start(steps: 2, """{"Rewards":[{"Level":1,"RewardType":3},{"Level":2,"RewardType":3},{"Level":3,"RewardType":3}]}""", level: 10, with: "PopupChoice");
        // With this choice the rank is still won, but its popup must not interrupt play.
        VIPService.SetChoice(VIPService.PopupType.RankUp, VIPService.Choice.Remove);
        var locked = LockedSkins();
        game.TakeOut(2);
        game.Seconds(2);
        Assert.False(ModalService.HasAnyModalUi);

        // First occasion: the next start offers the skin.
        game.Restart();
        game.Press("ContinueButton");
        Assert.Equal(locked - 1, LockedSkins());
        game.Seconds(1);
        game.Play().TakeOut(2);
        // Second occasion: opening the pause menu brings up the prize of rank 2.
        game.Press("PauseButton");
        game.Press("ClaimRewardButton");
        Assert.Equal(locked - 2, LockedSkins());
        game.Seconds(1);
        // Third occasion: the last blocks leave, and the prize has to be claimed before the level
        // is complete.
        game.Play().TakeOut();
        game.Press("ClaimRewardButton");
        game.Until(() => Game.isLevelComplete);
        Assert.Equal(locked - 3, LockedSkins());

        static int LockedSkins() => SkinService.GetLockedSkins(SkinUnlockType.Money).Length;
    }

    /// <summary>
    /// The same text serves as reward list and as list of sets. The steps then come from
    /// NumberOfBlocksToLevelUp: of five at four per rank, four make rank 1 and the fifth leaves the
    /// bar at 0.25.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{\"Sets\":[{\"LevelThreshold\":99,\"BlocksNeeded\":0}]}")]
    public void With_lists_that_cannot_be_used_ranks_take_the_usual_steps_and_pay_coins(string list)
    {
        using var game = Start(steps: 4, rewards: list, sets: list);
        game.TakeOut(5);
        game.Seconds(3);
        Assert.Equal((1, 20, 0.25f), (Rank, Coins, Game.currentUserLevelBarProgress.Value));
    }

    /// <summary>Keys come again with the next ranks, though some had been claimed by then.</summary>
    [Fact]
    public void Who_loses_a_damaged_rank_begins_anew()
    {
        // The stored rank is the largest int, so one more would overflow, and the stored bar is
        // full. Rank 1 shows that counting began again from the bottom, and the claimed key rank
        // drops from 30 to 0 with it.
        using var game = GameHost.Start(new()
        {
            Level = 40,
            With = ["Rank", "ChestGame"],
            Stored = { ["Game.LevelUpBar.Level"] = int.MaxValue, ["Game.LevelUpBar.CurrentProgress"] = 1f, ["ChestGame.LastClaimedKeyRank"] = 30 },
        }).Play();
        game.TakeOut(1);
        game.Frames(2);
        Assert.Equal((1, 0), (Rank, Game.chestGameLastClaimedKeyRank.Value));
    }

    [Fact]
    public void A_box_pays_with_its_popup_or_at_once()
    {
        using var game = Start(steps: 100);
        // Fixed contents make the box predictable: 500 coins can't be mistaken for the 20 of a
        // rank.
        Game.ReplaceMysteryBoxPieces(() => new CoinReward(500));
        MysteryBoxService.Instance.OpenMysteryBox(LevelUpRewardType.Puzzle, "pass", null, openMysteryBoxPopup: true);
        MysteryBoxService.Instance.OpenMysteryBox(LevelUpRewardType.Bomb, "pass", null, openMysteryBoxPopup: false);
        NormalLevelUpBarService.CompleteRankSilently();
        // The 20 coins are the rank's. The 500 of the box with a popup are still owed and come
        // with its button, which makes 520.
        Assert.Equal((1, 20), (Rank, Coins));
        game.Seconds(2);
        game.Click("ContinueButton");
        game.Seconds(1);
        Assert.Equal((520, false), (Coins, ModalService.HasAnyModalUi));
    }

    /// <summary>
    /// The errors of an unusable list are expected, and such a list is told by the missing word
    /// "Rewards". The fallback limit of 21 goes with the 20 coins that the tests count on.
    /// </summary>
    static GameHost Start(int steps, string rewards = "{\"Rewards\":[]}", string sets = "", int level = 9, params string[] with) => GameHost.Start(new()
    {
        Level = level,
        With = ["Rank", .. with],
        ExpectsErrors = !rewards.Contains("Rewards"),
        Config =
        {
            ["LevelUp.NumberOfBlocksToLevelUp"] = steps, ["LevelUp.BlocksNeededToLevelUpSets"] = sets,
            ["LevelUp.RewardsPerLevel"] = rewards, ["LevelUp.FallBackRewardMaxCoins"] = 21,
        },
    }).Play();
}
