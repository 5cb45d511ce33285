/*
 * Builds the hammer game's popup and hands its parts to the view, which decides when each is
 * shown. Prize and failure share the top, and the two main buttons share one place at the bottom,
 * because the view shows just one of each pair at a time.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Meta.MiniGames.Spins;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;

namespace Dravik.Meta.MiniGames.Hammer;

static class HammerGamePopUpLayout
{
    const float OfferY = -620;

    [Blueprint(HammerGamePopUpView.Asset)]
    static SceneObject Popup()
    {
        var stage = Build.Stage(out HammerGamePopUpView view, color: null).Sheet("Game");
        // Shortens the view's default wait of 2.5 seconds, so the title comes at 0.6 + 0.4 = 1
        // second.
        view.InitShowDelay = 0.6f;
        view.Title = stage.Title("MiniGame.HammerGame.HammerTime", 96).Size(960, 140).CuedAt(0, 690).Fitted();
        view.Subtitle = stage.Text("MiniGame.HammerGame.Hint", 46).Size(960, 70).CuedAt(0, 590).Fitted();
        view.Prize = stage.GamePrize(y: 710);

        var failure = stage.Area(980, 310);
        view.Failure = failure.SceneObject.Add<CanvasGroup>().CuedAt(0, 670);
        failure.Picture("SadFace", 190).At(0.5f, 1);
        view.FailureText = failure.Title(size: 80).Size(980, 100).At(0.5f, 0).Fitted();

        view.PlayAgainButton = Box.Glint(stage.VideoButton("MiniGame.HammerGame.PlayAgain")).CuedAt(0, OfferY);
        view.ContinueButton = stage.Button("MiniGame.HammerGame.Continue").CuedAt(0, OfferY).OnEscape();
        view.DeclineButton = stage.WayOn("MiniGame.HammerGame.Decline");
        stage.HeaderCoins();
        return stage;
    }
}
