using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Levels.Categories;
using Dravik.Meta.Combo;
using Dravik.Meta.Currency;

namespace Dravik.Composition;

/// <summary>Where the features' parts stand in the list of levels.</summary>
static class LevelListLayout
{
    [Blueprint(LevelCategoriesService.Screen)]
    static SceneObject Screen()
    {
        var screen = LevelCategoriesLayout.Screen(ComboService.Instance.GetValidEnabledMaxComboLevelForLevelOrZero);
        screen.HeaderCoins();
        return screen;
    }
}
