/*
 * Marks a tab as current or not: IsCurrent shows the mark and whitens the icon, or hides it and
 * inks the icon.
 */
using Dravik.Engine.Scene;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

public sealed class SkinTabButton : Component
{
    public UiButtonBase Button;
    public UiImage Icon;
    public UiImage Mark;

    public bool IsCurrent
    {
        set
        {
            Mark.SceneObject.SetActive(value);
            Icon.Color = value ? Palette.White : Palette.Ink;
        }
    }
}
