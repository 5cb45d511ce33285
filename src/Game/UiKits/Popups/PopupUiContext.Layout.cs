/*
 * Builds the popup's objects and fills in the PopupUiContext that animates them. PopupKit makes
 * the sheet, its overlay and a themed card, then hands the card back for the caller to fill. The
 * timings are taken from the theme once, while the kit is built, whereas the card reads its sprite
 * and colour in every UpdateState.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;
using Dravik.Util.Tweening;

namespace Dravik.UiKits.Popups;

public static class PopupUiLayout
{
    /// <summary>Looks and moves like the game's own popups.</summary>
    /// <param name="card">The column for its parts.</param>
    public static PopupUiContext PopupKit(this Box box, out Box card)
    {
        var pivot = box.Sheet("Popup");
        var kit = pivot.SceneObject.Add<PopupUiContext>();
        (kit.Pivot, kit.Overlay) = (pivot.SceneObject, pivot.Overlay());
        card = Build.Card(pivot.SceneObject);
        card.SceneObject.Add<ThemedCard>();
        (kit.Content, kit.Timings) = (card.Rect, TimingsOf(Contexts.sharedInstance.config.theme));
        return kit;
    }

    /// <summary>Dims the whole window and catches the pointer.</summary>
    internal static RectTransform Overlay(this Box box)
    {
        var overlay = box.Add<FillWindow>("Overlay").SceneObject;
        overlay.Add<UiBackground>().Style = UiBackgroundStyle.PopupBackground;
        return overlay.Rect;
    }

    static PopupUiTweenConfiguration TimingsOf(ThemeConfig theme)
    {
        var even = new TweenConfiguration { Duration = theme.PopupAnimationDuration, Easing = Tween.DefaultEase.ToCurve() };
        var growing = even with { Easing = theme.PopupAnimationEase.ToCurve() };
        // Only the growing scale has the theme's own easing; the fades and the way out use the
        // default one. Hiding shrinks to 0.8 rather than to nothing, as the alpha does the
        // vanishing, and the next show grows from there.
        return new(new(growing.To(Vector3.One), even.To(1f), even.To(1f)), new(even.To(new Vector3(0.8f, 0.8f, 1)), even.To(0f), even.To(0f)));
    }

    sealed class ThemedCard : Widget
    {
        public override void UpdateState()
        {
            var image = SceneObject.GetOrAdd<Image>();
            (image.Picture, image.Color) = (Theme.PopupSprite, Theme.PopupColor);
        }
    }
}
