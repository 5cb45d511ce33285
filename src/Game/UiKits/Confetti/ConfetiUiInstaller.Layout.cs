using Dravik.Ui.Blocks;

namespace Dravik.UiKits.Confetti;

public static class ConfetiUiLayout
{
    public static ConfetiUiInstaller ConfettiKit(this Box box)
    {
        var paper = box.Paper();
        (paper.PlaysAtStart, paper.Burst, paper.Life, paper.Speed) = (false, 70, new(1.2f, 2), new(700, 2000));
        (paper.Spread, paper.Gravity, paper.Drag) = (55, 2300, 0.8f);
        var kit = paper.SceneObject.Add<ConfetiUiInstaller>();
        (kit.Pivot, kit.Particles) = (paper.Rect, paper);
        return kit;
    }
}
