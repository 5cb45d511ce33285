/*
 * Puts a paper emitter in a box, sets up its burst and adds the installer to the same object.
 */
using Dravik.Ui.Blocks;

namespace Dravik.UiKits.Confetti;

public static class ConfetiUiLayout
{
    public static ConfetiUiInstaller ConfettiKit(this Box box)
    {
        var paper = box.Paper();
        // The burst waits for the interactor's Play.
        paper.PlaysAtStart = false;
        paper.Burst = 70;
        paper.Life = new(1.2f, 2);
        paper.Speed = new(700, 2000);
        (paper.Spread, paper.Gravity, paper.Drag) = (55, 2300, 0.8f);
        // Pivot and emitter share one object, so moving the pivot moves the burst.
        var kit = paper.SceneObject.Add<ConfetiUiInstaller>();
        (kit.Pivot, kit.Particles) = (paper.Rect, paper);
        return kit;
    }
}
