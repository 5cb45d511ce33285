/*
 * Checks full screens and the loading overlay while they are dragged, resized, covered or
 * cancelled. WiredScreen, opened by name through its blueprint, counts how its listeners are added
 * and removed, so that a test can tell whether exactly one set is left. Start resumes the game
 * before a test begins, Open stacks a screen and lets it settle, and Swipe plays a drag from the
 * left edge frame by frame. The loading test switches isAsyncLoading directly and looks for the
 * overlay and its close button.
 */
using System.Numerics;
using Dravik.Ecs;
using Dravik.Engine.Assets;
using Dravik.Engine.Input;
using Dravik.Engine.Scene;
using Dravik.Ui.Blocks;
using Dravik.Ui.Loading;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;
using Xunit;

namespace Dravik.Tests.Ui;

public class ScreenTests
{
    sealed class WiredScreen : ModalUiScreen, IModalDelegate
    {
        /// <summary>
        /// Rises with AddListeners and falls with RemoveListeners. A visible screen must stand at
        /// 1: 0 would leave it deaf, and 2 would handle each event twice.
        /// </summary>
        public int Wirings { get; private set; }
        public void AddListeners() => Wirings++;
        public void RemoveListeners() => Wirings--;
    }

    [Blueprint("WiredScreen")]
    static SceneObject Screen() => Build.Screen(out WiredScreen _, "Settings.Title");

    static GameHost Start()
    {
        // Has to come before Open, which creates the screen by its blueprint's name.
        Blueprints.Register(typeof(ScreenTests).Assembly);
        var game = new GameHost();
        game.Until(() => GameHost.Contexts.app.isActiveGame);
        GameHost.Contexts.gameState.isPause = false;
        game.Seconds(1);
        return game;
    }

    static (GameEntity, WiredScreen) Open(GameHost game)
    {
        var entity = GameHost.Contexts.game.CreateAppScreen("WiredScreen");
        game.Seconds(1);
        return (entity, (WiredScreen)entity.view.Value);
    }

    /// <summary>Drags from the left edge by a share of the screen's width and lets go, at rest or in movement.</summary>
    static void Swipe(GameHost game, float share, float flick = 0)
    {
        // The full name is needed because the method Screen in this class hides the type of that
        // name.
        var (width, height) = (Engine.Scene.Screen.Width, Engine.Scene.Screen.Height / 2f);
        game.Host.MovePointer(new(4, height));
        game.Host.Press();
        game.Frames();
        // Ten equal steps, one per frame. With a width of 1000 and a share of 0.3 the pointer goes
        // from 4 to 304 in steps of 30.
        for (var step = 1; step <= 10; step++)
        {
            game.Host.MovePointer(new(4 + width * share * step / 10, height));
            game.Frames();
        }
        // One frame without movement, so that a drag with no flick is let go at rest.
        game.Frames();
        // The flick is a last jump in the same frame as the release. With a flick of 0 the pointer
        // stays where it is.
        game.Host.MovePointer(new(4 + width * (share + flick), height));
        game.Host.Release();
        game.Frames();
    }

    /// <summary>
    /// At rest the half decides: 0.3 stays and 0.6 closes. A flick outweighs the distance: 0.2 with
    /// a flick to the right closes at a quarter of the width, and 0.8 with one to the left stays
    /// open at three quarters.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 0, false)]
    [InlineData(0.6f, 0, true)]
    [InlineData(0.2f, 0.05f, true)]
    [InlineData(0.8f, -0.05f, false)]
    public void A_screen_is_dragged_away_beyond_its_half_or_with_a_flick(float share, float flick, bool closes)
    {
        using var game = Start();
        var (lower, below) = Open(game);
        var (upper, above) = Open(game);
        Assert.False(below.SceneObject.ActiveSelf);
        Swipe(game, share, flick);
        game.Seconds(1);
        Assert.Equal(!closes, upper.isEnabled);
        Assert.Equal(closes, below.SceneObject.ActiveSelf);
        // Whichever screen is on top afterwards must lie at its full place and be wired once,
        // whether it was dragged and came back or was uncovered.
        var top = closes ? below : above;
        Assert.Equal(Vector2.Zero, top.Rect.AnchorMin);
        Assert.Equal(1, top.Wirings);
        Assert.True(lower.isEnabled);
    }

    [Fact]
    public void A_screen_that_is_resized_or_covered_on_its_way_ends_in_its_place()
    {
        using var game = Start();
        var entity = GameHost.Contexts.game.CreateAppScreen("WiredScreen");
        // Eight frames leave the screen on its way in, so the resizes and the covering screen hit
        // it before it has arrived.
        game.Frames(8);
        game.Host.Resize(1280, 720);
        game.Frames(8);
        var (cover, _) = Open(game);
        game.Host.Resize(360, 640);
        cover.Close();
        game.Frames(4);
        game.Host.Minimise(true);
        game.Host.Minimise(false);
        game.Seconds(1);
        var screen = (WiredScreen)entity.view.Value;
        // Anchors from zero to one mean that the screen fills its parent again, with nothing left
        // of the interrupted movement.
        Assert.Equal((Vector2.Zero, Vector2.One), (screen.Rect.AnchorMin, screen.Rect.AnchorMax));
        Assert.Equal(1, screen.Wirings);
        // The key has to work as well: a screen that only looks right but lost its back action
        // would stay open.
        game.Host.PressKey(Key.Escape);
        game.Seconds(1);
        Assert.False(entity.isEnabled);
    }

    [Fact]
    public void The_loading_overlay_covers_each_wait_and_can_be_left_only_when_allowed()
    {
        using var game = Start();
        var app = GameHost.Contexts.app;
        app.isAsyncLoading = true;
        app.asyncLoadingEntity!.isCancelable = true;
        game.Seconds(2);
        // Escape comes two seconds into the wait, before there is a close button, and must not end
        // it. The click at nine seconds relies on the overlay still being there.
        game.Host.PressKey(Key.Escape);
        game.Seconds(4);
        // Six seconds in, even a wait that can be cancelled shows no button. It appears somewhere
        // before the ninth second.
        Assert.Null(GameHost.Find("CloseButton"));
        game.Seconds(3);
        game.Click("CloseButton");
        game.Seconds(0.2);
        Assert.False(app.isAsyncLoading);
        Assert.Null(GameHost.Find<AsyncLoadingView>());

        app.isAsyncLoading = true;
        game.Frames(2);
        // One wait ends and the next begins in the same step.
        app.isAsyncLoading = false;
        // This wait is not marked as cancelable. The mark of the previous one must not carry over,
        // so after eight seconds the overlay stands without a button.
        app.isAsyncLoading = true;
        game.Seconds(8);
        Assert.NotNull(GameHost.Find<AsyncLoadingView>());
        Assert.Null(GameHost.Find("CloseButton"));
        app.isAsyncLoading = false;
        game.Frames(2);
        Assert.Null(GameHost.Find<AsyncLoadingView>());
    }
}
