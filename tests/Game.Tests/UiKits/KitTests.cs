using System.Numerics;
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Util.Injection;
using Xunit;

namespace Dravik.Tests.UiKits;

/// <summary>The running game with an empty canvas over it, to put kits on.</summary>
public abstract class KitTests : IDisposable
{
    GameHost? game;

    // Not in the constructor: the test runner would wait for good for what the game has posted to a frame that never comes.
    protected GameHost Game => game ??= GameHost.Start(Setup);

    protected GameSetup Setup { get; set; } = new();
    protected Canvas Canvas => field ??= NewCanvas();

    public void Dispose()
    {
        game?.Dispose();
        GC.SuppressFinalize(this);
    }

    protected T Place<T>(Func<Box, T> author)
    {
        T made = default!;
        new Blueprint("Kit", () =>
        {
            var view = Build.View(out CanvasGroup _);
            made = author(view);
            return view;
        }).Instantiate(Canvas.Transform);
        Game.Frames();
        return made;
    }

    protected static IInstaller Instance<T>(T value) => new CallbackInstaller(builder => builder.Bind<T>().FromInstance(value));

    /// <summary>Presses in the middle of the screen and moves in steps, each in canvas units.</summary>
    protected void Drag(Vector2 step, int steps, bool release = true)
    {
        for (var i = 0; i <= steps; i++)
        {
            Game.Host.MovePointer(Screen.Size / 2 + step * i * Canvas.Scale);
            if (i == 0) Game.Host.Press();
            Game.Frames();
        }
        if (release) Release();
    }

    protected void Release()
    {
        Game.Host.Release();
        Game.Frames();
    }

    protected void Wheel(float notches)
    {
        Game.Host.MovePointer(Screen.Size / 2);
        Game.Host.Turn(notches);
        Game.Frames();
    }

    protected static bool TakesInput(SceneObject view) => view.Get<CanvasGroup>()!.Interactable;

    protected static void Near(Vector2 expected, Vector3 actual, float within = 0.01f) =>
        Assert.True(Vector2.Distance(expected, actual.AsVector2()) <= within, $"{actual} is not at {expected}");

    Canvas NewCanvas()
    {
        Game.Frames();
        var canvas = new SceneObject("Kits", ui: true).Add<Canvas>();
        canvas.Order = 1000;
        return canvas;
    }
}
