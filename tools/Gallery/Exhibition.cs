using Dravik.App.Boot;
using Dravik.Engine.Drawing;
using Dravik.Engine.Hosts;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Views;
using SkiaSharp;

namespace Dravik.Tools.Gallery;

/// <summary>The running game, in which one view after the other is opened, painted and closed.</summary>
sealed class Exhibition : IDisposable
{
    const int LongestStart = 600, LongestClosing = 60;

    readonly HeadlessHost host;
    readonly List<Quad> quads = [];

    public Exhibition(Vector2Int size, string? language, string? theme)
    {
        host = new(new AppController(new()), size.X, size.Y);
        for (var i = 0; i < LongestStart && !Contexts.app.isActiveGame; i++) host.Frames(1);
        Contexts.gameState.isPause = false;
        host.Frames(LongestClosing);
        if (language != null) Contexts.app.ReplaceLanguage(language);
        if (theme != null) Contexts.config.ReplaceThemeConfig(Contexts.app.GetEntityWithTheme(theme)!.theme.Value);
        host.Frames(2);
    }

    static Contexts Contexts => Contexts.sharedInstance;

    /// <summary>Parts of the scene and canvases are no views to look at.</summary>
    public static bool CanShow(string name)
    {
        var made = Assets.Find(name)!.Author();
        var isView = made.Transform is RectTransform && made.Get<IView>() != null && made.Get<Canvas>() == null;
        made.DestroyNow();
        return isView;
    }

    public SKBitmap Show(string name, int frames)
    {
        var entity = Open(name);
        Samples.Fill(name, entity);
        host.Frames(frames);
        var picture = Paint();
        entity.Close();
        Samples.Clear();
        host.Frames(LongestClosing);
        return picture;
    }

    public void Dispose()
    {
        host.Dispose();
        AppController.ClearStatics();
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

    SKBitmap Paint()
    {
        var window = Screen.Window;
        var picture = new SKBitmap(new SKImageInfo((int)window.Width, (int)window.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(picture))
        {
            var backdrop = Contexts.config.themeConfig.value.StyleOf(UiBackgroundStyle.Background);
            new RoundedPicture { Radius = 0, Fill = backdrop.Color, FillBottom = backdrop.Bottom }.Draw(canvas, window.Size);
        }
        Interface.Draw(quads);
        QuadPainter.Draw(quads, picture, window.Min);
        return picture;
    }
}
