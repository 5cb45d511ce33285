using Dravik.Composition;
using Dravik.Engine.Drawing;
using Dravik.Engine.Hosts;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Themes;
using Dravik.Util.Lifetime;
using SkiaSharp;

namespace Dravik.Tools.Gallery;

/// <summary>The running game, with its frames and pictures in the gallery's hand.</summary>
interface IStage
{
    void Run(int frames);
    SKBitmap TakePicture();
}

/// <summary>Without a window: the interface alone, on a plain backdrop.</summary>
sealed class HeadlessStage(Vector2Int size) : IStage, IDisposable
{
    readonly HeadlessHost host = new(new AppController(new()), size.X, size.Y);
    readonly List<Quad> quads = [];

    public void Run(int frames) => host.Frames(frames);

    public SKBitmap TakePicture()
    {
        var window = Screen.Window;
        var picture = new SKBitmap(new SKImageInfo((int)window.Width, (int)window.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(picture))
        {
            var backdrop = Contexts.sharedInstance.config.theme.StyleOf(UiBackgroundStyle.Background);
            new RoundedPicture { Radius = 0, Fill = backdrop.Color, FillBottom = backdrop.Bottom }.Draw(canvas, window.Size);
        }
        Interface.Draw(quads);
        QuadPainter.Draw(quads, picture, window.Min);
        return picture;
    }

    public void Dispose()
    {
        host.Dispose();
        PerRun.Reset();
    }
}

/// <summary>In a window, with all that the game draws.</summary>
sealed class WindowStage(FrameLoop loop, WindowRenderer renderer) : IStage
{
    public void Run(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            loop.Step(1 / 60.0);
            if (i == frames - 1) WindowHost.Present(() => renderer.Draw());
        }
    }

    public SKBitmap TakePicture()
    {
        // Blocks in the interface come one by one, each after the picture that first wants it.
        do Run(1);
        while (ObjectPicture.Wanted.Count > 0);
        SKBitmap? picture = null;
        WindowHost.Present(() =>
        {
            renderer.Draw(isFine: true);
            picture = WindowHost.TakePicture();
        });
        return picture!;
    }

    /// <summary>Opens a window of the size and runs the game in it.</summary>
    public static int Show(Vector2Int size, StartOptions game, Action<WindowStage> show) =>
        new WindowHost(new("Dravik gallery") { Size = size, IsMute = true, IsHurried = true })
            .Run(new AppController(game), (loop, renderer) => show(new(loop, renderer)));
}
