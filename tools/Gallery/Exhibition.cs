using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Popups;
using Dravik.Ui.Views;

namespace Dravik.Tools.Gallery;

/// <summary>Opens one view after the other in the running game, saves its picture and closes it.</summary>
sealed class Exhibition(IStage stage, Options options)
{
    const int LongestStart = 600, Arriving = 150, Closing = 60;

    static Contexts Contexts => Contexts.sharedInstance;

    /// <summary>Parts of the scene and canvases are no views to look at.</summary>
    public static bool CanShow(string name)
    {
        var made = Assets.Find(name)!.Author();
        var isView = made.Transform is RectTransform && made.Get<IView>() != null && made.Get<Canvas>() == null;
        made.DestroyNow();
        return isView;
    }

    public void Show(IReadOnlyCollection<string> names, string? language, string suffix)
    {
        for (var i = 0; i < LongestStart && !Contexts.app.isActiveGame; i++) stage.Run(1);
        Contexts.gameState.isPause = false;
        if (language != null) Contexts.app.ReplaceLanguage(language);
        if (options.Theme != null) Contexts.config.ReplaceThemeConfig(Contexts.app.GetEntityWithTheme(options.Theme)!.theme.Value);
        stage.Run(Arriving);

        var sheet = new Sheet();
        foreach (var name in names)
        {
            var entity = Open(name);
            Samples.Fill(name, entity);
            stage.Run(options.Frames);
            using var picture = stage.TakePicture();
            Sheet.Save(picture, Path.Combine(options.Folder, $"{name}{suffix}.png"));
            sheet.Add(name, picture);
            entity.Close();
            Samples.Clear();
            stage.Run(Closing);
        }
        if (names.Count > 1) sheet.Save(Path.Combine(options.Folder, $"all{suffix}.png"));
    }

    static GameEntity Open(string name)
    {
        var made = Assets.Find(name)!.Author();
        var (isPopup, isScreen) = (made.Get<ModalUiPopup>() != null, made.Get<ModalUiScreen>() != null);
        made.DestroyNow();
        return isPopup ? Contexts.game.CreateAppPopup(name)
            : isScreen ? Contexts.game.CreateAppScreen(name)
            : Contexts.game.CreateAppCanvasView(name);
    }
}
