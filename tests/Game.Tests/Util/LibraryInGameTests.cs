/*
 * Checks the helpers that need a running game: clicks, sounds, session length, camera bounds, the
 * frame rate limit and resource loading. Each test starts its own host and disposes it at the end,
 * so none sees what another has changed. Input and clock changes take effect as frames run, which
 * is why the tests advance the game before they look.
 */
using Dravik.App.Audio;
using Dravik.Engine.Hosts;
using Dravik.Engine.Scene;
using Dravik.Engine.Sound;
using Dravik.Engine.Ui;
using Dravik.Ui.Widgets;
using Dravik.Util.Behaviours;
using Dravik.Util.Objects;
using Dravik.Util.Playback;
using Dravik.Util.Time;
using Xunit;

namespace Dravik.Tests.Util;

public sealed class LibraryInGameTests
{
    [Fact]
    public void A_click_ends_the_wait_for_it_and_a_cancelled_one_ends_at_once()
    {
        using var game = GameHost.Start(new());
        game.Await("PlayButton");
        var button = GameHost.Find("PlayButton")!.Get<UiButtonBase>()!;
        // With a token that is cancelled beforehand, the task is cancelled on return, without a
        // frame.
        Assert.True(button.AwaitClick(new(canceled: true)).IsCanceled);
        var click = button.AwaitClick();
        game.Frames(2);
        // Frames alone must not end the wait, or the check after the click would prove nothing.
        Assert.False(click.IsCompleted);
        game.Click("PlayButton");
        game.Until(() => click.IsCompletedSuccessfully, seconds: 2);
    }

    [Fact]
    public void A_sound_gets_its_pitch_and_no_sound_leaves_nothing_behind()
    {
        using var game = GameHost.Start(new());
        var audio = GameHost.Contexts.audio;
        var sound = audio.PlayWithRandomPitch(new(new AudioClip("any"), MinPitch: 2, MaxPitch: 3));
        Assert.InRange(sound.pitch.Value, 2, 3);
        // With nothing to choose from, the call still returns an entity, which is no longer
        // enabled two frames later.
        var silent = audio.PlayRandom([]);
        game.Frames(2);
        Assert.False(silent.isEnabled);
    }

    [Fact]
    public void A_clock_that_was_set_back_gives_no_negative_session()
    {
        using var game = GameHost.Start(new());
        // Now lies an hour before the start of the session. The difference would be negative, so
        // the length is held at zero and still counts as known.
        game.ShiftClock(TimeSpan.FromHours(-1));
        game.Frames();
        Assert.True(GameHost.Contexts.app.TryGetSessionLength(out var length));
        Assert.Equal(TimeSpan.Zero, length);
    }

    [Fact]
    public void Bounds_of_the_whole_screen_are_what_the_camera_sees()
    {
        using var game = GameHost.Start(new());
        var camera = GameHost.Contexts.game.camera.Value;
        var area = new SceneObject("area", ui: true);
        area.Add<Canvas>();
        var bounds = area.Add<ScreenBounds>();
        // World bounds lie along the axes, so with a turned camera their size wouldn't match the
        // width and height it sees.
        camera.Transform.RotationReset();
        // The difference is a quotient, so 1 means the same aspect ratio.
        Assert.Equal(1, bounds.GetAspectRatioDifferenceFromCamera(), 3);
        var seen = bounds.CalculateWorldSpaceBounds(10).Size;
        // This goes the opposite way: from the size seen at distance 10 back to the distance, once
        // by width and once by height.
        Assert.Equal(10, camera.GetDistanceAtFrustumWidth(seen.X), 2);
        Assert.Equal(10, camera.GetDistanceAtFrustumHeight(seen.Y), 2);
    }

    [Fact]
    public void The_limiter_takes_the_frame_rate_back_in_every_frame()
    {
        using var game = GameHost.Start(new());
        new SceneObject("limiter").Add<FpsLimiter>().MaxFps = 30;
        game.Frames(2);
        (Host.Current.FollowsMonitor, Host.Current.TargetFrameRate) = (true, 144);
        // The limiter sets both values anew in the frame, so a change from elsewhere lasts no
        // longer than that.
        game.Frames();
        Assert.Equal((false, 30), (Host.Current.FollowsMonitor, Host.Current.TargetFrameRate));
    }

    [Fact]
    public void Only_an_asset_of_the_kind_asked_for_is_loaded()
    {
        using var game = GameHost.Start(new());
        Assert.True(game.Await(ResourcesExtensions.LoadAsync<string>("texts/base")).HasValue);
        // The path exists, as the line above shows, but holds text. The wrong kind gives an empty
        // result, not an exception.
        Assert.False(game.Await(ResourcesExtensions.LoadAsync<AudioClip>("texts/base")).HasValue);
    }
}
