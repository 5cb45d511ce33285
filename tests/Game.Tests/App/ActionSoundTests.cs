/*
 * Plays the game without a screen and checks which sounds its actions make. Ears listens: During
 * returns the names heard while an action runs, Heard gives the sounds themselves with volume and
 * pitch, and Loudest the peak of the mix. Names are compared as a whole sequence, so a sound that
 * is missing, doubled or out of order fails a test. The last two tests play at length with many
 * sounds at once and check that the mix stays within full scale.
 */
using System.Numerics;
using Dravik.App.Audio;
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Meta.Powerups;
using Dravik.Puzzle.Blocks;
using Dravik.Tests.Meta.Powerups;
using Dravik.Tests.Play;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;
using Xunit;

namespace Dravik.Tests.App;

/// <summary>What the player does is heard, once, and never louder than a device can play.</summary>
public sealed class ActionSoundTests
{
    /// <summary>
    /// Looked up at each use, so that nothing is kept from the game of an earlier test.
    /// </summary>
    static GameContext Game => GameHost.Contexts.game;

    [Theory]
    [InlineData(BlockType.Fwd1X1, "block/leave1")]
    [InlineData(BlockType.KeyBlock1x1, "ChestKey")]
    [InlineData(BlockType.KeyholeBlock1x1, "block/stuck")]
    [InlineData(BlockType.CoinBlock1x1, "block/coin1 CoinsLanding")]
    public void A_tapped_block_sounds_by_its_kind(BlockType type, string sounds)
    {
        using var game = new GameHost();
        using var ears = new Ears();
        // Two blocks are placed, and the one at height 0 is the one to tap.
        var block = Puzzle.Shapes.Begin(game, Puzzle.Shapes.At(0, 0, 0, type), Puzzle.Shapes.At(0, -2, 0)).Single(block => block.orientation.Position.Y == 0);
        Assert.Equal(sounds.Split(' '), ears.During(() =>
        {
            game.Tap(block);
            // Leaves time for what follows the tap, such as CoinsLanding after block/coin1. A
            // sound too many in these two seconds fails the test as well.
            game.Seconds(2);
        }));
    }

    [Theory]
    [InlineData(28, "ButtonSoft Purchase powerups/BombFuse")]
    [InlineData(12, "ButtonSoft Refusal")]
    public void A_purchase_and_a_refusal_sound_apart(int level, string sounds)
    {
        using var game = PowerupPlay.Start(level);
        using var ears = new Ears();
        // The level decides the powerup asked for: the bomb at 28 is bought, the drill at 12 is
        // refused. Both begin with the same click, so the difference lies in what follows.
        Assert.Equal(sounds.Split(' '), ears.During(() => game.Ask(level == 28 ? PowerupType.Bomb : PowerupType.Drill)));
    }

    [Fact]
    public void Each_of_the_last_seconds_ticks_once()
    {
        using var game = GameHost.Start(new() { Level = 24, With = ["Challenges"] }).Play();
        game.Until(() => LevelService.Enter(new ListedChallenge(0, ChallengeDifficulty.Timed)));
        game.Seconds(5);
        using var ears = new Ears();
        Game.ReplaceChallengeRemainingTime(12.5f);
        Game.isChallengeTimerStarted = true;
        // 16 seconds outlast the 12.5 on the clock, so LevelFailed falls within them, and a tick
        // after it would be noticed too.
        Assert.Equal([.. Enumerable.Repeat("Warning", 11), "LevelFailed"], ears.During(() => game.Seconds(16)));
    }

    [Fact]
    public void A_shuffle_is_silenced_by_the_switch_and_ends_with_its_level()
    {
        using var game = PowerupPlay.Start(28);
        using var ears = new Ears();
        game.Ask(PowerupType.Shuffle);
        var shuffle = ears.Heard.Single(sound => sound.Name == "powerups/Shuffle");
        GameHost.Contexts.audio.isMuted = true;
        // The switch reaches a sound that is already playing with the next frame. It turns the
        // volume down and leaves the sound running, whereas a new start of the level stops it.
        game.Frames();
        Assert.Equal(0, shuffle.Volume);
        Assert.False(shuffle.IsStopped);

        LevelService.StartCurrentLevel();
        game.Seconds(1);
        Assert.True(shuffle.IsStopped);
    }

    [Fact]
    public void A_pitched_click_does_not_bend_a_fanfare()
    {
        using var game = new GameHost();
        game.Until(() => GameHost.Contexts.app.isGameReady);
        using var ears = new Ears();
        // Started before the click, so that both sounds play together. The click has a pitch of
        // its own, and a pitch shared between them would show up on the fanfare.
        GameHost.Contexts.audio.CreateAppAudio(new("RewardReveal"));
        var part = new Blueprint("Part", () =>
        {
            var whole = Build.View<EngineView>(out _);
            whole.Button(null, UiButtonStyle.Reward);
            return whole;
        });
        part.Instantiate().GetInChildren<UiButton>()!.InvokeButtonClick();
        game.Frames();
        Assert.Equal(1, ears.Heard.Single(sound => sound.Name == "RewardReveal").Pitch);
        Assert.NotEqual(1, ears.Heard.Single(sound => sound.Name == "ButtonReward").Pitch);
    }

    [Fact]
    public void Wild_tapping_among_bombs_does_not_clip()
    {
        using var game = PowerupPlay.Start(58, config: new() { ["Dravik BombConfig.RechargeTimeSeconds"] = 1 });
        using var ears = new Ears();
        // The fixed seed gives the same taps in each run. They fall between 0.35 and 0.65 of the
        // screen in both directions, 1 to 3 frames apart.
        var random = new Random(1);
        for (var bomb = 0; bomb < 5; bomb++)
        {
            game.Ask(PowerupType.Bomb);
            game.Click(PowerupPlay.BombPlace);
            for (var tap = 0; tap < 40; tap++)
            {
                game.Click(Screen.Size * new Vector2(0.35f + 0.3f * random.NextSingle(), 0.35f + 0.3f * random.NextSingle()));
                game.Frames(1 + random.Next(3));
            }
        }
        // Without a blast the peak would say nothing about bombs. Below, 1 is full scale, and the
        // lower bound of 0.3 makes sure that something was really heard.
        Assert.Contains(ears.Heard, sound => sound.Name == "powerups/BombBlast");
        Assert.InRange(ears.Loudest().Peak, 0.3f, 1);
    }

    [Fact]
    public void Somebody_in_a_hurry_hears_every_tap_and_click()
    {
        using var game = GameHost.Start(new() { Level = 21, With = FeatureSwitches.All });
        using var ears = new Ears();
        var player = new AutoPlayer(game, new(1));
        // Allows 5000 rounds to complete the levels up to 25, so a player who is stuck fails the
        // test instead of running forever.
        for (var patience = 5000; LevelService.CompletedLevels < 25; patience--)
        {
            if (patience == 0) throw player.Failure("The player doesn't get on");
            // Emptied each round, so that the acts looked at below are those of this round and
            // match the sounds heard in it.
            player.Memory.Clear();
            var heard = ears.During(player.Hurry);
            if (player.Memory.Any(act => act.Contains("taps") || act.Contains("swipes") || act.Contains("clicks")) && heard.Length == 0) throw player.Failure("Nothing is heard");
            game.Frames(3);
        }
        Assert.InRange(ears.Loudest().Peak, 0.3f, 1);
    }
}
