/*
 * Carries a blueprint's camera to the code that instantiates it.
 */
using Dravik.Engine.Drawing;
using Dravik.Ui.Views;

namespace Dravik.Ui.Canvases;

public class CameraView : EngineView
{
    public Camera Camera;
}
