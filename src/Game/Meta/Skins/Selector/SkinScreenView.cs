using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Ui.Modals;
using Dravik.Ui.Popups;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

/// <summary>All skins, a page for each type. Pages slide; the tabs above them and a swipe turn them.</summary>
public sealed class SkinScreenView : ModalUiScreen, IModalDelegate
{
    public UiLabel Title;
    public UiTabs Tabs;
    public RectTransform PageContainer;

    /// <summary>Catches all input while a skin is drawn.</summary>
    public SceneObject InputBlock;

    readonly List<SkinPageView> pages = [];
    int page;
    Tween? turning;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Clear();
        var catalogue = contexts.config.dravikSkins;
        var skins = contexts.game.GetGroup(GameMatcher.SkinId).Select(skin => skin.skinData.Value).ToList();
        foreach (var shown in catalogue.SkinPages)
        {
            if (Tabs.Tabs.Count == pages.Count) Tabs.Add(Palette.Purple, icon: shown.PageIcon);
            var made = SkinPageLayout.Page(shown, skins).Instantiate<SkinPageView>(PageContainer);
            made.Setup(contexts, this);
            pages.Add(made);
        }
        page = 0;
        ShowPage();
        foreach (var other in pages.Skip(1)) other.SceneObject.SetActive(false);
    }

    public void AddListeners() => pages.ForEach(shown => shown.AddListeners());
    public void RemoveListeners() => pages.ForEach(shown => shown.RemoveListeners());

    /// <summary>Turns one page on or back. Nothing follows the last one.</summary>
    public void Swipe(bool forward) => TurnTo(page + (forward ? 1 : -1));

    public override void OnDestroyed(GameEntity entity)
    {
        Contexts.game.CreateEntity().isSkinChangedTrackRequest = true;
        base.OnDestroyed(entity);
    }

    protected override void OnCreated() => Tabs.Chosen += TurnTo;

    void TurnTo(int next)
    {
        if (next == page || next < 0 || next >= pages.Count) return;
        turning?.Complete();
        var (old, way) = (pages[page], next > page ? 1 : -1);
        page = next;
        ShowPage();
        var theme = Contexts.config.theme;
        turning = Tweens.Run(0, 1, theme.ScreenAnimationDuration, share =>
        {
            Shift(old, -way * share);
            Shift(pages[next], way * (1 - share));
        }).Ease(theme.ScreenAnimationEase).Unscaled().Target(this).OnComplete(() => old.SceneObject.SetActive(false));
    }

    void ShowPage()
    {
        Title.LocalizeTextKey = Contexts.config.dravikSkins.SkinPages[page].LocalizedName;
        Tabs.Current = page;
        pages[page].SceneObject.SetActive(true);
    }

    void Clear()
    {
        turning?.Kill();
        foreach (var shown in pages) shown.SceneObject.Destroy();
        pages.Clear();
    }

    /// <param name="widths">How far it stands to the right.</param>
    static void Shift(SkinPageView page, float widths) => (page.Rect.AnchorMin, page.Rect.AnchorMax) = (new(widths, 0), new(widths + 1, 1));
}
