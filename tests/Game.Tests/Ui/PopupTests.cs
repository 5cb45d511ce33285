/*
 * Drives single popups through clicks and the back key and checks what is shown and how often they
 * answered. Start brings up a host with an active game, Open adds a GenericPopup whose confirm
 * action raises the answers field, and Shown looks a popup up by its title. Most steps are
 * followed by a second of game time so that opening and closing can finish, and shorter waits
 * catch a popup in the middle of its movement. The LockedPopup blueprint at hand here is one that
 * the back key can't close.
 */
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Dravik.Util.Objects;
using Xunit;

namespace Dravik.Tests.Ui;

public class PopupTests
{
    /// <summary>
    /// xUnit makes a new instance for each test, so the count starts at zero without a reset.
    /// </summary>
    int answers;

    static GameHost Start()
    {
        // Makes the blueprints of this assembly, LockedPopup among them, known by name before a
        // test asks for one.
        Blueprints.Register(typeof(PopupTests).Assembly);
        var game = new GameHost();
        game.Until(() => GameHost.Contexts.app.isActiveGame);
        game.Seconds(1);
        return game;
    }

    GameEntity Open(string title)
    {
        var entity = GameHost.Contexts.game.CreateAppPopup("GenericPopup");
        entity.AddGenericPopupData(new(title, "", "Yes", () => answers++));
        return entity;
    }

    /// <summary>
    /// Searches all root objects for a view with this title. The result is null for a closed popup
    /// and also for one covered by another, so null alone doesn't prove that a popup is gone.
    /// </summary>
    static GenericPopupView? Shown(string title) =>
        World.Roots.SelectMany(root => root.SceneObject.GetAllInChildren<GenericPopupView>()).FirstOrDefault(view => view.Title.Text == title);

    [Fact]
    public void A_double_click_answers_once_and_not_before_the_popup_rests()
    {
        using var game = Start();
        Open("First");
        // After four frames the popup is still on its way in, and a click on its button must count
        // for nothing.
        game.Frames(4);
        game.Click("ConfirmButton");
        Assert.Equal(0, answers);
        game.Seconds(1);
        game.Click("ConfirmButton");
        // No time passes between the two clicks, so the second meets a popup that has already
        // answered and is about to close.
        game.Click("ConfirmButton");
        game.Seconds(1);
        Assert.Equal(1, answers);
        Assert.Null(Shown("First"));
    }

    [Fact]
    public void Of_two_opened_at_once_the_lower_comes_up_whole_when_the_upper_goes()
    {
        using var game = Start();
        Open("Lower");
        Open("Upper");
        game.Seconds(1);
        Assert.Null(Shown("Lower"));
        game.Click("ConfirmButton");
        game.Seconds(1);
        // Alpha has to be back at exactly 1: the lower popup was covered while it was still
        // opening and must not stay half faded.
        Assert.Equal(1, Shown("Lower")!.UiPopup.CanvasGroup.Alpha);
        game.Click("ConfirmButton");
        game.Seconds(1);
        Assert.Equal(2, answers);
    }

    [Fact]
    public void The_back_key_closes_the_newest_and_stops_at_one_that_must_be_answered()
    {
        using var game = Start();
        Open("Lower");
        game.Seconds(1);
        Open("Upper");
        game.Seconds(1);
        PressBack();
        Assert.Null(Shown("Upper"));
        var locked = GameHost.Contexts.game.CreateAppPopup("LockedPopup");
        game.Seconds(1);
        // The locked popup swallows the key: it stays enabled itself, and "Lower" beneath it is
        // still there once the lock is closed by code.
        PressBack();
        Assert.True(locked.isEnabled);
        locked.Close();
        game.Seconds(1);
        Assert.NotNull(Shown("Lower"));
        PressBack();
        Assert.Null(Shown("Lower"));

        void PressBack()
        {
            game.Host.PressKey(Key.Escape);
            game.Seconds(1);
        }
    }

    /// <summary>
    /// Found by its name through Blueprints.Register, which PopupQueueTests also calls with this
    /// class's assembly.
    /// </summary>
    [Blueprint("LockedPopup")]
    static SceneObject LockedPopup() => Build.Popup(out ModalUiPopup _, canClose: false);

    [Fact]
    public void A_card_ends_above_the_part_that_is_yet_to_come_and_no_part_moves_for_it()
    {
        using var game = Start();
        GameHost.Contexts.game.CreateGamePopup("Dravik LevelFailPopup");
        game.Seconds(1.2);
        // The middle of the title is remembered while the card is still short, to be compared once
        // the card has grown.
        var (card, title) = (GameHost.Find<Hem>()!.Plate.Rect, GameHost.Middle(GameHost.Find("Title")!));
        // At 1.2 seconds the card's lower edge is still above the middle of the button. At 2.7
        // seconds it has passed the button's own lower edge, so the card then encloses it.
        Assert.True(card.GetScreenRect().Min.Y > GameHost.Middle(GameHost.Find("ContinueButton")!).Y);
        game.Seconds(1.5);
        Assert.True(card.GetScreenRect().Min.Y < GameHost.Find("ContinueButton")!.Rect.GetScreenRect().Min.Y);
        Assert.Equal(title, GameHost.Middle(GameHost.Find("Title")!));
    }

    [Fact]
    public void Covered_popups_answer_once_after_they_came_back()
    {
        using var game = Start();
        Open("Lower");
        game.Seconds(1);
        for (var i = 0; i < 3; i++)
        {
            var upper = Open("Upper");
            // The second round closes the upper popup 0.1 seconds after opening it, in the middle
            // of its movement. The other rounds let it come to rest first.
            game.Seconds(i == 1 ? 0.1 : 1);
            upper.Close();
            game.Seconds(i == 2 ? 0.1 : 1);
        }
        game.Seconds(1);
        game.Click("ConfirmButton");
        game.Seconds(1);
        // Being covered and uncovered three times must not hook up the confirm action again, or
        // this one click would count more than once.
        Assert.Equal(1, answers);
        Assert.Null(Shown("Lower"));
    }

    [Fact]
    public void The_dimmer_lies_right_below_the_top_popup_and_goes_with_the_last()
    {
        using var game = Start();
        var lower = Open("Lower");
        game.Seconds(1);
        var upper = Open("Upper");
        game.Seconds(1);
        // One dimmer serves both popups. It moves up below the new top popup and back down when
        // that one closes, and only the last popup takes it away.
        Assert.Same(upper.view.Value.sceneObject, AboveDimmer());
        upper.Close();
        game.Seconds(1);
        Assert.Same(lower.view.Value.sceneObject, AboveDimmer());
        lower.Close();
        game.Seconds(1);
        Assert.Null(GameHost.Find("PopupBackground"));

        static SceneObject AboveDimmer()
        {
            var dimmer = GameHost.Find("PopupBackground")!.Transform;
            // Siblings with a higher index are drawn later, so the next one is what lies directly
            // on top of the dimmer.
            return dimmer.Parent!.Children[dimmer.SiblingIndex + 1].SceneObject;
        }
    }
}
