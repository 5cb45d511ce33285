/*
 * Covers what accompanies the blocks: glow and trails, events for models, debug modes, instanced
 * drawing and sounds. Each test starts its own GameHost, mostly puts a few blocks in place with
 * the helpers of Shapes, and triggers a tap, a move or a cheat. The results are read from shared
 * places, such as the emission material, the drawing stage or the audio context, after enough
 * frames have passed.
 */
using Dravik.Ecs;
using Dravik.Engine.Drawing;
using Dravik.Engine.Input;
using Dravik.Engine.Maths;
using Dravik.Puzzle.Blocks;
using Dravik.Puzzle.BlockSounds;
using Dravik.Puzzle.BlockViews;
using Dravik.Puzzle.Effects;
using Dravik.Ui.Views;
using Xunit;
using static Dravik.Tests.Puzzle.Shapes;

namespace Dravik.Tests.Puzzle;

/// <summary>What models can carry, and the debug aids of the blocks.</summary>
public sealed class EffectTests
{
    static readonly BlockModelContainer rockets = new() { Models = [new("Rocket", BlockType.Fwd1X1, Assets.Find("Rocket block")!)] };

    /// <summary>
    /// The numbers belong to one shared material, so they tell of the glow as a whole and not of a
    /// single block.
    /// </summary>
    static float Number(string name) => Emission.Material.Numbers[name].X;

    [Fact]
    public void A_move_lights_its_block_also_after_a_long_rest_and_its_effects_clear_themselves_away()
    {
        using var game = new GameHost();
        var blocks = Begin(game, At(0, 0, 0, turnsAboutY: 1), At(3, 0, 0));
        foreach (var block in blocks) ViewOf(block).Visuals.UpdateModel(rockets, BlockType.Fwd1X1, default, default, 0, 0);
        Assets.Find("Rocket glow")!.Instantiate();
        // After a minute of rest the clock has run far ahead, so a glow that relied on a small
        // running time would fail below.
        game.Seconds(60);

        blocks[1].ReplaceBump(Vector3Int.Up);
        game.Frames(2);
        // A bump alone raises the echo and leaves the main brightness at zero, so the later rise
        // must come from the move.
        Assert.Equal((true, 0), (Number("_EchoBrightness") > 0, Number("_Brightness")));

        // The first block points to +X and is stopped by the one at x = 3. Its trail is therefore
        // not that of a block leaving the level.
        BlockService.TryMove(GameHost.Contexts, blocks[0], Vector3Int.Right, bumpOnFail: true);
        game.Frames(6);
        Assert.True(Number("_Brightness") > 0.3f);
        Assert.False(GameHost.Find<TrailAnimation>()!.MoveOut);
        Assert.NotNull(GameHost.Find<FadingLight>());
        game.Seconds(2);
        Assert.Null(GameHost.Find<SelfdestrucktTimer>());
    }

    [Fact]
    public void A_model_hears_of_its_block_until_it_is_replaced()
    {
        using var game = new GameHost();
        var block = Begin(game, At(0, 0, 0), At(3, 0, 0))[0];
        var heard = new List<string>();
        var events = ViewOf(block).Visuals.InstantiatedModel!.Add<BlockEvents>();
        (events.Tapped, events.Moved, events.Solved) = (() => heard.Add("tapped"), () => heard.Add("moved"), () => heard.Add("solved"));
        game.Frames();
        game.Tap(block);
        Assert.Equal(["tapped", "moved", "solved"], heard);

        // This replaces the model. The move set afterwards on the same block must not reach the
        // old listeners, so the count stays at three.
        ViewOf(block).UpdateBlocks();
        game.Frames(2);
        block.ReplaceMove(default);
        game.Frames();
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void In_the_debug_tap_mode_space_plays_the_level()
    {
        using var game = GameHost.Start(new() { Level = 9 }).Play();
        new BlockCheats().DebugTapMode = true;
        game.Host.HoldKey(Key.Space);
        // There is no assertion after this: the test passes when the level is completed with
        // nothing but the space key held.
        game.Until(() => Game.isLevelComplete);
    }

    [Fact]
    public void Without_instancing_each_block_is_a_batch_of_its_own()
    {
        using var game = GameHost.Start(new() { Level = 9 }).Play();
        // The second toggle comes from another instance, so the setting does not live in the cheat
        // object. With instancing on, the largest batch holds all blocks of the level.
        new InstancingCheats().ToggleInstancing();
        Assert.Equal(1, Stage.Current.Solid.Max(batch => batch.Count));
        new InstancingCheats().ToggleInstancing();
        Assert.Equal(GameHost.Blocks.Length, Stage.Current.Solid.Max(batch => batch.Count));
    }

    [Theory, InlineData(2, true), InlineData(3, true), InlineData(0, false)]
    public void Blocks_play_with_the_sounds_of_any_number_or_with_none(int number, bool isThere)
    {
        using var game = GameHost.Start(new() { Config = { ["Dravik.BlockSfx"] = number } });
        var block = Begin(game, At(0, 0, 0), At(3, 0, 0))[0];
        var lengths = new List<double>();
        // The handler is added once the level stands, so only sounds from the tap are gathered.
        // The pattern below asks for exactly one with a length above zero.
        GameHost.Contexts.audio.GetGroup(AudioMatcher.Audio).OnEntityAdded += sound => lengths.Add(sound.audio.AudioClip.Length);
        game.Tap(block);
        Assert.Equal(isThere ? $"Dravik SfxConfig {number}" : "none", new BlockSfxCheats().CurrentSfx);
        Assert.Equal(isThere, lengths is [> 0]);
    }

    [Fact]
    public void Damaged_sounds_leave_the_blocks_silent_and_the_game_running()
    {
        // The volume of 7 spoils the sound settings. One error is expected, no settings are
        // stored, and the level still has to open.
        using var game = GameHost.Start(new() { Config = { ["Dravik SfxConfig 1.BumpSfx.Volume"] = 7 }, ExpectsErrors = true }).Play();
        Assert.StartsWith("unable to load Sfx Config", Assert.Single(game.Errors));
        Assert.False(GameHost.Contexts.config.hasDravikSfxConfig);
    }
}
