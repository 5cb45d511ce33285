/*
 * Plays levels whose end is held back by a gift box, a jigsaw piece or a wheel spin, and checks
 * that ending the game in between neither loses nor repeats a prize. A test starts a host through
 * Begin, empties the board with TakeOut and ends the run with Kill or Restart, or plants stored
 * values before the start. The result is then read from the static game state and the preferences.
 * The host's Level counts from 1, while StartLevel and the stored keys count from 0, so Level = 17
 * goes with Level_16.
 */
using System.Text.Json;
using Dravik.Levels.Flow;
using Dravik.Levels.Saves;
using Dravik.Meta.Skins;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.Mechanics;
using Dravik.Tests.Meta.Gifts;
using Dravik.Tests.Puzzle;
using Dravik.Util.Preferences;
using Xunit;

using static Dravik.Tests.Meta.Gifts.GiftSteps;

namespace Dravik.Tests.Levels.Flow;

/// <summary>The last block is gone, but something holds the level's end, and the game ends first.</summary>
public sealed class HeldLevelTests
{
    static int Gifts => SkinService.GetUnlockedSkins(SkinType.Blocks, SkinUnlockType.GiftBox).Length;

    [Fact]
    public void Whenever_the_game_ends_after_the_last_block_each_level_brings_everything_once()
    {
        // The prizes share one balance and are told apart by size: 22 levels bring 220,000 from
        // the wheel, still less than one gift, and the levels' own coins have to stay below 10,000
        // in all.
        const int GiftCoins = 1_000_000, SpinCoins = 10_000, FirstLevel = 20;
        using var game = Begin(new()
        {
            Level = FirstLevel,
            With = ["GiftBoxes", "Jigsaws", "Wheel"],
            Config =
            {
                ["Dravik GiftBoxConfig.LevelInterval"] = 1,
                ["Dravik GiftBoxConfig.CurrencyRewardMin"] = GiftCoins, ["Dravik GiftBoxConfig.CurrencyRewardMax"] = GiftCoins,
                ["Dravik.PieceCollectStartInterval"] = 1, ["MiniGames.WheelSpinLevelInterval"] = 1, ["MiniGames.WheelSpinRewardsMultiplier"] = 1,
                ["MiniGames.Rewards"] = Enumerable.Repeat(new { CoinAmount = SpinCoins }, 8).ToArray(),
            },
        });
        // With these skins already unlocked a box pays coins, which the balance below can count.
        foreach (var skin in SkinService.GetLockedSkinEntities(SkinUnlockType.GiftBox)) skin.isSkinUnlocked = true;
        LearnAll();

        // The number of steps played after the last block runs 0, 2, 4 up to 42, so the game ends
        // at a later moment in each round, at most 21 seconds in. Kill and Restart alternate,
        // because steps % 4 is 0 in every other round.
        for (var (level, steps) = (FirstLevel, 0); steps < 44; level++, steps += 2)
        {
            game.TakeOut();
            for (var step = 0; step < steps && LevelService.CompletedLevels < level; step++) GoOn();
            if (steps % 4 == 0) game.Kill();
            else game.Restart();
            game.Play();
            // The cap turns a level that never counts into a failed assertion instead of an
            // endless loop.
            for (var step = 0; step < 100 && LevelService.CompletedLevels < level; step++)
            {
                game.TakeOut();
                GoOn();
            }
            var won = level - FirstLevel + 1;
            // Steps stands on both sides only to show up in the message of a failure. After the
            // third level the balance is 3,030,000 and some level coins, which gives 3 gifts and 3
            // spins.
            Assert.Equal((steps, won, won, won), (steps, Coins / GiftCoins, Coins % GiftCoins / SpinCoins, FoundPieces));
            game.Seconds(1);
            game.Play();
        }

        void GoOn()
        {
            if (Array.Find(["GetGiftButton", "BoxButton", "SpinButton", "ContinueButton"], CanPress) is { } button) game.Click(button);
            game.Seconds(0.5);
        }
    }

    static void LearnAll()
    {
        foreach (var mechanics in (string[])["linked_blocks", "locked_blocks", "rotate_blocks"])
            ShowGameMechanicsTutorialPopupSystem.SetTutorialSeen(mechanics, true);
    }

    [Theory]
    [InlineData("Jigsaws", 20, 65)]
    [InlineData("GiftBoxes", 20, 70)]
    [InlineData("Wheel", 17, 67)]
    public void Of_several_levels_that_are_open_each_brings_its_prize_once(string feature, int one, int other)
    {
        using var game = Begin(new() { Level = one, With = [feature] });
        LearnAll();
        var spins = 0;
        // Five starts of two levels make two prizes; the three repeats have to bring nothing.
        foreach (var level in (int[])[one, other, one, other, one])
        {
            LevelService.StartLevel(level - 1);
            game.Seconds(1);
            game.Play().TakeOut();
            // A repeated level has neither gift nor wheel, so it takes the waiting branch, as the
            // jigsaw levels do.
            if (GiftInLevel != null) game.SeeVideo("GetGiftButton");
            else if (!Game.isWheelSpin) game.Seconds(3);
            else
            {
                game.Press("SpinButton");
                spins++;
            }
            game.Kill();
        }
        Assert.Equal(2, FoundPieces + Gifts + spins);
    }

    [Theory]
    [InlineData("Jigsaws", 20, "Dravik.Puzzle.LastLevel", 19)]
    [InlineData("GiftBoxes", 20, "Dravik.GiftBox.LastLevel", 19)]
    [InlineData("Wheel", 17, "Game.MiniGame.wheel.Spun_16", 1)]
    public void What_an_earlier_version_has_marked_as_paid_stays_so(string feature, int level, string key, int mark)
    {
        using var game = Begin(new() { Level = level, With = [feature], Stored = { [key] = mark } });
        Assert.Equal((null, null, false), (GiftInLevel, PieceInLevel, Game.isWheelSpin));
    }

    [Fact]
    public void A_won_level_keeps_no_list_of_what_it_has_brought()
    {
        using var game = Begin(new() { Level = 17, With = ["Wheel"] });
        game.TakeOut();
        game.Press("SpinButton");
        Assert.True(PlayerPrefs.HasKey("Dravik.LevelPrizes.Level_16"));
        game.Press("ContinueButton");
        game.Until(() => Game.isLevelComplete);
        game.Frames();
        Assert.False(PlayerPrefs.HasKey("Dravik.LevelPrizes.Level_16"));
    }

    [Theory]
    [InlineData(BlockType.Fwd1X1, 1)]
    [InlineData(BlockType.RotateBlock1x1, 2)]
    public void A_resumed_level_has_its_box_however_little_is_left(BlockType type, int count)
    {
        var left = new LevelStateSave { RemainingBlocks = [.. Enumerable.Range(0, count).Select(x => Shapes.At(x, 0, 0, type))] };
        using var game = Begin(new() { Level = 40, With = ["GiftBoxes"], Stored = { ["Dravik.LevelStateSave.Level_39"] = JsonSerializer.Serialize(left) } });
        // The count shows that the stored blocks were loaded and not the full level.
        Assert.Equal(count, GameHost.Blocks.Length);
        game.TakeOut();
        game.SeeVideo("GetGiftButton");
        game.OpenEarnedBox();
        game.Until(() => Game.isLevelComplete);
        Assert.Equal(1, Gifts);
    }

    /// <summary>Without the moves that were spent on it the last block would be a lost level.</summary>
    [Fact]
    public void A_held_level_can_be_won_after_its_last_move()
    {
        using var game = Begin(new() { Level = 9, Config = { ["Dravik.MainMovesEnabled"] = true } });
        // This entity exists only in the first run, so after the kill nothing holds the level's
        // end any more.
        Game.CreateEntity().isLevelCompleteBlocker = true;
        game.TakeOut(GameHost.Blocks.Length - 1);
        Game.ReplaceChallengeRemainingMoves(1);
        game.TakeOut();
        game.Frames(3);
        game.Kill();
        game.Play().TakeOut();
        game.Until(() => Game.isLevelComplete);
    }
}
