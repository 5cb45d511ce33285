/*
 * Lets the player browse the levels of a category and start one. Choosing a tab lists its groups
 * through `GenerateGroups`, a click on a group replaces them with tiles through `ClickGroup`, and
 * going back returns to the groups. Both pages are built anew each time, after `Begin` has cleared
 * the last one, so they show the current progress. Each click on a level ends in `OnLevelClicked`,
 * which hands over to `LevelCategoriesService`.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Engine.Ui;
using Dravik.Levels.Flow;
using Dravik.Ui.Blocks;
using Dravik.Ui.Popups;
using Dravik.Ui.Texts;
using Dravik.Ui.Widgets;

namespace Dravik.Levels.Categories;

/// <summary>The levels of one category: its groups, or the tiles of the group that is open.</summary>
public sealed class LevelCategoriesUiView : ModalUiScreen, IBackHandler
{
    public const int Columns = 4;

    const float ScrollTime = 0.5f;

    public UiTabs Tabs;
    public ScrollView ScrollGroups;
    public ScrollView ScrollElements;

    /// <summary>What the tiles stand in.</summary>
    public Transform Tiles;
    public GroupHeader Header;
    public LevelCategoriesMaxComboView MaxComboView;
    public LevelCategoriesCurrentLevelView QuickPlayButton;

    /// <summary>The best combo of a level; none for one that has no combos.</summary>
    public Func<int, int?> BestCombo;

    /// <summary>
    /// Holds first the short delay and then the scroll itself, so that killing it stops whichever
    /// is running.
    /// </summary>
    Tween? scrolling;

    LevelCategory Category => LevelCategory.All[Tabs.Current];
    bool IsGroupOpen => ScrollElements.SceneObject.ActiveSelf;
    SceneObject QuickPlay => QuickPlayButton.Transform.Parent!.SceneObject;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Tabs.Current = LevelCategory.Of(LevelCategoriesService.HighestLevel).Index;
        GenerateGroups();
        // Ends the pulse and the mark on the menu button, which last until the list has been seen.
        contexts.game.isLevelCategoriesSeen = true;
    }

    /// <summary>
    /// True means that the step back was used up here, by closing the open group. On the page of
    /// groups it is false, and the caller decides.
    /// </summary>
    public bool TryGoBack()
    {
        if (!IsGroupOpen) return false;
        GenerateGroups();
        return true;
    }

    public void ClickGroup(int group)
    {
        Begin(withTiles: true);
        var (category, levels) = (Category, Category.Groups[group]);
        // Counts the unbroken run of done levels from the start of the group: with the first 9 of
        // 20 done it is 9, and place 9 becomes the current tile.
        var firstOpen = levels.TakeWhile(LevelService.IsLevelComplete).Count();
        Header.Show(Name(levels), firstOpen, levels.Length, category.Color);
        // Once the last level of the group is done, there is no quick play row under it.
        QuickPlay.SetActive(!LevelService.IsLevelComplete(levels[^1]));
        QuickPlayButton.Setup(category, OnLevelClicked);

        var best = 0;
        foreach (var (place, level) in levels.Index())
        {
            var state = place < firstOpen ? LevelTileState.Completed : place == firstOpen ? LevelTileState.Current : LevelTileState.Locked;
            var combo = BestCombo(level);
            // A level without combos counts as 0, and the combo panel hides itself when the best
            // is below 1.
            best = Math.Max(best, combo ?? 0);
            LevelCategoriesLevelView.Create(Tiles).Named($"Level {level + 1}").Setup(level, state, category.Color, combo, OnLevelClicked);
        }
        MaxComboView.Setup(best);
        // Skipped while the open level is in the first row or the group is finished. With 20
        // levels and 9 done, it scrolls to row 2 of 5.
        if (firstOpen >= Columns && firstOpen < levels.Length) ScrollToRow(firstOpen / Columns, levels.Length / Columns);
    }

    public void OnLevelClicked(int level)
    {
        // A click can still arrive while the screen is closing, and must not start a level then.
        if (!IsClosed && !LinkedEntity.isDestroyed) LevelCategoriesService.Play(level);
    }

    protected override void OnCreated() => Tabs.Chosen += _ => GenerateGroups();

    void GenerateGroups()
    {
        Begin(withTiles: false);
        var (category, list) = (Category, ScrollGroups.Content);
        var next = category.Start + category.Done;
        foreach (var (index, levels) in category.Groups.Index())
        {
            // With `next` at 57, a group of 20 from 40 has 17 done, an earlier one is held at 20
            // and a later one at 0.
            var done = Math.Clamp(next - levels[0], 0, levels.Length);
            // The first group is tested by its index before anything else, so the level before it,
            // which would be -1 at the start of the track, is never asked for.
            var isOpen = index == 0 || done == levels.Length || LevelService.IsLevelComplete(levels[0] - 1);
            GroupRow.Create(list).Named($"Group {index + 1}").SetData(Name(levels), done, levels.Length, isOpen, category.Color, () => ClickGroup(index));
            // The play row comes right below the group that holds the next level. In a finished
            // category `next` lies past the last group, and no such row appears.
            if (levels.Contains(next)) LevelCategoriesCurrentLevelView.Create(list).Setup(category, OnLevelClicked);
        }
        if (category.EndsTrack) LevelCategoriesCurrentLevelView.Create(list).SetupRandom(category.Color, OnLevelClicked);
    }

    /// <summary>Nothing of the last page is left.</summary>
    void Begin(bool withTiles)
    {
        // A scroll left over from the last page would otherwise go on moving the new one.
        scrolling?.Kill();
        ScrollGroups.Restart(ScrollGroups.Content, isShown: !withTiles);
        ScrollElements.Restart(Tiles, isShown: withTiles);
        QuickPlay.SetActive(false);
    }

    /// <summary>The page knows its length only once it is laid out.</summary>
    void ScrollToRow(int row, int rows)
    {
        // Row 0 gives 1, the top, and row 2 of 5 gives 0.6. The cast keeps the division from
        // rounding down to 0.
        var place = new Vector2(0, 1 - (float)row / rows);
        scrolling = Tweens.After(0.05f, () => scrolling = ScrollElements.ScrollTo(place, ScrollTime).Unscaled()).Unscaled().Target(this);
    }

    /// <summary>
    /// Level numbers are shown from 1, so a group of the indices 40 to 59 is named with 41 and 60.
    /// </summary>
    static Func<Localization, string> Name(int[] levels) => texts => texts.ChallengeGroupVariantGroupLabel($"{levels[0] + 1}", $"{levels[^1] + 1}");
}
