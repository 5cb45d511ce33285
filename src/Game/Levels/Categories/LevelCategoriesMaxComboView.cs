using Dravik.Engine.Scene;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Categories;

/// <summary>The best combo of a group's levels. It is there once one of them has any.</summary>
public sealed class LevelCategoriesMaxComboView : Component
{
    public UiLabel MaxComboText;

    public void Setup(int maxCombo)
    {
        SceneObject.SetActive(maxCombo >= 1);
        MaxComboText.Text = $"{maxCombo}";
    }
}
