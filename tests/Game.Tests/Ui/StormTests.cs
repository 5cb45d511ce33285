/*
 * Plays forty rounds of random disturbances against popups and screens and checks after each that
 * the stacks are in order. Disturb picks one action at a time, with OpenPopup and Swipe for the
 * longer ones, and all draws come from one Random made from the test's seed. After a round the
 * pointer is released and time passes, so that Check sees things at rest. At the end everything is
 * closed, and nothing may be left over: no views, no dimmer, no blockers and no extra back
 * actions.
 */
using System.Numerics;
using Dravik.Engine.Assets;
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Xunit;

namespace Dravik.Tests.Ui;

/// <summary>Opens, covers, closes and disturbs popups and screens at random moments and looks at what is left.</summary>
public class StormTests
{
    sealed class StormScreen : ModalUiScreen;

    [Blueprint("StormScreen")]
    static SceneObject Screen() => Build.Screen(out StormScreen _, "Settings.Title");

    /// <summary>
    /// The seed fixes the sequence of draws, so a failing case can be run again with the same
    /// actions.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(50)]
    [InlineData(200)]
    public void Popups_and_screens_find_their_place_whatever_comes_between(int seed)
    {
        Blueprints.Register(typeof(StormTests).Assembly);
        using var game = new GameHost();
        var (context, app) = (GameHost.Contexts.game, GameHost.Contexts.app);
        game.Until(() => app.isActiveGame);
        GameHost.Contexts.gameState.isPause = false;
        game.Seconds(1);
        // Back actions that exist before the storm are counted here, because the end compares with
        // this number and not with zero.
        var (random, backActions) = (new Random(seed), app.goBackActions.Value.Count);

        for (var round = 0; round < 40; round++)
        {
            // One to seven disturbances, each followed by 0 to 29 frames. With 0 frames the next
            // one strikes in the same frame.
            for (var step = random.Next(1, 8); step > 0; step--)
            {
                Disturb();
                game.Frames(random.Next(0, 30));
            }
            // Swipe sometimes leaves the pointer down. A screen still held by it could not come to
            // rest before Check.
            game.Host.Release();
            game.Seconds(1.5);
            Check();
        }
        ModalService.CloseAllPopups();
        ModalService.CloseAllScreens();
        game.Seconds(1.5);
        Check();
        // A surplus would mean that a closed modal left its back action behind, and a shortfall
        // that one was removed twice.
        Assert.Equal(backActions, app.goBackActions.Value.Count);
        Assert.Empty(context.gameUiBlockers.Value);
        Assert.Null(GameHost.Find<StormScreen>());
        Assert.Null(GameHost.Find<GenericPopupView>());
        Assert.Null(GameHost.Find("PopupBackground"));

        void Disturb()
        {
            // The twelve numbers are equally likely, and the doubled cases make popups and screens
            // open more often. Where a condition isn't met, nothing happens in this step.
            switch (random.Next(12))
            {
                case 0 or 1: OpenPopup(onApp: true); break;
                case 2: OpenPopup(onApp: false); break;
                case 3 or 4: context.CreateAppScreen("StormScreen", isPooled: random.Next(2) == 0); break;
                // With nothing open, Escape can bring up a modal of its own, as TextFieldTests
                // shows, so the key is pressed only when there is something to close.
                case 5 when ModalService.HasAnyModalUi: game.Host.PressKey(Key.Escape); break;
                case 6 when GameHost.Find("ConfirmButton") != null:
                    game.Click("ConfirmButton");
                    // A double click with no frame between, as far as the first click has left a
                    // button to hit.
                    if (GameHost.Find("ConfirmButton") != null) game.Click("ConfirmButton");
                    break;
                case 7 when GameHost.Find("BackButton") != null: game.Click("BackButton"); break;
                case 8: game.Host.Resize(random.Next(360, 2560), random.Next(640, 1440)); break;
                case 9:
                    game.Host.Minimise(true);
                    // One frame passes while minimised, so that the game runs a step in that
                    // state.
                    game.Frames();
                    game.Host.Minimise(false);
                    break;
                case 10: Swipe(); break;
                case 11: ModalService.CloseModal<StormScreen>(); break;
            }
        }

        void OpenPopup(bool onApp)
        {
            // Whether a popup is pooled is drawn at random too, so reused and freshly built views
            // get mixed.
            var isPooled = random.Next(2) == 0;
            var popup = onApp ? context.CreateAppPopup("GenericPopup", isPooled) : context.CreateGamePopup("GenericPopup", isPooled);
            popup.AddGenericPopupData(new("", "", "Yes", null));
        }

        void Swipe()
        {
            var (width, middle) = (Engine.Scene.Screen.Width, Engine.Scene.Screen.Height / 2);
            game.Host.MovePointer(new(4, middle));
            game.Host.Press();
            for (var move = random.Next(1, 9); move > 0; move--)
            {
                game.Frames();
                game.Host.MovePointer(new(random.Next((int)width), middle));
            }
            // One swipe in three ends by losing focus. Of the others two thirds are released, 4/9
            // of all, and the remaining 2/9 keep the pointer down into the next disturbance.
            if (random.Next(3) == 0) game.Host.LoseFocus();
            else if (random.Next(3) > 0) game.Host.Release();
        }

        // Goes through both stacks, in which the last entry is the top. Screens and popups are
        // judged apart, so a top screen must be active even while a popup lies over it.
        void Check()
        {
            foreach (var category in new[] { ModalCategory.Screen, ModalCategory.Popup })
            {
                var open = app.GetEntityWithModalStack(category)!.modalStack.Value;
                foreach (var modal in open)
                {
                    var (view, isTop) = (modal.view.Value, modal == open[^1]);
                    // Everything below the top must be switched off. This catches a covered modal
                    // that came back too early as well as a top one that never did.
                    Assert.Equal(isTop, view.sceneObject.ActiveSelf);
                    if (!isTop) continue;
                    if (view is ModalUiPopup popup)
                    {
                        // Full opacity and full size show that no opening or closing movement was
                        // left half done.
                        Assert.Equal((1f, Vector3.One), (popup.UiPopup.CanvasGroup.Alpha, popup.Transform.LocalScale));
                        var dimmer = GameHost.Find("PopupBackground")!.Transform;
                        // The dimmer must be the direct neighbour below the top popup. Anything
                        // between them would stay bright.
                        Assert.Same(popup.Transform, dimmer.Parent!.Children[dimmer.SiblingIndex + 1]);
                    }
                    else
                    {
                        Assert.Equal(Vector2.Zero, view.sceneObject.Rect.AnchorMin);
                    }
                }
            }
        }
    }
}
