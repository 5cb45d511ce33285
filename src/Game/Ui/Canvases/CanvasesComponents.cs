using Dravik.Engine.Drawing;
using Dravik.Engine.Ui;

namespace Dravik.Ui.Canvases;

/// <summary>Pixels at the screen's edges that controls keep clear of.</summary>
[App, SingleInstance, AnyEvent]
public sealed class SafeAreaComponent : IComponent
{
    public int Top;
    public int Bottom;
    public int Left;
    public int Right;
}

[App, SingleInstance]
public sealed class SafeAreaFactorComponent : IComponent
{
    public Vector2 BorderScreenSize;
    public Vector2 BorderCanvasSize;
    public Vector2 RequiredCanvasSize;
}

[Game, SingleInstance]
public sealed class AppCanvasComponent : IComponent;

[Game, SingleInstance]
public sealed class AppUnsafeBackgroundCanvasComponent : IComponent;

[Game, SingleInstance]
public sealed class AppUnsafeForegroundCanvasComponent : IComponent;

[Game, SingleInstance]
public sealed class GameCanvasComponent : IComponent;

[App, SingleInstance]
public sealed class AppCameraComponent : IComponent { public Camera Value; }

/// <summary>What gives all canvases their pointer events.</summary>
[App, SingleInstance]
public sealed class CanvasEventSystemComponent : IComponent { public PointerDispatcher Value; }

/// <summary>Canvas units at the upper and the lower edge that views leave to a banner.</summary>
[App, SingleInstance, AnyEvent]
public sealed class BannerRoomComponent : IComponent { public int Top; public int Bottom; }
