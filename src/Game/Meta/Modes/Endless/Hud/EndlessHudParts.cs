/*
 * Builds the widgets of the endless mode out of boxes: the menu tile that leads into it, the rank
 * bar with its counters, and the layer clear buttons. Each builder writes the widgets it makes
 * into the public fields of a view, and the view then does the work. The conditions given to
 * MarkedWhile and ShownWhile read the shared contexts whenever they are asked, so they follow the
 * game and the configuration.
 */
using Dravik.App.MainMenu;
using Dravik.Engine.Drawing;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Meta.Rank;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Modes.Endless.Hud;

public static class EndlessHudParts
{
    static Contexts Contexts => Contexts.sharedInstance;

    /// <summary>Makes a tile of the menu the way into the mode, or back to it. It is marked until the first block is cleared.</summary>
    public static TileButton OpensEndless(this TileButton tile) => tile.Named("EndlessButton")
        .Clicking(Open)
        .MarkedWhile(() => Contexts.game is not { hasEndlessClearedBlocks: true, endlessClearedBlocks.Value: > 0 })
        .ShownWhile(() => EndlessService.IsEndlessAvailable(Contexts));

    /// <summary>
    /// Has to run before the view is linked: Link shows the rank on LevelUpBar at once, and the
    /// counters run up shortly after.
    /// </summary>
    public static void EndlessCounters(this Box box, ChallengeEndlessView view)
    {
        view.LevelUpBar = box.LevelUpBar();
        var row = box.Row(20);
        (view.ClearedLayers, view.ClearedBlocks) = (row.Counter("Layers"), row.Counter("Block"));
    }

    /// <summary>One for each way to a layer clear; the configured one shows.</summary>
    public static void LayerClearButtons(this Box box)
    {
        var charged = box.LayerClearButton<LayerClearProgressBarView>(EndlessLayerClearType.Progress);
        var body = Box.On(charged.Button.Fade);
        var light = body.Rays(340, Palette.Yellow.WithAlpha(0.9f));
        light.Transform.PlaceBefore(charged.Button.Plate.Transform);
        body.Layer("Track", Shapes.Frame, Palette.Track);
        // LayerClearProgressBarView drives this by FillAmount, so a charge of 0.25 covers a
        // quarter turn.
        charged.ProgressFill = body.Layer("Fill", Shapes.Frame, Palette.Purple).Image;
        charged.ProgressFill.Fill = ImageFill.Clockwise;
        charged.Explanation = charged.Button.Explained("Endless.Ui.LayerClear.Description");
        (charged.Available, charged.AvailableAnimation) = (light.SceneObject, charged.Button.Icon.SceneObject.Add<UiScaleBounce>());

        // LayerClearRvButtonView writes no text of its own, so the caption is turned on here and
        // its label off, which leaves only the picture.
        var video = box.LayerClearButton<LayerClearRvButtonView>(EndlessLayerClearType.Rewarded).Button.Caption;
        video.SceneObject.SetActive(true);
        video.Label.SceneObject.SetActive(false);
        video.Picture = Picture.Find("Video");

        box.LayerClearButton<LayerClearCurrencyButtonView>(EndlessLayerClearType.Currency).Button.Caption.Picture = Picture.Find("Coin");
    }

    static T LayerClearButton<T>(this Box box, EndlessLayerClearType type) where T : LayerClearView, new()
    {
        var button = box.ToolButton("LayerClear").Named("LayerClearButton");
        var view = button.SceneObject.Add<T>();
        view.Button = button;
        return view.ShownWhile(() => EndlessService.GetLayerClearType(Contexts.config.dravikEndless) == type);
    }

    static MoveCounter Counter(this Box row, string icon)
    {
        var counter = row.MoveCounter(icon);
        (counter.Low, counter.Icon.Color) = (-1, Palette.Purple);
        return counter;
    }

    /// <summary>
    /// Goes back to a run that is already there by closing the menu over it, and starts one
    /// otherwise. A click while a level is starting does nothing.
    /// </summary>
    static void Open()
    {
        if (LevelService.IsStarting || !EndlessService.IsEndlessAvailable(Contexts)) return;
        if (EndlessService.IsPlayed) MainMenuService.Close(Contexts);
        else EndlessService.StartEndlessMode();
    }
}
