using Dravik.Engine.Drawing;
using Dravik.Engine.Hosts;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;

namespace Dravik.Engine.Tests.Ui;

/// <summary>An interface in a window of half the reference size, so two canvas units are a pixel.</summary>
sealed class Stage : IDisposable
{
    sealed class Idle : IProgram
    {
        public void Start() { }
        public void Frame() { }
        public void Pause(bool paused) { }
        public void Quit() { }
    }

    readonly List<Quad> quads = [];

    public Stage() => Canvas = new SceneObject("canvas", ui: true).Add<Canvas>();

    public HeadlessHost Host { get; } = new(new Idle(), 540, 960);
    public Canvas Canvas { get; }

    /// <summary>A component on an object of its own; its place counts from the middle of the parent.</summary>
    public T Add<T>(float x = 0, float y = 0, float width = 100, float height = 100, Component? under = null) where T : Component, new()
    {
        var made = new SceneObject(typeof(T).Name, (under ?? Canvas).Transform);
        (made.Rect.SizeDelta, made.Rect.AnchoredPosition) = (new(width, height), new(x, y));
        return made.Add<T>();
    }

    public List<Quad> Draw()
    {
        Interface.Draw(quads);
        return quads;
    }

    /// <summary>The pixel of a place seen from the middle of the canvas.</summary>
    public static Vector2 Pixel(float x, float y) => new Vector2(270, 480) + new Vector2(x, y) / 2;

    public void MoveTo(float x, float y)
    {
        Host.MovePointer(Pixel(x, y));
        Host.Frames(1);
    }

    public void Press(float x, float y)
    {
        MoveTo(x, y);
        Host.Press();
        Host.Frames(1);
    }

    public void Release()
    {
        Host.Release();
        Host.Frames(1);
    }

    public void Dispose() => Host.Dispose();
}
