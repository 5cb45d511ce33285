/*
 * Creates the app's canvas, its camera and the game's canvas from their blueprints and registers
 * them in the contexts, where other code can find them. For a canvas layer, setting a flag creates
 * the single entity that then receives the layer as its view.
 */
using Dravik.Engine.Ui;
using Dravik.Ui.Views;

namespace Dravik.Ui.Canvases;

public sealed class InitAppCanvasSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        var canvas = Assets.Instantiate<SafeCanvasView>("SafeAppCanvas");
        contexts.app.ReplaceCanvasEventSystem(Interface.Dispatcher);
        contexts.game.isAppCanvas = true;
        // The entity exists only once the flag above is set, so the two steps can't be swapped;
        // the same holds for each pair below.
        contexts.game.appCanvasEntity!.AddView(canvas.Content);
        contexts.game.isAppUnsafeBackgroundCanvas = true;
        contexts.game.appUnsafeBackgroundCanvasEntity!.AddView(canvas.UnsafeBackground);
        contexts.game.isAppUnsafeForegroundCanvas = true;
        contexts.game.appUnsafeForegroundCanvasEntity!.AddView(canvas.UnsafeForeground);
    }
}

public sealed class InitAppCameraSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.app.SetAppCamera(Assets.Instantiate<CameraView>("AppCamera").Camera);
}

public sealed class InitGameCanvasSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        contexts.game.isGameCanvas = true;
        // Only the content layer gets an entity here, unlike the app's canvas, which registers all
        // three.
        contexts.game.gameCanvasEntity!.AddView(Assets.Instantiate<SafeCanvasView>("SafeGameCanvas").Content);
    }
}
