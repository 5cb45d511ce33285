using Dravik.Ecs;
using Dravik.Engine.Sound;
using Dravik.Ui.Widgets;
using Dravik.Util.Objects;
using Dravik.Util.Sounds;
using Dravik.Util.Tasks;
using Dravik.Util.Tweening;
using Xunit;

namespace Dravik.Tests.Util;

public sealed class LibraryInGameTests
{
    [Fact]
    public void A_click_ends_the_wait_for_it_and_a_cancelled_one_ends_at_once()
    {
        using var game = new GameHost();
        game.Await("PlayButton");
        var button = GameHost.Find("PlayButton")!.Get<UiButtonBase>()!;
        Assert.True(button.AwaitClick(new(canceled: true)).IsCanceled);
        var click = button.AwaitClick();
        game.Frames(2);
        Assert.False(click.IsCompleted);
        game.Click("PlayButton");
        game.Until(() => click.IsCompletedSuccessfully, seconds: 2);
    }

    [Fact]
    public void A_sound_gets_its_pitch_and_no_sound_leaves_nothing_behind()
    {
        using var game = new GameHost();
        var audio = GameHost.Contexts.audio;
        var sound = audio.PlayWithRandomPitch(new(new AudioClip("any"), MinPitch: 2, MaxPitch: 3));
        Assert.InRange(sound.pitch.Value, 2, 3);
        audio.PlayRandom([]);
        game.Frames(2);
        Assert.Equal(0, audio.GetGroup(AudioMatcher.Destroyed).Count);
    }

    [Fact]
    public void A_clock_that_was_set_back_gives_no_negative_session()
    {
        using var game = new GameHost();
        game.ShiftClock(TimeSpan.FromHours(-1));
        game.Frames();
        Assert.True(GameHost.Contexts.app.TryGetSessionLength(out var length));
        Assert.Equal(TimeSpan.Zero, length);
    }

    [Fact]
    public void The_shipped_capacities_of_tweens_can_be_read()
    {
        using var game = new GameHost();
        new TweenInitializeFeature().Initialize();
    }
}
