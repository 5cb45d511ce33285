/*
 * Runs the game with its features on and without a player, in the menu or in a level, and measures
 * file writes and memory allocations. Two further tests check that the time spent in a level
 * reaches storage after a touch, a pause, a kill or a restart. StartAtRest prepares the state; for
 * a level it also clears the popups, which takes ten seconds of game time.
 */
using Dravik.Composition;
using Dravik.Ecs;
using Dravik.Engine.Storage;
using Dravik.Levels.Flow;
using Dravik.Levels.MetaData;
using Dravik.Meta.BattlePass;
using Dravik.Ui.Modals;
using Dravik.Util.Preferences;
using Xunit;

namespace Dravik.Tests;

/// <summary>What the game costs while nobody plays, with every feature running.</summary>
public class RestTests
{
    /// <summary>
    /// Counted in frames: 60 seconds of 60 frames are 3600.
    /// </summary>
    const int Minute = 60 * 60;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_progress_is_written_at_most_twice_a_minute(bool isInLevel)
    {
        using var game = StartAtRest(isInLevel);
        var file = Path.Combine(game.Folder, "progress.json");
        PreferenceStore.Current.Flush();
        // Proves that the path is right; with a wrong one the count below would be zero and the
        // test would pass for nothing.
        Assert.True(File.Exists(file));
        File.Delete(file);

        var writes = 0;
        for (var frame = 0; frame < 2 * Minute; frame++)
        {
            game.Frames();
            // Flushing after each frame brings a pending write to disk at once. As the file is
            // deleted whenever it is found, its return means a new write.
            PreferenceStore.Current.Flush();
            if (!File.Exists(file)) continue;
            writes++;
            File.Delete(file);
        }
        // Two a minute over two minutes make four.
        Assert.InRange(writes, 0, 4);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Hardly_a_frame_of_a_minute_allocates(bool isInLevel)
    {
        using var game = StartAtRest(isInLevel);
        // Leaves work that follows the start out of the measurement.
        game.Seconds(15);
        List<(int Frame, long Bytes)> allocating = [];
        for (var frame = 0; frame < Minute; frame++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Frames();
            // The entry is added after the measurement and before the next one starts, so the
            // list's own growth isn't counted. Allocations of other threads aren't seen either.
            if (GC.GetAllocatedBytesForCurrentThread() - before is > 0 and var bytes) allocating.Add((frame, bytes));
        }
        // What is left: a countdown's label, and the time played with its write.
        Assert.True(allocating.Count <= 8, string.Join(", ", allocating));
    }

    [Fact]
    public void The_time_of_a_level_is_stored_soon_after_a_touch_and_at_the_end()
    {
        using var game = StartAtRest(isInLevel: true);
        game.Click(new System.Numerics.Vector2(5, 480));
        game.Seconds(3.1);
        var played = Duration();
        game.Kill();
        // The kill may lose the 3.1 seconds since the click but not the time before it.
        Assert.InRange(Duration(), played - 3.1f, played);

        CloseAllPopups(game.Play());
        game.Seconds(20);
        played = Duration();
        game.Restart();
        // A regular end stores the time, so hardly anything is lost, even 20 seconds on.
        Assert.Equal(played, Duration(), 0.1f);

        static float Duration() => GameHost.Contexts.game.currentLevelMetaData.Data.Duration;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_time_of_a_long_thought_is_stored_when_the_player_is_back(bool pauses)
    {
        using var game = StartAtRest(isInLevel: true);
        game.Seconds(25);
        // Either sign of the player has to store the 25 quiet seconds within two frames.
        if (pauses) GameHost.Contexts.gameState.isPause = true;
        else game.Click(new System.Numerics.Vector2(5, 480));
        game.Frames(2);

        var stored = StoredMetaData.Parse(PlayerPrefs.GetString(LevelService.LevelMetaDataKey))!;
        Assert.Equal(GameHost.Contexts.game.currentLevelMetaData.Data.Duration, stored.Data!.Duration, 0.2f);
    }

    static GameHost StartAtRest(bool isInLevel)
    {
        var game = GameHost.Start(new() { Level = 38, With = FeatureSwitches.All });
        if (!isInLevel) return game;
        CloseAllPopups(game.Play());
        return game;
    }

    static void CloseAllPopups(GameHost game)
    {
        // Passes marked as seen don't open their screen during the rounds below.
        foreach (var pass in GameHost.Contexts.battlePass.GetAllBattlePasses()) pass.isBattlePassScreenSeen = true;
        // Closing one modal can bring up the next, so this is repeated with a second between
        // rounds.
        for (var round = 0; round < 10; round++)
        {
            foreach (var modal in GameHost.Contexts.game.GetGroup(GameMatcher.ModalCategory).ToArray()) modal.Close();
            game.Seconds(1);
        }
        Assert.False(ModalService.HasAnyModalUi);
    }
}
