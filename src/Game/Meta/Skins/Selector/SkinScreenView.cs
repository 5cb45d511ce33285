/*
 * Holds the pages of skins and turns them. Link makes the pages anew from the configuration and
 * opens the one with the featured skin, or else the first. Tabs, swipes and Link all go through
 * SetPage, which slides the old page out and the new one in while the coins fade to what the new
 * page needs. Pages, tabs and the configured SkinPages share one order, so a single index serves
 * all three.
 */
using Dravik.App.Audio;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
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

    /// <summary>The coins show on the pages where they buy something.</summary>
    public CanvasGroup MoneyPool;

    /// <summary>Catches all input while a skin is drawn.</summary>
    public SceneObject InputBlock;

    readonly List<SkinPageView> pages = [];
    int page;
    Tween? turning;

    /// <summary>For a draw on the page that is shown.</summary>
    public bool HasEnoughMoney => CurrencyService.GetGoldCurrencyBalance() >= pages[page].Cost;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        // The screen is pooled and can be linked again, so pages left from the last time are
        // removed before new ones are made.
        base.Link(contexts, entity);
        Clear();
        var first = 0;
        var social = SkinService.GetSkins(skin => skin.skinUnlockType.Value == SkinUnlockType.Instagram)
            .FirstOrDefault(SkinSelectionInstagramUnlockView.IsShown);
        foreach (var shown in contexts.config.skins.SkinPages)
        {
            // Tabs outlive the pages. With three tabs from an earlier Link, the count matches none
            // of the page counts 0, 1 and 2, and no tab is added twice.
            if (Tabs.Tabs.Count == pages.Count) Tabs.Add(Palette.Purple, icon: shown.PageIcon);
            var made = SkinPageLayout.Page(shown, social).Instantiate<SkinPageView>(PageContainer);
            // The first page that takes the social skin keeps it; later pages get null.
            if (social != null && made.Cells.ContainsKey(social)) social = null;
            if (entity.hasFeaturedSkin && made.Cells.ContainsKey(entity.featuredSkin.Value)) first = pages.Count;
            made.Setup(contexts, this);
            made.SceneObject.SetActive(pages.Count == 0);
            pages.Add(made);
        }

        // Only the first page is active now, so the turn has to start from it. An index from an
        // earlier Link would leave that page switched on behind the shown one.
        page = 0;
        SetPage(first, initial: true);
    }

    public void AddListeners() => pages.ForEach(shown => shown.AddListeners());
    /// <summary>
    /// This also ends a draw that is running, and a reward already earned by it is paid then.
    /// </summary>
    public void RemoveListeners() => pages.ForEach(shown => shown.RemoveListeners());

    public int GetPage() => page;

    /// <param name="initial">It is there at once, without a slide.</param>
    public void SetPage(int next, bool initial = false)
    {
        next = Math.Clamp(next, 0, pages.Count - 1);
        if (next == page && !initial) return;
        // The last slide is finished before anything is read: its old page is switched off and the
        // coins reach their target, which is where the next fade starts.
        turning?.Complete();
        var (old, shown, way) = (pages[page], pages[next], next > page ? 1 : -1);
        var (oldCoins, coins, theme) = (MoneyPool.Alpha, shown.ShowsCurrency ? 1 : 0, Contexts.config.theme);
        Tabs.Current = page = next;
        Title.LocalizeTextKey = Contexts.config.skins.SkinPages[page].LocalizedName;
        shown.SceneObject.SetActive(true);

        turning = Tweens.Run(0, 1, theme.ScreenAnimationDuration, share =>
        {
            // Going from page 0 to 2, the old page moves from 0 to -1 and the new one from 1 to 0.
            // On the initial call both may be the same page; the second Shift then wins and leaves
            // it at 0, so the order matters.
            Shift(old, -way * share);
            Shift(shown, way * (1 - share));
            MoneyPool.Alpha = float.Lerp(oldCoins, coins, share);
        }).Ease(theme.ScreenAnimationEase).Unscaled().Target(this).OnComplete(() => old.SceneObject.SetActive(old == shown));
        if (initial) turning.Complete();
    }

    /// <summary>Turns one page on or back. Nothing follows the last one.</summary>
    public void Swipe(bool forward)
    {
        var before = page;
        SetPage(page + (forward ? 1 : -1));
        // At either end SetPage clamps the index and nothing turns, so there is no sound.
        if (page != before) Contexts.audio.CreateAppAudio(Contexts.config.theme.UiImageButton.Sound);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        Contexts.game.CreateEntity().isSkinChangedTrackRequest = true;
        base.OnDestroyed(entity);
    }

    protected override void OnCreated() => Tabs.Chosen += next => SetPage(next);

    void Clear()
    {
        // A slide still running would go on moving pages that are destroyed in the next step.
        turning?.Kill();
        foreach (var shown in pages) shown.SceneObject.Destroy();
        pages.Clear();
    }

    /// <param name="widths">How far it stands to the right.</param>
    static void Shift(SkinPageView page, float widths) => (page.Rect.AnchorMin, page.Rect.AnchorMax) = (new(widths, 0), new(widths + 1, 1));
}
