/*
 * Covers the window with a dark image, closes its own entity once the image is opaque, and then
 * fades out again. Link starts the first half and OnDestroyed the second, about 0.65 seconds in
 * all. FadeToLevelSystem closes menus and popups under the cover by the same unscaled clock, so a
 * paused game doesn't hold up either.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;

namespace Dravik.Levels.Kinds;

/// <summary>The window goes dark for a moment while one way to play makes room for another. Until then it takes all input.</summary>
public sealed class ChallengeFadeView : EngineView
{
    public const float Duration = 0.3f;
    const float Dark = 0.05f;

    public Image Image;

    public static void Show(GameContext game) => game.CreateUnsafeForegroundCanvasView("ChallengeFadeScreen");

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        contexts.app.goBackActions.Value.Add(Swallow);
        Image.Color = Image.Color.WithAlpha(0);
        Image.FadeTo(1, Duration).Unscaled().OnComplete(entity.Close);
    }

    /// <summary>
    /// The scene object outlives its entity: it is destroyed only when the second fade ends, but
    /// input is let through from here on.
    /// </summary>
    public override void OnDestroyed(GameEntity entity)
    {
        Contexts.app.goBackActions.Value.Remove(Swallow);
        Image.CatchesPointer = false;
        Image.FadeTo(0, Duration).Delay(Dark).Unscaled().OnComplete(SceneObject.Destroy);
    }

    /// <summary>
    /// Empty on purpose: as a back action it does nothing.
    /// </summary>
    void Swallow() { }

    [Blueprint("ChallengeFadeScreen")]
    static SceneObject Layout()
    {
        var cover = Build.View(out ChallengeFadeView view);
        view.Image = cover.Add<Image>("Cover");
        view.Image.SceneObject.Add<FillWindow>();
        (view.Image.Color, view.Image.CatchesPointer) = (Palette.Ink, true);
        return cover;
    }
}
