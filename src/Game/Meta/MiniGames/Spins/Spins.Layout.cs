/*
 * Builds the scene objects that the wheel and the slot machine share. InLevel and AtLevelEnd each
 * put a model, made by the given function, under a view with a stage, while Popup builds the
 * window with the buttons and the prize. The game passes in what differs: model, size, colours,
 * tilt, rules and title.
 */
using Dravik.Engine.Physics;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.MiniGames.Spins;

public static class SpinsLayout
{
    const float OfferY = -610, ContinueY = -790;

    /// <summary>The model as it stands among the blocks.</summary>
    public static SceneObject InLevel(Func<Transform, SpinModel> model, Vector3 size, Color color, Vector3 tilt, string popup)
    {
        var view = new SceneObject("MiniGame").Add<LevelSpinView>();
        // The function gets the view's transform as parent, so the model moves and scales with the
        // view.
        view.Model = model(view.Transform);
        view.Stage = view.AddStage(color, tilt);
        // LevelSpinView opens the popup of this name when the mini-game starts.
        view.Popup = popup;
        view.RevealDuration = 0.1f;
        view.Collider = view.SceneObject.Add<BoxCollider>();
        view.Collider.Size = size;
        return view.SceneObject;
    }

    /// <summary>
    /// Needs no collider size or popup name: this view opens nothing itself, but waits for a seat
    /// from the panel.
    /// </summary>
    public static SceneObject AtLevelEnd(Func<Transform, SpinModel> model, Color color, Vector3 tilt)
    {
        var view = new SceneObject("MiniGame").Add<UiSpinView>();
        (view.Model, view.Stage) = (model(view.Transform), view.AddStage(color, tilt));
        return view.SceneObject;
    }

    public static SceneObject Popup(SpinGame rules, string title)
    {
        var stage = Build.Stage(out SpinPopUpView view, color: null).Sheet("Game");
        var heading = stage.Title(title, 96).Size(960, 140).At(0.5f, 0.5f, 0, 640).Fitted();
        view.Panel = stage.SpinPanel(rules, heading.SceneObject);
        // One button with two users: the panel decides when it appears, and the view closes the
        // popup on its click.
        view.ContinueButton = view.Panel.ContinueButton = stage.WayOn("MiniGame.ContinueButton");
        stage.HeaderCoins();
        return stage;
    }

    /// <summary>Makes a box over the whole view the panel of a game.</summary>
    public static SpinPanel SpinPanel(this Box stage, SpinGame rules, SceneObject heading)
    {
        var panel = stage.SceneObject.Add<SpinPanel>();
        (panel.Rules, panel.Heading) = (rules, heading.GetOrAdd<CanvasGroup>());
        panel.Prize = stage.GamePrize();
        // Both spin buttons share one place. They do not overlap, because a spin hides every cue
        // before the next offer shows one.
        panel.SpinButton = Box.Glint(stage.VideoButton("MiniGame.SpinButton")).CuedAt(0, OfferY).Named("SpinButton");
        panel.SpinAgainButton = stage.VideoButton("MiniGame.SpinAgainButton").CuedAt(0, OfferY).Named("SpinAgainButton");
        return panel;
    }

    /// <summary>The quiet button below a game's offer.</summary>
    public static UiButton WayOn(this Box stage, string key) => stage.Button(key, UiButtonStyle.Subtle).Small(520, 124).CuedAt(0, ContinueY).OnEscape();

    public static MiniGameStage AddStage(this EngineView view, Color color, Vector3 tilt = default)
    {
        var stage = view.SceneObject.Add<MiniGameStage>();
        (stage.Color, stage.Tilt) = (color, tilt);
        return stage;
    }
}
