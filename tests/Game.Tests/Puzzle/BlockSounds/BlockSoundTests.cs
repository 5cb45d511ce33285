/*
 * Checks the sounds of the blocks in a running game: which clips a series of bumps plays, and
 * whether the configured clips can be loaded. Both tests wait until the sound configuration has
 * arrived before they touch it.
 */
using Dravik.Ecs;
using Dravik.Engine.Maths;
using Xunit;

namespace Dravik.Tests.Puzzle.BlockSounds;

public sealed class BlockSoundTests
{
    [Fact]
    public void Quick_bumps_climb_the_scale_and_a_pause_starts_it_anew()
    {
        using var game = new GameHost();
        game.Until(() => GameHost.Contexts.config.hasDravikSfxConfig);
        game.Seconds(1);
        var heard = new List<string>();
        // Clip names are collected as sound entities appear, so the list keeps the order of
        // playing.
        GameHost.Contexts.audio.GetGroup(AudioMatcher.Audio).OnEntityAdded += entity => heard.Add(entity.audio.AudioClip.Name);

        // Five blocks in one frame are one sound, and so is what follows too soon.
        Bump(5);
        // Comes one frame after the first sound and must stay silent.
        Bump(1);
        game.Frames(3);
        Bump(1);
        game.Frames(3);
        // Two bumps in one frame again give one sound, the third step of the scale.
        Bump(2);
        // Half a second is long enough to bring the scale back to its first clip, while the gaps
        // of a few frames above are not.
        game.Seconds(0.5);
        Bump(1);
        // Ten bumps in five audible or silent groups give four sounds.
        Assert.Equal(["block/bump1", "block/bump2", "block/bump3", "block/bump1"], heard);

        // All entities are made before the frame runs, so the systems see them together.
        void Bump(int count)
        {
            for (var i = 0; i < count; i++) GameHost.Contexts.game.CreateEntity().AddBump(Vector3Int.Up);
            game.Frames();
        }
    }

    [Fact]
    public void Every_clip_of_the_blocks_is_shipped()
    {
        using var game = new GameHost();
        game.Until(() => GameHost.Contexts.config.hasDravikSfxConfig);
        var sounds = GameHost.Contexts.config.dravikSfx;
        // Each clip is opened by its name and must have a length above zero; the name is the
        // failure message, so a missing clip can be found.
        foreach (var sound in new[] { sounds.BumpSfx, sounds.MovedSfx, sounds.MovedOutSfx, sounds.UnlockSfx, sounds.CoinSfx })
            Assert.All(sound!.Clips, clip => Assert.True(new Dravik.Engine.Sound.AudioClip(clip.Name).Length > 0, clip.Name));
    }
}
