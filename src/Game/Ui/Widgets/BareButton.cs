using Dravik.Engine.Sound;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;

namespace Dravik.Ui.Widgets;

/// <summary>Something to press that has no look of its own: a picture, or a part of the scene.</summary>
public sealed class BareButton : UiButtonBase
{
    protected override (AudioClip, float) Sound => (Theme.UiImageButton.Sound, Theme.UiImageButton.Pitch);
}

public static class BareButtonLayout
{
    /// <summary>What is to move under the pointer goes into its <c>Face</c>.</summary>
    public static BareButton BareButton(this Box box, float width, float height)
    {
        var button = box.Add<BareButton>("BareButton").Size(width, height);
        button.SceneObject.Add<HitArea>();
        button.Face = new Box(button.SceneObject, box.Surface).Sheet("Face").Rect;
        return button;
    }
}
