/*
 * Builds the practice banner, a centred pill with an icon and a heading that fits its width to
 * them. The caller keeps the returned object and destroys it, as PracticeAds does.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Monetization.Practice;

static class PracticeBannerLayout
{
    public static SceneObject Create(UiImage strip)
    {
        var pill = Box.On(strip).Pill(96, 20, new(36, 44, 0, 0));
        pill.Rect.At(0.5f, 0.5f).SceneObject.Add<FitContent>().Width = true;
        pill.Icon("Block", 52);
        pill.Heading("PracticeAds.Banner", 42);
        return pill.SceneObject;
    }
}
