using Dravik.Composition;
using Dravik.Engine.Drawing;
using Dravik.Engine.Hosts;
using Dravik.Engine.Input;
using Dravik.Engine.Timing;
using Dravik.Ui.Modals;
using Dravik.Util.Objects;
using SkiaSharp;

namespace Dravik.Tools.Gallery;

/// <summary>One run of the game in the gallery's window, with its clock and pointer in the gallery's hand.</summary>
sealed class Visit : IDisposable
{
    const int FrameRate = 60, Arriving = 3;

    readonly WindowRenderer renderer;
    readonly Sample sample;
    readonly FrameLoop loop;
    readonly DirectoryInfo data = Directory.CreateTempSubdirectory("dravik-gallery-");

    public Visit(WindowRenderer renderer, Sample sample)
    {
        (this.renderer, this.sample) = (renderer, sample);
        Date = sample.Calendar();
        sample.WriteProgress(data.FullName);
        loop = new(new AppController(sample.Apply(new() { DataFolder = data.FullName, Level = sample.Level })), Date);
        Screen.Resize(Raylib_cs.Raylib.GetRenderWidth(), Raylib_cs.Raylib.GetRenderHeight());
        loop.Start();
    }

    public event Action? FrameEnded;

    public Contexts Contexts => Contexts.sharedInstance;

    public GameContext Game => Contexts.game;

    public ManualDate Date { get; }

    public void Frames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            Date.Date += TimeSpan.FromSeconds(1) / FrameRate;
            loop.Step(1.0 / FrameRate);
            FrameEnded?.Invoke();
        }
    }

    /// <summary>Until the sample's level stands.</summary>
    public void Arrive(string? language = null)
    {
        Until(() => Contexts.app.isGameReady || ModalService.HasAnyModalUi);
        if (language != null) Contexts.app.ReplaceLanguage(language);
        for (var second = 0; second < Arriving || !sample.KeepsPopups && ModalService.HasAnyModalUi && second < 30; second++)
        {
            if (!sample.KeepsPopups && second > 0)
                foreach (var modal in Game.GetGroup(GameMatcher.Modal).ToList()) modal.Close();
            Seconds(1);
        }
    }

    /// <summary>Opens the sample's view and takes its steps.</summary>
    public void Play()
    {
        sample.Before?.Invoke(this);
        if (sample.View is { } view)
        {
            var entity = Open(view);
            sample.Fill?.Invoke(entity);
        }
        if (sample.Then is not { } steps) return;
        Seconds(Arriving);
        steps(this);
    }

    public void Seconds(double seconds) => Frames((int)Math.Ceiling(seconds * FrameRate));

    public void Until(Func<bool> holds, double seconds = 30)
    {
        for (var frame = 0; !holds(); frame++)
        {
            if (frame > seconds * FrameRate) throw new TimeoutException($"Still not so after {seconds} s.");
            Frames(1);
        }
    }

    /// <summary>The last such part on screen.</summary>
    public T Find<T>() where T : class => All<T>().LastOrDefault() ?? throw new InvalidOperationException($"No {typeof(T).Name} is on screen.");

    /// <summary>Clicks the last button of this name, whatever lies over it.</summary>
    public void Click(string name)
    {
        var button = All<UiButtonBase>().LastOrDefault(found => found.SceneObject.Name == name);
        (button ?? throw new InvalidOperationException($"No button \"{name}\" is on screen.")).InvokeButtonClick();
        Frames(1);
    }

    /// <summary>The pointer comes from the corner of the screen.</summary>
    public void Point(string name)
    {
        InputFeed.Move(default);
        InputFeed.Move(All<UiButtonBase>().Last(found => found.SceneObject.Name == name).Rect.GetScreenRect().Center);
    }

    public void Click(Vector2 screenPoint)
    {
        InputFeed.Move(screenPoint);
        InputFeed.Press(PointerButton.Left, true);
        InputFeed.Press(PointerButton.Left, false);
        Frames(3);
    }

    /// <summary>As a popup, a screen or a plain view, whichever it is.</summary>
    public GameEntity Open(string view)
    {
        var made = (Assets.Find(view) ?? throw new ArgumentException($"There is no view \"{view}\".")).Author();
        var (isPopup, isScreen) = (made.Get<ModalUiPopup>() != null, made.Get<ModalUiScreen>() != null);
        made.DestroyNow();
        return isPopup ? Game.CreateGamePopup(view) : isScreen ? Game.CreateGameScreen(view) : Game.CreateGameCanvasView(view);
    }

    public SKBitmap TakePicture()
    {
        // Only the pictures of blocks that are on screen are taken; what moved is drawn sharp the second time.
        ObjectPicture.Wanted.Clear();
        Interface.Draw([]);
        foreach (var sprite in All<SpriteRenderer>()) (sprite.Picture as ObjectPicture)?.Prepare();
        while (ObjectPicture.Wanted.Count > 0) ObjectPhotographer.TakeNext(renderer);
        SKBitmap? picture = null;
        WindowHost.Present(() =>
        {
            renderer.Draw();
            picture = WindowHost.TakePicture();
        });
        return picture!;
    }

    public void Dispose()
    {
        loop.Quit();
        data.Delete(recursive: true);
    }

    static IEnumerable<T> All<T>() where T : class => World.Roots.SelectMany(root => root.SceneObject.GetAllInChildren<T>());
}
