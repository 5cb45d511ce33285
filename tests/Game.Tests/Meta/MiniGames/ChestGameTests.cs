/*
 * Plays the chest game from the key in a level to the prize in a chest, and the notifications that
 * invite to it. Start stores a rank and a number of keys and sets the config before the game
 * begins; AtChests goes on to an open popup with three keys. Most tests then click keys or chests,
 * let game time pass and compare keys, popups and coins, while the test of the pot works on
 * ChestGameRound directly. A key is owed for a rank and stays owed until it is taken, which the
 * tests check across levels, restarts and ended programs.
 */
using Dravik.App.Notifications;
using Dravik.Ecs;
using Dravik.Engine.Input;
using Dravik.Engine.Maths;
using Dravik.Levels.Flow;
using Dravik.Levels.Objects;
using Dravik.Meta.Currency;
using Dravik.Meta.MiniGames.Chests;
using Dravik.Meta.Rank;
using Dravik.Meta.Rewards;
using Dravik.Meta.Skins;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Util.Preferences;
using Xunit;

namespace Dravik.Tests.Meta.MiniGames;

public sealed class ChestGameTests
{
    static GameContext Game => GameHost.Contexts.game;
    static GameEntity[] KeyBlocks => [.. Game.GetGroup(GameMatcher.ChestGameKey)];
    static ChestGamePopupView Popup => GameHost.Find<ChestGamePopupView>()!;
    /// <summary>
    /// Counts entities and not just the first view found, so a popup opened twice is noticed. Other
    /// modals are in the same group, hence the check of the view's type.
    /// </summary>
    static int Popups => Game.GetGroup(GameMatcher.ModalCategory).Count(modal => modal is { hasView: true, view.Value: ChestGamePopupView });

    [Fact]
    public void A_rank_up_brings_a_key_that_returns_until_it_is_taken()
    {
        using var game = Start(rank: 1).Play();
        Assert.Empty(KeyBlocks);
        new LevelUpBarCheats().LevelUp();
        game.Await("ClaimRewardButton");
        game.Seconds(1);
        game.Click("ClaimRewardButton");
        game.Seconds(2);

        var point = Prizes.PointOn(Assert.Single(KeyBlocks));
        // A click during a pause must take nothing. The level then ends with the key still in it,
        // and the next level has to offer it again.
        GameHost.Contexts.gameState.isPause = true;
        game.Frames(2);
        game.Click(point);
        game.Play();
        Assert.Equal(0, ChestGameService.Keys);

        Game.isLevelCompleteRequested = true;
        game.Await("ContinueButton");
        game.Seconds(5);
        game.Click("ContinueButton");
        game.Seconds(5);
        ModalService.CloseAllPopups();
        game.Play().Seconds(2);
        var (key, blocks) = (Assert.Single(KeyBlocks), GameHost.Blocks.Length);
        game.Click(Prizes.PointOn(key));
        game.Seconds(1.5);
        // One click takes the key together with the block that covers it.
        Assert.Equal((1, blocks - 1), (ChestGameService.Keys, GameHost.Blocks.Length));
        Assert.Equal([1f, 0, 0], GameHost.Find<ChestGameKeysView>()!.Slots.Keys.Select(slot => slot.Transform.LocalScale.X));

        // The key was kept, so the rank counts as settled and the restarted level has none.
        game.Restart();
        game.Play().Seconds(1);
        Assert.Equal((1, 0), (ChestGameService.Keys, KeyBlocks.Length));
    }

    /// <summary>
    /// Keys come from level 23 on, and not for rank 1. Rank 7 brings only three, and counting
    /// distinct blocks shows that no two share one.
    /// </summary>
    [Theory]
    [InlineData(22, 7, 0)]
    [InlineData(23, 7, 3)]
    [InlineData(23, 1, 0)]
    public void All_owed_keys_come_with_the_level(int level, int rank, int keys)
    {
        using var game = Start(rank, level: level).Play();
        game.Seconds(1);
        Assert.Equal(keys, KeyBlocks.Select(key => key.coveredBlock.Value).Distinct().Count());
    }

    [Fact]
    public void A_key_goes_with_a_block_that_is_shuffled_and_outlives_one_that_is_blown_up()
    {
        using var game = Start(rank: 2).Play();
        game.Seconds(1);
        var key = Assert.Single(KeyBlocks);
        var (block, cell) = (key.coveredBlock.Value, ObjectCells.TakeOutside(Game));
        block.GlideTo(cell, block.orientation.Rotation, 0.5f);
        game.Seconds(2);
        // The key has no move of its own here: its rounded position equals the new cell only
        // because it follows its block.
        Assert.Equal((cell, false), (Vector3Int.Round(key.view.Value.sceneObject.Transform.Position), block.hasGlide));

        // Collects the block without a click on the key, which must stay behind and still be there
        // to take.
        BlockService.Collect(block);
        game.Frames(2);
        game.Click(Prizes.PointOn(key));
        game.Seconds(1);
        Assert.Equal((1, 0), (ChestGameService.Keys, KeyBlocks.Length));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_third_key_opens_one_popup_and_a_fourth_is_not_lost(bool restarts)
    {
        using var game = Start(rank: 4, keys: 2).Play();
        game.Seconds(2);
        // ToArray works out all points before the first click, so no point is asked of a key that
        // is already gone.
        foreach (var point in KeyBlocks.Select(Prizes.PointOn).ToArray()) game.Click(point);
        GameHost.Contexts.gameState.isPause = true;
        game.Seconds(0.5);
        if (restarts) game.Restart();
        Assert.Equal(0, Popups);
        game.Play().Seconds(4);
        // The popup did not open in the pause and opens once afterwards, with or without a
        // restart. The last claimed rank is 2, so the click beyond the third key used up no
        // further rank.
        Assert.Equal((1, 3, 2), (Popups, ChestGameService.Keys, Game.chestGameLastClaimedKeyRank.Value));

        // Uses up the three keys. The first Escape and the dismiss click leave the popup open, the
        // later Escape closes it, and the key that had no room is in the level again.
        Open(game, 1, 2, 3);
        game.Host.PressKey(Key.Escape);
        game.Click("DismissButton");
        game.Seconds(4);
        Assert.Equal(1, Popups);
        game.Host.PressKey(Key.Escape);
        game.Seconds(5);
        Assert.Equal((0, 1), (Popups, KeyBlocks.Length));
    }

    [Fact]
    public void A_key_that_a_full_set_has_no_room_for_brings_the_chests_although_the_level_has_had_its_popups()
    {
        using var game = Start(rank: 4, keys: 2).Play();
        // Two popups take their turns and close, so the level has had its share. The third key
        // then fills the set without opening the chests.
        foreach (var name in (string[])["first", "second"])
        {
            var turn = PopupQueue.Add(name, Game.CreateEntity);
            game.Seconds(1);
            turn.Close();
        }
        game.Click(Prizes.PointOn(KeyBlocks[0]));
        game.Seconds(4);
        Assert.Equal((0, 3), (Popups, ChestGameService.Keys));

        // The set stays at three, but pressing a key that has no room is a request in itself and
        // opens the popup.
        game.Click(Prizes.PointOn(Assert.Single(KeyBlocks)));
        game.Seconds(1);
        Assert.Equal(1, Popups);
    }

    [Fact]
    public void One_press_takes_only_the_key_in_front()
    {
        using var game = Start(rank: 4, keys: 2).Play();
        game.Seconds(2);
        var camera = Game.camera.Value.Transform;
        // Lines the keys up straight ahead of the camera, at distances 3, 5 and so on, so one
        // press runs through them all.
        foreach (var (index, key) in KeyBlocks.Index()) key.view.Value.sceneObject.Transform.Position = camera.Position + camera.Forward * (3 + 2 * index);

        game.Tap(KeyBlocks[0]);

        Assert.Equal((3, 2), (ChestGameService.Keys, Game.chestGameLastClaimedKeyRank.Value));
    }

    [Fact]
    public void Quick_taps_pay_each_chest_and_after_a_video_the_next_one_holds_the_best_prize()
    {
        using var game = AtChests();
        // Three keys for five clicks: the repeated click on chest 1 must not cost a key, and chest
        // 4 finds none left.
        Open(game, 1, 1, 2, 3, 4);
        game.Seconds(2);
        Assert.Equal(3, Popup.Chests.Count(chest => chest.IsOpen));
        Assert.Equal(Shown(), Coins);

        var offered = Popup.BestRewardLabel.Text;
        game.Click("GetKeyButton");
        // A video that is given up brings no keys; the one watched to its end brings enough for
        // three more chests.
        game.SitThroughVideo(givesUp: true);
        Assert.Equal(0, ChestGameService.Keys);
        game.Seconds(1);
        game.Click("GetKeyButton");
        game.SitThroughVideo();
        Open(game, 9, 4, 5);
        game.Seconds(2);
        // Buttons count from 1 and the array from 0, so this is Chest9, the first one opened after
        // the video.
        Assert.Equal(offered, Popup.Chests[8].Inside.Label.Text);
        Assert.Equal(3, SkinService.GetLockedSkins(SkinUnlockType.ChestGame).Length);

        game.Click("GetKeyButton");
        game.SitThroughVideo();
        Open(game, 6, 7, 8);
        // Read before the popup closes, as Shown needs its chests.
        var shown = Shown();
        game.Click("ContinueButton");
        game.Seconds(4);
        Assert.Equal((shown, 0), (Coins, Popups));
        // Nine chests were opened but eight paid coins; the best prize is the one that did not.
        Assert.Equal(8, game.Reports("currency_receive location=chest_game").Length);
    }

    [Fact]
    public void A_chest_that_was_opened_as_the_program_ended_is_paid()
    {
        using var game = AtChests();
        Open(game, 5);
        var shown = Shown();
        game.Kill();
        Assert.Equal((shown, 2), (Coins, ChestGameService.Keys));
    }

    /// <summary>
    /// The smaller prizes share the pot, rounded: 49 of 50, 249 of 250, 200 of 200. The best prize
    /// comes on top at four times the largest share, as 4 × 8 = 32, 4 × 42 = 168 and 4 × 104 = 416.
    /// </summary>
    [Theory]
    [InlineData(9, 50, new[] { 4, 5, 5, 6, 6, 7, 8, 8, 32 })]
    [InlineData(9, 250, new[] { 22, 25, 25, 28, 32, 35, 40, 42, 168 })]
    [InlineData(3, 200, new[] { 96, 104, 416 })]
    public void In_any_order_the_chests_hold_the_shares_of_the_pot_and_the_best_prize_once(int mode, int pot, int[] prizes)
    {
        using var game = Start(0, 0, 1, ("ChestGameMode", mode), ("ChestGameCoinRewardMin", pot), ("ChestGameCoinRewardMax", pot + 1));
        for (var seed = 0; seed < 300; seed++)
        {
            var round = new ChestGameRound(GameHost.Contexts.config.dravikChestGame, null, new(seed));
            var found = new List<Reward>();
            // Starts at another chest for each seed: with nine chests and seed 2 the order is 7,
            // 8, 0, 1 and on to 6.
            foreach (var chest in Enumerable.Range(0, mode).OrderBy(chest => (chest + seed) % mode))
            {
                // Worked out before the chest opens. With nine chests the fourth must hold the
                // best prize unless one of the first three did; with three chests it is the
                // second.
                var isPromised = found.Count == mode / 3 && !found.Contains(round.BestPrize);
                if (found.Count > 0 && found.Count % (mode / 3) == 0) round.OnVideoWatched();
                found.Add(round.Open(chest).Prize);
                if (isPromised) Assert.Equal(round.BestPrize, found[^1]);
            }
            Assert.Equal(prizes, found.Select(prize => ((CoinReward)prize).Amount).Order());
        }
    }

    /// <summary>
    /// Mode 3 needs a single key, so the stored 2 is written back as 1 and the set counts as full.
    /// </summary>
    [Fact]
    public void Stored_keys_are_cut_to_the_set_of_the_mode()
    {
        using var game = Start(0, 2, 1, ("ChestGameMode", 3));
        Assert.Equal((1, true), (PlayerPrefs.GetInt("ChestGame.CollectedKeys"), Game.isChestGameReadyForOpening));
    }

    /// <summary>
    /// Invitations come at 14:00 on ten days. At 13:00 the first is still due today, at 14:00 it
    /// moves to tomorrow. A begun set adds one reminder, id 2025, two hours after the start: 14 + 2
    /// = 16.
    /// </summary>
    [Theory]
    [InlineData(23, 13, 1, 0)]
    [InlineData(23, 14, 2, 2)]
    [InlineData(22, 13, 1, 0)]
    public void From_level_23_on_ten_afternoons_invite_and_a_begun_set_reminds(int level, int hour, int firstDay, int keys)
    {
        using var game = GameHost.Start(new()
        {
            Level = level,
            With = ["ChestGame"],
            Date = new(2026, 1, 1, hour, 0, 0),
            Stored = { ["ChestGame.CollectedKeys"] = keys },
            Config = { ["ChestGame.EnableChestGameParticipateNotification"] = true, ["ChestGame.EnableChestGameCompleteNotification"] = true },
        });
        game.Restart();
        var scheduled = NotificationService.Instance.Manager.Scheduled.Where(notification => notification.Data == "ln_ChestGameNotification")
            .ToLookup(notification => notification.Id == 2025);
        Assert.Equal(Enumerable.Range(firstDay, level < 23 ? 0 : 10).Select(day => new DateTime(2026, 1, day, 14, 0, 0)),
            scheduled[false].Select(notification => notification.DeliveryTime!.Value));
        Assert.Equal(keys > 0 ? [hour + 2] : [], scheduled[true].Select(notification => notification.DeliveryTime!.Value.Hour));
    }

    [Fact]
    public void The_first_key_invites_without_a_new_start()
    {
        using var game = Start(0, 0, 22, ("EnableChestGameParticipateNotification", true));
        LevelService.StartLevel(22);
        ChestGameService.AddKeys(1);
        game.Frames(2);
        // The ten invitations have ids 2010 to 2019, so a reminder with id 2025 would not be
        // counted.
        Assert.Equal(10, NotificationService.Instance.Manager.Scheduled.Count(notification => notification.Id is >= 2010 and < 2020));
    }

    /// <summary>
    /// A label that is not a number, as for a skin, counts as 0. The sum equals Coins only in a
    /// game that began with none.
    /// </summary>
    static int Shown() => Popup.Chests.Where(chest => chest.IsOpen).Sum(chest => int.TryParse(chest.Inside.Label.Text, out var coins) ? coins : 0);

    static void Open(GameHost game, params int[] chests)
    {
        foreach (var chest in chests) game.Click($"Chest{chest}");
    }

    /// <summary>
    /// A full set is stored, so the popup comes by itself once play begins. The caller disposes of
    /// the host.
    /// </summary>
    static GameHost AtChests()
    {
        var game = Start(0, 3, 24, ("HideBestRewardUntilFirstRw", true)).Play();
        game.Await("Chest1");
        return game;
    }

    static GameHost Start(int rank, int keys = 0, int level = 24, params (string Name, object Value)[] values)
    {
        // Rank and keys are stored values that the game reads as it starts, so they cannot be set
        // after GameHost.Start.
        var setup = new GameSetup { Level = level, With = ["ChestGame", "Rank"], Stored = { ["Game.LevelUpBar.Level"] = rank, ["ChestGame.CollectedKeys"] = keys } };
        foreach (var (name, value) in values) setup.Config["ChestGame." + name] = value;
        return GameHost.Start(setup);
    }
}
