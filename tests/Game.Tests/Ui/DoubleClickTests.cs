/*
 * Plays the clicks of impatient players against screens that are just changing. Some tests press
 * twice at one spot, another presses while a menu still slides, and each then checks that the game
 * took only the step that was meant. The helper counts in frames, so the moment of the second
 * press is the same in each run.
 */
using Dravik.Ecs;
using Dravik.Meta.Modes.Colors.Views;
using Dravik.Tests.Meta.Modes;
using Xunit;

namespace Dravik.Tests.Ui;

/// <summary>Many players click everything twice. The pause between the presses counts in frames.</summary>
public class DoubleClickTests
{
    static GameContext Game => GameHost.Contexts.game;

    static void DoubleClick(GameHost game, string button, int pause)
    {
        // The pointer is placed once, so the second press hits whatever lies there by then, even
        // if the button has gone. Presses start three frames plus the pause apart: with a pause of
        // 6 that is nine frames.
        game.Host.MovePointer(GameHost.Middle(GameHost.Find(button)!));
        for (var press = 0; press < 2; press++)
        {
            game.Host.Press();
            game.Frames(3);
            game.Host.Release();
            game.Frames(pause);
        }
    }

    [Theory]
    [InlineData(3)]
    [InlineData(6)]
    public void Leaving_a_mode_keeps_the_half_solved_level(int pause)
    {
        using var game = GameHost.Start(EndlessPlay.Setup()).Play();
        game.TakeOut(15);
        game.Seconds(1);
        // Counted after a second, when the blocks taken out are gone. The same number must be
        // there after the trip into the endless mode.
        var left = GameHost.Blocks.Length;
        game.EnterEndless();
        DoubleClick(game, "GiveUpButton", pause);
        game.Until(() => !Game.isChallengeEndless);
        game.Play();
        Assert.Equal(left, GameHost.Blocks.Length);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(16)]
    public void A_tile_takes_no_press_while_the_menu_slides(int frames)
    {
        using var game = GameHost.Start(EndlessPlay.Setup());
        game.Click("OpenLevelCategoriesButton");
        game.Seconds(1);
        game.Click("BackButton");
        // Four frames fall early in the slide and sixteen later in it.
        game.Frames(frames);
        game.Click("EndlessButton");
        game.Seconds(1);
        // Checked a second later, so a press that was only put off would show up too. The same
        // click then works, which proves that the button itself was in order.
        Assert.False(Game.isChallengeEndless);
        game.Click("EndlessButton");
        game.Until(() => Game.isChallengeEndless, seconds: 2);
    }

    [Fact]
    public void A_double_click_passes_over_no_step_of_the_colour_lesson()
    {
        using var game = GameHost.Start(new() { Level = 33, With = ["Colors"] });
        game.EnterColors();
        game.Seconds(0.5);
        DoubleClick(game, "HideTutorialButton", pause: 6);
        var lesson = GameHost.Find<ColoredModeTutorialPopupView>()!;
        // The first press closed step one, and the second must not have closed step two. After
        // half a second a single click does so and ends the lesson.
        Assert.Equal([false, true], lesson.Steps.Select(step => step.ActiveSelf));
        game.Seconds(0.5);
        game.Click("HideTutorialButton");
        game.Seconds(0.5);
        Assert.Null(GameHost.Find<ColoredModeTutorialPopupView>());
    }
}
