using Dravik.App.Effects;
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Modals;

namespace Dravik.Levels.End;

/// <summary>Celebrates a won level all over the window: above the dimmed level, but below the popup's card.</summary>
public sealed class WinEffect : Component, ILateUpdated
{
    /// <summary>The frame that effects are authored in, with the window's size. Lengths are canvas units.</summary>
    public static Box Build(float duration)
    {
        var whole = Ui.Blocks.Build.View(out EffectView view);
        view.Duration = duration;
        whole.SceneObject.Add<FillWindow>();
        whole.SceneObject.Add<WinEffect>();
        return whole;
    }

    void ILateUpdated.LateUpdate()
    {
        if (ModalService.GetPopupEntity<LevelEndPopupView>() is { view.Value.sceneObject.Transform: var popup } && popup.Parent == Transform.Parent)
            Transform.PlaceBefore(popup);
    }
}
