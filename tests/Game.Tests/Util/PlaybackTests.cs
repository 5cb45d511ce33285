/*
 * Checks scene loading, timelines and video clips by stepping time by hand. Calls such as Load,
 * Play and PrepareAsync only start work; Pass then runs frames of a quarter second each until the
 * result can be read. Scenes, objects and blueprints live in static registries, so Dispose clears
 * the World before the base class cleans up.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Playback;
using Dravik.Engine.Scene;
using Dravik.Util.Playback;
using Dravik.Util.SceneManagement;
using Xunit;

namespace Dravik.Tests.Util;

public sealed class PlaybackTests : FrameTests
{
    /// <summary>
    /// Writes the clip's progress in percent into the bound object's name, so a test can read how
    /// far the clip was processed.
    /// </summary>
    sealed class Rename : TimelineClip<SceneObject>
    {
        public override void Process(ClipTime time, SceneObject bound) => bound.Name = $"{(int)(time.GetNormalizedProgress() * 100)}";
    }

    public override void Dispose()
    {
        World.Clear();
        base.Dispose();
    }

    /// <summary>
    /// The order matters: time moves first, then the objects update, and those destroyed on the way
    /// are removed last. Four passes make one second.
    /// </summary>
    static void Pass(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            Frame(0.25);
            World.Update();
            World.RemoveDestroyed();
        }
    }

    /// <summary>
    /// The factory returns a container, and its child is what shows up among the World's roots once
    /// the scene is loaded.
    /// </summary>
    static void AddScene(string name) => Scenes.Add(new(name, () =>
    {
        var scene = new SceneObject(name);
        new SceneObject($"{name} root", scene.Transform).Add<Director>();
        return scene;
    }));

    [Fact]
    public void Only_the_first_scene_of_a_collection_replaces_the_others()
    {
        foreach (var name in (string[])["Old", "A", "B"]) AddScene(name);
        var lasting = new SceneObject("lasting");
        RuntimeSceneLoader.LoadFromName("Old", LoadSceneMode.Single, setAsActive: false);
        Pass(2);
        // Made after "Old" was loaded, it goes away with that scene, whereas "lasting" was there
        // before and stays.
        var madeInOld = new SceneObject("made");
        var collection = new SceneCollection([new("Scenes/A.scene", false), new("Missing", true), new("B", true)]);
        var loading = RuntimeSceneLoader.Load(collection, LoadSceneMode.Single);
        Pass(4);
        // A scene that is not found yields an empty result in its place and does not stop the ones
        // after it. A path such as "Scenes/A.scene" finds the scene "A".
        Assert.Equal([true, false, true], ResultOf(loading).Select(scene => scene.HasValue));
        // "A root" is still there, so loading B was additive although the collection was loaded
        // with Single.
        Assert.Equal(["lasting", "A root", "B root"], World.Roots.Select(root => root.SceneObject.Name));
        Assert.False(madeInOld.IsAlive);
        Assert.True(Scenes.Active!.TryGetRootComponent<Director>(out var director));
        Assert.Equal(("B root", true), (director.SceneObject.Name, director.IsActiveAndEnabled));

        RuntimeSceneLoader.Unload(collection);
        Pass(2);
        Assert.Equal([lasting.Transform], World.Roots);
    }

    [Fact]
    public void A_timeline_leaves_its_clips_at_their_ends_however_fast_it_plays()
    {
        SceneObject early = new("early"), late = new("late");
        Track<SceneObject> first = new(new Rename { Duration = 1 }), second = new(new Rename { Start = 2, Duration = 1 });
        var director = new SceneObject().Add<Director>();
        director.Bind(first, early);
        director.Bind(second, late);
        var play = director.Play(new Timeline(first, second), CancellationToken.None);
        // Two passes are 0.5 s: half of the first clip, and still before the second, which starts
        // at 2 and has not touched its object.
        Pass(2);
        Assert.Equal(("50", "late", false), (early.Name, late.Name, play.IsCompleted));
        director.Complete();
        Pass();
        // The jump skips the whole second clip, yet it is processed at its end, so whatever a clip
        // leaves behind is in place.
        Assert.Equal(("100", "100", true), (early.Name, late.Name, play.IsCompleted));

        play = director.Play(CancellationToken.None);
        Pass();
        Assert.Equal("25", early.Name);
        // Destroying the director ends the play normally, so those who await it get no exception.
        director.SceneObject.Destroy();
        Pass();
        Assert.True(play.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_clip_is_prepared_unseen_and_ends_after_its_length()
    {
        Blueprints.Register(typeof(RuntimeSceneLoader).Assembly);
        var player = new SceneObject().Add<VideoPlayer>();
        player.Clip = new("Missing", 1);
        // A clip that cannot be prepared gives false and a logged error, not a failed task.
        var failing = player.PrepareAsync();
        Pass();
        Assert.Equal(["There was an error preparing video player There is no clip \"Missing\"."], Errors);
        Assert.False(ResultOf(failing));

        player.Clip = new("Dravik Directional Light", 1);
        var preparing = player.PrepareAsync();
        Pass();
        Assert.True(ResultOf(preparing));
        var shown = Assert.Single(player.Transform.Children).SceneObject;
        Assert.False(shown.ActiveSelf);
        var ends = 0;
        player.Ended += () => ends++;
        player.Play();
        // 0.75 s is short of the clip's length of 1, and 1.5 s is past it. Ended must come once,
        // although the frames go on.
        Pass(3);
        Assert.Equal((true, 0), (shown.ActiveSelf, ends));
        Pass(3);
        Assert.Equal(1, ends);
    }
}
