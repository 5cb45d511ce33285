/*
 * Sets mini-games, prizes and modes to come up early and often, lets an AutoPlayer with a fixed
 * seed play on, and then searches the game's reports for proof that they were met. Getting through
 * is half of the check, since a player stuck in a mini-game wouldn't reach the goal. Each test
 * starts and disposes its own game, with the settings handed over at the start.
 */
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Modes;
using Xunit;

namespace Dravik.Tests.Play;

/// <summary>Each mini-game and prize comes so often that a careless player is sure to meet it.</summary>
public sealed class MiniGamePlayTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_careless_player_gets_on_with_a_wheel_or_a_slot_machine_in_every_level(bool isOnLevelEnd)
    {
        // The wheel starts at 2 and the slot machine at 3, both with an interval of 2, so they
        // take turns: 2, 4, 6 and 3, 5, 7.
        using var game = GameHost.Start(new()
        {
            With = ["Rank"],
            Config =
            {
                ["MiniGames.WheelSpinLevelStart"] = 2, ["MiniGames.WheelSpinLevelInterval"] = 2, ["MiniGames.WheelSpinOnLevelEnd"] = isOnLevelEnd,
                ["MiniGames.SlotMachineLevelStart"] = 3, ["MiniGames.SlotMachineLevelInterval"] = 2, ["MiniGames.SlotMachineOnLevelEnd"] = isOnLevelEnd,
            },
        });
        new AutoPlayer(game, new(1)).WinLevelsUpTo(14);
        Assert.Contains(game.Reports("minigame_reward_claim"), line => line.Contains("result=win"));
    }

    [Fact]
    public void A_careless_player_gets_through_a_challenge_with_dice()
    {
        using var game = GameHost.Start(new() { Level = 20, With = ["Challenges"], Config = { ["MiniGames.HigherLowerChallengeLevelStart"] = 1 } });
        var player = new AutoPlayer(game, new(1));
        for (var round = 1; round <= 4; round++)
        {
            // Entering is tried again until it succeeds, and the round ends back on the main
            // track, from where the next one enters.
            game.Until(() => LevelService.Enter(new ListedChallenge(0, ChallengeDifficulty.Normal)));
            game.Seconds(5);
            game.TakeOut();
            player.PlayUntil(() => LevelService.IsOnMainTrack, 500);
            // Reports add up over the rounds, so this allows one claim per challenge: a second
            // claim in round 2 would make 3.
            Assert.Equal(round, game.Reports("minigame_reward_claim").Length);
        }
    }

    [Fact]
    public void A_careless_player_finds_hammers_strikes_and_rises_in_the_endless_mode()
    {
        using var game = GameHost.Start(new() { Level = 16, With = ["Endless", "Hammer", "GiftBoxes"], Config = { ["MiniGames.HammerGameLayerStart"] = 0, ["MiniGames.HammerGameLayerInterval"] = 1 } });
        var (player, context) = (new AutoPlayer(game, new(1)), GameHost.Contexts.game);
        // The player may wander out of the endless mode, so it is started again before an act if
        // need be. The last hammer game has to be over too, or its claim might be missing.
        player.PlayUntil(() => context.lastHammerGameLayer.Value >= 3 && !context.isHammerGame, 8000, beforeAct: () =>
        {
            if (!EndlessService.IsPlayed) EndlessService.StartEndlessMode();
        });

        // A declined prize alone doesn't count.
        Assert.Contains(game.Reports("minigame_reward_claim"), line => !line.Contains("result=decline"));
        Assert.True(context.endlessLevel.Value > 0);
    }

    [Fact]
    public void A_careless_player_finds_golden_blocks_and_spends_keys_on_chests()
    {
        using var game = GameHost.Start(new() { Level = 23, With = ["Rank", "Golden", "ChestGame"], Stored = { ["Game.LevelUpBar.Level"] = 9 } });
        new AutoPlayer(game, new(1)).WinLevelsUpTo(30);
        Assert.NotEmpty(game.Reports("coin_multiplier_end"));
        // The location narrows this to currency that came from chests.
        Assert.NotEmpty(game.Reports("currency_receive location=chest_game"));
    }

    [Fact]
    public void A_careless_player_gets_through_gift_boxes_and_puzzle_pieces()
    {
        using var game = GameHost.Start(new()
        {
            With = ["GiftBoxes", "Jigsaws"],
            Config =
            {
                ["GiftBoxConfig.Enabled"] = true, ["Dravik GiftBoxConfig.LevelStart"] = 2, ["Dravik GiftBoxConfig.LevelInterval"] = 2,
                ["Dravik.PieceCollectStart"] = 3, ["Dravik.PieceCollectStartInterval"] = 1,
            },
        });
        new AutoPlayer(game, new(1)).WinLevelsUpTo(12);
        // The space after gift_box keeps gift_box_vrk from passing for it.
        Assert.All(["gift_box_vrk", "gift_box ", "puzzle_unlock"], report => Assert.NotEmpty(game.Reports(report)));
    }
}
