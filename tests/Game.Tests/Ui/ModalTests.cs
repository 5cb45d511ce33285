/*
 * Follows modals from opening to closing in a small world of views without the whole game. A test
 * opens and closes modals, runs frames, and then compares what the views were told: show, suspend,
 * resume or hide. The list of steps covers only the latest call of Frames, while the list of
 * screens grows through the whole test. Changes made between two calls are therefore handled
 * together, which several tests rely on.
 */
using Dravik.Ecs;
using Dravik.Engine.Hosts;
using Dravik.Engine.Input;
using Dravik.Ui.Blockers;
using Dravik.Ui.Modals;
using Xunit;

namespace Dravik.Tests.Ui;

public sealed class ModalTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so no modal or listener carries over to the
    /// next.
    /// </summary>
    readonly ViewWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void The_newest_popup_covers_the_others_until_it_closes()
    {
        var first = world.Open("first");
        world.Frames();
        Assert.Equal(["show first"], world.Steps);

        var second = world.Open("second");
        world.Frames();
        // Sorted, because the order of the steps within a frame is not part of the rule.
        Assert.Equal(["show second", "suspend first"], world.Steps.OrderBy(step => step));

        second.Close();
        world.Frames();
        Assert.Equal(["hide second", "resume first"], world.Steps.OrderBy(step => step));

        first.Close();
        world.Frames();
        Assert.Equal(["hide first"], world.Steps);
    }

    [Fact]
    public void Of_two_opened_at_once_the_covered_one_is_shown_when_its_turn_comes()
    {
        var first = world.Open("first");
        var second = world.Open("second");
        world.Frames();
        // The first was covered before any frame ran, so it gets no step at all, not even a
        // suspend.
        Assert.Equal(["show second"], world.Steps);
        second.Close();
        world.Frames();
        // Its state is Resume like that of any uncovered modal, yet its view is told to show,
        // since it was never on screen before.
        Assert.Equal(ModalState.Resume, first.modalState.Value);
        Assert.Equal(["hide second", "show first"], world.Steps.OrderBy(step => step));
    }

    [Fact]
    public void One_closed_and_one_opened_at_once_leave_the_lowest_covered()
    {
        world.Open("first");
        // Screens and popups are stacked apart, so a screen does not cover the popup and both are
        // shown.
        var second = world.Open("second", ModalCategory.Screen);
        world.Frames();
        Assert.Equal(["show first", "show second"], world.Steps.OrderBy(step => step));

        second.Close();
        // Covers the first popup in the same frame in which the screen goes. The first must be
        // suspended once and not resumed in between.
        world.Open("third");
        world.Frames();
        Assert.Equal(["hide second", "show third", "suspend first"], world.Steps.OrderBy(step => step));

        // Closes the first and the third, but not the fourth, which is opened after the call
        // though within the same frame.
        ModalService.CloseAllPopups();
        world.Open("fourth");
        world.Frames();
        Assert.Equal(["hide first", "hide third", "show fourth"], world.Steps.OrderBy(step => step));
    }

    [Fact]
    public void Closing_a_covered_one_changes_nothing_on_screen()
    {
        var first = world.Open("first");
        world.Frames();
        var second = world.Open("second");
        world.Frames();
        first.Close();
        world.Frames();
        Assert.Equal(["hide first"], world.Steps);
        Assert.True(second.isTopModal);
        // The closed one must leave the stack and the history too, or it would be uncovered later
        // when the second closes.
        Assert.Equal([second], world.Contexts.app.GetEntityWithModalStack(ModalCategory.Popup)!.modalStack.Value);
        Assert.Equal([second], world.Game.modalHistory.Value);
    }

    [Fact]
    public void Modals_hide_the_games_interface_unless_they_ask_not_to()
    {
        var (all, main) = (Add<GameUiView>(), Add<DefaultGameUiView>());
        var listener = new Counter();
        world.Game.CreateEntity().AddAnyGameUiBlockersListener(listener);
        world.Frames(2);
        Assert.Equal((true, true), (IsShown(all), IsShown(main)));

        var (popup, screen) = (world.Open("popup"), world.Open("screen", ModalCategory.Screen));
        world.Frames();
        Assert.Equal((false, false), (IsShown(all), IsShown(main)));

        var heard = listener.Count;
        // The screen still blocks the interface, so nothing may change and the listeners must not
        // be called again.
        popup.Close();
        world.Frames();
        Assert.Equal((false, heard), (IsShown(all), listener.Count));

        // With the screen no longer counting, the general view returns. The block set next
        // concerns only the default view, so the two now differ.
        screen.isGameUiIgnoreModal = true;
        world.Game.BlockDefaultGameUi(this, true);
        world.Frames();
        Assert.Equal((true, false), (IsShown(all), IsShown(main)));
    }

    [Fact]
    public void The_screen_that_the_player_sees_is_reported_when_it_changes()
    {
        var game = world.Contexts.app.CreateEntity();
        // Gives the name that is cut from the front of "Dravik DailyRewardScreenView" in the
        // report.
        game.AddGame("Dravik", null!);
        game.isActiveGame = true;
        world.Frames();
        var gift = world.Open("GiftBoxPopUp");
        world.Frames(2);
        var reward = world.Open("Dravik DailyRewardScreenView", ModalCategory.Screen);
        world.Frames(2);
        world.Contexts.app.isShowingAd = true;
        world.Frames();
        // After the ad the screen below is reported again, as it is what the player sees once
        // more.
        world.Contexts.app.isShowingAd = false;
        world.Frames();
        // Both close before the next frame, so the gift box is never seen in between and must not
        // be reported.
        reward.Close();
        gift.Close();
        world.Frames();
        Assert.Equal(["game", "giftbox", "dailyrewardview", "ad", "dailyrewardview", "game"], world.Screens);
    }

    [Fact]
    public void The_back_key_runs_the_last_action_once_a_frame()
    {
        var heard = new List<string>();
        // Pressed while there are no actions. The press must be used up by this frame and not run
        // the actions that are added after it.
        world.Host.PressKey(Key.Escape);
        world.Frames();
        // The last in the list is on top and the only one to run.
        world.Contexts.app.goBackActions.Value.AddRange([() => heard.Add("below"), RunAgain]);
        world.Frames();
        world.Host.PressKey(Key.Escape);
        world.Frames(2);
        Assert.Equal(["top"], heard);

        // A pause or a change of games runs all systems within a frame.
        void RunAgain()
        {
            // Runs a frame inside the frame that handles the key. Were the key handled again
            // there, this action would call itself without end and "top" would be heard more than
            // once.
            heard.Add("top");
            ((IProgram)world).Frame();
        }
    }

    GameEntity Add<T>() where T : GameUiView, new()
    {
        // Sets only the reference to the asset. The view is made from it when frames run, so
        // IsShown may be asked only after that.
        var entity = world.Game.CreateEntity();
        entity.AddAssetReference(ViewWorld.Plain<T>());
        return entity;
    }

    static bool IsShown(GameEntity entity) => entity.view.Value.sceneObject.ActiveSelf;

    sealed class Counter : IAnyGameUiBlockersListener
    {
        public int Count;

        public void OnAnyGameUiBlockers(GameEntity entity, HashSet<object> value) => Count++;
    }
}
