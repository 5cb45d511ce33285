/*
 * Checks small services beneath the game that have little to do with one another: the main thread
 * dispatcher, named values, routines made from tasks, music, tween capacities, the migration of
 * preferences and the printed list of systems. Most tests start a host because the service lives
 * in its contexts; the ones about named values and routines need none. Each test is complete in
 * itself and shares no fields with the others.
 */
using Dravik.App.Boot;
using Dravik.App.Config;
using Dravik.App.UserData;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Storage;
using Dravik.Util.Preferences;
using Dravik.Util.Tasks;
using Xunit;

namespace Dravik.Tests.App;

public sealed class ShellTests
{
    [Fact]
    public void Work_from_another_thread_waits_for_the_end_of_a_pause()
    {
        using var game = GameHost.Start(new());
        var (dispatcher, done) = (GameHost.Contexts.app.mainThreadDispatcher.Value, new List<string>());
        var other = new Thread(() => dispatcher.Queue(() => done.Add("other")));
        other.Start();
        // Joining guarantees that the other thread's action is queued before the main thread's.
        // The final order "main", "other" therefore shows that work from the main thread doesn't
        // line up behind it.
        other.Join();
        dispatcher.Queue(() => done.Add("main"));
        game.Host.Minimise(true);
        Assert.Equal(["main"], done);
        game.Host.Minimise(false);
        game.Frames();
        Assert.Equal(["main", "other"], done);
    }

    sealed class Fruit(string name) : Enumeration(name);

    sealed class Hue(string name) : Enumeration(name);

    /// <summary>
    /// The static type of the argument picks the overload. Passed as a named value, only the name
    /// is compared, so the two oranges match; passed as `object`, the kind has to match too. The
    /// comparison uses the current name, so renaming ends the equality.
    /// </summary>
    [Fact]
    public void Named_values_of_two_kinds_are_equal_only_as_named_values()
    {
        var (fruit, hue) = (new Fruit("Orange"), new Hue("Orange"));
        Assert.True(fruit.Equals(hue));
        Assert.False(fruit.Equals((object)hue));
        Assert.True(fruit.Equals((object)new Fruit("Orange")));
        hue.ChangeName("Red");
        Assert.False(fruit.Equals(hue));
    }

    [Fact]
    public void A_routine_waits_for_a_task_and_fails_with_it()
    {
        var (done, failed) = (new TaskCompletionSource(), Task.FromException(new IOException()));
        var waiting = done.Task.AsRoutine("done");
        Assert.True(waiting.keepWaiting);
        done.SetResult();
        Assert.False(waiting.keepWaiting);
        // A failed task doesn't count as finished: reading `keepWaiting` throws, with the task's
        // own exception inside an `AggregateException`. A routine that polls it thus stops with
        // the error.
        Assert.IsType<IOException>(Assert.Throws<AggregateException>(() => failed.AsRoutine("failed").keepWaiting).InnerException);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Music_goes_on_when_its_source_loops(bool loops)
    {
        using var game = GameHost.Start(new());
        var (clip, source) = (new AudioClip("LevelComplete"), new SceneObject("Music").Add<AudioSource>());
        source.Loop = loops;
        GameHost.Contexts.audio.ReplaceMusic(clip, source);
        // After two and a half lengths, a source that plays once has long ended, while a looping
        // one is in the middle of its third round.
        game.Seconds(clip.Length * 2.5);
        Assert.Equal(loops, source.IsPlaying);
        // A null clip stops the source, which matters for the looping case, as that one would
        // never end by itself.
        GameHost.Contexts.audio.ReplaceMusic(null, source);
        game.Frames(2);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void The_shipped_capacities_of_tweens_can_be_read()
    {
        using var game = GameHost.Start(new());
        game.ExpectsErrors = true;
        // Without an argument the shipped settings are read and must log nothing. The unknown name
        // below must log exactly one error, which also proves that a failed read would be noticed
        // here.
        new TweenInitializeFeature().CommitChanges().Initialize();
        Assert.Empty(game.Errors);
        new TweenInitializeFeature("Nowhere").CommitChanges().Initialize();
        Assert.Single(game.Errors);
    }

    [Fact]
    public void Preferences_move_into_a_backends_own_store_unless_it_has_them()
    {
        using var game = GameHost.Start(new() { Stored = { ["Old"] = 3, ["Both"] = 4 } });
        var (own, migration) = (new LocalUserData(new PreferenceStore()), new PrefsToCloudMigration { IntKeys = ["Old", "Both", "None"] });
        // Migrating into the backend's standard user data must leave the old values alone. Had
        // "Old" been removed here, the second migration would find no 3 to move.
        migration.Migrate(BackendService.Instance.GetUserData());
        own.SetInt("Both", 9);
        migration.Migrate(own);
        // "Old" is moved and disappears from the preferences. "Both" keeps the 9 already in the
        // target, and its old value stays behind. "None" exists nowhere and isn't created as a
        // zero.
        Assert.Equal((3, 9, false), (own.GetInt("Old"), own.GetInt("Both"), own.HasKey("None")));
        Assert.Equal((false, true), (PlayerPrefs.HasKey("Old"), PlayerPrefs.HasKey("Both")));
    }

    [Fact]
    public void The_spy_lists_each_system_under_the_steps_that_it_has()
    {
        using var game = GameHost.Start(new());
        var path = Path.GetTempFileName();
        AppSystemsSpy.Print(GameHost.Contexts.app.appSystems.value, path);
        // The text before the first heading is dropped, which leaves four sections, one for each
        // kind of step. The third must lack the system, since it is listed only under steps that
        // it takes part in.
        var sections = File.ReadAllText(path).Split(" Systems order:")[1..];
        File.Delete(path);
        Assert.Equal([true, true, false, true], sections.Select(section => section.Contains("\n\tQueueOnMainThreadSystem")));
        Assert.Contains("\t\tGameFeatures, children count: ", sections[1]);
    }
}
