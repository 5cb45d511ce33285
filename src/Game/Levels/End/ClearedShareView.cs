using Dravik.Engine.Scene;
using Dravik.Puzzle.Blocks;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.End;

/// <summary>Shows how much of a lost level's shape is gone.</summary>
public sealed class ClearedShareView : Component
{
    public ProgressBar Bar;
    public UiLabel Label;

    public void Setup(Contexts contexts)
    {
        var all = contexts.game.currentLevelMaximumNumberOfBlocks.Value;
        // A block that was taken by mistake is gone, but it isn't cleared.
        var mistakes = contexts.game.wrongMemoryGuessEntity is { isMovedOut: true } ? 1 : 0;
        var cleared = Math.Max(0, all - BlockService.GetBlockAmount(contexts) - mistakes);
        (Bar.Value, Label.Text) = ((float)cleared / all, $"{cleared} / {all}");
    }
}

public static class ClearedShareLayout
{
    public static ClearedShareView ClearedShare(this Box card)
    {
        var panel = card.Panel(140);
        var view = panel.SceneObject.Add<ClearedShareView>();
        panel.Picture("ColoredBlock", 84);
        view.Bar = panel.ProgressBar(300, 36, Palette.Orange).Size(300, 36).Grow();
        view.Label = panel.Heading(size: 42).Size(190, 60).Fitted();
        return view;
    }
}
