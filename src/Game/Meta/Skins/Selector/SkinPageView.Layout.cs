/*
 * Builds one page of the skin screen: a scrolling list with a section for each way to get a skin,
 * and below it a bar if skins are sold for coins. Page goes through the configured ways, takes the
 * matching skin entities in display order and leaves out ways without skins. AddSection puts each
 * cell into the view's Cells and reports the way through SetPageInfo. The view's Buttons are
 * complete only after the last section, so the bar and the tighter spacing are decided after the
 * loop.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Ui;
using Dravik.Meta.Currency;
using Dravik.Ui.Blocks;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Skins.Selector;

static class SkinPageLayout
{
    const float Gap = 24, RowGap = 48, BarHeight = 232, Spacing = 32, TightSpacing = 10;
    /// <summary>
    /// Three cells of 296 with two gaps of 24 make a grid 936 wide. TightSections is compared with
    /// the configured ways, including those that turn out to have no skins.
    /// </summary>
    const int Columns = 3, TightSections = 5;

    /// <param name="social">Stands after the first skin for levels.</param>
    public static Blueprint Page(SkinPage page, GameEntity? social) => new($"Skins {page.Type}", () =>
    {
        var root = Build.View(out SkinPageView view);
        // The arrows have the right edge to themselves.
        var list = new Box(root.SceneObject, Surface.Screen).Scroll(Spacing, new(48, 96, 24, 80));
        (view.Type, view.List) = (page.Type, root.SceneObject.GetInChildren<ScrollView>(includeInactive: true)!);
        view.List.Arrows();

        // Instagram gets no section of its own; its skin comes in as the social one, among the
        // skins for levels.
        foreach (var way in page.Sections.Where(way => way != SkinUnlockType.Instagram))
        {
            var skins = SkinsOf(page, way);
            if (skins.Count == 0) continue;
            // The empty case has been skipped above, so there is at least one skin and index 1 is
            // valid. A page without skins for levels leaves the social one out, and the caller can
            // offer it to the next page.
            if (way == SkinUnlockType.Level && social != null) skins.Insert(1, social);
            AddSection(list, view, way, skins);
        }

        if (view.Buttons.HasFlag(SkinPageButtons.UnlockRandomMoney)) AddBar(root, view);
        if (page.Sections.Count == TightSections && view.Buttons != SkinPageButtons.None) list.SceneObject.Get<VerticalLayout>()!.Spacing = TightSpacing;
        return root;
    });

    /// <summary>By their entities: a feature that is switched off moves its skins elsewhere, or takes them away.</summary>
    static List<GameEntity> SkinsOf(SkinPage page, SkinUnlockType way) =>
    [
        .. Contexts.sharedInstance.game.GetGroup(GameMatcher.SkinId)
            .Where(skin => skin.skinType.Value == page.Type && skin.skinUnlockType.Value == way)
            .OrderBy(skin => skin.skinData.Value.DisplayOrder),
    ];

    static void AddSection(Box list, SkinPageView view, SkinUnlockType way, List<GameEntity> skins)
    {
        // A way without a title still gets its grid, only without a heading.
        if (TitleOf(way) is { } title)
        {
            var heading = list.Heading(size: 40).Grow();
            heading.Label.Align = TextAlign.Left;
            heading.Localize(texts => (IsSeason(way) ? texts.SkinsScreenTitleSeason(texts[title]) : texts[title]).ToUpperInvariant());
        }

        var grid = list.Grid(SkinCellLayout.Size, SkinCellLayout.Size, Columns, Gap);
        grid.Rect.Grow();
        var layout = grid.SceneObject.Get<GridLayout>()!;
        (layout.Spacing, layout.ChildAlignment) = (new(Gap, RowGap), default);
        // Cells is keyed by the entity, so a skin may stand only once on a page; a second Add
        // would throw.
        foreach (var skin in skins) view.Cells.Add(skin, grid.SkinCell(skin));
        list.Space(16);
        view.SetPageInfo(way);

        // The bar has no room for a third button, and here the player sees what is drawn.
        if (way == SkinUnlockType.RewardedRandom)
            view.UnlockRandomRewardedButton = list.VideoButton("SkinSelector.UnlockRandomButton").Named("UnlockRandomRewardedButton");
    }

    /// <summary>One skin of those for coins, and more coins.</summary>
    static void AddBar(Box root, SkinPageView view)
    {
        // The list ends 248 above the lower edge, which is the bar's 232 and 16 of air, so the
        // last row can be scrolled clear of the bar.
        view.List.Rect.SetBottom(BarHeight + 16);
        var bar = root.Row(32);
        // The buttons, 300 and 652 wide, and the 32 between them fill the 984 exactly. A change to
        // one width needs a change to another.
        bar.Rect.Size(984, BarHeight).At(0.5f, 0);
        view.GetMoneyThroughAdsButton = bar.VideoButton().Size(300, 164).Named("GetMoneyThroughAdsButton");
        view.UnlockRandomMoneyButton = bar.PriceButton("SkinSelector.UnlockRandomButton").Size(652, 164).Named("UnlockRandomMoneyButton");
    }

    static bool IsSeason(SkinUnlockType type) =>
        type is SkinUnlockType.Xmas2022 or SkinUnlockType.Valentine2023 or SkinUnlockType.Vad or SkinUnlockType.Easter2023;

    /// <summary>
    /// Ways without a line of their own build the key from their name, so Money gives
    /// "SkinsScreen.Title.Money". Renaming such a member changes its key. A number that is no
    /// member throws.
    /// </summary>
    static string? TitleOf(SkinUnlockType type) => type switch
    {
        SkinUnlockType.Disabled => null,
        SkinUnlockType.RewardedRandom => "SkinsScreen.Title.Rewarded",
        SkinUnlockType.Progress => "SkinsScreen.Title.LevelProgress",
        SkinUnlockType.EndlessMilestone => "SkinsScreen.Title.Endless",
        SkinUnlockType.Xmas2022 => "XmasPass.SkinsScreen.Christmas22.Title",
        SkinUnlockType.Valentine2023 => "XmasPass.SkinsScreen.valentine2023.Title",
        SkinUnlockType.Vad => "Vad.SkinsScreen.Vad.Title",
        SkinUnlockType.Easter2023 => "Dravik.BattlePass.SkinsScreen.Easter23.Title",
        _ => Enum.IsDefined(type) ? $"SkinsScreen.Title.{type}" : throw new ArgumentOutOfRangeException(nameof(type)),
    };
}
